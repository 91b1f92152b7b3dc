/*
 * Holds the Japanese texts of an automatic run: two labels that take one value each, and the
 * dialog that asks whether to stop, whose longer body warns that AP for rounds already run is
 * spent.
 */
using Kelm.Framework;

namespace Kelm.Scene.AutoBattle;

[MasterStringHolder]
public static class AutoBattleStrings
{
    public static readonly MasterString Character = "歌：{0}";
    public static readonly MasterString Singer = "Singer：{0}";
    public static readonly MasterString ConfirmRetireTitle = "確認";
    public static readonly MasterString ConfirmRetireText = "オート出撃を中止します。よろしいですか？\n※既に周回した分のAPが消費されます";
    public static readonly MasterString ConfirmRetireTextInMaterialQuest = "オート出撃を中止します。よろしいですか？";
}
