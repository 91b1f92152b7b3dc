/// <summary>
/// Numbers the kinds of reward, where a reward came from, the kinds of item and the means of
/// payment.
/// </summary>
public enum RewardType
{
    None = 0,
    Item = 1,
    Card = 2,
    Shield = 3,
    Quirky = 4,
    EventQuestStageOpen = 5,
    EventResource = 6,
    Equipment = 7,
    FreeDia = 998,
    PaymentDia = 999,
    Stamina = 1000,
}

public enum RewardGetType
{
    None = 0,
    QuestClear = 1,
    QuestDrop = 2,
    QuestStar = 3,
    QuestRewardQuirkyEffectAdd = 4,
    EventReward = 5,
    EventCardBonusAdd = 6,
    PanelMissionComplete = 7,
    ChallengeReward = 8,
}

public enum ItemType
{
    None = 0,
    Common = 1,
    Gacha = 2,
    KingExp = 3,
    GradeUp = 4,
    Brooch = 5,
    AbilityBoard = 6,
    Gift = 7,
    Piece = 8,
    TensionUp = 9,
    Trade = 10,
    RecoveryQuestTimes = 11,
    EquipmentExp = 12,
    EquipmentGradeUp = 13,
    EquipmentOptionLottery = 14,
    Bottle = 15,
    Paint = 16,
    ArtSupplies = 17,
}

/// <summary>
/// Not to be cast from RewardType: Item is 3 here and 1 there, and PaymentDia comes before FreeDia
/// here but after it there.
/// </summary>
public enum CostType
{
    None = 0,
    PaymentDia = 1,
    FreeDia = 2,
    Item = 3,
    Free = 99,
}
