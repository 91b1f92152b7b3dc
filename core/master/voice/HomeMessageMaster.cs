#nullable disable
using Vintrel;

/// <summary>
/// What a King says on the home screen. Anything but 0 in ExtraState keeps it for the player's birthday.
/// CharacterStructure: face, pose, state, extra parts.
/// </summary>
[Master, Index("KingId")]
public sealed partial class HomeMessageMaster(uint Id, uint KingId, uint CharaState, uint CardId, HomeMessageShowType ShowType,
    string Message, string VoiceFileName, string WeekDayFlag, string StartTimeAt, string EndTimeAt, string[] CharacterStructure,
    DateTime StartAt, DateTime EndAt, bool ShowMessageWindow, uint ExtraState) : IScheduledMaster
{
    ScheduleChecker _scheduleChecker;

    /// <summary>Whether the King of this card may say the line now.</summary>
    public bool IsValid(CardMaster card, bool skipPeriodCheck) =>
        (CharaState == 0 || CharaState == card.CharaState)
        && (CardId == 0 || CardId == card.Id)
        && (skipPeriodCheck || GetChecker().IsInPeriod(UnixTime.Now));

    public ScheduleChecker GetChecker() => _scheduleChecker ??= ScheduleChecker.Create(this);
}

/// <summary>The occasion on which a King says the line.</summary>
public enum HomeMessageShowType
{
    Default = 0,
    OnTap = 1,
    OnLeft = 2,
    OnLogin = 3,
    FromQuestResult = 4,
}
