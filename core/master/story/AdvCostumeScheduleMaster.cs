#nullable disable

/// <summary>A story character's other dress for some days.</summary>
[Master]
public sealed partial class AdvCostumeScheduleMaster(uint Id, string CastName, uint Priority, string TargetBodyName,
    string ReplacedBodyName, string WeekDayFlag, string StartTimeAt, string EndTimeAt) : IScheduledMaster
{
    static readonly ScheduledNames<AdvCostumeScheduleMaster> s_names = new(() => Table.All,
        row => (ToKey(row.CastName, row.TargetBodyName), row.Priority, row.ReplacedBodyName), "ReplaceBodyNameImpl:InfiniteLoop.Key:");

    /// <summary>The body in which a story character appears at a time (in Unix seconds) when the script asks for this one.</summary>
    public static string ReplaceBodyName(long time, string castName, string bodyName) =>
        GetReplacedBodyNameList(time, castName, bodyName).LastOrDefault(bodyName);

    public static List<string> GetReplacedBodyNameList(long time, string castName, string bodyName) =>
        s_names.Follow(time, bodyName, name => ToKey(castName, name));

    public static bool IsReplaceTo(long time, string castName, string bodyNameFrom, string bodyNameTo) =>
        GetReplacedBodyNameList(time, castName, bodyNameFrom).Contains(bodyNameTo);

    static string ToKey(string castName, string bodyName) => $"{castName}_{bodyName}";
}
