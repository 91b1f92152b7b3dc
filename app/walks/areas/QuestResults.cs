using Kelm.MasterData.Extensions;
using Kelm.Scene.Battle;
using Kelm.Scene.Battle.Manager;
using Kelm.Scene.Battle.Model;
using Kelm.Scene.BattleLose;
using Kelm.Scene.BattleResult;
using Kelm.Scene.QuestMain;
using Kelm.UseCase.UnitEdit;
using Walking;

namespace App;

static class QuestResults
{
    /// <summary>
    /// <c>bow Main 1</c>: the first unit fights this stage without being watched, and its result opens over the present screen;
    /// <c>bow Main 1 2</c> with its first two Kings only.
    /// </summary>
    [WalkCommand("bow", Opens = "BattleRehearsal")]
    static async Task FightAsync(WalkLine line)
    {
        var stage = QuestStages.Read(line).GetMaster();
        var unit = UnitEditUseCaseFactory.Create().Get(1)!;
        if (line.Words.Count > 2) unit.FrameList = unit.FrameList[..(int)line.Whole(2)];
        var run = new QuestMainPresenterLogic(new() { QuestStageMaster = stage, Unit = unit });
        var start = run.InitializeAsync(resetData: false, afterData: null);
        await Expectation.Until(() => start.IsCompleted, "the server to let the battle begin"); // a refusal waits for the player's tap
        await start;
        var result = await FightAsync(run);
        run.AddReportData(result);
        if (result.IsWin) BattleResultPresenter.ShowModuleAsync(await run.SendResultAsync(result)).Forget();
        else BattleLosePresenter.ShowModuleAsync(new(false, run.IsAutoBattle, stage, run.ContinueRecoveryInfo, run.GetBattleReport())).Forget();
    }

    static async Task<BattleResultData> FightAsync(QuestMainPresenterLogic run)
    {
        const double patience = 300;
        using var battle = new UnseenBattle(run.StartData, run.StageMaster);
        battle.Provider.UserInputState.AutoMode.Set(BattleAutoModeType.AllAuto);
        await battle.Provider.ReadyAsync();
        battle.Provider.Start();
        await Expectation.Until(() => battle.EndCount > 0, "the battle to end", patience);
        return battle.Provider.GetBattleResultData();
    }
}
