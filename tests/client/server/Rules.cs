/*
 * Builds the master rows that tests play by and hands them to Master.MasterRows in one call to
 * Load. ServedDevice does so in its constructor, and a test can call Load again with rows of its
 * own. Player, Kings, Items and Stages make their rows anew at each call, so nothing is shared but
 * the constants. The rows refer to each other by plain ids, across these groups too, so an id must
 * be changed wherever it occurs.
 */
using static Tests.Master.MasterRows;

namespace Tests;

/// <summary>Just enough master data for a player and a few stages: two Kings with a card each, and one more card of the first.</summary>
static class Rules
{
    /// <summary>
    /// Item ids, each with its row in Items. Piece happens to have the number of card 101: the card
    /// names the item in __PieceItemId__, and the item names the card in Value1.
    /// </summary>
    public const uint Medal = 30001, Gift = 70001, Thread = 40001, Piece = 101;

    /// <summary>
    /// A single sequence, such as a Board, can be passed as it is and is spread into rows. Two must
    /// be joined first, as in [.. a, .. b], or each would arrive as if it were one row. The added
    /// rows come last.
    /// </summary>
    public static void Load(params IEnumerable<object> more) => Master.MasterRows.Load([.. Player, .. Kings, .. Items, .. Stages, .. more]);

    static object[] Player =>
    [
        Row<CommonValueMaster>(new { Id = CommonValueType.EquipmentMaxNum, Value = "99" }),
        Row<UserLevelMaster>(new { Level = 1, NeedExp = 0, MaxStamina = 20 }), Row<UserLevelMaster>(new { Level = 2, NeedExp = 100, MaxStamina = 25 }),
        Row<UnitMaster>(new { UnitId = 1, DefaultName = "編成1" }), Row<UnitMaster>(new { UnitId = 2, DefaultName = "編成2" }),
        Row<ShieldMaster>(new { ShieldId = 1 }), Row<ShieldLevelMaster>(new { ShieldId = 1, Level = 1, PhysicDefense = 7 }),
        Row<ScenarioMaster>(new { ScenarioId = 900 }), Row<ScenarioFlagMaster>(new { Id = 4, Label = "met" }),
        Row<ScenarioForcePlayMaster>(new { ScenarioId = 900, TargetScene = "MyPage", PlayType = 1, CheckTiming = 1,
            ForceUnlock = 1, CondValues = Array.Empty<uint>() }),
        Row<RecoveryMaster>(new { Id = 1, Category = RecoveryCategory.Stamina, ResetType = ResetType.Daily,
            CostType = CostType.Free, RecoveryAmount = 10, TimesLimit = 1 }),
        Row<RecoveryMaster>(new { Id = 2, Category = RecoveryCategory.Continue, CostType = CostType.FreeDia, Cost = 4000, RecoveryAmount = 1 }),
    ];

    static IEnumerable<object> Kings
    {
        get
        {
            foreach (var king in (uint[])[1, 2])
            {
                yield return Row<KingMaster>(new { Id = king });
                for (var level = 1u; level <= 5; level++)
                    for (var grade = 1u; grade <= 2; grade++)
                        yield return Row<KingStatusMaster>(new { Id = king, Grade = grade, Level = level, Hp = level * 10 });
            }
            // NeedExp runs 0, 100, 200, 300, 400. Levels 4 and 5 need grade 2, so grade 1 ends at
            // level 3.
            for (var level = 1u; level <= 5; level++)
                yield return Row<KingLevelMaster>(new { Level = level, NeedExp = (level - 1) * 100, NeedGrade = level <= 3 ? 1 : 2 });
            // NeedExp runs 0, 50, 100, in steps as large as the Value1 of a Gift.
            for (var level = 1u; level <= 3; level++) yield return Row<KingClosenessLevelMaster>(new { Level = level, NeedExp = (level - 1) * 50 });
            yield return Row<KingClosenessLevelRewardMaster>(new { Id = 11, KingId = 1, ClosenessLevel = 2, RewardType = RewardType.FreeDia, RewardNum = 30 });
            yield return Row<KingClosenessLevelRewardMaster>(new { Id = 12, KingId = 1, ClosenessLevel = 3, RewardType = RewardType.FreeDia, RewardNum = 30 });
            yield return Row<CardMaster>(new { Id = 101, __KingId__ = 1, Rarity = CardRarity.SSR, __PieceItemId__ = Piece });
            yield return Row<CardMaster>(new { Id = 102, __KingId__ = 1, Rarity = CardRarity.R });
            yield return Row<CardMaster>(new { Id = 201, __KingId__ = 2, Rarity = CardRarity.ASR });
            foreach (var card in (uint[])[101, 102, 201]) yield return Row<CardLevelMaster>(new { Id = card, Level = 1, Hp = 100 });
            // A chain of three panels, 1 - 2 - 3. Each link is written at both of its ends, as
            // Board passes neighbours on without adding the way back.
            foreach (var row in Board(101, 0, (1, [2]), (2, [1, 3]), (3, [2]))) yield return row;
        }
    }

