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
    public uint ShieldId { get; init; }
    public BattleAttribute Attribute { get; init; }

    /// <summary>The event in whose stage it was done, unless something else tells.</summary>
    public uint EventId
    {
        get => field != 0 ? field : Stage is { Type: QuestStageType.Event, Id: var id } ? EventQuestStageMaster.GetOrDefault(id)?.EventId ?? 0 : 0;
        init;
    }

    /// <summary>The best time counts, not all times together.</summary>
    public bool IsRecord => Type is MissionConditionType.MaxDamage or MissionConditionType.KingClosenessLevel or MissionConditionType.PlayerLevel
        or MissionConditionType.KingLevel or MissionConditionType.EquipmentLevel or MissionConditionType.Tension
        or MissionConditionType.ShieldLevel or MissionConditionType.DungeonFloor;

    public bool Meets(MissionConditionMaster goal) => goal.MissionConditionType == Type
        && (goal.QuestStageType == QuestStageType.None || goal.QuestStageType == Stage?.Type) && IsMeant(goal.QuestStageId, Stage?.Id)
        && IsMeant(goal.EnemyId, EnemyId) && IsMeant(goal.KingId, KingId) && IsMeant(goal.SkillId, SkillId) && IsMeant(goal.ItemId, ItemId)
        && IsMeant(goal.CardId, CardId) && IsMeant(goal.GachaGroupId, GachaGroupId) && IsMeant(goal.ShieldId, ShieldId)
        && IsMeant(goal.EventId, EventId) && IsMeant(goal.Attribute);

    /// <summary>The season pass has numbers of its own for the same deeds.</summary>
    public bool Meets(MissionPassConditionMaster goal) => goal.MissionPassConditionType.ToString() == Type.ToString()
        && (goal.QuestStageType == QuestStageType.None || goal.QuestStageType == Stage?.Type) && IsMeant(goal.QuestStageId, Stage?.Id)
        && IsMeant(goal.EnemyId, EnemyId) && IsMeant(goal.KingId, KingId) && IsMeant(goal.SkillId, SkillId) && IsMeant(goal.ItemId, ItemId)
        && IsMeant(goal.Attribute);

    bool IsMeant(BattleAttribute wanted) => wanted is 0 or BattleAttribute.None || wanted == Attribute;

    static bool IsMeant(uint wanted, uint? done) => wanted == 0 || wanted == done;
}
