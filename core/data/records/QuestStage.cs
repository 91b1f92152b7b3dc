/*
 * Holds a stage's id, the player's progress on it, and what one King did in a battle. The progress
 * is what IsNew, CanAutoBattle and IsPlayTimesRemains judge by.
 */
#nullable disable

namespace Model.QuestStage;

[MessagePackObject]
public partial class QuestStageId
{
    [Key(0)] public QuestStageType Type { get; set; }
    [Key(1)] public uint Id { get; set; }
}

[MessagePackObject]
public partial class QuestStageData
{
    [Key(0)] public QuestStageId QuestStageId { get; set; }
    [Key(1)] public bool IsOpen { get; set; }
    [Key(2)] public bool IsClear { get; set; }
    /// <summary>
    /// Null means to CanAutoBattle that the stars are not all won.
    /// </summary>
    [Key(3)] public bool[] ClearStars { get; set; }
    /// <summary>0 is no limit.</summary>
    [Key(4)] public uint TimesLimit { get; set; }
    /// <summary>
    /// IsPlayTimesRemains looks at this only when TimesLimit is not 0.
    /// </summary>
    [Key(5)] public uint TimesRemain { get; set; }
    [Key(6)] public uint PlayCount { get; set; }
    /// <summary>
    /// IsNew takes a story as read only when both flags are set.
    /// </summary>
    [Key(7)] public bool IsReadBeforeScenario { get; set; }
    [Key(8)] public bool IsReadAfterScenario { get; set; }
}

[MessagePackObject]
public partial class KingActionResult
{
    [Key(0)] public uint KingMasterId { get; set; }
    /// <summary>
    /// Maps an id to a count; an id may be absent, so read with TryGetValue.
    /// </summary>
    [Key(1)] public Dictionary<uint, uint> QuirkyCounts { get; set; }
    [Key(2)] public Dictionary<uint, uint> SkillCounts { get; set; }
    [Key(3)] public Dictionary<uint, uint> TyrantSkillCounts { get; set; }
    [Key(4)] public uint MaxDamage { get; set; }
    /// <summary>Every level in turn, the first included.</summary>
    [Key(5)] public uint[] Tensions { get; set; }
    /// <summary>One entry for each defeat, so an id can repeat.</summary>
    [Key(6)] public uint[] DefeatedEnemyIds { get; set; }
}
