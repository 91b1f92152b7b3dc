/*
 * Texts of the header and the menu, whose numbered places are filled by Format.
 */
namespace Kelm.Presentation;

[MasterStringHolder]
public static class GlobalUIStrings
{
    public static readonly MasterString LevelValue = "{0}";
    public static readonly MasterString HighestLevel = "いちばん上のレベルです";
    public static readonly MasterString StaminaCurrentAndMax = "{0}<size=80%> /{1}";
    /// <summary>
    /// Takes the same two values as the plain text, but colours the current one.
    /// </summary>
    public static readonly MasterString StaminaCurrentAndMaxFull = "<color=#2fc162>{0}</color><size=80%> /{1}";
    public static readonly MasterString BatteryPercentValue = "{0}%";
    /// <summary>
    /// Hour and minute; D2 pads the minute, so 9 and 5 give 9:05.
    /// </summary>
    public static readonly MasterString ClockText = "{0}:{1:D2}";
}

[MasterStringHolder]
public static class GlobalMenuStrings
{
    public static readonly MasterString TitlePopupConfirmTitle = "確認";
    public static readonly MasterString TitlePopupConfirmMessage = "タイトルへ戻ります\nよろしいですか？";
}
