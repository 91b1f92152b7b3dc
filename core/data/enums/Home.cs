/// <summary>
/// Numbers the kinds of notification, information and login bonus, and the moments at which
/// information or a scenario is forced upon the player.
/// </summary>
public enum NotificationType
{
    Present = 0,
    EventTrade = 1,
    MissionPass = 2,
    Shop = 3,
}

public enum InformationType
{
    None = 0,
    Event = 1,
    Gacha = 2,
    Campaign = 3,
    Update = 4,
    Other = 5,
    Bug = 6,
    Maintenance = 7,
}

public enum ForceInformationTiming
{
    First = 0,
    AfterLoginBonus = 1,
    AfterGachaAppeal = 2,
}

public enum LoginBonusType
{
    None = 0,
    Repeat = 1,
    Single = 2,
}

public enum LoginBonusViewType
{
    Default = 0,
    Event = 1,
}

/// <summary>
/// There is no None: an unset value reads as OnOpenFinished.
/// </summary>
public enum ScenarioForcePlayType
{
    OnOpenFinished = 0,
    LoadingStart = 1,
    LoadingWait = 2,
}
