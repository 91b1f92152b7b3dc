#nullable disable

[Master]
public sealed partial class QuestFieldMaster(uint FieldId, string Name, uint BackgroundResourceType, string BackgroundResourceName,
    string DefaultBgmResourceName, string DefaultBossBgmResourceName, string BackgroundSetting)
{
    /// <summary>The music of a wave that names none.</summary>
    public string GetDefaultBgmName(QuestStageWaveType waveType) =>
        waveType == QuestStageWaveType.BossBattle ? DefaultBossBgmResourceName : DefaultBgmResourceName;
}
