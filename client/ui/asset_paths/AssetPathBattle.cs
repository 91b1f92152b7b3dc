/*
 * Joins fixed battle folders with a name from a master row or from the caller; it does not check
 * that the asset exists.
 */
using Kelm.UseCase.UserData;

namespace Kelm.Rule.AssetPathDefines;

public static class AssetPathBattle
{
    const string CharacterFolder = "Battle/BattleCharacter/";

    public static string GetBattleCharaViewPath(CardMaster m) => CharacterFolder + m.BattleCharacterPrefabName;
    public static string GetBattleCharaViewPath(EnemyMaster m) => CharacterFolder + m.BattleCharacterPrefabName;
    /// <summary>
    /// The character id is padded to four digits, so an id of 12 ends in 0012.
    /// </summary>
    public static string GetBattleCharaViewPathForGuardian(Gender gender) =>
        $"{CharacterFolder}BattleCharacterGuardian_{UserDataGenderHelper.GetCharacterId(gender):0000}";
    public static string GetBattleBuffIconPath(string name) => "Battle/StateIcons/" + name;
}
