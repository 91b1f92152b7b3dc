/*
 * Defines the missions of a season pass, their conditions and the kinds these count. A season
 * finds its missions by SetId. A mission has no reward group but PassPoint, and its time is given
 * as StartDay and EndDay instead of dates.
 */
#nullable disable

[Master, Index("SetId"), Link("MissionPassCondition", typeof(MissionPassConditionMaster), "MissionPassConditionId")]
public sealed partial class MissionPassMissionMaster(uint MissionId, uint MissionPassConditionId, uint PassPoint, uint SetId,
    MissionType MissionType, uint StartDay, uint EndDay, uint Order) : IMissionMaster
{
    public IMissionConditionMaster GetCondition() => MissionPassCondition;
}

[Master]
public sealed partial class MissionPassConditionMaster(uint MissionPassConditionId, MissionPassConditionType MissionPassConditionType,
    string Description, uint ClearCount, QuestStageType QuestStageType, uint QuestStageId, uint EnemyId, uint KingId, uint SkillId,
    uint ItemId, BattleAttribute Attribute, uint ShieldId, uint CardId, uint GachaGroupId, uint Tension,
    string InnerLink) : IMissionConditionMaster;

[Master]
public sealed partial class MissionPassConditionTypeMaster(MissionPassConditionType MissionPassConditionType, bool NeedQuestWin);

/// <summary>What a season-pass mission counts. The numbers are not those of <see cref="MissionConditionType"/>.</summary>
public enum MissionPassConditionType
{
    None = 0,
    /// <summary>
    /// Do not cast between the two enums: 101 is QuestPlayCount in MissionConditionType but
    /// QuestWinCount here, and 104 is MaxDamage there but SkillCount here.
    /// </summary>
    QuestPlayCount = 100,
    QuestWinCount = 101,
    MaxDamage = 102,
    EnemyKillCount = 103,
    SkillCount = 104,
    AutoBattleCount = 105,
    TyrantSkillCount = 106,
    BattleAttribution = 107,
    ItemGet = 108,
}
