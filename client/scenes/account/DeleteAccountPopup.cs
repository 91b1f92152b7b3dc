using Kelm.Core.Reboot;
using Kelm.UIParts.Popup;

namespace Kelm.Popup.HelpPopup;

/// <summary>Asks once more, and then the account is gone.</summary>
[MasterStringHolder]
public static class DeleteAccountPopup
{
    public static readonly MasterString ConfirmTitle = "アカウント削除最終確認";
    public static readonly MasterString ConfirmMessage = "削除を実行します";
    public static readonly MasterString FinishedTitle = "アカウント削除完了";
    public static readonly MasterString FinishedMessage = "アカウントを削除しました\nタイトルに戻ります";

    /// <summary>Ends normally only for a player who stays.</summary>
    public static async Task ShowAsync()
    {
        if (!await CommonPopup.ShowConfirmAsync(ConfirmTitle, ConfirmMessage)) return;
        await new Api.User.Delete.Request().ConnectAsync();
        await CommonPopup.ShowNoticeAsync(FinishedMessage, FinishedTitle);
        throw RebootApplicationHandler.Reboot();
    }
}
