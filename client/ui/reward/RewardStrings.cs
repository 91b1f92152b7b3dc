/*
 * Holds the formats for reward amounts, which group thousands, as in "12,345", and still write
 * zero as "0".
 */
namespace Kelm.UIParts.Reward;

[MasterStringHolder]
public static class ItemStrings
{
    public static readonly MasterString Count = "{0:#,##0}";
    public static readonly MasterString CountWithSuffix = "{0:#,##0}個";
}

[MasterStringHolder]
public static class RewardPartsStrings
{
    /// <summary>More than can be shown.</summary>
    public static readonly MasterString MaxNum = "{0:#,##0}+";
}
