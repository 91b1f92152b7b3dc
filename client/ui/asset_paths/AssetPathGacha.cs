/*
 * Joins the fixed banner or thumbnail folder with a path taken from gacha data, adding no suffix.
 */
namespace Kelm.Rule.AssetPathDefines;

public static class AssetPathGacha
{
    public static string GetBannerImagePath(GachaGroupMaster m) => "GachaImage/Banner/" + m.BannerPath;

    /// <param name="path">One of the group's thumbnails.</param>
    public static string GetThumbnailImagePath(string path) => "GachaImage/Thumbnail/" + path;
}
