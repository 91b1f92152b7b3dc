#nullable disable

using Vintrel.SaveData;

public enum LocalNotificationKind
{
    AllRecoveredStamina = 0,
}

/// <summary>Which notifications the player wants on his device.</summary>
[MessagePackObject]
public class LocalNotificationSaveData : SaveData<LocalNotificationSaveData>
{
    [Key(0)] public LocalNotificationKind[] DisabledKinds { get; set; }

    /// <summary>None between midnight and six.</summary>
    [Key(1)] public bool MidnightDisabled { get; set; }

    protected override void Migrate() => DisabledKinds ??= [];
}
