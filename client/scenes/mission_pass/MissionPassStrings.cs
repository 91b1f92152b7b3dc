/*
 * Holds the text formats for the pass screen, its ranks, points and end time.
 */
namespace Kelm.Scene.MissionPass;

[MasterStringHolder]
public static class MissionPassStrings
{
    public static readonly MasterString RemainPointText = "{0:#,##0}";
}

[MasterStringHolder]
public static class MissionPassMissionListItemViewStrings
{
    public static readonly MasterString MissionPassPoint = "{0:#,##0}pt";
    /// <summary>
    /// Both places get the same local time, one for the date and one for the hour. The wide colon
    /// is printed as it stands.
    /// </summary>
    public static readonly MasterString MissionPassEndTime = "〜{0:MM/dd} {1:HH：mm}まで";
    public static readonly MasterString MissionPassRankValue = "{0}";
    public static readonly MasterString MissionPassMaxRankValue = "/{0}";
    public static readonly MasterString MissionPassPurchased = "レベルの購入が完了しました";
}
