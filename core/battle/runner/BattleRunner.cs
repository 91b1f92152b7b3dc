using Vintrel.Extensions;

namespace Kelm.Scene.Battle;

/// <summary>Fights a battle as fast as the machine can and tells what happened.</summary>
public static class BattleRunner
{
    /// <summary>
    /// A unit fights a stage by itself. Needs the master data and nothing else; the frame loop begins anew. After the same seed the
    /// same happens again.
    /// </summary>
    /// <param name="cards">Who fights, as <see cref="BattleUnits.OfPower"/> reads it.</param>
    /// <returns>The exit code of the program: 1 when there is no such stage, or it has no battle.</returns>
    public static int Run(QuestStageId stageId, IReadOnlyList<string> cards, int seed, TextWriter output)
    {
        if (FindStage(stageId) is not { } stage || !stage.GetWaves().Any())
        {
            output.WriteLine($"There is no battle {stageId}.");
            return 1;
        }
        GameLoop.Start();
        Dice.Seed(seed);
        var data = CreateStartData(stage, cards);
        using var battle = new UnseenBattle(data, stage);
        battle.Provider.UserInputState.AutoMode.Set(BattleAutoModeType.AllAuto);
        battle.Start();
        battle.Run();
        var result = battle.Provider.GetBattleResultData();

        output.WriteLine($"{stage.GetStageName()}, seed {seed}");
        BattleLogText.Write(result.BattleLog!, output);
        output.WriteLine($"{battle.Result} after {result.ClearTime:0.0} seconds");
        output.WriteLine($"The stage asks for a power of {stage.RecommendPower}, the unit has {BattleUnits.GetPower(data.PlayerUnit)}.");
        if (result.UnitModel!.Guardian is { Status: var guardian }) output.WriteLine($"The guardian has {guardian.Hp} of {guardian.MaxHp} HP left.");
        foreach (var king in result.UnitModel.KingModels)
            output.WriteLine($"{king.KingMaster.CharacterName}: {king.Report.TotalHitDamageValue} damage, {king.Report.TotalRecoveredValue} healed");
        return 0;
    }

    /// <summary>The stage, and a unit as strong as it asks for: a new player's first Kings unless others are named.</summary>
    public static BattleStartData CreateStartData(IQuestStageMaster stage, IReadOnlyList<string>? cards = null) => new()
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
        PlayerUnit = BattleUnits.OfPower(stage.RecommendPower, cards ?? BattleUnits.First),
    };

    static IQuestStageMaster? FindStage(QuestStageId stageId)
    {
        try { return stageId.GetMaster(); }
        catch (KeyNotFoundException) { return null; }
    }
}
