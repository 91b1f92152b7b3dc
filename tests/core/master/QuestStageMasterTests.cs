/*
 * Checks what quest stages, shields and campaigns work out from other master rows and from the
 * time. A test loads the few rows it needs as the whole master data, then asks the master classes
 * and compares the answers. The clock stands at s_now, and terms are written relative to it, so a
 * row one second off is just over or just not yet begun. Rows of one table have to be passed in
 * key order.
 */
using static Tests.Master.MasterRows;

namespace Tests.Master;

public sealed class QuestStageMasterTests : IDisposable
{
    static readonly DateTime s_now = new(2030, 5, 1, 12, 0, 0);

    /// <summary>
    /// xUnit makes a new instance for each test, so each starts at s_now again; Dispose ends the
    /// clock's hold on the time.
    /// </summary>
    readonly TestClock _clock = new(s_now);

    public void Dispose() => _clock.Dispose();

    [Fact]
    public void AStoryCountsWithinItsChapterAsLongAsItsStageIsOpen()
    {
        // Stage 102 ended a second ago, so it gets 0 and does not count for later stages. Stage
        // 103 is story 1, 104 has no scenario and gets 0, 105 still counts in its very last second
        // and is story 2, and 106 begins again at 1 in its own chapter.
        Load(Row<MainQuestChapterMaster>(new { Id = 1 }), Row<MainQuestChapterMaster>(new { Id = 2 }),
            Row<MainQuestStageMaster>(new { Id = 102, __ChapterId__ = 1, AfterScenarioId = 9, EndAt = s_now.AddSeconds(-1) }),
            Row<MainQuestStageMaster>(new { Id = 103, __ChapterId__ = 1, BeforeScenarioId = 9 }),
            Row<MainQuestStageMaster>(new { Id = 104, __ChapterId__ = 1 }),
            Row<MainQuestStageMaster>(new { Id = 105, __ChapterId__ = 1, AfterScenarioId = 9, EndAt = s_now }),
            Row<MainQuestStageMaster>(new { Id = 106, __ChapterId__ = 2, AfterScenarioId = 9 }),
            Row<KingQuestChapterMaster>(new { Id = 5 }), Row<KingQuestChapterMaster>(new { Id = 6 }),
            Row<KingQuestStageMaster>(new { Id = 501, KingId = 5, BeforeScenarioId = 9 }),
            Row<KingQuestStageMaster>(new { Id = 503, KingId = 5, BeforeScenarioId = 9 }),
            Row<KingQuestStageMaster>(new { Id = 601, KingId = 6, BeforeScenarioId = 9 }));

        Assert.Equal([0u, 1, 0, 2, 1], new uint[] { 102, 103, 104, 105, 106 }.Select(id => MainQuestStageMaster.Get(id).GetStoryNumber()));
        Assert.Equal([1u, 2, 1], KingQuestStageMaster.Table.All.Select(stage => stage.GetStoryNumber()));
        // The stage number follows the Id, not the position: 503 is the second stage of its king
        // but number 3.
        Assert.Equal([1u, 3, 1], KingQuestStageMaster.Table.All.Select(stage => stage.GetStageNumber()));
    }

    [Fact]
    public void AStageKnowsWhatItWaitsForAndWhatWaitsForIt()
    {
        // The arguments are the waiting stage, a running index, and the type and Id of the stage
        // it waits for. Stage 11 waits for Main 7, which shares its number with King 7 but is
        // another stage, so it must not appear among the followers.
        Load(Row<KingQuestStageMaster>(new { Id = 7 }),
            new KingQuestOpenConditionMaster(7, 0, QuestStageType.Main, 7), new KingQuestOpenConditionMaster(7, 1, QuestStageType.King, 6),
            new KingQuestOpenConditionMaster(10, 0, QuestStageType.King, 7), new KingQuestOpenConditionMaster(11, 0, QuestStageType.Main, 7),
            new KingQuestOpenConditionMaster(12, 1, QuestStageType.King, 7));
        IQuestStageMaster stage = KingQuestStageMaster.Get(7);

        Assert.Equal([7u, 6], stage.GetOpenConditions().Select(c => c.RequiredQuestStageId));
        Assert.Equal([10u, 12], stage.GetNextOpenConditions().Select(c => c.StageId));
        // The first condition names a Main stage, so the previous stage comes from the second,
        // which names a King stage.
        Assert.Equal(6u, stage.GetPreviousQuestStageId());
    }

