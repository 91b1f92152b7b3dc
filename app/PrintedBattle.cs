using Kelm.Scene.Battle;

namespace App;

/// <summary>A battle without a window, for whoever balances the rules.</summary>
static class PrintedBattle
{
    public static int Run(uint stage, int seed)
    {
        PackedContent.LoadRules();
        return BattleRunner.Run(stage, seed, Console.Out);
    }
}
