/*
 * Plays short scripts through the story player and checks what the screen shows and what is left
 * behind. The fixture registers itself as the player's asset loader, so the text that Play puts in
 * _script is served as the scenario, while other paths go to the usual loader. Play hands back the
 * running story; a test then lets game time pass, taps or sets a mode, and runs the story to its
 * end. The helpers look at ADVInstanceManager.Current, so one story has to be over before the next
 * is played.
 */
using Kelm.ADV;
using Kelm.Popup.Credit;
using Kelm.Presentation;
using Kelm.Presentation.ADV;
using Kelm.UIParts.Button;
using Kelm.UseCase.Scenario;
using Vintrel.ADV;

namespace Tests;

/// <summary>Stories as the player sees them, with the game's own figures and places.</summary>
public sealed class StoryStageTests : IDisposable, IADVAssetLoader
{
    readonly HomeStage _game = new();
    string _script = "";

    /// <summary>
    /// The getter is static and outlives this instance, so Dispose has to take it off again;
    /// otherwise a finished test would go on serving its script.
    /// </summary>
    public StoryStageTests() => ADVScenarioPlayer.AssetLoaderGetter += GetLoader;

    public void Dispose()
    {
        ADVScenarioPlayer.AssetLoaderGetter -= GetLoader;
        _game.Dispose();
    }

    IADVAssetLoader GetLoader() => this;

    /// <summary>
    /// Reads _script at the moment of loading, so it must be set before a story starts. If T is a
    /// type that a string cannot be cast to, the result is null.
    /// </summary>
    public Task<T?> LoadAsync<T>(string path) where T : class =>
        path.EndsWith("test.txt") ? Task.FromResult(_script as T) : ADVAssetLoaderWrapper.Instance.LoadAsync<T>(path);

    static ADVProvider Story => ADVInstanceManager.Current!.Provider;
    static T View<T>() where T : class => Story.Get<T>()!;
    /// <summary>
    /// Cuts the text at ShownLength, so a half-written page reads as its first letters, ruby markup
    /// included. Min keeps the slice within the text, and without a story or a message window the
    /// page is empty.
    /// </summary>
    static string Page =>
        ADVInstanceManager.Current?.Object.GetComponentsBelow<ADVMessageWindowView>().FirstOrDefault()?.GetComponentsBelow<RichLabel>()
        .First(static x => x.Object.Name == "MessageText") is { } label
        ? label.Text[..Math.Min(label.Text.Length, label.ShownLength)] : "";

    /// <summary>Plays these lines and goes on when their first page, or choice, can be read.</summary>
    Task Play(string lines)
    {
        // Doubled braces are literal ones in an interpolated string, so the lines end up inside a
        // block named Main.
        _script = $"{{ Main\n{lines}\n}}";
        var play = ScenarioPlayUseCaseFactory.Create(new ScenarioMaster("test")).PlayAsync();
        // Waits for the end of the input block too, so that a test can tap straight away. The task
        // is returned unfinished, since a story may need taps or skipping to end.
        HomeStage.Until(static () => ADVInstanceManager.Current != null && !Vintrel.Input.InputBlockController.IsBlocking);
        return play;
    }

    static void Tap() => View<ADVMessageManager>().Object.GetComponentsBelow<ClickButton>().First(static x => x.Object.Name == "PageArea").Click();

    /// <summary>
    /// Looks before it taps, so a page already reached is left alone. The text must be a whole
    /// page, markup included; one that never comes would keep the loop going.
    /// </summary>
    static void ReadOn(string until)
    {
        while (Page != until)
        {
            Tap();
            StartedGame.Run(0.1f);
        }
    }

    [Fact]
    public void The_first_tap_completes_a_page_and_the_second_turns_it()
    {
        var play = Play("［話者：ミオ］\nしずかな<r=うみ>海</r>だ。\n［話者：カガリ］\nほんとう？");
        HomeStage.Until(static () => Page.Length > 1);
        // The expected start comes first here, so this asks that Page is a beginning of しずかな: two
        // to four letters are out, and the tap falls in the middle of the page.
        Assert.StartsWith(Page, "しずかな");
        Tap();
        // Shorter than the 0.05 seconds a letter takes, so the rest of the page can only come from
        // the tap.
        GameLoop.Step(0.01f);
        Assert.Equal("しずかな<r=うみ>海</r>だ。", Page);
        Tap();
        HomeStage.Until(static () => Page == "ほんとう？");
        Tap();
        play.RunToEnd();
        Assert.Null(ADVInstanceManager.Current);
    }

