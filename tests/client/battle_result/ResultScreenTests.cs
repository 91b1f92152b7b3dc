/*
 * Plays the screens after a battle, won or lost, inside a whole home stage and checks which ways
 * on they offer. Wins are sent through the quest logic and judged by the flags of the view model.
 * The other tests open a presenter or popup without waiting for it, let frames run until the view
 * exists and input is free, tap a button, and only then run the returned task to its end for the
 * answer. Each test makes its own home stage first, since the tables, the scenes and the player's
 * progress are reached through it.
 */
using Kelm.MasterData.Extensions;
using Kelm.Popup.RecoveryQuestCountPopup;
using Kelm.Presentation;
using Kelm.Scene.Battle;
using Kelm.Scene.Battle.Manager;
using Kelm.Scene.Battle.Model;
using Kelm.Scene.Battle.Popup;
using Kelm.Scene.BattleLose;
using Kelm.Scene.BattleLose.View;
using Kelm.Scene.BattleResult;
using Kelm.Scene.BattleResult.View;
using Kelm.Scene.BattleResult.ViewModel;
using Kelm.Scene.QuestMain;
using Kelm.Scene.Shop.View;
using Kelm.Scene.UnitEditPopup.View;
using Kelm.UseCase.Recovery;
using Kelm.UseCase.UnitEdit;
using Vintrel.Input;
using static Tests.Master.MasterRows;

namespace Tests;

public sealed class ResultScreenTests
{
    [Fact]
    public void A_first_win_leads_to_the_next_stage_and_later_ones_to_another_try()
    {
        // One home serves all the wins, so each line builds on the progress left by those above
        // and their order matters. Stage 1 offers stage 2 until that is won as well, and then only
        // another try. Stage 3 offers the map on its first win alone.
        using var home = new HomeStage();
        Assert.Equal("next 2", Win(MainQuestStageMaster.Get(1)));
        Assert.Equal("next 2, save", Win(MainQuestStageMaster.Get(1)));
        Assert.Equal("next 3", Win(MainQuestStageMaster.Get(2)));
        Assert.Equal("again, save", Win(MainQuestStageMaster.Get(1)));
        Assert.Equal("again, map", Win(MainQuestStageMaster.Get(3)));
        Assert.Equal("again, save", Win(MainQuestStageMaster.Get(3)));
    }

    /// <summary>Sends a win as a run does, and tells which ways on are offered.</summary>
    static string Win(IQuestStageMaster stage)
    {
        // Each win gets a fresh run, which has to be initialized before its result can be sent.
        var run = new QuestMainPresenterLogic(new() { QuestStageMaster = stage, Unit = UnitEditUseCaseFactory.Create().Get(1) });
        run.InitializeAsync(resetData: false, afterData: null).RunToEnd().Wait();
        var result = new BattleResultSceneViewModel(run.SendResultAsync(new BattleResultData(isWin: true)).RunToEnd().Result);
        // The order of this array fixes the order of words in the expected texts. Ways that are
        // not offered are null and are dropped by OfType.
        return string.Join(", ", new[]
        {
            result.CanNextQuest ? $"next {result.NextQuestStageMaster!.Id}" : null, result.CanNextStory ? $"story {result.NextStoryStageMaster!.Id}" : null,
            result.CanRestart ? "again" : null, result.IsChapterOver ? "map" : null, result.ShowSaveUnitButton ? "save" : null,
        }.OfType<string>());
    }

    [Fact]
    public void A_result_that_lacks_everything_still_lets_the_player_out()
    {
        using var home = new HomeStage();
        GlobalModulesPresenter.Instance!.GlobalUI.Object.IsOn = false; // as during a quest
        // The task is kept, not awaited: it ends only when the player leaves, and the tap that
        // makes him leave comes further down.
        var answer = BattleResultPresenter.ShowModuleAsync(new(new(), new(), beforeData: null, MainQuestStageMaster.Get(1), new(), isAutoBattle: false,
            new BattleResultData(isWin: true), null!, [], null, null, isMockBattle: false, isChallengeClear: false));
        // The view can exist while input is still blocked, and a tap must wait for both.
        HomeStage.Until(static () => Find<BattleResultBottomButtonView>() != null && !InputBlockController.IsBlocking);
        StartedGame.Run(0.5f);
        Stage.Tap(Find<BattleResultBottomButtonView>()!.Transform.Find("On/Exit")!);
        Assert.Equal(NextSceneName.QuestSelect, answer.RunToEnd().Result);
    }

