#nullable disable

using Vintrel.SaveData;

/// <summary>The account that this device plays.</summary>
[MessagePackObject]
public class UserAccountSaveData : SaveData<UserAccountSaveData>
{
    [Key(0)] public float Version { get; set; }
    /// <summary>0 while there is no account.</summary>
    [Key(1)] public ulong UserId { get; set; }
    /// <summary>Signs this account's requests.</summary>
    [Key(2)] public byte[] HmacKey { get; set; }
    /// <summary>The id that the player sees.</summary>
    [Key(3)] public string OpenUserId { get; set; }
    [Key(4)] public string Uuid { get; set; }
    /// <summary>Outlives the account's data.</summary>
    [Key(5)] public bool IsFinishedTutorial { get; set; }

    protected override bool MayBeMadeAnew => false;
}
