/*
 * Plays guides written as JSON steps over a small scene, taps as the player would, and checks what
 * the scene noticed and that the guide left no trace. The constructor builds the scene and listens
 * to its buttons and switch, which write into _done. Play starts a script and returns its task,
 * and StartedGame.Run then moves the game on. AssertUntouched compares the scene with its first
 * state, whether the guide ended well, failed or was broken off.
 */
using Kelm.ADV;
using Kelm.GameGuide.Presenter;
using Kelm.UseCase;
using Kelm.UseCase.Login;
using Kelm.UseCase.PlayGuide;
using Kelm.UseCase.Scenario;
using Kelm.UseCase.Tutorial;

namespace Tests;

/// <summary>Guides over a small screen of three things: two buttons and a switch in a row.</summary>
public sealed class GameGuideTests : IDisposable
{
    /// <summary>
    /// Three things of 200 in a row of 600 have their centres at -200, 0 and 200, which
    /// AssertUntouched relies on. Second starts out disabled, so that a click on it shows that a
    /// guide has enabled it.
    /// </summary>
    const string Screen = """
        <Object Name="Small"><Canvas Order="1"/><ManagedCanvasHolder/>
          <Object Name="Row" Size="600 60"><HorizontalLayout/>
            <Object Name="First" Size="200 60"><Image/><ClickButton/></Object>
            <Object Name="Second" Size="200 60"><Image/><ClickButton IsInteractable="false"/></Object>
            <Object Name="Switch" Size="200 60"><Image/><Toggle/></Object>
          </Object>
        </Object>
        """;

    readonly HomeStage _game = new();
    readonly IGameGuideUseCase _guide = GameGuideUseCaseFactory.Create();
    readonly UiRect _row;
    string _done = "";

    public GameGuideTests()
    {
        Scenes.Active = Scenes.Create("Small");
        Scenes.Active.Add(SceneFiles.Read("small.xml", Screen)[0]);
        _row = Scenes.FindObject("Small/Row")!.Rect;
        // A click adds the first letter of the button's name, and the switch adds its new state:
        // "+F" is the switch turned on and then First clicked.
        foreach (var button in _row.GetComponentsBelow<ClickButton>()) button.Clicked.Subscribe(_ => _done += button.Object.Name[0]);
        _row.GetComponentsBelow<Toggle>().Single().Changed.Subscribe(isOn => _done += isOn ? "+" : "-");
        StartedGame.Run(0.1f);
    }

    public void Dispose()
    {
        // The guide goes first, while the scene it may have borrowed from still stands. One test
        // has disposed of it before, so a second call must do no harm.
        _guide.Dispose();
        _game.Dispose();
    }

    /// <summary>
    /// With two dollar signs single braces are plain JSON and the double ones take in the steps.
    /// Several steps, parted by commas, become one array.
    /// </summary>
    Task Play(string steps, CancellationToken ct = default) => _guide.PlayScriptAsync($$"""{"Array": [{{steps}}]}""", ct);

    /// <summary>
    /// Taps the place on the screen and doesn't call the button, so a guide lying above can catch
    /// the touch.
    /// </summary>
    void Tap(string name) => Stage.Tap(Scenes.FindObject(name)!.GetComponent<Image>()!);

    /// <summary>Everything is where it was, and nothing of the guide lies over it.</summary>
    void AssertUntouched()
    {
        // The order would give away a child that was put back at the end of the row.
        Assert.Equal(["First", "Second", "Switch"], _row.Children.Select(static child => child.Object.Name));
        Assert.Equal([-200, 0, 200], _row.Children.Select(child => child.Position.X - _row.Position.X));
        // A canvas left on a child would keep it drawn apart from the row.
        Assert.All(_row.Children, static child => Assert.Null(child.GetComponent<Canvas>()));
        Assert.Empty(Scenes.GetComponents<GameGuideView>());
        Assert.True(_row.GetComponent<HorizontalLayout>()!.Enabled);
    }

