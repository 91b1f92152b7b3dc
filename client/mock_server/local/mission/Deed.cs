namespace MockServer.Local;

/// <summary>Something the player did that missions may count. What it is about is named as far as it matters.</summary>
readonly record struct Deed(MissionConditionType Type, uint Number = 1)
{
    public QuestStageId? Stage { get; init; }
    public uint EnemyId { get; init; }
    public uint KingId { get; init; }
    public uint SkillId { get; init; }
    public uint ItemId { get; init; }
    public uint CardId { get; init; }
    public uint GachaGroupId { get; init; }

    /// <summary>The best time counts, not all times together.</summary>
    public bool IsRecord => Type is MissionConditionType.MaxDamage or MissionConditionType.KingClosenessLevel or MissionConditionType.PlayerLevel
        or MissionConditionType.KingLevel or MissionConditionType.EquipmentLevel or MissionConditionType.Tension;

    public bool Meets(MissionConditionMaster goal) => goal.MissionConditionType == Type
        && (goal.QuestStageType == QuestStageType.None || goal.QuestStageType == Stage?.Type) && IsMeant(goal.QuestStageId, Stage?.Id)
        && IsMeant(goal.EnemyId, EnemyId) && IsMeant(goal.KingId, KingId) && IsMeant(goal.SkillId, SkillId) && IsMeant(goal.ItemId, ItemId)
        && IsMeant(goal.CardId, CardId) && IsMeant(goal.GachaGroupId, GachaGroupId);

    /// <summary>The season pass has numbers of its own for the same deeds.</summary>
    public bool Meets(MissionPassConditionMaster goal) => goal.MissionPassConditionType.ToString() == Type.ToString()
        && (goal.QuestStageType == QuestStageType.None || goal.QuestStageType == Stage?.Type) && IsMeant(goal.QuestStageId, Stage?.Id)
        && IsMeant(goal.EnemyId, EnemyId) && IsMeant(goal.KingId, KingId) && IsMeant(goal.SkillId, SkillId) && IsMeant(goal.ItemId, ItemId);

    static bool IsMeant(uint wanted, uint? done) => wanted == 0 || wanted == done;
}
