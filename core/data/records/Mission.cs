/*
 * Carries missions, updates to them and friend invitation missions. MissionData holds the progress
 * reached, MissionUpdateData an amount to add, and the two share the mission's id and type.
 */
#nullable disable

using Kelm.Core.Utils;

namespace Model.Mission;

[MessagePackObject]
public partial class MissionData
{
    [Key(0)] public uint MissionMasterId { get; set; }
    [Key(1)] public MissionType MissionType { get; set; }
    [Key(2)] public uint Progress { get; set; }
    [Key(3)] public MissionStatus MissionStatus { get; set; }
    [Key(4)] public long StartAt { get; set; }
    /// <summary>
    /// The end is exclusive: with 1000 here HasEnded is false at 999 and true at 1000. It gives 0
    /// no special meaning, unlike ExpiredTime of a present, so 0 counts as long ended.
    /// </summary>
    [Key(5)] public long EndAt { get; set; }

    /// <summary>A list that was left open shows it still.</summary>
    public bool HasEnded() => EndAt <= TimeUtility.UnixTimeNow;
}

[MessagePackObject]
public partial class MissionUpdateData
{
    [Key(0)] public uint MissionMasterId { get; set; }
    [Key(1)] public MissionType MissionType { get; set; }
    [Key(2)] public uint AddProgress { get; set; }
    [Key(3)] public MissionStatus MissionStatus { get; set; }
    [Key(4)] public bool IsImmediateReceiptRequired { get; set; }
}

[MessagePackObject]
public partial class FriendInvitationMissionData
{
    [Key(0)] public uint MissionId { get; set; }
    [Key(1)] public uint Order { get; set; }
    [Key(2)] public uint MissionConditionId { get; set; }
    [Key(3)] public uint MissionRewardGroupId { get; set; }
    /// <summary>Invited players who have met the condition.</summary>
    [Key(4)] public uint ClearUserCount { get; set; }
}
