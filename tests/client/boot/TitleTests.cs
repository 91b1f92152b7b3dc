/*
 * Covers the way from the start of the client to the title: the logos, an unreadable account, the
 * choice of title picture and card, and the deletion of player data. Popups are answered by the
 * text of their buttons through the static PopupStage, and Settle lets them finish. Account and
 * preferences are shared static state, so a SaveStore is created before each test and disposed
 * after it. The logos run on a Stage instead, with time advanced in small steps.
 */
using Kelm.Core.Reboot;
using Kelm.Popup.TitleMenu;
using Kelm.Scene.Boot;
using Kelm.Scene.Title;
using static Tests.Master.MasterRows;

namespace Tests;

public sealed class TitleTests : IDisposable
{
    readonly SaveStore _store = new();

    public void Dispose() => _store.Dispose();

    [Fact]
    public void A_new_player_meets_the_first_King_others_meet_any()
    {
        Load(
            Row<CardMaster>(new { Id = 101 }), Row<CardMaster>(new { Id = 102 }), Row<CardMaster>(new { Id = 201 }),
            Row<TitleMaster>(new { Id = 1, ResourcePaths = new[] { "old" }, CardIds = new uint[] { 101 }, EndAt = new DateTime(2001, 1, 1) }),
            Row<TitleMaster>(new { Id = 2, ResourcePaths = new[] { "stage" }, CardIds = new uint[] { 102, 101 } }),
            Row<TitleMaster>(new { Id = 3, ResourcePaths = new[] { "sea" }, CardIds = new uint[] { 201 } }));
        // Title 1 ended in 2001, so without an id all fifty draws must give title 2 with the card
        // listed first, 102, which is not the lowest id.
        var choices = Enumerable.Range(0, 50).Select(_ => new TitlePresenterLogic(null)).Select(See).Distinct();
        Assert.Equal([("TitleImage/stage", 102u)], choices);
        // With an id both running titles and all their cards can come. Fifty draws make a missing
        // pair very unlikely, and sorting removes the order in which they came.
        choices = Enumerable.Range(0, 50).Select(_ => new TitlePresenterLogic("0000-0001")).Select(See).Distinct().Order();
        Assert.Equal([("TitleImage/sea", 201u), ("TitleImage/stage", 101u), ("TitleImage/stage", 102u)], choices);

        static (string?, uint) See(TitlePresenterLogic logic) => (logic.SceneViewModel.TitleImageAssetPath.Path, logic.VoiceCard!.Id);
    }

    [Fact]
    public void The_players_data_go_only_after_two_questions_and_the_seen_tutorial_stays_known()
    {
        _ = new PopupStage();
        var account = UserAccountSaveData.Instance;
        (account.UserId, account.IsFinishedTutorial) = (7, true);
        account.Save();

        var refused = TitleMenuDeleteSaveDataPopup.ShowAsync();
        PopupStage.Tap("ユーザーデータ削除");
        // The first tap leads to a second question; cancelling there must end the popup's task
        // normally and leave user 7 in place.
        PopupStage.Tap("キャンセル");
        PopupStage.Settle();
        Assert.True(refused.IsCompletedSuccessfully);
        Assert.Equal(7u, UserAccountSaveData.Instance.UserId);

        var deletion = TitleMenuDeleteSaveDataPopup.ShowAsync();
        PopupStage.Tap("ユーザーデータ削除");
        PopupStage.Tap("ユーザーデータ削除");
        PopupStage.Tap("閉じる");
        PopupStage.Settle();
        // The finished deletion asks for a reboot by failing its task; reading Exception does not
        // throw, and the cause lies inside the AggregateException.
        Assert.IsType<RebootApplicationException>(deletion.Exception!.InnerException);
        _store.Restart();
        Assert.Equal((0u, true), (UserAccountSaveData.Instance.UserId, UserAccountSaveData.Instance.IsFinishedTutorial));
    }

    [Fact]
    public void An_account_that_cannot_be_read_is_kept_aside_and_the_player_is_told()
    {
        _ = new PopupStage();
        // A readable account must pass without a frame being run or a button tapped.
        Assert.True(BootSceneRoot.CheckAccountAsync().IsCompleted);
        UserAccountSaveData.Discard();
        Preferences.Set(UserAccountSaveData.SaveDataKey, "broken");
        var check = BootSceneRoot.CheckAccountAsync();
        PopupStage.Settle();
        Assert.Contains((string)BootStrings.DamagedAccount, PopupStage.Texts);
        PopupStage.Tap("閉じる");
        PopupStage.Settle();
        Assert.True(check.IsCompleted);
        // The unreadable text moves to a second key, while the account itself begins anew with
        // user id 0.
        Assert.Equal("broken", Preferences.GetText(UserAccountSaveData.SaveDataKey + ".damaged"));
        Assert.Equal(0u, UserAccountSaveData.Instance.UserId);
    }

    [Fact]
    public void A_logo_can_be_skipped_when_enough_of_it_was_seen()
    {
        // Each logo lasts 3 seconds and lets itself be skipped from second 1.
        const string logo = """
            <AnimationClipPlayer><_animationClip>
              <Key Time="0" Scale="1"/><Key Time="1" Call="SetAllowTapSkip"/><Key Time="3" Scale="1"/>
            </_animationClip></AnimationClipPlayer>
            """;
        var stage = new Stage();
        var logos = stage.Show<BootLogoManager>($"""
            <Object>
              <BootLogoManager/>
              <Object Name="BootLogos">
                <Object Name="Studio"><BootLogoView/>{logo}</Object>
                <Object Name="Partner"><BootLogoView/>{logo}</Object>
              </Object>
              <Object Name="Button"><Image/><ClickButton/><ButtonView/></Object>
            </Object>
            """);
        logos.Initialize();
        var showing = logos.ShowAsync();
        // Single throws unless exactly one logo is found, so the other one must be out of reach at
        // each check.
        string Shown() => logos.GetComponentsBelow<BootLogoView>().Single().Object.Name;
        void Run(float seconds) { for (var i = 0; i < seconds * 60; i++) GameLoop.Step(1 / 60f); }
        var button = logos.Object.GetComponentBelow<ClickButton>()!;

        Run(0.5f);
        Stage.Tap(button);
        // The tap at 0.5 s came before the skip was allowed. At 1.2 s it is allowed, yet the first
        // logo still stands, so a new tap is needed.
        Run(0.7f);
        Assert.Equal("Studio", Shown()); // too early, and not remembered
        Stage.Tap(button);
        Run(0.1f);
        Assert.Equal("Partner", Shown());
        Run(3.1f);
        Assert.True(showing.IsCompletedSuccessfully);
    }
}
