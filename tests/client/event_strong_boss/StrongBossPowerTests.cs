/*
 * Measures the boss's strength by letting whole battles play themselves. Make builds a unit of a
 * given level and equipment, and Fight runs one battle and returns what is left of the boss. That
 * remainder goes into the second unit's fight, so the damage of both adds up. Each case is
 * repeated with several seeds and must end the same way, which ties the stages' rows to the power
 * they ask for.
 */
using Kelm.DataModel;
using Kelm.Scene.Battle;
using Kelm.Scene.Battle.Model;
using Kelm.UseCase.Quest;

namespace Tests;

/// <summary>The strong boss with the game's own rows, against troupes that play by themselves.</summary>
public sealed class StrongBossPowerTests : IDisposable
{
    readonly ServedDevice _device = new();

    public StrongBossPowerTests() => _device.FetchRules();

    public void Dispose() => _device.Dispose();

    /// <summary>Eight Kings make two units. The first holds those of the attribute that the stage recommends.</summary>
    /// <param name="equipment">The rarity of what each King carries; 0 is nothing.</param>
    /// <param name="winner">Which unit brings the boss down; 0: neither.</param>
    [Theory]
    [InlineData(3201, "201,801,301,401", 28, 0, 1, 0, 1)]
    [InlineData(3201, "201,801,301,401", 14, 0, 1, 0, 0)]
    [InlineData(3301, "501,101,301,401", 60, 2, 40, 1, 1)]
    [InlineData(3301, "501,101,301,401", 52, 1, 1, 0, 0)]
    [InlineData(3401, "101,701,201,501", 87, 3, 60, 2, 2)]
    [InlineData(3401, "101,701,201,501", 66, 2, 40, 1, 0)]
    public void Only_a_troupe_of_the_power_that_a_difficulty_asks_for_wins(
        uint stageId, string cards, uint level, uint equipment, uint secondLevel, uint secondEquipment, int winner)
    {
        var stage = EventQuestStageMaster.Get(stageId);
        var ofFirst = cards.Split(',');
        // The second unit is made of those of the eight Kings whom the first doesn't use, so no
        // King fights twice.
        var others = ((string[])["101", "201", "301", "401", "501", "601", "701", "801"]).Except(ofFirst).ToArray();
        for (var luck = 1; luck <= 3; luck++)
        {
            Dice.Seed(luck);
            var boss = Fight(stage, Make(ofFirst, level, equipment), null);
            // The second fight takes place only if the first left HP, and it starts from the state
            // that the first returned.
            var beatenBy = boss.BossRemainHp == 0 ? 1 : Fight(stage, Make(others, secondLevel, secondEquipment), boss).BossRemainHp == 0 ? 2 : 0;
            // The seed stands in both tuples only so that a failure names it.
            Assert.Equal((luck, winner), (luck, beatenBy));
        }
    }

    static EventStrongBossStatusInfo Fight(EventQuestStageMaster stage, BattleStartData.BattleUnit unit, EventStrongBossStatusInfo? before)
    {
        var data = BattleRunner.CreateStartData(stage);
        data.TimeLimitSec = stage.TimeLimitSeconds;
        data.PlayerUnit = unit;
        var boss = data.Waves[0].Enemies[0];
        // A boss already hurt is carried over as a continued battle, in the form of a start
        // response. It gets the same waves and the same enemy object as the start data, so both
        // describe one boss.
        if (before != null)
            data.ContinueModel = BattleContinueModel.Create(new Api.Quest.Battle.Start.Response
            {
                Waves = data.Waves, EventStrongBossInfo = new() { BossBattleEnemyData = boss, BossStatusInfo = before },
            });
        using var battle = new UnseenBattle(data, stage);
        // Auto mode is set before the start, as nobody gives input while the battle runs.
        battle.Provider.UserInputState.AutoMode.Set(BattleAutoModeType.AllAuto);
        battle.Start();
        battle.Run();
        return EventStrongBossUtility.CreateResultStrongBossInfo(boss.EnemyId, battle.Provider.GetBattleResultData())!;
    }

    static BattleStartData.BattleUnit Make(string[] cards, uint level, uint equipment)
    {
        var unit = BattleUnits.OfLevel(level, cards);
        if (equipment != 0)
            foreach (var king in unit.Characters!) king!.Equipments = [.. ((uint[])[10, 20, 30, 40]).Select(slot => Make(slot + equipment))];
        return unit;
    }

    /// <summary>
    /// The level is the highest that the item's rarity allows at this grade, so cases differ by
    /// rarity alone.
    /// </summary>
    static UserEquipmentDataModel Make(uint id)
    {
        const uint grade = 2;
        var level = EquipmentLevelMaster.GetMaxLevel(EquipmentMaster.Get(id).Rarity, grade);
        return new(new() { EquipmentMasterId = id, Grade = grade, LevelAndExp = new() { Level = level } });
    }
}
