/*
 * Holds a present in the box and the log entry of one received. Their layouts differ from key 2
 * on, with RewardData under 4 and 3, so neither can be read as the other.
 */
#nullable disable

namespace Model.Present;

[MessagePackObject]
public partial class PresentReward
{
    [Key(0)] public ulong PresentId { get; set; }
    [Key(1)] public string Message { get; set; }
    [Key(2)] public long CreatedTime { get; set; }
    /// <summary>0 is no deadline.</summary>
    [Key(3)] public long ExpiredTime { get; set; }
    [Key(4)] public RewardData RewardData { get; set; }
}

[MessagePackObject]
public partial class PresentLog
{
    [Key(0)] public ulong PresentId { get; set; }
    [Key(1)] public string Message { get; set; }
    [Key(2)] public long ReceivedTime { get; set; }
    [Key(3)] public RewardData RewardData { get; set; }
}