    [Fact]
    public void A_page_turns_by_itself_after_its_letters_and_two_pauses()
    {
        // The empty line parts the two pages, while the single line end stays inside the first.
        var play = Play("［話者：ミオ］\nああ\n" + new string('い', 20) + "\n\nつぎ");
        HomeStage.Until(static () => Page.Length > 0);
        Tap();
        // The clock starts after the tap that completes the page, so the time for the letters is
        // waited for even though they can be seen already.
        var start = Time.Now;
        Story.Status.AutoMode.Set(true);
        HomeStage.Until(static () => Page.StartsWith('つ'));
        // 2 + 1 + 20 = 23 letters take 1.15 seconds; with a pause of one second before and after,
        // the page turns between 3.15 and 3.35 seconds.
        Assert.InRange(Time.Now - start, 1 + 23 * 0.05 + 1, 1 + 23 * 0.05 + 1.2); // the line's end counts as a letter
        Story.Status.SkipMode.Set(true);
        play.RunToEnd();
    }

    [Fact]
    public void Who_skips_a_story_finds_the_same_stage_as_who_reads_it()
    {
        const string lines = """
            ［背景：市場、演出：フェード、時間：0.4］
            ［話者：カガリ＆ミオ、表情：笑顔、スライドイン：1］
            いち
            ［話者：ヒナタ、距離感：近く］
            ［移動：カガリ、To：-300：*、時間：0.5］
            ［フォーカス：100：50、倍率：1.2、時間：0.5］
            に
            ［去：ミオ、時間：0.4］
            ［画像作成：もの、画像名：燈］
            ［表示：もの、位置：200：40、フェード：0.3］
            ［背景：奈落の右、演出：パン、時間：0.6］
            さん＠［拡大縮小：もの、倍率：1.5、時間：0.4、固定：1］
            ［演出表示：スポットライト、対象：ヒナタ］
            ［@SetSelect：］
            ［@Selection：ここ］
            ［@End：］
            """;
        const string light = "［@SetParam：%光=\"白\"］\n";
        var reading = Play(light + lines);
        // The condition also taps whenever it is checked with a page open, and so reads on until
        // the choice is reached.
        HomeStage.Until(static () =>
        {
            if (Page != "") Tap();
            return Story.LastCommand is ADVCommandSetSelect;
        });
        // The longest time in the script is 0.6 seconds, so after one more second the animations
        // are over and the picture is steady.
        StartedGame.Run(1);
        var read = Stage();
        // The first story must be gone before the second starts: Play would find the old one in
        // Current and return too early.
        ADVInstanceManager.ExitCurrentAsync().RunToEnd();
        reading.RunToEnd();

        var skipping = Play(light + lines);
        Story.Status.SkipMode.Set(true);
        HomeStage.Until(static () => Story.LastCommand is ADVCommandSetSelect);
        StartedGame.Run(1);
        Assert.Equal(read, Stage());
        // Two stages without the effect would be equal as well, so this makes sure that the
        // spotlight was on.
        Assert.Contains("Spotlight", read);
        ADVInstanceManager.ExitCurrentAsync().RunToEnd();
        skipping.RunToEnd();

        // Gives a line to each visible graphic, in the order they are found, so a change of order
        // counts as a difference too. Transparent graphics and particles are left out, and Round
        // drops the depth and keeps one decimal.
        static string Stage() =>
            string.Join('\n', View<ADVFocusView>().Object.GetComponentsBelow<Graphic>().Where(static x => x.Color.A > 0 && x is not ParticleSystem)
                .Select(static x => $"{x.Object.Transform.Parent!.Object.Name}/{x.Object.Name} {(x as Image)?.Sprite?.Name}"
                    + $" {Round(x.Rect.Position)} {Round(x.Rect.WorldScale)} {x.Color}"));
        static string Round(Vector3 v) => $"{v.X:0.0} {v.Y:0.0}";
    }

