/*
 * Pairs master rows with the bytes expected for them, written as hex text, so that a theory can
 * compare the two forms. The rows are chosen for values that are easy to get wrong in a binary
 * format: negative and fractional numbers, numbers too large for smaller integer types, enums,
 * dates, and strings or arrays that are null or empty. Changing the columns of a row class, their
 * order or their types means checking its entry here as well.
 */
namespace Tests.Master;

/// <summary>Rows of quests, events, the dungeon, missions and the story, as the master binary holds them.</summary>
static class GameRowBytes
{
    /// <summary>
    /// Marked as UTC so that it names the same instant on every machine; a local time would shift
    /// with the time zone. The chapter row uses it for OpenAt, beside a ComingSoonStartAt left at
    /// the default date.
    /// </summary>
    static readonly DateTime s_2000 = new(2000, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    /// <summary>
    /// Each entry is one test case: the row first, then its bytes. The row is typed as object
    /// because the entries belong to many different classes, so whoever uses the table has to take
    /// the class from the object at run time. Null and empty are kept apart on purpose: one wave
    /// has null EnemyIds while a card bonus has empty SubBonusRates, and the scenario flag has an
    /// empty Label beside a null Description. RequiredCumulativeNum is 4294967296, one more than a
    /// uint can hold.
    /// </summary>
    public static TheoryData<object, string> Rows => new()
    {
        { new MainQuestPartMaster(Id: 1, PartName: "Part1"), "92 01 A5 50 61 72 74 31" },
        { new MainQuestChapterMaster(Id: 1, __PartId__: 1, ChapterName: "C1", __CountryId__: 2, OpenAt: s_2000, ChapterImgPath: null,
            IntroductionScenarioId: 0, ChapterNumber: 1, _Unused1: 0, ComingSoonStartAt: default),
          "9A 01 01 A2 43 31 02 D6 FF 38 6D 43 80 C0 00 01 00 C7 0C FF 00 00 00 00 FF FF FF F1 88 6E 09 00" },
        { new MainQuestStageWaveMaster(StageId: 101, Wave: 2, __FieldId__: 3, BgmResourceName: "bgm01", WaveType: 1,
            EnemyLevels: [20, 25], EnemyIds: [1001, 70000]),
          "97 65 02 03 A5 62 67 6D 30 31 01 92 14 19 92 CD 03 E9 CE 00 01 11 70" },
        { new AreaQuestStageWaveMaster(StageId: 5, Wave: 1, __FieldId__: 200, BgmResourceName: null, WaveType: 0, EnemyLevels: [10, 12], EnemyIds: null),
          "97 05 01 CC C8 C0 00 92 0A 0C C0" },
        { new AreaQuestDropRewardMaster(StageId: 1001, Index: 2, FixedFlag: true, DropRate: 10000, RewardType: RewardType.Item,
            RewardId: 70000, RewardNum: 3, ValuablesFlag: 1),
          "98 CD 03 E9 02 C3 CD 27 10 01 CE 00 01 11 70 03 01" },
        { new KingQuestClearRewardMaster(TableId: 3000, Index: 1, RewardType: RewardType.Card, RewardId: 65536, RewardNum: 1),
            "95 CD 0B B8 01 02 CE 00 01 00 00 01" },
        { new EventQuestOpenConditionMaster(EventId: 12, StageId: 120001, Index: 1, RequiredQuestStageType: QuestStageType.Event, RequiredQuestStageId: 120000),
          "95 0C CE 00 01 D4 C1 01 0A CE 00 01 D4 C0" },
        { new EventCardBonusMaster(EventId: 12, CardId: 1001, EventResourceId: 3, __Unused1: 0, __Unused2: 0, Order: 1,
            MainBonusRates: [50, 100], SubBonusRates: []),
          "98 0C CD 03 E9 03 00 00 01 92 32 64 90" },
        { new EventTradeMaster(EventId: 1, TradeId: 2, EventResourceId: 3, RewardId: 4, RewardType: RewardType.Item,
            RewardNum: 5, TimesLimit: 0, NeedResourceNum: 200,
            RequiredCumulativeNum: 4294967296, RequiredCumulativeEventResourceId: 3, RequiredQuestStageId: 0, Order: 70000),
          "9C 01 02 03 04 01 05 00 CC C8 CF 00 00 00 01 00 00 00 00 03 00 CE 00 01 11 70" },
        { new DungeonPanelMaster(PatternId: 1, PanelId: 2, Depth: -1, PositionY: -200, NextPanelIds: [3, 4]), "95 01 02 FF D1 FF 38 92 03 04" },
        { new DungeonBuffMaster(BuffId: 1, Description: null, IconName: null, BuffGroupId: 2, EffectType: DungeonBuffEffectType.ParameterAdd, EffectTargetId: 1,
            EffectValueBase: 10, EffectValuePerFloor: 0.5f, EffectValueForHighTension: 1.5f, EffectValueMax: 100,
            ConditionType: default, ConditionId: 0, ConditionNeedCont: 0),
          "9D 01 C0 C0 02 CD 03 E9 01 CA 41 20 00 00 CA 3F 00 00 00 CA 3F C0 00 00 CA 42 C8 00 00 00 00 00" },
        { new DungeonBuffSkillMaster(SkillId: 5, AttachTarget: DungeonBuffAttachTarget.Kings, ActionType: BattleActionType.Passive,
            CoolTimeSec: 1.5f, ConditionId: 300, ActionId: 300,
            ValueMultiplier: 0.5f, SolidValue: -10),
          "98 05 0B 32 CA 3F C0 00 00 CD 01 2C CD 01 2C CA 3F 00 00 00 F6" },
        { new MissionPassStatusMaster(MissionPassStatus.Premium, AddMissionPassPoint: 100, AddQuestTimesLimit: 1), "93 01 64 01" },
        { new ScenarioFlagMaster(Id: 1, Label: "", Description: null, DefaultValue: -100, ResetType: 0, ResetTimingValue: uint.MaxValue),
            "96 01 A0 C0 D0 9C 00 CE FF FF FF FF" },
    };
}
