using Vintrel.Extensions;

namespace Kelm.Scene.Battle;

/// <summary>Fights a battle as fast as the machine can and tells what happened.</summary>
public static class BattleRunner
{
    /// <summary>
    /// A unit fights a stage by itself, and all that happens is written down. Needs the master data and nothing else.
    /// </summary>
    /// <param name="cards">Who fights, as <see cref="BattleUnits.OfPower"/> reads it.</param>
    /// <param name="power">Of the unit; 0: what the stage asks for.</param>
    /// <returns>The exit code of the program: 1 when there is no such stage, or it has no battle.</returns>
    public static int Run(QuestStageId stageId, IReadOnlyList<string> cards, uint power, int seed, TextWriter output)
    {
        if (FindBattle(stageId, output) is not { } stage) return 1;
        var data = CreateStartData(stage, cards, power);
        var (end, result) = Fight(stage, data, seed);

        output.WriteLine($"{stage.GetStageName()}, seed {seed}");
        BattleLogText.Write(result.BattleLog!, output);
        output.WriteLine($"{end} after {result.ClearTime:0.0} seconds");
        output.WriteLine($"The stage asks for a power of {stage.RecommendPower}, the unit has {BattleUnits.GetPower(data.PlayerUnit)}.");
        if (result.UnitModel!.Guardian is { Status: var guardian }) output.WriteLine($"The guardian has {guardian.Hp} of {guardian.MaxHp} HP left.");
        foreach (var king in result.UnitModel.KingModels)
            output.WriteLine($"{king.KingMaster.CharacterName}: {king.Report.TotalHitDamageValue} damage, {king.Report.TotalRecoveredValue} healed");
        return 0;
    }

    /// <summary>How each unit fares when it fights a stage many times: what the levels of a stage's waves are tuned by.</summary>
    /// <param name="power">As for <see cref="Run"/>.</param>
    /// <returns>As <see cref="Run"/>.</returns>
    public static int Measure(QuestStageId stageId, IReadOnlyList<string[]> units, uint power, int times, TextWriter output)
    {
        if (FindBattle(stageId, output) is not { } stage) return 1;
        output.WriteLine($"{stage.GetStageName()}, power {(power > 0 ? power : stage.RecommendPower)}");
        foreach (var cards in units)
        {
            var (won, hp, seconds) = (0, 0f, 0f);
            for (var seed = 1; seed <= times; seed++)
            {
                var (end, result) = Fight(stage, CreateStartData(stage, cards, power), seed);
                seconds += result.ClearTime;
                if (end != BattleResultType.Win) continue;
                won++;
                if (result.UnitModel!.Guardian is { Status: var guardian }) hp += (float)guardian.Hp / guardian.MaxHp;
            }
            output.WriteLine($"{string.Join(',', cards),-20} won {won} of {times}, {hp / Math.Max(won, 1):0%} of the HP left, {seconds / times:0} seconds");
        }
        return 0;
    }

    /// <summary>The frame loop begins anew. After the same seed the same happens again.</summary>
    /// <param name="skills">Which skills the Kings use by themselves.</param>
    public static (BattleResultType End, BattleResultData Result) Fight(
        IQuestStageMaster stage, BattleStartData data, int seed, BattleAutoModeType skills = BattleAutoModeType.AllAuto)
    {
        GameLoop.Start();
        Dice.Seed(seed);
        using var battle = new UnseenBattle(data, stage);
        battle.Provider.UserInputState.AutoMode.Set(skills);
        battle.Start();
        battle.Run();
        return (battle.Result, battle.Provider.GetBattleResultData());
    }

    /// <summary>The stage, and a unit as strong as it asks for: a new player's first Kings unless others are named.</summary>
    public static BattleStartData CreateStartData(IQuestStageMaster stage, IReadOnlyList<string>? cards = null, uint power = 0) => new()
    {
        TimeLimitSec = 180,
        IsNeedsLogging = true,
        Waves = [.. stage.GetWaves().Select(wave => new BattleStageWaveData
        {
            FieldId = wave.Field.FieldId,
            BgmResourceName = wave.BgmResourceName,
            WaveType = wave.WaveType,
            // The last level holds for all enemies after it.
            Enemies = [.. wave.EnemyIds.Select((id, i) =>
                BattleCoreDebugHelper.CreateBattleEnemyData(EnemyMaster.Get(id), wave.EnemyLevels.ElementAtClamped(i), null))],
        })],
        PlayerUnit = BattleUnits.OfPower(power > 0 ? power : stage.RecommendPower, cards ?? BattleUnits.First),
    };

    static IQuestStageMaster? FindBattle(QuestStageId stageId, TextWriter output)
    {
        try
        {
            if (stageId.GetMaster() is { } stage && stage.GetWaves().Any()) return stage;
        }
        catch (KeyNotFoundException) { }
        output.WriteLine($"There is no battle {stageId.Type}/{stageId.Id}.");
        return null;
    }
}
