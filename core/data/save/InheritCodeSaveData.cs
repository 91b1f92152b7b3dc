#nullable disable

using Vintrel.SaveData;

/// <summary>The code with which the player can take the account to another device.</summary>
[MessagePackObject]
public class InheritCodeSaveData : SaveData<InheritCodeSaveData>
{
    /// <summary>0 while there is none.</summary>
    [Key(0)] public ulong InheritCode { get; set; }
    [Key(1)] public string InheritPassword { get; set; }
    [Key(2)] public long ReissueAt { get; set; }
}