    [Fact]
    public void A_run_whose_last_round_was_lost_tells_of_no_HP()
    {
        using var home = new HomeStage();
        var run = new QuestMainPresenterLogic(new() { QuestStageMaster = MainQuestStageMaster.Get(1), Unit = UnitEditUseCaseFactory.Create().Get(1) });
        run.InitializeAsync(resetData: false, afterData: null).RunToEnd().Wait();
        // The battle is built from the start data and stage of the initialized run, so the result
        // screen gets a real provider and not the bare win flag used above.
        using var battle = new UnseenBattle(run.StartData, run.StageMaster);
        BattleResultPresenter.ShowModuleAsync(new(new(), new(), beforeData: null, run.StageMaster, new(), isAutoBattle: true,
            new((BattleProvider)battle.Provider), null!, [], null, null, isMockBattle: false, isChallengeClear: false)).Forget();
        // Waiting for the info view first gives the null check its meaning: before the screen is
        // up, the HP view would be missing in any case.
        HomeStage.Until(static () => Find<BattleResultInfoView>() != null && !InputBlockController.IsBlocking);
        Assert.Null(Find<UnitEditPopupUnitHpView>());
    }

    /// <summary>
    /// Going on is offered only if the stage sells it and the battle was not automatic. An earlier
    /// win replaces all the usual buttons with the auto view and a tap anywhere. The expected words
    /// follow the order of the parts array and keep only the last piece of each path.
    /// </summary>
    [Theory]
    [InlineData(false, false, false, "Tip Report Exit Training")]
    [InlineData(true, false, false, "Tip Report Exit Continue Training")]
    [InlineData(true, true, false, "Tip Report Exit Training")]
    [InlineData(true, true, true, "AutoView TapOn")]
    public void Who_has_lost_can_go_on_where_that_is_sold_or_is_led_to_an_earlier_win(bool isSold, bool isAuto, bool hasWonBefore, string expected)
    {
        using var home = new HomeStage();
        GlobalModulesPresenter.Instance!.GlobalUI.Object.IsOn = false; // as during a quest
        var answer = BattleLosePresenter.ShowModuleAsync(new(hasWonBefore, isAuto, new Tent(isSold),
            RecoveryUseCaseFactory.Create().GetRecoveryInfo(RecoveryCategory.Continue), new()));
        HomeStage.Until(static () => Find<BattleLoseSceneView>() != null && !InputBlockController.IsBlocking);
        var page = Find<BattleLoseSceneView>()!.Transform.Find("Page")!;
        var parts = new[] { "Tip", "AutoView", "Report", "On/Exit", "On/Continue", "On/Training", "TapOn" };
        Assert.Equal(expected, string.Join(' ', parts.Where(part => page.Find(part)!.Object.IsOn).Select(static part => part.Split('/')[^1])));

        // Tapping the page after an earlier win answers with no next scene, so the caller stays in
        // charge of where to go.
        Stage.Tap(page.Find(hasWonBefore ? "TapOn" : "On/Training")!);
        Assert.Equal(hasWonBefore ? NextSceneName.None : NextSceneName.Training, answer.RunToEnd().Result);
    }