    /// <summary>The taps that the player makes, a second apart, and what the screen has noticed of them when the guide has ended.</summary>
    [Theory]
    [InlineData("""{"Character": {"ImagePath": "GameGuide/narrator", "ImageScale": 1}, "Wait": {"WaitTap": true}}""", "First", "")]
    [InlineData("""{"Pointer": {"ObjectName": "Small/First", "RequireButtonClick": 2}}""", "Switch First First", "FF")]
    [InlineData("""{"Pointer": {"ObjectName": "Small/First", "RequireButtonClick": 1, "FocusType": 1}}""", "Switch First", "F")]
    [InlineData("""{"Pointer": {"ObjectName": "Small/First"}}""", "First", "")]
    [InlineData("""{"Pointer": {"ObjectName": "Switch", "RequireButtonClick": 2}}""", "First Switch Switch", "+-")]
    [InlineData("""{"Pointer": {"ObjectName": "Small/Second", "RequireButtonClick": 1, "KeepInteractable": true}}""", "Second", "")]
    [InlineData("""{"Pointer": {"ObjectName": "Small/Second", "RequireButtonClick": 1}}""", "Second", "S")]
    [InlineData("""{"Pointer": {"ObjectName": "Small/First", "RequireButtonClick": 1, "InnerLink": "/OpenTips/none"}}""", "First", "")]
    [InlineData("""
        {"Pointer": {"ObjectName": "Small/Row", "RequireButtonClick": 1,
          "Condition": {"Type": "Engine.ClickButton", "Variables": ["IsInteractable"], "Value": "False"}}}
        """,
        "First Second", "S")]
    [InlineData("""
        {"Pointer": {"ObjectName": "[ALL]", "RequireButtonClick": 1,
          "Condition": {"Type": "Engine.Toggle", "Variables": ["Object", "Name"], "Value": "Switch"}}}
        """,
        "Switch", "+")]
    [InlineData("""{"Wait": {"ObjectName": "Small/First", "RequireButtonClick": 1}}, {"Wait": {"WaitTap": true}}""", "Switch First Switch", "+F")]
    [InlineData("""{"Wait": {"ObjectName": "Nothing", "SkipIfNotFound": true, "WaitTap": true}}, {"Wait": {"EnableInput": true}}""", "", "")]
    [InlineData("""{"Function": {"Type": "Engine.Toggle", "ObjectName": "Small/Switch", "Method": "set_IsOn", "Args": ["TRUE"]}}""", "", "+")]
    [InlineData("""{"FullScreen": {"BackgroundColor": "night", "Message": "つづく"}}, {"FullScreen": {"BackgroundColor": "night"}}""", "First", "")]
    [InlineData("""{"Tips": {"KeyName": "none"}}, {"Prefab": {"ResourcePath": "guide/Programme"}}""", "First NextButton", "")]
    public void A_guide_goes_on_when_the_player_does_what_it_asks(string steps, string taps, string noticed)
    {
        // A script without taps has to end by itself within the two seconds that follow.
        var playing = Play(steps);
        StartedGame.Run(2);
        foreach (var name in taps.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            // The guide must still be running before each tap, so it ends with the last one named
            // and no sooner. In "Switch First First" with two clicks required, the tap on the
            // switch counts for nothing.
            Assert.False(playing.IsCompleted, $"over before {name}");
            Tap(name);
            StartedGame.Run(2);
        }
        Assert.True(playing.IsCompletedSuccessfully, $"{playing.Exception}");
        // The guide can go on although the screen noticed nothing: with an InnerLink the tap on
        // First doesn't reach the button's own click. Second, though disabled, gives "S" unless
        // KeepInteractable leaves it as it was.
        Assert.Equal(noticed, _done);
        AssertUntouched();
    }

    [Fact]
    public void Nobody_can_slip_away_before_the_guide_is_there()
    {
        var playing = Play("""{"Pointer": {"ObjectName": "Small/Switch", "RequireButtonClick": 1}}""");
        // These taps come before the guide has had time to appear. Input has to be blocked from
        // the start of the script, or _done would hold an F before the "+".
        for (var touch = 0; touch < 5; touch++) Tap("Small/First");
        StartedGame.Run(2);
        Tap("Small/Switch");
        StartedGame.Run(2);
        Assert.True(playing.IsCompletedSuccessfully);
        Assert.Equal("+", _done);
    }

    [Fact]
    public void A_guide_that_finds_nothing_to_point_at_sends_the_player_to_the_title_once()
    {
        _game.Allow("オブジェクトが見つかりません：RecoveryStaminaPopup/ApView");
        _game.Allow("シナリオが止まりました：guide/recovery");
        TutorialProgressUseCaseFactory.Create().UpdateProgressAsync(TutorialProgressInteractor.TutorialFinishedProgress).RunToEnd().Wait();
        // The small scene has no such popup, so the guide's pointer finds nothing, and the visit
        // must fail instead of waiting for a tap that can't come.
        Assert.True(Visit().IsFaulted);
        Assert.Equal([GameGuideStrings.NoticeErrorToTitle], _game.Reboots);
        Assert.Contains("guide/recovery", ADVScenarioPlayer.Failed); // a story of the tutorial is due again, too
        AssertUntouched();

        // Emptied repositories and a new login act out the return by way of the title. The same
        // visit must now end well and without another reboot, or the player would be sent round in
        // circles.
        RepositoryBinder.Reset();
        UserLoginUseCaseFactory.Create().LoginAsync().RunToEnd().Wait();
        Assert.True(Visit().IsCompletedSuccessfully);
        Assert.Single(_game.Reboots);

        static Task Visit() => PlayGuideUseCaseFactory.Create().CheckBeginAsync("RecoveryStaminaPopup").RunToEnd();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_a_guide_has_borrowed_comes_back_when_it_is_broken_off(bool isDestroyed)
    {
        using var exit = new CancellationTokenSource();
        // This step borrows twice: it lifts First out of the row and puts a link in place of its
        // click. Both have to be given back.
        const string step = """{"Pointer": {"ObjectName": "Small/First", "RequireButtonClick": 1, "FocusType": 1, "InnerLink": "/OpenTips/none"}}""";
        var playing = Play(step, exit.Token);
        StartedGame.Run(1);
        // Two children instead of three show that First is out of the row at this moment;
        // otherwise the breaking off would test nothing.
        Assert.Equal(2, _row.Children.Count);
        if (isDestroyed) _guide.Dispose();
        else exit.Cancel();
        StartedGame.Run(0.1f);
        // Both ways of breaking off end the task as cancelled, not as failed.
        Assert.True(playing.IsCanceled);
        AssertUntouched();
        Tap("Small/First");
        // The button answers with its own click again, so the link is gone as well.
        Assert.Equal("F", _done);
    }
}