    [Fact]
    public void A_higher_screen_has_more_sky_and_all_stand_where_they_stood()
    {
        const string near = "［画像作成：箱、画像名：小道具の箱］\n［表示：箱、位置：300：40］\n［フォーカス：0：40、倍率：1.25］\n";
        var play = Play($"{near}［話者：ミオ］\nいち");
        var wide = Heights();
        Screen.Resize(1024, 768);
        StartedGame.Run(0.1f);
        Assert.Equal(wide, Heights());
        Story.Status.SkipMode.Set(true);
        play.RunToEnd();

        // Dividing by the scale of the focus view's parent takes the size of the screen out of the
        // heights, so they can be compared before and after the resize.
        static int[] Heights() => [.. new[] { "ミオ", "箱" }.Select(static name =>
            (int)MathF.Round(View<ADVViewObjectManager>().Get(name)!.Rect.Position.Y / View<ADVFocusView>().Rect.Parent!.WorldScale.Y))];
    }

    [Fact]
    public void A_story_is_seen_again_when_everybody_who_hid_it_is_done()
    {
        var play = Play("［話者：ミオ］\nいち");
        var view = View<ADVRootView>();
        var main = View<ADVFocusView>();
        var first = view.HideWithUsing();
        var second = view.HideWithUsing();
        StartedGame.Run(0.5f);
        Assert.False(main.IsActive);
        first.Dispose();
        // A handle given back twice must count once. With a bare counter the story would show
        // here, while the second handle still hides it.
        first.Dispose();
        StartedGame.Run(0.5f);
        Assert.False(main.IsActive);
        second.Dispose();
        StartedGame.Run(0.1f);
        Assert.True(main.IsActive);
        Story.Status.SkipMode.Set(true);
        play.RunToEnd();
    }

    [Fact]
    public void Effects_take_taps_only_while_they_wait_for_one_and_none_outlasts_the_story()
    {
        var play = Play("［演出表示：花びら］\n［手紙：かしこ］\nいち\n［演出表示：手紙、終了：1］\nに");
        // Searches inactive objects too, because the area is switched off as long as no effect
        // waits for a tap.
        var area = View<ADVPrefabEffectManager>().Object.GetComponentsBelow<ButtonView>(inactiveToo: true).First(static x => x.Object.Name == "EffectArea");
        HomeStage.Until(() => area.IsActive);
        area.GetComponent<ClickButton>()!.Click();
        HomeStage.Until(static () => Page == "いち");
        Assert.False(area.IsActive);
        // Single also shows that the petals are not below the focus view.
        var letter = View<ADVFocusView>().Object.GetComponentsBelow<ADVPrefabEffectView>().Single();
        ReadOn("に");
        StartedGame.Run(1);
        // A destroyed object equals null by its own operator although the reference remains, so
        // Assert.Null would fail here.
        Assert.True(letter == null);
        var camera = GlobalModulesPresenter.Instance!.CameraManager.MainCamera.Transform;
        Assert.Single(camera.Children);
        Story.Status.SkipMode.Set(true);
        play.RunToEnd();
        Assert.Empty(camera.Children);
    }

    [Fact]
    public void It_snows_and_rains_until_it_is_told_to_stop()
    {
        var play = Play("［演出表示：花びら］\n［演出表示：雪］\n［演出表示：雨］\nいち");
        StartedGame.Run(30); // longer than any flake lives
        var weather = Scenes.GetComponents<ADVPrefabEffectView>().ToArray();
        Assert.Equal(3, weather.Length);
        Assert.All(weather, static effect => Assert.True(effect.Object.GetComponentBelow<ParticleSystem>()!.IsAlive, effect.Object.Name));
        Story.Status.SkipMode.Set(true);
        play.RunToEnd();
    }

