/*
 * Tests the player of walks, which are small scripts that tap, expect and take pictures. Fail does
 * the work for nearly every test: it sets up either the built-in Stage or a scene given as XML,
 * plays the walk while stepping the game loop, and returns the message of the failure, or null if
 * all went well. Pictures go to a folder that lasts as long as the test.
 */
using Walking;

namespace Tests;

public sealed class WalkTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each case, so no case sees a picture of another.
    /// </summary>
    readonly string _shots = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(_shots, recursive: true);

    /// <summary>A screen with a button that counts its taps, and a second one that lies under a cover.</summary>
    void Stage()
    {
        GameLoop.Start();
        var canvas = new SceneObject("Stage", ui: true);
        canvas.AddComponent<Canvas>();
        var taps = 0;
        var count = Button("Count", "はじめる", new(0, 100));
        // The count replaces the label, so after the first tap the button reads 1回 and はじめる is
        // gone from the screen.
        count.GetComponent<ClickButton>()!.Clicked.Subscribe(_ => count.GetComponentBelow<RichLabel>()!.Text = $"{++taps}回");
        Button("Hidden", "かくれた", new(0, -100));
        // Has the same centre as Hidden and is larger, 300 by 100 over 200 by 60, so no edge of
        // the button is left to tap.
        var cover = new SceneObject("Cover", canvas.Rect, ui: true);
        cover.AddComponent<Image>();
        (cover.Rect.SizeDelta, cover.Rect.AnchoredPosition) = (new(300, 100), new(0, -100));

        SceneObject Button(string name, string text, Vector2 place)
        {
            var button = new SceneObject(name, canvas.Rect, ui: true);
            (button.Rect.SizeDelta, button.Rect.AnchoredPosition) = (new(200, 60), place);
            button.AddComponent<Image>();
            button.AddComponent<ClickButton>();
            var label = new SceneObject("Label", button.Rect, ui: true);
            label.Rect.Fill();
            label.AddComponent<RichLabel>().Text = text;
            return button;
        }
    }

    /// <summary>
    /// Null means that the walk came through. A scene replaces the stage with the two buttons.
    /// </summary>
    string? Fail(string walk, string? scene = null)
    {
        using var errors = new LoggedErrors(static _ => false);
        if (scene == null) Stage();
        else
        {
            GameLoop.Start();
            foreach (var top in SceneFiles.Read("Sample.xml", scene)) Scenes.Active.Add(top);
        }
        // The walk advances only as frames pass, so it is stepped here, a tenth of a second at a
        // time, and not awaited.
        var play = new Walk(walk, _shots, new NoGame(errors)).PlayAsync();
        while (!play.IsCompleted) GameLoop.Step(1 / 10f);
        // A task wraps its failure in an AggregateException; the message of the walk is the inner
        // one.
        return play.Exception?.InnerException!.Message;
    }

    [Fact]
    public void A_walk_taps_what_it_reads_and_writes_pictures()
    {
        // Taps the same button in three ways: by its text, by its path and by a point. On a screen
        // of 1334 by 750 its middle is at 667 across and 375 - 100 = 275 down. The text can't be
        // used twice, since the first tap changes it.
        Assert.Null(Fail("""
            # a person at the screen
            tap "はじめる"
            expect "1回" · expect no "はじめる"
            tap Stage/Count
            tap 667 275
            expect "3回"
            shot end.png
            """));
        // The size tells a real picture from a file that was merely created.
        Assert.True(new FileInfo(Path.Combine(_shots, "end.png")).Length > 1000);
    }

    [Theory]
    [InlineData("tap \"かくれた\"", "something to tap that reads \"かくれた\"")]
    [InlineData("wait 0.1\nexpect \"ない\"", "line 2")]
    [InlineData("scene Nowhere", "the scene Nowhere to open")]
    public void A_walk_that_fails_tells_line_and_expectation_and_shows_the_moment(string walk, string told)
    {
        Assert.Contains(told, Fail(walk));
        Assert.True(File.Exists(Path.Combine(_shots, "failed.png")));
    }

    /// <summary>
    /// The fault may come as a FormatException while the walk is made or as a failure while it
    /// plays. The lambda turns the second into the first, so both are held against the same text.
    /// If nothing fails, Throws does.
    /// </summary>
    [Theory]
    [InlineData("fly away", "no such command")]
    [InlineData("tap \"open", "quotation mark")]
    [InlineData("drag 1 2 3", "a word is missing")]
    public void A_line_that_means_nothing_is_named(string walk, string told) =>
        Assert.Contains(told, Assert.Throws<FormatException>(() => Fail(walk) is { } failure ? throw new FormatException(failure) : 0).Message);

    /// <summary>What the one who wrote the scene would never see in a log or a small picture.</summary>
    [Theory]
    [InlineData("<Image Sprite=\"UI/nowhere\"/>", "There is no Sprite \"UI/nowhere\".")]
    [InlineData("<Image Colour=\"#FFF\"/>", "Image has no field \"Colour\".")]
    [InlineData("<RichLabel Text=\"あと{0}回\"/>", "Sample/Label \"あと{0}回\" shows a raw {0}")]
    [InlineData("<RichLabel Text=\"&lt;b>太い&lt;/b>\"/>", "shows a raw <b>")]
    [InlineData("<RichLabel Text=\"🐋\"/>", "has a letter without a glyph")]
    [InlineData("<RichLabel Text=\"一二三四五六七八\" Wraps=\"false\"/>", "sticks out of its rectangle by 92 units to the right")]
    [InlineData("<RichLabel Text=\"一二三四五六七八\" Wraps=\"false\" Align=\"1 0.5\"/>", "to the left")]
    [InlineData("<RichLabel Text=\"一\\n二\\n三\"/>", "higher than its rectangle")]
    [InlineData("<RichLabel Text=\"一二三四五六七八九十\" Wraps=\"false\" Overflow=\"Shrink\"/>", "is only 12 units high")]
    [InlineData("<RichLabel Text=\"「一二三」\" Wraps=\"false\" Align=\"0.5\"/>", null)]
    [InlineData("<RichLabel Text=\"&lt;r=いち>一&lt;/r>二三四\"/>", null)]
    public void A_shot_fails_on_a_flaw_and_names_it(string component, string? told)
    {
        // The label is 100 by 40. Eight letters that stick out by 92 are 192 wide, or 24 each, and
        // three lines of that size are higher than 40. Five such letters, 「一二三」, would take 120,
        // yet centred they must pass.
        var failure = Fail("shot sample.png", $"<Object Name=\"Sample\"><Canvas/><Object Name=\"Label\" Size=\"100 40\">{component}</Object></Object>");
        if (told == null) Assert.Null(failure);
        else Assert.Contains(told, failure);
    }

    /// <summary>
    /// The same eight letters fail without the mask, as the cases above show.
    /// </summary>
    [Fact]
    public void A_text_that_scrolls_under_a_mask_is_fine() => Assert.Null(Fail("shot sample.png", """
        <Object Name="Sample"><Canvas/>
          <Object Name="Window" Size="100 40"><Mask/><Object><RichLabel Text="一二三四五六七八" Wraps="false"/></Object></Object>
        </Object>
        """));

    /// <summary>
    /// The allowance stands before the shot, which would otherwise fail on the unknown field.
    /// </summary>
    [Fact]
    public void An_error_that_is_meant_can_be_allowed() =>
        Assert.Null(Fail("allow \"Colour\"\nshot sample.png", "<Object Name=\"Sample\"><Canvas/><Object><Image Colour=\"#FFF\"/></Object></Object>"));

    /// <summary>
    /// A game that is never busy and has no commands of its own, so the walk has just the screen to
    /// deal with.
    /// </summary>
    sealed class NoGame(LoggedErrors errors) : IWalkedGame
    {
        public bool IsBusy => false;
        public LoggedErrors Errors => errors;
        public void Begin() { }
        public Task? Do(WalkLine line) => null;
    }
}
