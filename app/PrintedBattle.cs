using Kelm.Scene.Battle;

namespace App;

/// <summary>A battle without a window, for whoever balances the rules.</summary>
static class PrintedBattle
{
    public static int Run((QuestStageType Family, uint Stage) battle, string[]? unit, int seed)
    {
        PackedContent.LoadRules();
        return BattleRunner.Run(new() { Type = battle.Family, Id = battle.Stage }, unit ?? BattleUnits.First, seed, Console.Out);
    }
}
