/*
 * Checks how a dungeon stage is made from master rows and the server's quest data, and how dungeon
 * buffs become battle parameters and skills. Register joins a stage's master row with the data,
 * floor, panel type and attribute, and keeps the wrapper so that Get finds it by the stage's id.
 * Tables must be loaded before Register is called, and as wrappers are kept statically, the first
 * test clears them before it starts.
 */
using Kelm.MasterData.Extensions.Dungeon;
using static Tests.Master.MasterRows;

namespace Tests.Master;

public class DungeonMasterTests
{
    [Fact]
    public void AStageGivesWhatItsFloorAllows()
    {
        // Reward table 4 of the stage leads to group 7 on floors 1 to 5 and to group 8 on floors 6
        // to 9. Table 5 covers the same floors but belongs to another stage's id, so 800 must not
        // appear on floor 5.
        Load(Row<DungeonQuestStageMaster>(new { Id = 1, RewardTableId = 4 }),
            new DungeonRewardTableMaster(4, 0, 1, 5, 0, RewardGroupId: 7), new DungeonRewardTableMaster(4, 1, 6, 9, 0, RewardGroupId: 8),
            new DungeonRewardTableMaster(5, 0, 1, 9, 0, RewardGroupId: 8),
            Reward(7, 0, from: 5, to: 5), Reward(7, 1, from: 1, to: 4), Reward(7, 2, from: 1, to: 9), Reward(8, 0, from: 1, to: 9));
        DungeonQuestStageMasterWrapper.Clear();

        // Within group 7 each reward has its own range of floors: 701 ends at floor 4, so floor 5
        // gives 700 and 702.
        Assert.Equal([700u, 702], RewardsOn(floor: 5));
        Assert.Equal([800u], RewardsOn(floor: 6));
        // A stage without a master row throws, while missing quest data just gives null.
        Assert.Throws<KeyNotFoundException>(() => Register(new() { StageId = 2 }, 1));
        Assert.Null(Register(null, 1));
        // The stage was registered for floor 5 and then for floor 6. The later one counts, and the
        // two calls that gave nothing haven't disturbed it.
        Assert.Equal(6u, DungeonQuestStageMasterWrapper.Get(1).FloorNumber);

        // The reward id is group × 100 + index, so an id in a result names its row.
        static DungeonRewardGroupMaster Reward(uint group, uint index, uint from, uint to) =>
            Row<DungeonRewardGroupMaster>(new { TableId = group, Index = index, FloorRangeFrom = from, FloorRangeTo = to, RewardId = group * 100 + index });

        static IEnumerable<uint> RewardsOn(uint floor) => Register(new() { StageId = 1 }, floor)!.GetDropRewards().Select(reward => reward.RewardId);

        static DungeonQuestStageMasterWrapper? Register(DungeonQuestData? data, uint floor) =>
            DungeonQuestStageMasterWrapper.Register(null, data, floor, DungeonPanelType.Battle1, BattleAttribute.Red);
    }

    [Fact]
    public void TheServersWavesMakeTheStage()
    {
        Load(Row<DungeonQuestStageMaster>(new { Id = 1 }), Row<QuestFieldMaster>(new { FieldId = 3 }));
        IQuestStageMaster stage = DungeonQuestStageMasterWrapper.Register(null, new()
        {
            StageId = 1,
            Waves = [new() { WaveId = 1, FieldId = 3, Enemies = [new() { EnemyId = 30, Level = 5 }, new() { EnemyId = 31, Level = 6 }] }, new() { WaveId = 2 }],
        }, 1, DungeonPanelType.Battle1, BattleAttribute.Red);
        IQuestStageMaster withoutWaves = DungeonQuestStageMasterWrapper.Register(null, new() { StageId = 1 }, 1,
            DungeonPanelType.Reward1, BattleAttribute.Multi);

        // Ids and levels keep the same order, and a wave without enemies still counts, with both
        // lists empty.
        Assert.Equal(["30 31/5 6", "/"], stage.GetWaves().Select(wave => $"{string.Join(" ", wave.EnemyIds)}/{string.Join(" ", wave.EnemyLevels)}"));
        // Red passed to Register comes back as a recommendation of Blue, and Multi below as None.
        Assert.Equal((1u, BattleAttribute.Blue, 0u), (stage.ExtraFlag, stage.RecommendAttribute, stage.GetPreviousQuestStageId()));
        Assert.Empty(withoutWaves.GetWaves());
        Assert.Equal((0u, BattleAttribute.None), (withoutWaves.ExtraFlag, withoutWaves.RecommendAttribute));
    }

    [Fact]
    public void EachParameterHasItsPlace()
    {
        var named = Enum.GetValues<DungeonBuffTargetParameter>().Except([DungeonBuffTargetParameter.None]).ToArray();
        foreach (var type in named)
        {
            var parameter = type.ToBattleParameter(7);
            // The property is looked up by the enum's name, so the two must be spelled alike, or
            // GetProperty gives null and the test fails.
            Assert.Equal(7u, typeof(IBattleParameter).GetProperty(type.ToString())!.GetValue(parameter));
            // The 7 must be seen through this type alone; if two types shared a place, both would
            // be listed.
            Assert.Equal([type], named.Where(other => other.GetValue(parameter) != 0));
        }
        // 2 isn't among the named values, and such a number is refused.
        Assert.Throws<ArgumentOutOfRangeException>(() => ((DungeonBuffTargetParameter)2).ToBattleParameter(7));
    }

    /// <summary>
    /// 10 + 0.5 × 5 = 12.5 becomes 12 and 10 + 0.5 × 7 = 13.5 becomes 14; with halves rounded up
    /// the first would be 13.
    /// </summary>
    [Theory]
    [InlineData(5, 12), InlineData(7, 14)]
    public void ABuffsStrengthIsRoundedToTheEvenNumber(float strength, int value)
    {
        Load();
        var skill = Row<DungeonBuffSkillMaster>(new { SkillId = 5, ValueMultiplier = 0.5f, SolidValue = 10 }).CreateTriggerSkill(strength);

        Assert.Equal(value, skill.BattleCharacterSkill.SourceValue1);
        Assert.Equal("DungeonBuff:5", skill.DebugInfo);
        Assert.Empty(skill.Conditions);
    }
}