    [Fact]
    public void Who_is_too_poor_to_go_on_is_asked_whether_he_wants_crystals_and_stays_where_he_is()
    {
        using var home = new HomeStage();
        GlobalModulesPresenter.Instance!.GlobalUI.Object.IsOn = false;
        // The price is set far beyond what the player of the home stage owns, so that the continue
        // leads to the offer of crystals.
        RecoveryMaster tooDear = new(Id: 1, RecoveryCategory.Continue, default, CostType.FreeDia, Cost: 1_000_000, 1, 0, 1, default, default, 0);
        var answer = BattleLosePresenter.ShowModuleAsync(new(false, false, new Tent(true), new(tooDear, 0, 0), new()));
        HomeStage.Until(static () => Find<BattleLoseSceneView>() != null && !InputBlockController.IsBlocking);
        var page = Find<BattleLoseSceneView>()!.Transform.Find("Page")!;
        Stage.Tap(page.Find("On/Continue")!);
        Answer("OK");
        Answer("購入する");
        HomeStage.Until(static () => Find<ShopSceneView>() != null);
        Answer("キャンセル"); // of his age
        Stage.Tap(GlobalModulesPresenter.Instance!.GlobalUI.Transform.Find("BackButton")!);
        HomeStage.Until(static () => Find<ShopSceneView>() == null && !InputBlockController.IsBlocking);
        // The visit to the shop must not end the lose screen: its task is still open, and the Exit
        // button on the same page still gives the answer.
        Assert.False(answer.IsCompleted);
        Stage.Tap(page.Find("On/Exit")!);
        Assert.Equal(NextSceneName.QuestSelect, answer.RunToEnd().Result);
    }

    /// <summary>
    /// Lacking plays goes before lacking stamina: with a price of 999 and no plays left, the third
    /// row expects the button for plays. With plays left, the same price brings the one for
    /// stamina, and a price of 5 with three plays brings a plain OK.
    /// </summary>
    [Theory]
    [InlineData(QuestStageType.Material, 5, 3, "OK")]
    [InlineData(QuestStageType.Material, 999, 3, "AP回復")]
    [InlineData(QuestStageType.Material, 999, 0, "回数回復")]
    [InlineData(QuestStageType.Area, 999, 3, "AP回復")]
    [InlineData(QuestStageType.Area, 5, 0, "回数回復")]
    public void Whoever_wants_another_try_is_offered_what_he_lacks(QuestStageType type, uint price, uint plays, string button)
    {
        using var home = new HomeStage();
        IQuestStageMaster stage = type == QuestStageType.Material
            ? Row<MaterialQuestStageMaster>(new { Id = 101, NeedStamina = price })
            : Row<AreaQuestStageMaster>(new { Id = 1001, NeedStamina = price });
        var offer = new RecoveryQuestCountPopupViewModel(new() { QuestStageId = stage.ToQuestStageId(), TimesLimit = 3, TimesRemain = plays });
        var answer = BattleRetryPopup.ShowAsync(new(stage, offer));
        Answer(button);
        // Only OK settles the popup with true. For the other labels the check lies in Answer,
        // which waits until such a button is there and is gone again after the tap.
        if (button == "OK") Assert.True(answer.RunToEnd().Result);
    }

    /// <summary>
    /// Taps the button that bears exactly this label and returns once it has left the screen, so
    /// that calls can follow one another through a chain of popups. Text outside a ClickButton is
    /// passed over, and of several matches the first is taken.
    /// </summary>
    static void Answer(string label)
    {
        RichLabel? button = null;
        HomeStage.Until(() => !InputBlockController.IsBlocking && (button = Scenes.GetComponents<RichLabel>()
            .FirstOrDefault(text => text.Text == label && text.Object.GetComponentInParents<ClickButton>() != null)) != null);
        Stage.Tap(button!.Object.GetComponentInParents<ClickButton>()!);
        // The variable still holds the label, so a comparison with null would not end this wait.
        // The negation asks whether the component itself is still alive.
        HomeStage.Until(() => !button && !InputBlockController.IsBlocking);
    }

    /// <summary>
    /// Gives null when no such component is in the scenes, which the waits above rely on while a
    /// view is still to come or has gone.
    /// </summary>
    static T? Find<T>() where T : Component => Scenes.GetComponents<T>().FirstOrDefault();

    /// <summary>A stage of a fair.</summary>
    sealed class Tent(bool sellsContinue) : IQuestStageMaster
    {
        public uint Id => 1;
        public BattleAttribute RecommendAttribute => BattleAttribute.None;
        public uint BeforeScenarioId => 0;
        public uint AfterScenarioId => 0;
        public uint ExtraFlag => 1;
        public uint NeedStamina => 0;
        public uint LimitEditKingId => 0;
        /// <summary>
        /// The one answer that differs between tests; it decides whether the lose screen may offer
        /// to go on.
        /// </summary>
        public bool IsEnableContinue() => sellsContinue;
    }
}
