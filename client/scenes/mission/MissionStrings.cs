/*
 * Holds the text formats for a mission's progress, its description and its remaining time.
 */
namespace Kelm.Scene.Mission;

[MasterStringHolder]
public static class MissionStrings
{
    public static readonly MasterString ProgressAndClearCount = "{0}/{1}";
    public static readonly MasterString DescriptionValue = "{0}";
    public static readonly MasterString RestTimeText = "あと{0}";
}
