/*
 * Checks how an enemy finds its action pattern, level row, skills and place in battle. The enemy
 * row points to a group, and the group's ids lead on to patterns and trigger skills, narrowed by
 * level. An enemy with a ghost king's card takes its skills from that card instead. The last test
 * matches the sizes of the enemies against the formations.
 */
using static Tests.Master.MasterRows;

namespace Tests.Master;

public class EnemyMasterTests
{
    [Fact]
    public void AnEnemyFightsByItsGroupAndLevel()
    {
        // Groups 6 and 8 have rows for level 1 to show that a search for the nearest level stays
        // inside group 7.
        Load(Row<EnemyMaster>(new { EnemyId = 1, __EnemyGroupId__ = 7 }),
            Row<EnemyGroupMaster>(new { GroupId = 7, ActionPatternGroupId = 70, TriggerSkillGroupId = 71 }),
            Row<EnemyActionPatternMaster>(new { PatternId = 1, ActionPatternGroupId = 70, TargetLevelFrom = 11, TargetLevelTo = 20 }),
            Row<EnemyActionPatternMaster>(new { PatternId = 2, ActionPatternGroupId = 70, TargetLevelFrom = 1, TargetLevelTo = 10 }),
            Row<EnemyTriggerSkillRefMaster>(new { TriggerSkillGroupId = 71, TriggerSkillType = 11, __SkillId__ = 5, TargetLevelFrom = 1, TargetLevelTo = 99 }),
            Row<EnemyTriggerSkillRefMaster>(new { TriggerSkillGroupId = 71, TriggerSkillType = 101, TargetLevelFrom = 1, TargetLevelTo = 9 }),
            Row<EnemyTriggerSkillRefMaster>(new { TriggerSkillGroupId = 71, TriggerSkillType = 101, TargetLevelFrom = 10, TargetLevelTo = 19 }),
            Row<TriggerSkillMaster>(new { SkillId = 5, SkillName = "吼" }),
            Row<EnemyLevelMaster>(new { GroupId = 6, Level = 1 }),
            Row<EnemyLevelMaster>(new { GroupId = 7, Level = 2, Hp = 9 }),
            Row<EnemyLevelMaster>(new { GroupId = 7, Level = 10 }),
            Row<EnemyLevelMaster>(new { GroupId = 7, Level = 20 }),
            Row<EnemyLevelMaster>(new { GroupId = 8, Level = 1 }));

        var enemy = EnemyMaster.Get(1);
        // Both ends of a level range count: 10 still belongs to pattern 2 and 11 to pattern 1.
        // Levels 25 and 0 lie in no range and fall back to pattern 1.
        Assert.Equal([2u, 1u, 1u, 1u], new uint[] { 10, 11, 25, 0 }.Select(level => enemy.GetActionPattern(level).PatternId));
        // The highest row at or below the level wins, so 15 gives 10. Level 0 has nothing below it
        // and gets the group's lowest row, 2.
        Assert.Equal([2u, 2u, 10u, 10u, 20u], new uint[] { 0, 2, 10, 15, 25 }.Select(level => EnemyLevelMaster.PickNearestData(enemy, level).Level));
        // At level 5 the row for 10 to 19 drops out, which leaves one row of each type.
        Assert.Equal([(TriggerSkillType.BossSpecialSkill, 1u), (TriggerSkillType.General1, 1u)],
            enemy.GetTriggerSkillList(5).Select(r => (r.TriggerSkillType, r.TargetLevelFrom)));
        Assert.Equal("吼", enemy.GetBossSpecialSkill().SkillName);
        Assert.Null(enemy.GetBossWeakness());
    }

    [Fact]
    public void AGhostKingUsesTheSkillsOfHisCard()
    {
        // Both enemies share group 7, but the second also names card 3.
        Load(Row<EnemyMaster>(new { EnemyId = 1, __EnemyGroupId__ = 7 }), Row<EnemyMaster>(new { EnemyId = 2, __EnemyGroupId__ = 7, __GhostKingCardId__ = 3 }),
            Row<EnemyGroupMaster>(new { GroupId = 7 }),
            Row<EnemySkillReferenceMaster>(new { EnemyGroupId = 7, SkillIndex = EnemyActionIndex.SkillAttack4, __SkillId__ = 8 }),
            Row<EnemySkillMaster>(new { SkillId = 8, SkillName = "爪" }),
            Row<CardMaster>(new { Id = 3 }),
            Row<CardSkillReferenceMaster>(new { Id = 3, SkillIndex = KingActionIndex.UltimateSacred, __SkillId__ = 9 }),
            Row<KingSkillMaster>(new { SkillId = 9, SkillName = "聖" }));

        string? Skill(uint enemy, EnemyActionIndex index) => EnemyMaster.Get(enemy).GetSkill(index)?.SkillName;
        Assert.Equal(("爪", null), (Skill(1, EnemyActionIndex.SkillAttack4), Skill(1, EnemyActionIndex.Special2)));
        // The card replaces the group's skills entirely: Special2 is answered by the card's
        // UltimateSacred, and SkillAttack4 is null although the group has it.
        Assert.Equal((null, "聖"), (Skill(2, EnemyActionIndex.SkillAttack4), Skill(2, EnemyActionIndex.Special2)));
    }

    [Fact]
    public void EnemiesTakeTheFirstFormationWithAPlaceForEach()
    {
        static BattleEnemyLocationMaster Place(uint id, uint index, BattleEnemySize size) => new(id, index, (uint)size, 0, 0, 0);
        const BattleEnemySize S = BattleEnemySize.Small, M = BattleEnemySize.Medium, L = BattleEnemySize.Large;

        Load(Place(1, 1, S), Place(1, 2, M), Place(1, 3, L), Place(2, 1, L), Place(2, 2, L), Place(2, 3, S));
        // Each enemy needs a place of its own size, in whatever order. [L, S] fits both formations
        // and takes the first, [L, L] needs the two large places of formation 2, no enemies at all
        // take formation 1, and [M, M] fits neither, which gives id 0.
        Assert.Equal([1u, 2u, 1u, 0u],
            new BattleEnemySize[][] { [L, S], [L, L], [], [M, M] }.Select(sizes => BattleEnemyLocationMaster.GetMatchedLocation(sizes).Id));

        Load(Place(5, 1, M), Place(5, 2, M));
        Assert.Equal((5u, 2), BattleEnemyLocationMaster.GetMatchedLocation([M, M]) is var (id, places) ? (id, places.Length) : default);
    }
}
