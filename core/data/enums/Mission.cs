/// <summary>
/// Numbers the kinds of mission, how far a mission has come, and the grades of the mission pass.
/// </summary>
public enum MissionType
{
    None = 0,
    NormalMission = 1,
    DailyMission = 2,
    WeeklyMission = 3,
    MissionPassDailyMission = 4,
    MissionPassWeeklyMission = 5,
    PanelMission = 6,
    FriendInvitationMission = 7,
}

public enum MissionStatus
{
    Playing = 0,
    ClearNotReceived = 1,
    ClearReceived = 2,
    Timeout = 3,
}

public enum MissionPassStatus
{
    Normal = 0,
    Premium = 1,
    PremiumPlus = 2,
}
