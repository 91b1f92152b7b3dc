#nullable disable

/// <summary>
/// Where a wave is fought.
/// BackgroundResourceType: 0x100 is one finished scene; else a picture, with 0x1 one before and with 0x2 one behind it.
/// </summary>
[Master]
public sealed partial class QuestFieldMaster(uint FieldId, string Name, uint BackgroundResourceType, string BackgroundResourceName,
    string DefaultBgmResourceName, string DefaultBossBgmResourceName, string BackgroundSetting)
{
    /// <summary>The music of a wave that names none.</summary>
    public string GetDefaultBgmName(QuestStageWaveType waveType) =>
        waveType == QuestStageWaveType.BossBattle ? DefaultBossBgmResourceName : DefaultBgmResourceName;
}
