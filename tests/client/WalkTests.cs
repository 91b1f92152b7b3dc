using Walking;

namespace Tests;

public sealed class WalkTests : IDisposable
{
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
        count.GetComponent<ClickButton>()!.Clicked.Subscribe(_ => count.GetComponentBelow<RichLabel>()!.Text = $"{++taps}回");
        Button("Hidden", "かくれた", new(0, -100));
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

    string? Fail(string walk)
    {
        Stage();
        var play = new Walk(walk, _shots, new NoGame()).PlayAsync();
        while (!play.IsCompleted) GameLoop.Step(1 / 10f);
        return play.Exception?.InnerException!.Message;
    }

    [Fact]
    public void A_walk_taps_what_it_reads_and_writes_pictures()
    {
        Assert.Null(Fail("""
            # a person at the screen
            tap "はじめる"
            expect "1回" · expect no "はじめる"
            tap Stage/Count
            tap 667 275
            expect "3回"
            shot end.png
            """));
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

    [Theory]
    [InlineData("fly away", "no such command")]
    [InlineData("tap \"open", "quotation mark")]
    [InlineData("drag 1 2 3", "a word is missing")]
    public void A_line_that_means_nothing_is_named(string walk, string told) =>
        Assert.Contains(told, Assert.Throws<FormatException>(() => Fail(walk) is { } failure ? throw new FormatException(failure) : 0).Message);

    sealed class NoGame : IWalkedGame
    {
        public bool IsBusy => false;
        public void Begin() { }
        public Task? Do(WalkLine line) => null;
    }
}
