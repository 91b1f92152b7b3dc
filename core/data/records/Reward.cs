/*
 * Describes rewards and what receiving them changed. RewardResult wraps one RewardData with its
 * conversion, and RewardResultGroup puts these results beside the player's records of each kind,
 * such as Kings, cards and items.
 */
#nullable disable

namespace Model.Reward;

[MessagePackObject]
public partial class RewardData
{
    [Key(0)] public RewardType RewardType { get; set; }
    /// <summary>
    /// What the id refers to depends on RewardType; for an item it is the ItemMasterId, as
    /// ToRewardData fills it.
    /// </summary>
    [Key(1)] public uint RewardId { get; set; }
    [Key(2)] public uint RewardNum { get; set; }
}

[MessagePackObject]
public partial class RewardResult
{
    [Key(0)] public RewardData Reward { get; set; }
    /// <summary>What the player got in place of Reward, or null.</summary>
    [Key(1)] public RewardData Converted { get; set; }
    [Key(2)] public RewardGetType RewardGetType { get; set; }
}

[MessagePackObject]
public partial class RewardResultGroup
{
    /// <summary>
    /// This and the other reference members are null where the data holds nil, so check before
    /// going through them.
    /// </summary>
    [Key(0)] public RewardResult[] RewardResults { get; set; }
    [Key(1)] public UserKing[] UserKings { get; set; }
    [Key(2)] public UserCard[] UserCards { get; set; }
    [Key(3)] public UserItem[] UserItems { get; set; }
    [Key(4)] public UserCurrency UserCurrency { get; set; }
    [Key(5)] public UserShield[] UserShields { get; set; }
    [Key(6)] public UserKingQuirky[] UserKingQuirkyList { get; set; }
    /// <summary>Some rewards did not fit and went to the present box.</summary>
    [Key(7)] public bool IsExistsPresentAdd { get; set; }
    [Key(8)] public UserEventResource[] UserEventResources { get; set; }
    [Key(9)] public QuestStageData[] UserEventQuestStages { get; set; }
    [Key(10)] public UserStatus UserStatus { get; set; }
    [Key(11)] public UserEquipment[] UserEquipmentList { get; set; }
}
