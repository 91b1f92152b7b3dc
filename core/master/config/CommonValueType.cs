/// <summary>The settings of the game that the master data holds as texts.</summary>
public enum CommonValueType
{
    /// <summary>
    /// CommonValueExtensions casts these numbers to the ids of CommonValueMaster, so changing one
    /// makes the setting read another row or none. When no text is found, the number and boolean
    /// getters log the name and return the caller's default, while GetString returns its default
    /// without a log.
    /// </summary>
    UrlTermsOfService = 10001,
    UrlPrivacyPolicy = 10002,
    UrlLicense = 10003,
    UrlPaymentServicesAct = 10005,
    UrlSpecifiedCommercial = 10006,
    UrlOfficialTwitter = 10007,
    UrlCreditDevelop = 10008,
    UrlCreditMusic = 10009,
    UrlInformation = 10010,
    UrlHomePage = 10011,
    UrlStoreiOS = 10012,
    UrlStoreAndroid = 10013,

    ContactMailAddress = 20001,
    ContactBodyDefault = 20002,
    ContactBodyRecovery = 20003,

    /// <summary>
    /// Numbers run in blocks of ten thousand by topic, with gaps inside them.
    /// </summary>
    CardSortFilterSaveDataVersion = 30001,
    KingSortFilterSaveDataVersion = 30002,
    MusicSortFilterSaveDataVersion = 30003,
    PresentFilterSaveDataVersion = 30004,
    EquipmentFilterSaveDataVersion = 30005,
    TradePieceSortFilterSaveDataVersion = 30006,

    DefaultBgmName = 40001,
    TitleBgmName = 40002,
    GachaBgmName = 40003,
    TrainingBgmName = 40004,
    BattleWinBgmName = 40011,
    BattleLoseBgmName = 40012,

    DefaultBackgroundPath = 50001,
    MyPageBackgroundPath = 50002,

    ReviewIntervalDays = 60001,

    DefaultFavoriteCard = 70001,

    /// <summary>
    /// Within the battle block the tens split the topics: 80001 starts the skill gauge, 80011 the
    /// ultimate gauge, 80041 the waiting time.
    /// </summary>
    BattleSkillGaugeDefault = 80001,
    BattleSkillGaugePerAction = 80002,
    BattleSkillGaugePerKill = 80003,
    BattleUltGaugeDefault = 80011,
    /// <summary>
    /// From and To are separate rows, so each can be missing or scheduled without the other.
    /// </summary>
    BattleUltGaugePerActionFrom = 80012,
    BattleUltGaugePerActionTo = 80013,
    BattleDotDamageCoef = 80021,
    BattleDotRecoverCoef = 80031,
    BattleWaitTimeBase = 80041,
    BattleWaitTimeReductionMax = 80042,
    BattleWaitTimeReductionNumerator = 80043,
    BattleDefaultSpeedTimeScale = 80051,
    BattleGhostKingSkillGaugeMultiplier = 80101,
    BattleGhostKingUltGaugeMultiplier = 80102,

    KingTrainingCost = 90001,

    FinalPrologueQuestStageId = 100001,

    OpenQuestSelectPart = 110001,

    EquipmentTrainingCost = 120001,
    EquipmentLotteryCost = 120002,
    EquipmentMaxNum = 120010,

    DungeonRecoverHpPerTension = 130001,
    DungeonBattleTensionDownProbability = 130002,
}
