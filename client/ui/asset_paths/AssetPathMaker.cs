/*
 * Maps an NPC that acts as a maker to its icon path, with the Id padded to four digits, so 7
 * becomes maker_icon_0007.
 */
namespace Kelm.Rule.AssetPathDefines;

public enum MakerImageType { Icon }

public static class AssetPathMaker
{
    public static string GetMakerImagePath(NpcMaster maker, MakerImageType type) => GetImageResourcePath(maker, type);

    public static string GetImageResourcePath(NpcMaster maker, MakerImageType type) => type switch
    {
        MakerImageType.Icon => $"Icons/Maker/maker_icon_{maker.Id:0000}",
        _ => throw new ArgumentOutOfRangeException(nameof(type)),
    };
}