    /// <summary>A pattern of a card's board, with all neighbours of its panels. Each but the first costs 15 threads and adds 5 HP.</summary>
    public static IEnumerable<object> Board(uint card, uint index, params (uint Id, uint[] Neighbours)[] panels)
    {
        // Patterns count from 1, their places in PatternArray from 0. The index must be 0 or 1, as
        // PatternArray has just two places.
        var pattern = index + 1;
        // The group row names both patterns at once, so it comes with the first alone; a Board of
        // index 1 for the same card would otherwise repeat it.
        if (index == 0) yield return Row<AbilityBoardCardGroupMaster>(new { CardId = card, PatternArray = new uint[] { 1, 2 } });
        foreach (var (id, neighbours) in panels)
        {
            // This row holds no card: boards of two cards with the same index give rows with the
            // same PatternId and PanelId.
            yield return Row<AbilityBoardPanelMaster>(new { PatternId = pattern, PanelId = id, PositionX = (int)id, ToConnectPanelIds = neighbours });
            // Panel 1 is where a pattern begins and costs nothing. It points to the other pattern:
            // 1 - index turns 0 into 1 and 1 into 0, while an unsigned index of 2 would wrap round
            // to a huge number.
            yield return id == 1
                ? Row<AbilityBoardCardPanelMaster>(new
                {
                    CardId = card, PatternArrayIndex = index, PatternPanelId = id, ToConnectPatternArrayIndex = 1 - index,
                    PanelType = index == 0 ? AbilityBoardPanelType.RootStart : AbilityBoardPanelType.Start,
                })
                : Row<AbilityBoardCardPanelMaster>(new
                {
                    CardId = card, PatternArrayIndex = index, PatternPanelId = id, PanelType = AbilityBoardPanelType.MaxHp, Value = 5,
                    __ItemId1__ = Thread, NeedCount1 = 15,
                });
        }
    }

    static object[] Items =>
    [
        Row<ItemMaster>(new { Id = Piece, ItemType = ItemType.Piece, Value1 = 101 }),
        Row<ItemMaster>(new { Id = 10003, ItemType = ItemType.Common }),
        Row<ItemMaster>(new { Id = 20002, ItemType = ItemType.Gacha }),
        Row<ItemMaster>(new { Id = Medal, ItemType = ItemType.KingExp, Value1 = 100 }),
        Row<ItemMaster>(new { Id = Thread, ItemType = ItemType.GradeUp }),
        Row<ItemMaster>(new { Id = Gift, ItemType = ItemType.Gift, Value1 = 50 }),
    ];

    static IEnumerable<object> Stages
    {
        get
        {
            yield return Row<MainQuestChapterMaster>(new { Id = 1 });
            foreach (var id in (uint[])[1, 2])
            {
                // Against the levels above, 60 UserExp is short of the 100 for user level 2, and
                // two clears make 120. 150 KingExp lies between the 100 of King level 2 and the
                // 200 of level 3.
                yield return Row<MainQuestStageMaster>(new
                {
                    Id = id, __ChapterId__ = 1, __StarConditionId__ = 1, __ClearRewardTableId__ = 1, UserExp = 60, KingExp = 150, KingClosenessExp = 50,
                });
                // Wave 2 is given before wave 1, so a reader has to go by Wave, not by the order
                // of rows.
                yield return Row<MainQuestStageWaveMaster>(new { StageId = id, Wave = 2, __FieldId__ = 1, EnemyIds = new uint[] { 5 } });
                // Three enemies but two levels: the third has none of its own in the list.
                yield return Row<MainQuestStageWaveMaster>(new
                {
                    StageId = id, Wave = 1, __FieldId__ = 1, EnemyLevels = new uint[] { 4, 9 }, EnemyIds = new uint[] { 5, 5, 5 },
                });
            }
            // Stage 2 asks for main stage 1; stage 1 has no such row.
            yield return Row<MainQuestOpenConditionMaster>(new
            {
                StageId = 2, Index = 1, RequiredQuestStageType = QuestStageType.Main, RequiredQuestStageId = 1,
            });
            yield return Row<AreaQuestStageMaster>(new { Id = 1, __ChapterId__ = 1, __StarConditionId__ = 1 });
            yield return Row<KingQuestStageMaster>(new { Id = 21, KingId = 2, __StarConditionId__ = 1 });
            yield return Row<SubQuestStageMaster>(new { Id = 1, __StarConditionId__ = 1 });
            // Ended long before 2024, where the clock of ServedDevice starts.
            yield return Row<SubQuestStageMaster>(new { Id = 2, __StarConditionId__ = 1, EndAt = new DateTime(2001, 1, 1) });
            yield return Row<RuinsQuestStageMaster>(new { Id = 1, QuestType = QuestType.RuinsRedQuest, __StarConditionId__ = 1 });
            yield return Row<RuinsQuestStageMaster>(new { Id = 2, QuestType = QuestType.RuinsRedQuest, __StarConditionId__ = 1 });
            yield return Row<QuestClearRewardMaster>(new { TableId = 1, RewardType = RewardType.FreeDia, RewardNum = 10 });
            yield return Row<QuestStarConditionMaster>(new { Id = 0 }); // of stages without stars
            yield return Row<QuestStarConditionMaster>(new { Id = 1, __ConditionId1__ = 1, __ConditionId2__ = 2, __ConditionId3__ = 3 });
            // The three stars give 1, 2 and 3, 6 together.
            for (var star = 1u; star <= 3; star++)
                yield return Row<StarConditionMaster>(new { ConditionId = star, RewardType = RewardType.FreeDia, RewardNum = star });
            yield return Row<QuestFieldMaster>(new { FieldId = 1 });
            yield return Row<EnemyMaster>(new { EnemyId = 5, __EnemyGroupId__ = 3 });
            yield return Row<EnemyGroupMaster>(new { GroupId = 3 });
            // Only levels 1 and 5 have rows. Of wave 1's levels, 4 falls between them and 9 lies
            // beyond the last.
            yield return Row<EnemyLevelMaster>(new { GroupId = 3, Level = 1, Hp = 10 });
            yield return Row<EnemyLevelMaster>(new { GroupId = 3, Level = 5, Hp = 50 });
        }
    }
}