    [Fact]
    public void AnIdLeadsToItsStageAndBack()
    {
        Load(Row<MainQuestStageMaster>(new { Id = 1 }), Row<MainQuestStageMaster>(new { Id = 2, StartAt = s_now.AddSeconds(1) }),
            Row<AreaQuestStageMaster>(new { Id = 1 }), Row<KingQuestStageMaster>(new { Id = 1 }), Row<SubQuestStageMaster>(new { Id = 1 }),
            Row<RuinsQuestStageMaster>(new { Id = 1 }), Row<MaterialQuestStageMaster>(new { Id = 1 }), Row<EventQuestStageMaster>(new { Id = 1 }),
            Row<TutorialQuestStageMaster>(new { Id = 1 }), new QuestStarConditionMaster(0, 0, 0, 0));
        // Emptied beforehand, because the Dungeon lookup below must find nothing.
        DungeonQuestStageMasterWrapper.Clear();

        // Taken from the enum itself, so a newly added type is tested too and needs a row with Id
        // 1 above.
        foreach (var type in Enum.GetValues<QuestStageType>().Except([QuestStageType.None, QuestStageType.Dungeon, QuestStageType.Temp]))
        {
            var stage = Stage(type, 1);
            Assert.Equal((type, 1u), (stage.ToQuestStageType(), stage.Id));
        }
        Assert.Null(Stage(QuestStageType.None, 1));
        Assert.Null(Stage(QuestStageType.Dungeon, 1));
        // Stage 2 exists but starts a second from now, which gives null; stage 3 has no row at
        // all, which throws.
        Assert.Null(Stage(QuestStageType.Main, 2));
        Assert.Throws<KeyNotFoundException>(() => Stage(QuestStageType.Main, 3));
        // A Temp stage needs no row and is a new object on each call.
        Assert.NotSame(Stage(QuestStageType.Temp, 7), Stage(QuestStageType.Temp, 7));
        Assert.False(Stage(QuestStageType.Tutorial, 1).HasBattle());

        static IQuestStageMaster Stage(QuestStageType type, uint id) => new QuestStageId { Type = type, Id = id }.GetMaster();
    }

    [Fact]
    public void TheNarrowestLimitOfTheUnitIsNamed()
    {
        // Stage 1 has a fixed unit that may be changed, which is no limit. Stage 3 has one that
        // may not, and that text shows. Stages 3 and 4 ask for king 13, who starts tomorrow, so
        // stage 4 names nobody. For the ruin the attribute goes before king 12.
        Load(Row<KingMaster>(new { Id = 12, CharacterName = "アオ" }), Row<KingMaster>(new { Id = 13, StartAt = s_now.AddDays(1) }),
            Row<MainQuestStageMaster>(new { Id = 1 }), Row<MainQuestStageMaster>(new { Id = 2, LimitEditKingId = 12 }),
            Row<MainQuestStageMaster>(new { Id = 3, LimitEditKingId = 13 }), Row<MainQuestStageMaster>(new { Id = 4, LimitEditKingId = 13 }),
            Row<RuinsQuestStageMaster>(new { Id = 1, RecommendAttribute = BattleAttribute.Red, LimitEditKingId = 12 }),
            new QuestFixedUnitMaster(QuestStageType.Main, 1, 0, 0, 0, 0, CanChange: true),
            new QuestFixedUnitMaster(QuestStageType.Main, 3, 0, 0, 0, 0, CanChange: false));

        Assert.Equal(["", "アオを編成", "固定編成", ""], MainQuestStageMaster.Table.All.Select(stage => ((IQuestStageMaster)stage).GetUnitLimitText()));
        Assert.Equal("赤属性のみ編成", ((IQuestStageMaster)RuinsQuestStageMaster.Get(1)).GetUnitLimitText());
    }

    [Fact]
    public void ARuinIsMeantForTheShieldOfItsAttribute()
    {
        // Shield 1 matches but ended yesterday, and 2 and 3 both match, so the first running one
        // is taken. Nothing is Red, which gives 0.
        Load(Row<ShieldMaster>(new { ShieldId = 1, Attribute = BattleAttribute.Blue, EndAt = s_now.AddDays(-1) }),
            Row<ShieldMaster>(new { ShieldId = 2, Attribute = BattleAttribute.Blue }),
            Row<ShieldMaster>(new { ShieldId = 3, Attribute = BattleAttribute.Blue }),
            Row<RuinsQuestStageMaster>(new { Id = 1, RecommendAttribute = BattleAttribute.Blue }),
            Row<RuinsQuestStageMaster>(new { Id = 2, RecommendAttribute = BattleAttribute.Red }));

        Assert.Equal([2u, 0], RuinsQuestStageMaster.Table.All.Select(stage => stage.LimitEditShieldId));
    }

    [Fact]
    public void TheCampaignOfAKindIsTheFirstThatRuns()
    {
        // Campaign 1 is over, 2 is of another category, and 3 comes before 4 although both run.
        Load(Row<CampaignMaster>(new { Id = 1, Category = CampaignCategory.TrainingExp, EndAt = s_now.AddSeconds(-1) }),
            Row<CampaignMaster>(new { Id = 2, Category = CampaignCategory.TrainingMoney }),
            Row<CampaignMaster>(new { Id = 3, Category = CampaignCategory.TrainingExp }),
            Row<CampaignMaster>(new { Id = 4, Category = CampaignCategory.TrainingExp }));

        Assert.Equal(3u, CampaignMaster.GetCurrent(CampaignCategory.TrainingExp).Id);
        Assert.Null(CampaignMaster.GetCurrent(CampaignCategory.EquipmentExp));
    }
}
