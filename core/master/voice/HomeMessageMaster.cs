#nullable disable

[Master, Index("KingId")]
public sealed partial class HomeMessageMaster(uint Id, uint KingId, uint CharaState, uint CardId, HomeMessageShowType ShowType,
    string Message, string VoiceFileName, string WeekDayFlag, string StartTimeAt, string EndTimeAt, string[] CharacterStructure,
    DateTime StartAt, DateTime EndAt, bool ShowMessageWindow, uint ExtraState);

/// <summary>The occasion on which a King says the line.</summary>
public enum HomeMessageShowType
{
    Default = 0,
    OnTap = 1,
    OnLeft = 2,
    OnLogin = 3,
    FromQuestResult = 4,
}
