/// <summary>
/// Holds the texts of the dungeon event, with {0} marking the place of a floor number or a King's
/// name, which a changed text has to keep.
/// </summary>
[MasterStringHolder]
public static class DungeonEventStrings
{
    public static readonly MasterString RetireButton = "諦める";
    public static readonly MasterString RetirePopupTitle = "確認";
    public static readonly MasterString RetirePopupMessage =
        "諦めるを選択すると1階からやり直しとなります。\n本当に諦めてもよろしいですか？\n<color=#da2963><size=80%>※諦めたあと、元に戻すことはできません\n※獲得したバフは全て消失します";
    public static readonly MasterString EventAlreadyEnded = "このイベントは終了しました";
    /// <summary>
    /// With 12 this reads 12階.
    /// </summary>
    public static readonly MasterString Floor = "{0}階";
    public static readonly MasterString FloorStartMessageWithAttribute = "属性エネミーのみ出現";
    public static readonly MasterString FloorGoalMessage = "{0}階踏破！";
    /// <summary>
    /// The honorific follows {0} in the text, so the name goes in without one.
    /// </summary>
    public static readonly MasterString HighTensionMessage = "{0}様はとても上機嫌だ！\n何か新しい力を宿そうとされている。";
    public static readonly MasterString BadTensionMessage = "{0}様の機嫌を損ねてしまった！\nこのままだと出撃してもらえそうにない……。";
}
