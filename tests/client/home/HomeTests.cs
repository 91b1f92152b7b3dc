/*
 * Plays the home screen of the whole game as a player sees it: it taps buttons, lets time pass and
 * reads the labels on the screen. The constructor starts the stage, goes home and waits for the
 * first spoken line, so every test begins with a greeting in view. Line, TapKing, Button and Badge
 * find their components in the loaded scenes anew at each call, so they show the present state.
 * Tests that need other conditions change the server's data, the clock or the connection first and
 * load the screen again.
 */
using Kelm.Network;
using Kelm.Presentation;
using Kelm.Scene.Boot;
using Kelm.Scene.MyPage;
using Kelm.Scene.News;
using Kelm.UIParts.Badge;
using Kelm.UIParts.Button;
using Kelm.UseCase.Reward;
using MockServer.Database;
using MockServer.Local;
using MockServer.Logic;
using Vintrel.Input;
using Vintrel.SaveData;

namespace Tests;

public sealed class HomeTests : IDisposable
{
    readonly HomeStage _stage = new();

    public HomeTests()
    {
        // This is static state that must be set before the screen loads; the test of the greeting
        // expects the first line to be of the login kind.
        MyPagePresenterLogic.FirstMessageShowType = HomeMessageShowType.OnLogin;
        HomeStage.GoHome();
        HomeStage.Until(static () => Line != null);
    }

    public void Dispose() => _stage.Dispose();

    /// <summary>The line that can be read, or none.</summary>
    static HomeMessageMaster? Line
    {
        get
        {
            // A window counts as readable above half opacity, so one that is fading is taken as
            // shown or gone, never as both.
            var windows = HomeStage.Find<MyPagePresenter>().Object.GetComponentsBelow<MyPageCardMessageWindowView>()
                .Select(static x => x.GetComponent<CanvasGroup>()!).Where(static x => x.Alpha > 0.5f).ToArray();
            // Two readable windows at once would mean that lines overlap, and this fails wherever
            // Line is read, even inside a wait.
            Assert.True(windows.Length < 2);
            var text = windows.SingleOrDefault()?.Object.GetComponentsBelow<RichLabel>().First(static x => x.Object.Name == "MessageText").Text;
            // The row is found by its exact text. Single throws if no line has that text or if two
            // share it.
            return text == null ? null : HomeMessageMaster.Table.All.Single(line => line.Message == text);
        }
    }

    static void TapKing() =>
        Stage.Tap(HomeStage.Find<MyPageCardMessageView>().Object.GetComponentsBelow<ButtonView>().First().Object.GetComponent<ClickButton>()!);

    [Fact]
    public void A_king_greets_answers_a_tap_and_speaks_up_when_he_is_left_alone()
    {
        // Kept in a variable because Line reads the screen again each time, and the king is
        // compared after the greeting has gone.
        var greeting = Line!;
        Assert.Equal(HomeMessageShowType.OnLogin, greeting.ShowType);
        HomeStage.Run(6);
        TapKing();
        HomeStage.Run(3.5f); // by now the greeting's time is over, but not the answer's: spoken lines last 4 to 7 seconds
        var answer = Line!;
        Assert.Equal((HomeMessageShowType.OnTap, greeting.KingId), (answer.ShowType, answer.KingId));
        // This makes 11 seconds since the tap, more than the 7 that the longest line lasts, so
        // silence is certain before the wait for the next line.
        HomeStage.Run(7.5f);
        Assert.Null(Line);
        HomeStage.Until(static () => Line != null);
        Assert.Equal(HomeMessageShowType.OnLeft, Line!.ShowType);
    }

    [Fact]
    public void A_refusal_while_the_screen_opens_leaves_no_king_mute()
    {
        Player.Change(static row => row.TotalLoginDays = 2);
        MockDatabaseQuestStage.Instance.Update(new() { QuestType = QuestStageType.Main, QuestId = 1, IsOpened = true, IsCleared = true }); // news opens now
        foreach (var bonus in LoginBonuses.Waiting.ToArray()) bonus.Receive();
        // Swapped in after the constructor has come home, so only the second load below meets the
        // refusal.
        Request.Core.ExtraConnection = new NoNews(_stage.Device.Server);
        MyPagePresenter.LoadAsync().RunToEnd().Wait();
        HomeStage.Until(static () => Line != null);
        TapKing();
        // Waits instead of asserting at once, since the earlier line may still be readable just
        // after the tap.
        HomeStage.Until(static () => Line?.ShowType == HomeMessageShowType.OnTap);
    }

