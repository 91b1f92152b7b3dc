/// <summary>
/// Holds the Japanese texts shown for dungeon panels, both before and after they are opened, and
/// the title of a confirmation popup. Nothing here chooses between them: the caller picks the field
/// that fits the panel's type and state. The \n in a text is a real line break, so the length of a
/// line is decided here.
/// </summary>
[MasterStringHolder]
public static class DungeonPanelTypeExtensionsStrings
{
    public static readonly MasterString ConfirmPopupTitle = "確認";
    public static readonly MasterString StartPanel = "この階の調査はここから始まる";
    public static readonly MasterString EndPanel = "次の階へ続く道がある。\nここを目指して進もう";
    public static readonly MasterString HiddenPanel = "霧がかかっていて何があるかわからない。\n近づいてみればわかりそうだ。";
    public static readonly MasterString HappeningPanel = "一見何もなさそうだ。だが油断は禁物。\n何が起こるかわからないので注意して進もう。";
    public static readonly MasterString Treasure1Panel = "箱のようなものが置かれている。\n何が入っているのか調べてみよう。";
    public static readonly MasterString Treasure2Panel = "キラキラと輝く箱のようなものが置かれている。\n何が入っているのか調べてみよう。";
    public static readonly MasterString Battle1Panel = "エネミーの気配を感じる。\n出撃準備をしてから進もう。";
    public static readonly MasterString Battle2Panel = "エネミーの気配をたくさん感じる。\n長期戦を確保して進もう。";
    public static readonly MasterString Battle3Panel = "大型エネミーの気配を感じる。\n全力で挑む覚悟で進もう。";
    /// <summary>
    /// Same words as Battle3Panel but a field of its own, so a change to one does not reach the
    /// other.
    /// </summary>
    public static readonly MasterString Battle4Panel = "大型エネミーの気配を感じる。\n全力で挑む覚悟で進もう。";
    public static readonly MasterString EmptyPanel = "何もない。\n引き続き、奥へ進もう。";
    public static readonly MasterString EmptyByHappeningPanel = "特に何も起きなかった。\n引き続き、奥へ進もう。";
    /// <summary>
    /// {0} takes the highest share of HP restored. The percent sign is already in the text, so 30
    /// gives 30%.
    /// </summary>
    public static readonly MasterString RecoveryPanel =
        "体を癒す何かが溢れている。\n近づけば最大でHPを{0}%回復できそうだ。\n王様の不機嫌もきっと治るだろう。";
    public static readonly MasterString BuffPanel = "力がみなぎる何かが溢れている。\n近づけば強化ができそうだ。";
    public static readonly MasterString OpenedNothingHappeningPanel = "特に何も起きなかった。\n引き続き、奥へ進もう";
    public static readonly MasterString OpenedTreasure1Panel = "開けられた箱が置かれている。\nすでに中身はない。";
    public static readonly MasterString OpenedTreasure2Panel = "開けられた箱が置かれている。\nすでに中身はない。";
}
