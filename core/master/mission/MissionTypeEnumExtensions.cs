/*
 * Leads from a mission's type to its name and to the table that holds it. GetMaster first reduces
 * the type to a MissionMasterType and then looks the id up in that one table, so a new mission
 * type must be added to ToMissionMasterType before its missions can be found.
 */
#nullable disable

namespace Kelm.MasterData.Extensions;

/// <summary>The table that holds a mission.</summary>
public enum MissionMasterType
{
    Invalid = 0,
    MissionMaster = 1,
    MissionPassMissionMaster = 2,
    PanelMissionMaster = 3,
}

public static class MissionTypeEnumExtensions
{
    /// <summary>
    /// A type without a name here, such as PanelMission, gives an empty text and not null.
    /// </summary>
    public static string GetText(this MissionType missionType) => missionType switch
    {
        MissionType.NormalMission => MasterExtensionsStrings.MissionTypeNormal,
        MissionType.DailyMission => MasterExtensionsStrings.MissionTypeDaily,
        MissionType.WeeklyMission => MasterExtensionsStrings.MissionTypeWeekly,
        MissionType.MissionPassDailyMission => MasterExtensionsStrings.MissionTypeMissionPassDaily,
        MissionType.MissionPassWeeklyMission => MasterExtensionsStrings.MissionTypeMissionPassWeekly,
        _ => "",
    };

    /// <summary>
    /// Several types share a table: DailyMission and WeeklyMission both lead to MissionMaster.
    /// </summary>
    public static MissionMasterType ToMissionMasterType(this MissionType missionType) => missionType switch
    {
        MissionType.NormalMission or MissionType.DailyMission or MissionType.WeeklyMission => MissionMasterType.MissionMaster,
        MissionType.MissionPassDailyMission or MissionType.MissionPassWeeklyMission => MissionMasterType.MissionPassMissionMaster,
        MissionType.PanelMission => MissionMasterType.PanelMissionMaster,
        _ => MissionMasterType.Invalid,
    };

    /// <summary>
    /// The id is looked up in the table of its type, so both are needed to name a mission; an
    /// Invalid type gives null.
    /// </summary>
    public static IMissionMaster GetMaster(this MissionType missionType, uint missionId) => missionType.ToMissionMasterType() switch
    {
        MissionMasterType.MissionMaster => MissionMaster.GetOrDefault(missionId),
        MissionMasterType.MissionPassMissionMaster => MissionPassMissionMaster.GetOrDefault(missionId),
        MissionMasterType.PanelMissionMaster => PanelMissionMaster.GetOrDefault(missionId),
        _ => null,
    };
}
