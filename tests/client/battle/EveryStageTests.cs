/*
 * Fights every stage that has waves, on auto at triple speed, and collects those that are not won.
 * Fight opens a stage, steps the game until there is a result or patience runs out, and unloads
 * it. Meanwhile NoteStray listens to each King's actions and writes down whoever begins one too
 * far forward.
 */
using Kelm.Presentation;
using Kelm.Scene.Battle;
using Kelm.Scene.Battle.Model;
using Kelm.Scene.Battle.View;
using Kelm.Scene.Battle.ViewModel;

namespace Tests;

/// <summary>Fights take longer with a screen than without: each skill is played.</summary>
public sealed class EveryStageTests
{
    readonly List<string> _strays = [];

    [Fact]
    public void Every_stage_is_won_in_time_on_auto_at_speed_3_and_whoever_has_leapt_at_an_enemy_comes_back()
    {
        using var home = new HomeStage();
        // The query is lazy: the fights run only while the first assert goes through it. The
        // strays are filled by then, so their assert has to come second.
        var others = Stages.Where(static stage => stage.GetWaves().Any()).Select(stage => (Stage: stage.ToQuestStageId(), Result: Fight(stage)))
            .Where(static end => end.Result != BattleResultType.Win && !(end.Result.IsLose() && TakesSeveralUnits(end.Stage)));
        Assert.Empty(others.Select(static end => $"{end.Stage}: {end.Result}"));
        Assert.Empty(_strays);
    }

    internal static IEnumerable<IQuestStageMaster> Stages =>
    [
        .. MainQuestStageMaster.Table.All, .. AreaQuestStageMaster.Table.All, .. KingQuestStageMaster.Table.All, .. MaterialQuestStageMaster.Table.All,
        .. RuinsQuestStageMaster.Table.All, .. SubQuestStageMaster.Table.All, .. EventQuestStageMaster.Table.All,
    ];

    /// <summary>A challenge of the strong boss goes on after a lost battle; who wins it is tried elsewhere.</summary>
    static bool TakesSeveralUnits(QuestStageId stage) =>
        stage.GetMaster() is EventQuestStageMaster ofEvent && EventMaster.Get(ofEvent.EventId).EventType == EventType.StrongBoss;

    BattleResultType Fight(IQuestStageMaster stage)
    {
        // Seeded anew for each fight, so that a result does not depend on the stages fought
        // before.
        Dice.Seed(1);
        var opened = PresenterLoader.GetOrAddModuleAsync<BattlePresenter>(null,
            x => x.InitializeAsync(stage, true, BattleRunner.CreateStartData(stage), false));
        opened.RunToEnd().Wait();
        var battle = opened.Result!.GetViewModel();
        battle.UserInput.AutoMode.Set(BattleAutoModeType.AllAuto);
        battle.SetBattleSpeed(3);
        var march = 0f; // how far the party has closed up at most
        // The lambda captures the variable march, not its value, so an action is measured against
        // the furthest advance up to that moment.
        foreach (var king in battle.CharacterViewModelManager.Kings) king.KingModel.OnActionStart.Subscribe(action => NoteStray(stage, king, action, march));
        // 300 seconds of 60 steps each. A fight that runs out stays Running, which is not a win.
        const int patience = 300 * 60;
        for (var i = 0; i < patience && battle.BattleResult.Value == BattleResultType.Running; i++)
        {
            GameLoop.Step(1 / 60f);
            // The enemies are to the left, so the smallest x is the furthest advance. Without a
            // guardian to ask, 0 counts.
            march = Math.Min(march, BattleSceneView.Manager?.GetGuardianView()?.Position.PositionMoveOffset.X ?? 0);
        }
        PresenterLoader.UnloadModuleSceneAsync(opened.Result!).RunToEnd().Wait();
        return battle.BattleResult.Value;
    }

    /// <summary>He begins an action nearer to the enemies than the party has ever stood.</summary>
    void NoteStray(IQuestStageMaster stage, BattleKingViewModel king, BattleActionType action, float march)
    {
        var place = BattleSceneView.Manager!.GetCharacterView(king)!.Position.PositionOffset;
        // One unit is tolerated. With a march of -200, a King at -150 is fine, and one at -260 is
        // noted as 260 from his place.
        if (place.X < march - 1)
            _strays.Add($"{stage.ToQuestStageId()}: {king.KingModel.KingMaster.CharacterName} begins {action} {-place.X:0} from his place");
    }
}
