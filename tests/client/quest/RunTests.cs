/*
 * Takes a story battle through QuestMainPresenterLogic: it is lost, continued for crystals, begun
 * anew, lost again and given up. The logic object lives through all of it and holds the start data
 * and the reports, while each UnseenBattle is built from its current StartData. The test follows
 * the balance, the wave and the counters across both battles.
 */
using Kelm.MasterData.Extensions;
using Kelm.Scene.Battle;
using Kelm.Scene.Battle.Model;
using Kelm.Scene.QuestMain;
using Kelm.Scene.QuestMain.BattleControl;
using Kelm.UseCase.UserStatus;

namespace Tests;

public sealed class RunTests
{
    /// <summary>A battle of the story's own that nobody can win.</summary>
    const string Hopeless = """
        {"Waves": [{"FieldId": 1, "Enemies": [{"EnemyId": 1, "Level": 1, "MaxHp": 1}]}, {"FieldId": 1, "Enemies": [{"EnemyId": 8, "Level": 90}]}],
         "Unit": {"ShieldId": 1, "MaxHp": 1, "Characters": [{"MainCardId": 101}]}}
        """;

    [Fact]
    public void A_lost_battle_goes_on_where_it_stood_once_it_is_paid_for()
    {
        using var home = new HomeStage();
        var crystals = UserStatusUseCaseFactory.Create().Get().FreeCurrency;
        // The balance is copied as a number here, since crystals is live and changes with the
        // purchase.
        var (before, price) = (crystals.Value, RecoveryMaster.Table.FindByCategory(RecoveryCategory.Continue).First.Cost);
        var logic = new QuestMainPresenterLogic(new() { QuestStageMaster = MainQuestStageMaster.Get(1) });
        GameLoop.Run(logic.InitializeAsync(resetData: false, afterData: null));
        // The start data must be replaced after InitializeAsync and before the battle is built
        // from it. The unit has 1 hit point: it can pass the enemy of the first wave, which also
        // has 1, and falls to the level 90 enemy of the second.
        logic.OverrideStartData(QuestMainBattleScriptDataResolver.CreateBattleStartData(Hopeless)!);
        using (var battle = new UnseenBattle(logic.StartData, logic.StageMaster))
        {
            battle.Start();
            battle.Run();
            Assert.Equal(BattleResultType.GameOver, battle.Result);
            logic.AddReportData(battle.Provider.GetBattleResultData());
            GameLoop.Run(logic.ContinueAsync());
            Assert.Equal(before - price, crystals.Value);
        }

        // The story begins its battle anew: what was paid for still counts.
        logic.OverrideStartData(QuestMainBattleScriptDataResolver.CreateBattleStartData(Hopeless)!);
        using var again = new UnseenBattle(logic.StartData, logic.StageMaster);
        again.Start();
        // Running until the clock of the battle moves puts the enemies on the field. The one found
        // is number 8 of the second wave, so the first wave is not fought again.
        again.Run(until: () => again.Provider.ProgressManager.BattleTime.Value > 0);
        Assert.Equal(8u, again.Provider.CharaManager.Enemies.Single().EnemyMaster.EnemyId);
        again.Run();
        Assert.Equal(1u, again.Provider.GetBattleResultData().ContinueCount);
        logic.AddReportData(again.Provider.GetBattleResultData());
        Assert.Equal(1u, logic.GetBattleReport().BattleCount); // the AP were paid once

        // When the battle is over for the server, nothing more can be bought.
        GameLoop.Run(logic.SendGiveUpAsync());
        // The task is kept and waited for with Until, so that its failure can be looked at here.
        var refused = logic.ContinueAsync();
        HomeStage.Until(() => refused.IsCompleted);
        Assert.False(refused.IsCompletedSuccessfully);
        Assert.Equal(before - price, crystals.Value);
    }
}
