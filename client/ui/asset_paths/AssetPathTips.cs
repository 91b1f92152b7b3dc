/*
 * Puts the fixed tips folder before the row's ResourceName.
 */
namespace Kelm.Rule.AssetPathDefines;

public static class AssetPathTips
{
    public static string GetResourceImagePath(TipsDetailMaster m) => "Tips/" + m.ResourceName;
}
