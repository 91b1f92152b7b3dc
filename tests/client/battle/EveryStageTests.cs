using Kelm.Presentation;
using Kelm.Scene.Battle;
using Kelm.Scene.Battle.Model;

namespace Tests;

/// <summary>Fights take longer with a screen than without: each skill is played.</summary>
public sealed class EveryStageTests
{
    [Fact]
    public void Every_stage_is_won_in_time_on_auto_at_speed_3()
    {
        using var home = new HomeStage();
        var others = Stages.Where(static stage => stage.GetWaves().Any()).Select(static stage => (Stage: stage.ToQuestStageId(), Result: Fight(stage)))
            .Where(static end => end.Result != BattleResultType.Win && !(end.Result.IsLose() && TakesSeveralUnits(end.Stage)));
        Assert.Empty(others.Select(static end => $"{end.Stage}: {end.Result}"));
    }

    internal static IEnumerable<IQuestStageMaster> Stages =>
    [
        .. MainQuestStageMaster.Table.All, .. AreaQuestStageMaster.Table.All, .. KingQuestStageMaster.Table.All, .. MaterialQuestStageMaster.Table.All,
        .. RuinsQuestStageMaster.Table.All, .. SubQuestStageMaster.Table.All, .. EventQuestStageMaster.Table.All,
    ];

    /// <summary>A challenge of the strong boss goes on after a lost battle; who wins it is tried elsewhere.</summary>
    static bool TakesSeveralUnits(QuestStageId stage) =>
        stage.GetMaster() is EventQuestStageMaster ofEvent && EventMaster.Get(ofEvent.EventId).EventType == EventType.StrongBoss;

    static BattleResultType Fight(IQuestStageMaster stage)
    {
        Dice.Seed(1);
        var opened = PresenterLoader.GetOrAddModuleAsync<BattlePresenter>(null,
            x => x.InitializeAsync(stage, true, BattleRunner.CreateStartData(stage), false));
        opened.RunToEnd().Wait();
        var battle = opened.Result!.GetViewModel();
        battle.UserInput.AutoMode.Set(BattleAutoModeType.AllAuto);
        battle.SetBattleSpeed(3);
        const int patience = 300 * 60;
        for (var i = 0; i < patience && battle.BattleResult.Value == BattleResultType.Running; i++) GameLoop.Step(1 / 60f);
        PresenterLoader.UnloadModuleSceneAsync(opened.Result!).RunToEnd().Wait();
        return battle.BattleResult.Value;
    }
}