    [Fact]
    public void Nobody_is_promised_a_level_above_the_last()
    {
        static bool IsHighest() =>
            HomeStage.Find<MyPagePresenter>().Object.GetComponentsBelow<RichLabel>().Any(static label => label.Text == GlobalUIStrings.HighestLevel);
        Assert.False(IsHighest());
        // The largest NeedExp of the table is enough to reach the last level in one step, whatever
        // the player has already.
        Player.AddExp(UserLevelMaster.Table.All.Max(static level => level.NeedExp));
        // AddExp changes the server's row only. Handing its status to the client's repository lets
        // the open screen follow without being loaded again.
        RewardResultUseCaseFactory.Create().UpdateRepositoryAsync(new() { UserStatus = MockLogicUserStatus.Get() }).RunToEnd().Wait();
        Assert.True(IsHighest());
    }

    /// <summary>
    /// Passes calls on to the given server, except those whose API name starts with "information".
    /// </summary>
    sealed class NoNews(IExtraConnection server) : IExtraConnection
    {
        /// <summary>
        /// The refusal is a failed task and not a null or a direct throw, so the caller meets it
        /// when it awaits. The prefix is compared with regard to case.
        /// </summary>
        public Task<TResponse>? ConnectAsync<TRequest, TResponse>(string apiName, TRequest request) where TRequest : Request where TResponse : Response =>
            apiName.StartsWith("information", StringComparison.Ordinal)
                ? Task.FromException<TResponse>(new OperationCanceledException()) : server.ConnectAsync<TRequest, TResponse>(apiName, request);

        public void OverrideResponse<TResponse>(TResponse response) where TResponse : Response { }
    }

    [Fact]
    public void News_that_was_opened_no_longer_counts_as_new_anywhere()
    {
        // Ten unread items in all, seven of them under the "Normal" tab. Opening one must lower
        // both counts, to 9 and 6.
        Assert.Equal("10", Badge<MyPagePresenter>("NotificationButtonView"));
        Stage.Tap(Button<MyPagePresenter>("NotificationButtonView"));
        // The scene can be there while input is still blocked, so both are awaited before the next
        // tap.
        HomeStage.Until(static () => Scenes.Find("News") != null && !InputBlockController.IsBlocking);
        Assert.Equal("7", Badge<NewsSceneView>("Normal"));
        Stage.Tap(HomeStage.Find<InformationListView>().Object.GetComponentBelow<InformationListItemView>()!.Object.GetComponentBelow<ClickButton>()!);
        HomeStage.Run(0.1f);
        Assert.Equal(("6", "9"), (Badge<NewsSceneView>("Normal"), Badge<MyPagePresenter>("NotificationButtonView")));
    }

    [Fact]
    public void What_was_open_when_the_player_left_stays_shut_when_it_has_ended_meanwhile()
    {
        // By 2100 the campaign is over. The load is expected to clear the module in the very model
        // that was passed in, which is why the test keeps a reference to it.
        _stage.Clock.Set(new(2100, 1, 1));
        var model = new MyPageSceneLoadModel { CurrentBackableModule = MyPageBackableModule.FriendInvitationCampaign };
        MyPagePresenter.LoadAsync(model).RunToEnd().Wait();
        Assert.Null(model.CurrentBackableModule);
    }

    [Fact]
    public void A_note_of_what_was_seen_that_cannot_be_read_keeps_nobody_out()
    {
        _stage.Allow("is damaged");
        Break<AlreadyReadSaveData>();
        Break<EventRewardAppealSaveData>();
        Break<EventSaveData>();
        Break<GachaAppealSaveData>();
        Break<InformationSaveData>();
        Break<TipsSaveData>();
        HomeStage.GoHome();

        static void Break<T>() where T : SaveData<T>, new()
        {
            // Discarded before the broken text is written, so that the next use has to read that
            // text and not an instance already loaded.
            SaveData<T>.Discard();
            Preferences.Set(SaveData<T>.SaveDataKey, "broken");
        }
    }

    /// <summary>
    /// Looks the button up by the name of its object below the first T found, active or not, and
    /// throws if there is none.
    /// </summary>
    static ClickButton Button<T>(string name) where T : Component =>
        HomeStage.Find<T>().Object.GetComponentsBelow<ClickButton>().First(x => x.Object.Name == name);

    static string Badge<T>(string name) where T : Component =>
        Button<T>(name).Object.GetComponentBelow<CountBadgeView>()!.Object.GetComponentBelow<RichLabel>()!.Text;
}
