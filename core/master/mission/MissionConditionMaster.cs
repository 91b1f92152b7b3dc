/*
 * Holds the conditions that missions point at by MissionConditionId, together with the kinds that
 * can be counted. A condition answers as IMissionConditionMaster, so a caller reads its text, its
 * count and its link without knowing the table. Ordinary missions and panel missions share these
 * rows, while missions of the pass have a table and an enum of their own. NeedQuestWin is kept by
 * kind, not on the single condition.
 */
#nullable disable

/// <summary>What a mission asks for. The server judges it; the game only shows it.</summary>
[Master]
public sealed partial class MissionConditionMaster(uint MissionConditionId, MissionConditionType MissionConditionType, string Description,
    uint ClearCount, QuestStageType QuestStageType, uint QuestStageId, uint EnemyId, uint KingId, uint SkillId, uint ItemId,
    BattleAttribute Attribute, uint ShieldId, uint CardId, uint GachaGroupId, uint Tension, string InnerLink, uint EventId,
    uint EquipmentId) : IMissionConditionMaster;

[Master]
public sealed partial class MissionConditionTypeMaster(MissionConditionType MissionConditionType, bool NeedQuestWin);

/// <summary>What a mission counts.</summary>
public enum MissionConditionType
{
    /// <summary>
    /// The numbers are written out, so a kind put in between does not shift the others.
    /// </summary>
    None = 0,
    Story = 100,
    QuestPlayCount = 101,
    QuestWinCount = 102,
    KingClosenessLevel = 103,
    MaxDamage = 104,
    EnemyKillCount = 105,
    SkillCount = 106,
    AutoBattleCount = 107,
    TyrantSkillCount = 108,
    BattleAttribution = 109,
    ItemGet = 110,
    ShieldLevel = 111,
    PlayerLevel = 112,
    Tension = 113,
    UseTensionItem = 114,
    QuestStarSimultaneousComplete = 115,
    KingLevel = 200,
    KingGradeUp = 201,
    CardReinforce = 202,
    ItemUse = 203,
    AbilityBoardReinforce = 204,
    EquipmentLevel = 205,
    EquipmentGradeUp = 206,
    EquipmentOptionLottery = 207,
    LoginCount = 300,
    GachaCount = 301,
    ShopCount = 302,
    APrecoverCount = 303,
    ChangeShield = 304,
    FriendInvitation = 305,
    FriendInvitationChain = 306,
    DungeonFloor = 400,
    StrongBossChallenge = 410,
}
