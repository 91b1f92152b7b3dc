/*
 * Builds picture paths for the player's character, chosen by gender, or for an NPC by id. The
 * gender overload turns the gender into a character id, handles the three small-figure types
 * itself and passes the rest to the id overload.
 */
using Kelm.UseCase.UserData;

namespace Kelm.Rule.AssetPathDefines;

public enum UserImageType { Large, Middle, Win, Lose, Sd, FullSD, FullSDReverse }

/// <summary>The player's own character.</summary>
public static class AssetPathUser
{
    public static string GetUserImagePath(Gender gender, UserImageType type) => GetImageResourcePath(gender, type);
    public static string GetUserImagePath(uint npcId, UserImageType type) => GetImageResourcePath(npcId, type);

    public static string GetImageResourcePath(Gender gender, UserImageType type)
    {
        var id = UserDataGenderHelper.GetCharacterId(gender);
        // Both full figures use a ten-digit number whose first digit tells them apart: id 12 gives
        // 0000000012, or 1000000012 for the reverse.
        return type switch
        {
            UserImageType.Sd => $"CharaImage/character_sd/character_sd_{id}",
            UserImageType.FullSD => $"CardImage/SDChara/FullSD_000000{id:0000}",
            UserImageType.FullSDReverse => $"CardImage/SDChara/FullSD_100000{id:0000}",
            _ => GetImageResourcePath(id, type),
        };
    }

    /// <summary>
    /// Sd, FullSD and FullSDReverse throw here, as only the gender overload knows them.
    /// </summary>
    public static string GetImageResourcePath(uint npcId, UserImageType type) => type switch
    {
        UserImageType.Large => $"CharaImage/character_L/character_L_{npcId}",
        UserImageType.Middle => $"CharaImage/character_M/character_M_{npcId}",
        UserImageType.Win => $"CharaImage/battle_result/character_win_{npcId}",
        UserImageType.Lose => $"CharaImage/battle_result/character_lose_{npcId}",
        _ => throw new ArgumentOutOfRangeException(nameof(type)),
    };
}
