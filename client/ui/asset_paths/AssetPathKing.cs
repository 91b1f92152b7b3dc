/*
 * Maps a King and a picture type to an asset path, choosing the folder by type and the name by Id.
 */
namespace Kelm.Rule.AssetPathDefines;

public enum KingImageType { Large, Middle, Sd, TyrantCutIn }

public static class AssetPathKing
{
    public static string GetKingImagePath(KingMaster m, KingImageType type) => GetImageResourcePath(m, type);

    /// <summary>
    /// Ids are padded to four digits: King 7 as Middle gives character_M_0007. A new KingImageType
    /// needs its own arm here, or it throws.
    /// </summary>
    public static string GetImageResourcePath(KingMaster m, KingImageType type) => type switch
    {
        KingImageType.Large => $"CharaImage/character_L/character_L_{m.Id:0000}",
        KingImageType.Middle => $"CharaImage/character_M/character_M_{m.Id:0000}",
        KingImageType.Sd => $"CharaImage/character_sd/character_sd_{m.Id:0000}",
        KingImageType.TyrantCutIn => $"CharaImage/character_tyrant/character_tyrant_{m.Id:0000}",
        _ => throw new ArgumentOutOfRangeException(nameof(type)),
    };
}
