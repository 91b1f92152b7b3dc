/*
 * Loads the master data itself, since Game.Run comes here before any start of the game, then lets
 * BattleRunner print to the console. The result becomes the exit code.
 */
using Kelm.Scene.Battle;

namespace App;

/// <summary>A battle without a window, for whoever balances the rules.</summary>
static class PrintedBattle
{
    public static int Run((QuestStageType Family, uint Stage) battle, Options options)
    {
        PackedContent.LoadRules();
        var stage = new QuestStageId { Type = battle.Family, Id = battle.Stage };
        if (options.Unit is { } cards && BattleUnits.FindFault(cards) is { } fault)
        {
            Console.WriteLine(fault);
            return 1;
        }
        // The seed counts only for a single battle. Without --unit, many runs compare all of
        // Sorts, while one run takes First.
        return options.Times > 0
            ? BattleRunner.Measure(stage, options.Unit is { } unit ? [unit] : BattleUnits.Sorts, options.Power, options.Times, Console.Out)
            : BattleRunner.Run(stage, options.Unit ?? BattleUnits.First, options.Power, options.Seed, Console.Out);
    }
}