    [Fact]
    public void The_face_in_the_window_follows_the_figure()
    {
        var play = Play("［話者：ミオ、表情：笑顔］\nいち\n［表示更新：ミオ、表情：悲しみ］\n\nに");
        HomeStage.Until(static () => Page != "");
        var face = View<ADVFocusView>().Object.GetComponentsBelow<ADVCharacterView>().Single();
        var portrait = ADVInstanceManager.Current!.Object.GetComponentsBelow<ADVSpeakerIconView>().Single().GetComponentsBelow<ADVCharacterViewImage>()
            .Single();
        // Taken before reading on, since the face changes between the two pages. Afterwards the
        // portrait must hold other sprites than these, and the very same ones as the figure.
        var before = portrait.CurrentSprites;
        ReadOn("に");
        StartedGame.Run(0.1f);
        Assert.NotSame(before, portrait.CurrentSprites);
        Assert.Same(face.CurrentSprites, portrait.CurrentSprites);
        Story.Status.SkipMode.Set(true);
        play.RunToEnd();
    }

    [Fact]
    public void The_lettering_ends_the_end_roll_when_all_names_have_gone_by()
    {
        var play = Play("［エンドロール：1］");
        HomeStage.Until(static () => Roll() != null);
        var (names, logo) = (Roll()!.GetComponentsBelow<CreditListItemView>(), Roll()!.GetComponentsBelow<Image>().Single(static x => x.Object.Name == "Logo"));
        // Assert.All passes on an empty list, so the number of names is checked first.
        Assert.True(names.Count() > 20);
        // Goes on by a second until the logo is no longer fully transparent. InRange makes a roll
        // without end fail after 70 seconds instead of looping forever.
        for (var seconds = 0; logo.Color.A == 0; seconds++)
        {
            Assert.InRange(seconds, 0, 70);
            StartedGame.Run(1);
        }
        var top = ManagedCanvasManager.MainCameraScaledPixel.Item2;
        // Measured from the middle, half the height is the upper edge, so the names are above the
        // screen when the logo appears.
        Assert.All(names, name => Assert.True(name.Rect.Position.Y >= top / 2f, $"{name.Rect.Position}"));
        play.RunToEnd();

        static ADVEndRollView? Roll() => ADVInstanceManager.Current?.Object.GetComponentsBelow<ADVEndRollView>().FirstOrDefault();
    }

    [Theory]
    [InlineData("［話者：ミオ］\nいち")]
    [InlineData("［@SetSelect：］\n［@Selection：いち］\n［@End：］")]
    [InlineData("［エンドロール：1］")]
    [InlineData("［動画再生：Plain/ending.mp4］")]
    [InlineData("［開始演出：、追加ヘッダ：あ］")]
    [InlineData("［@Transition：幕、時間：3］\n［@End：］")]
    [InlineData("［演出表示：回想］\n［待：9］")]
    public void A_story_can_be_left_anywhere(string lines)
    {
        var play = Play(lines);
        // Stops while the story is still busy, for example 0.7 seconds into a transition of 3 or a
        // wait of 9.
        StartedGame.Run(0.7f);
        ADVInstanceManager.ExitCurrentAsync().RunToEnd();
        play.RunToEnd();
        Assert.Null(ADVInstanceManager.Current);
        Assert.False(Vintrel.Input.InputBlockController.IsBlocking);
        // Input must be free at once, but the camera is given 0.2 seconds to be switched off.
        StartedGame.Run(0.2f);
        Assert.False(GlobalModulesPresenter.Instance!.CameraManager.PostProcessingCamera.Enabled);
    }

    [Fact]
    public void A_story_that_waits_for_its_screen_can_be_left_too()
    {
        // Play is no help here: it waits until input is free, and this story keeps it blocked
        // until it is left.
        _script = "{ Main\n［話者：ミオ］\nいち\n}";
        var screen = new ADVController(null, new ScenarioMaster("test"));
        screen.WaitForInitialized.RunToEnd();
        StartedGame.Run(1);
        Assert.True(Vintrel.Input.InputBlockController.IsBlocking);
        ADVInstanceManager.ExitCurrentAsync().RunToEnd();
        // Asked for only after the exit, so the result must still be there for a late caller, as
        // Canceled and not as an exception.
        var result = screen.WaitUntilFinished();
        result.RunToEnd();
        Assert.Equal(ADVPlayResult.Canceled, result.Result);
        Assert.False(Vintrel.Input.InputBlockController.IsBlocking);
    }
}
