using Kelm.DataModel;
using Vintrel.Extensions;

namespace Kelm.Scene.Battle;

/// <summary>Fights a battle as fast as the machine can and tells what happened.</summary>
public static class BattleRunner
{
    /// <summary>
    /// A new player's first Kings fight a stage of the main story by themselves. Needs the master data and nothing else; the
    /// frame loop begins anew. After the same seed the same happens again.
    /// </summary>
    /// <returns>The exit code of the program: 1 when there is no such stage.</returns>
    public static int Run(uint stageId, int seed, TextWriter output)
    {
        if (MainQuestStageMaster.GetOrDefault(stageId) is not { } stage)
        {
            output.WriteLine($"There is no stage {stageId}.");
            return 1;
        }
        GameLoop.Start();
        Dice.Seed(seed);
        using var battle = new UnseenBattle(CreateStartData(stage), stage);
        battle.Provider.UserInputState.AutoMode.Set(BattleAutoModeType.AllAuto);
        battle.Start();
        battle.Run();
        var result = battle.Provider.GetBattleResultData();

        output.WriteLine($"{stage.StageName}, seed {seed}");
        BattleLogText.Write(result.BattleLog!, output);
        output.WriteLine($"{battle.Result} after {result.ClearTime:0.0} seconds");
        if (result.UnitModel!.Guardian is { Status: var guardian }) output.WriteLine($"The guardian has {guardian.Hp} of {guardian.MaxHp} HP left.");
        foreach (var king in result.UnitModel.KingModels)
            output.WriteLine($"{king.KingMaster.CharacterName}: {king.Report.TotalHitDamageValue} damage, {king.Report.TotalRecoveredValue} healed");
        return 0;
    }

    /// <summary>The stage, and a new player's first Kings.</summary>
    public static BattleStartData CreateStartData(MainQuestStageMaster stage)
    {
        var shield = ShieldMaster.Default;
        return new()
        {
            TimeLimitSec = stage.TimeLimitSeconds,
            IsNeedsLogging = true,
            Waves = [.. stage.Waves.Select(wave => new BattleStageWaveData
            {
                FieldId = wave.Field.FieldId,
                BgmResourceName = wave.BgmResourceName,
                WaveType = wave.WaveType,
                // The last level holds for all enemies after it.
                Enemies = [.. wave.EnemyIds.Select((id, i) => BattleCoreDebugHelper.CreateBattleEnemyData(EnemyMaster.Get(id), wave.EnemyLevels.ElementAtClamped(i), null))],
            })],
            PlayerUnit = new()
            {
                Shield = new() { ShieldId = shield.ShieldId, Level = 1, BattleParameter = BattleParameter.Create(ShieldLevelMaster.Get(shield.ShieldId, 1)) },
                UserLevel = UserLevelMaster.Get(1),
                Characters = [.. KingMaster.Table.All.Take(4).Select(static king => new BattleStartData.BattleUnitChara
                {
                    King = UserKing.Generate(king.Id, grade: 1, level: 1, exp: 0),
                    MainCard = new(UserCard.Generate(king.DefaultCardId, OpenPanelType.None)),
                })],
            },
        };
    }
}
