/*
 * Holds the text that tells the player the name was changed.
 */
namespace Kelm.Scene.Profile;

[MasterStringHolder]
public static class ProfileStrings
{
    public static readonly MasterString ChangeNameFinished = "名前を変更しました。";
}
