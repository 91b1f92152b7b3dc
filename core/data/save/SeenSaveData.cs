#nullable disable

using Vintrel.SaveData;

// What the player has seen already. Ids stay for ever.

[MessagePackObject]
public class EventRewardAppealSaveData : SaveData<EventRewardAppealSaveData>
{
    [Key(0)] public HashSet<uint> PlayedEventIds { get; set; }

    protected override void Migrate() => PlayedEventIds ??= [];
}

[MessagePackObject]
public class GachaAppealSaveData : SaveData<GachaAppealSaveData>
{
    [Key(0)] public HashSet<uint> PlayedGroupIds { get; set; }

    protected override void Migrate() => PlayedGroupIds ??= [];
}

[MessagePackObject]
public class FriendInvitationSaveData : SaveData<FriendInvitationSaveData>
{
    [Key(0)] public HashSet<uint> NoticeShowedCampaignIds { get; set; }

    protected override void Migrate() => NoticeShowedCampaignIds ??= [];
}

[MessagePackObject]
public class TipsSaveData : SaveData<TipsSaveData>
{
    [Key(0)] public HashSet<string> ShowedKeys { get; set; }

    protected override void Migrate() => ShowedKeys ??= [];
}

[MessagePackObject]
public class InformationSaveData : SaveData<InformationSaveData>
{
    [Key(0)] public HashSet<string> ReadKeys { get; set; }
    /// <summary>Start of the newest item that the home screen showed by itself.</summary>
    [Key(1)] public long LastShowStartAt { get; set; }

    protected override void Migrate() => ReadKeys ??= [];
}

/// <summary>A draw whose answer got lost, though the server has carried it out.</summary>
[MessagePackObject]
public class LostDrawSaveData : SaveData<LostDrawSaveData>
{
    /// <summary>While an answer is awaited: who draws, and which cards and pieces of cards he had before.</summary>
    [Key(0)] public long CreateUserAt { get; set; }
    [Key(1)] public HashSet<uint> CardIds { get; set; }
    [Key(2)] public Dictionary<uint, uint> Pieces { get; set; }

    /// <summary>What the draw has brought, until the player sees it.</summary>
    [Key(3)] public RewardResult[] Results { get; set; }

    protected override void Migrate() => Results ??= [];
}

[MessagePackObject]
public class AlreadyReadSaveData : SaveData<AlreadyReadSaveData>
{
    [Key(0)] public float Version { get; set; }
    [Key(1)] public List<uint> GachaIds { get; set; }

    protected override void Migrate()
    {
        if (Version == 0) GachaIds = null;
        GachaIds ??= [];
        Version = 1;
    }
}
