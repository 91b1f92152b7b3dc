using Kelm.DataModel;
using Kelm.Scene.Battle;
using Kelm.Scene.Battle.Model;

namespace Tests.Events;

/// <summary>The strong boss with the game's own rows, against troupes that play by themselves.</summary>
public sealed class StrongBossPowerTests : IDisposable
{
    readonly MockServers.Device _device = new();

    public StrongBossPowerTests() => _device.FetchRules();

    public void Dispose() => _device.Dispose();

    /// <param name="equipment">The rarity of what each King carries; 0 is nothing.</param>
    [Theory]
    [InlineData(3201, 25, 0, true)]
    [InlineData(3201, 10, 0, false)]
    [InlineData(3301, 60, 0, true)]
    [InlineData(3301, 25, 0, false)]
    [InlineData(3401, 80, 3, true)]
    [InlineData(3401, 60, 2, false)]
    public void Only_a_troupe_of_the_power_that_a_difficulty_asks_for_wins(uint stageId, uint level, uint equipment, bool isStrongEnough)
    {
        var stage = EventQuestStageMaster.Get(stageId);
        for (var luck = 1; luck <= 3; luck++)
        {
            var data = BattleRunner.CreateStartData(stage);
            data.TimeLimitSec = stage.TimeLimitSeconds;
            data.PlayerUnit = BattleUnits.OfLevel(level, "101", "201", "301", "401");
            if (equipment != 0)
                foreach (var king in data.PlayerUnit.Characters!) king!.Equipments = [.. ((uint[])[10, 20, 30, 40]).Select(slot => Make(slot + equipment))];
            Dice.Seed(luck);
            using var battle = new UnseenBattle(data, stage);
            battle.Provider.UserInputState.AutoMode.Set(BattleAutoModeType.AllAuto);
            battle.Start();
            battle.Run();
            Assert.Equal((luck, isStrongEnough), (luck, battle.Result == BattleResultType.Win));
        }
    }

    static UserEquipmentDataModel Make(uint id)
    {
        const uint grade = 2;
        var level = EquipmentLevelMaster.GetMaxLevel(EquipmentMaster.Get(id).Rarity, grade);
        return new(new() { EquipmentMasterId = id, Grade = grade, LevelAndExp = new() { Level = level } });
    }
}
