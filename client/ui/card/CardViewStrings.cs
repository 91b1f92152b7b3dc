/*
 * Keeps two level formats that group thousands, one with a label.
 */
namespace Kelm.UIParts.Card;

[MasterStringHolder]
public static class CardViewStrings
{
    public static readonly MasterString Level = "{0:#,##0}";
    public static readonly MasterString LevelWithLabel = "Lv.{0:#,##0}";
}
