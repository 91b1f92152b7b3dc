/*
 * Replaces names of story backgrounds and music by scheduled ones. A converter is made for one
 * target type and looks its names up in the shared s_names at each conversion.
 */
#nullable disable

/// <summary>Another background or music for some days of the story.</summary>
[Master]
public sealed partial class AdvResourceScheduleMaster(uint Id, uint Priority, uint TargetType, string TargetName, string ReplacedName,
    string WeekDayFlag, string StartTimeAt, string EndTimeAt) : IScheduledMaster
{
    public const uint TargetTypeImageBg = 1;
    public const uint TargetTypeSoundBgm = 2;

    static readonly ScheduledNames<AdvResourceScheduleMaster> s_names = new(() => Table.All,
        row => (ToKey(row.TargetType, row.TargetName), row.Priority, row.ReplacedName), "ReplaceResourceNameImpl:InfiniteLoop.Key:");

    public static IResourceNameConverter GetConverterImageBg() => GetConverter(TargetTypeImageBg);
    public static IResourceNameConverter GetConverterSoundBgm() => GetConverter(TargetTypeSoundBgm);

    /// <summary>
    /// The last name that Follow gives wins: b, then c for a yields c. With none, the name asked
    /// for comes back.
    /// </summary>
    public static IResourceNameConverter GetConverter(uint targetType) => new ResourceNameConverter(
        (resourceName, time) => s_names.Follow(time, resourceName, name => ToKey(targetType, name)).LastOrDefault(resourceName));

    /// <summary>
    /// The type keeps equal names apart: "1-town" is a background, "2-town" is music.
    /// </summary>
    static string ToKey(uint targetType, string name) => $"{targetType}-{name}";
}
