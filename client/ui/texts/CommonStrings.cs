/// <summary>Texts that several screens share.</summary>
[MasterStringHolder]
public static class CommonStrings
{
    /// <summary>
    /// Tells that the back button can't be used right now.
    /// </summary>
    public static readonly MasterString AndroidCantUseBackButton = "現在戻るボタンを使用できません";
    public static readonly MasterString FilterAll = "すべて";
    public static readonly MasterString DefaultPopupErrorTitle = "エラー";
    /// <summary>
    /// Reads as a notice, where the title above reads as an error.
    /// </summary>
    public static readonly MasterString DefaultPopupNotificationTitle = "お知らせ";
    /// <summary>
    /// The only button text here in Latin letters; those below mean close, next, cancel, reset and
    /// execute, in that order.
    /// </summary>
    public static readonly MasterString PopupButtonOK = "OK";
    public static readonly MasterString PopupButtonClose = "閉じる";
    public static readonly MasterString PopupButtonNext = "次へ";
    public static readonly MasterString PopupButtonCancel = "キャンセル";
    public static readonly MasterString PopupButtonReset = "リセット";
    public static readonly MasterString PopupButtonExecute = "実行";
}
