using Vintrel.SaveData;

/// <summary>The unit that the player edited last.</summary>
[MessagePackObject]
public class UnitIdSaveData : SaveData<UnitIdSaveData>
{
    [Key(0)] public float Version { get; set; }
    [Key(1)] public uint UnitId { get; set; }

    protected override void Migrate()
    {
        if (Version == 0) UnitId = 0;
        Version = 1;
    }
}
