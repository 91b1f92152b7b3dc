/*
 * Checks what belongs to a king: trigger skills, singer, quirks, the cost of his grades and the
 * union skills he shares with others. The tests load rows and query them through static lookups,
 * several of which pass over rows that haven't begun or have ended. The time for this comes from
 * the static UnixTime.Now, which the constructor sets before each test.
 */
using Kelm.Core.Utils;
using Vintrel;
using static Tests.Master.MasterRows;

namespace Tests.Master;

public class KingMasterTests
{
    static readonly DateTime s_now = new(2030, 5, 1, 12, 0, 0);

    public KingMasterTests() => UnixTime.Now = TimeUtility.ToUnixTime(s_now);

    [Fact]
    public void AKingHasHisOwnTriggersInOrder()
    {
        // King 1's singer isn't announced until tomorrow and king 3 has none, so both give an
        // empty name instead of null.
        Load(Row<KingMaster>(new { Id = 1, Singer = "歌", SingerStartAt = s_now.AddDays(1) }),
            Row<KingMaster>(new { Id = 2, Singer = "歌" }), Row<KingMaster>(new { Id = 3 }),
            new KingTriggerSkillRefMaster(1, TriggerSkillType.ChaosSkill, 9), new KingTriggerSkillRefMaster(1, TriggerSkillType.General9, 9),
            new KingTriggerSkillRefMaster(2, TriggerSkillType.General1, 9), Row<TriggerSkillMaster>(new { SkillId = 9, SkillName = "混沌" }));

        Assert.Equal([TriggerSkillType.ChaosSkill, TriggerSkillType.General9], KingMaster.Get(1).GetTriggerSkillList().Select(r => r.TriggerSkillType));
        // King 2 has a trigger skill, but not of the chaos type, so he gets null.
        Assert.Equal(("混沌", null), (KingMaster.Get(1).GetChaosSkill().SkillName, KingMaster.Get(2).GetChaosSkill()));
        Assert.Equal(["", "歌", ""], KingMaster.Table.All.Select(king => king.GetSingerName()));
    }

    [Fact]
    public void AQuirkComesWithCloseness()
    {
        // Of the rewards that name quirk 5, one has ended, and one gives item 5, which merely
        // shares the number.
        Load(new KingQuirkyMaster(5, KingId: 1, 1, QuirkyType.GoldUp, 1, 0, [10, 20, 30]), new KingQuirkyMaster(6, KingId: 1, 2, QuirkyType.GoldUp, 1, 0, []),
            Row<KingClosenessLevelRewardMaster>(new { Id = 1, KingId = 1, ClosenessLevel = 9, RewardType = RewardType.Quirky, RewardId = 5 }),
            Row<KingClosenessLevelRewardMaster>(new { Id = 2, KingId = 1, ClosenessLevel = 7, RewardType = RewardType.Quirky, RewardId = 5 }),
            Row<KingClosenessLevelRewardMaster>(new
            {
                Id = 3, KingId = 1, ClosenessLevel = 3, RewardType = RewardType.Quirky, RewardId = 5, EndAt = s_now.AddDays(-1),
            }),
            Row<KingClosenessLevelRewardMaster>(new { Id = 4, KingId = 1, ClosenessLevel = 2, RewardType = RewardType.Item, RewardId = 5 }));

        // Levels count from 1 and are held within the list: 0 reads the first value, 9 the last. A
        // quirk without values gives 0.
        Assert.Equal([10u, 10u, 30u, 30u], new uint[] { 0, 1, 3, 9 }.Select(KingQuirkyMaster.Get(5).GetValue));
        Assert.Equal(0u, KingQuirkyMaster.Get(6).GetValue(1));
        // The lowest closeness level among the valid rewards counts, 7 rather than 9; 0 means no
        // reward gives the quirk.
        Assert.Equal((7u, 0u), (KingQuirkyMaster.Get(5).GetNeedsClosenessLevel(), KingQuirkyMaster.Get(6).GetNeedsClosenessLevel()));
    }

    [Fact]
    public void AGradeCostsWhatItNamesWithACount()
    {
        // Items and counts stand in pairs: 100 and 5, 0 and 9, 200 and 0, 300 and 1, 0 and 0. A
        // pair counts only if neither number is 0, which leaves items 100 and 300.
        Load(new KingGradeMaster(1, 1, 100, 5, 0, 9, 200, 0, 300, 1, 0, 0, DateTime.MinValue, DateTime.MaxValue),
            Row<KingGradeMaster>(new { KingId = 1, Grade = 2 }),
            Row<KingGradeMaster>(new { KingId = 1, Grade = 3, StartAt = s_now.AddDays(1) }),
            Row<ItemMaster>(new { Id = 100 }), Row<ItemMaster>(new { Id = 200 }), Row<ItemMaster>(new { Id = 300 }));

        Assert.Equal([(100u, 5u), (300u, 1u)], KingGradeMaster.Get(1, 1).GetNeedItems().Select(item => (item.ItemMasterId, item.Number)));
        // Grade 3 begins tomorrow and is left out of both the maximum and the list.
        Assert.Equal((2u, 2), (KingGradeMaster.GetMaxGrade(1), KingGradeMaster.GetList(1).Length));
    }

    [Fact]
    public void AUnionSkillNeedsAllItsKingsAndItsTime()
    {
        // Skill 2 also needs king 12, who is missing, and skill 3 has ended. Skill 4 names no
        // kings, so nothing stands in its way.
        Load(Row<UnionSkillMaster>(new { UnionSkillId = 1 }), Row<UnionSkillMaster>(new { UnionSkillId = 2 }),
            Row<UnionSkillMaster>(new { UnionSkillId = 3, EndAt = s_now.AddDays(-1) }), Row<UnionSkillMaster>(new { UnionSkillId = 4 }),
            new UnionSkillKingMaster(1, 10, []), new UnionSkillKingMaster(1, 11, []), new UnionSkillKingMaster(2, 10, []), new UnionSkillKingMaster(2, 12, []));

        Assert.Equal([1u, 4u], UnionSkillMasterHelper.GetMatchList([10, 11, 11, 13]).Select(skill => skill.UnionSkillId));
    }
}
