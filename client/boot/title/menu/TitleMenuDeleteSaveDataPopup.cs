/*
 * Asks two questions, wipes the save data and restarts the application. TitleMenuPopup calls it,
 * and the call returns normally only when a question is refused; after a deletion it ends by
 * throwing the exception that Reboot provides.
 */
using Kelm.Core.Reboot;
using Kelm.Core.Utils;
using Kelm.MockServer;
using Kelm.UIParts.Popup;

namespace Kelm.Popup.TitleMenu;

/// <summary>Deletes what the device knows of its player, after asking twice. Only a server elsewhere keeps its part.</summary>
[MasterStringHolder]
public static class TitleMenuDeleteSaveDataPopup
{
    public static readonly MasterString Title = "ユーザーデータ削除";
    public static readonly MasterString Message =
        "端末に保存されているユーザーデータを削除しますか？\r\nゲームデータを復旧してプレイしたい場合は\r\n削除前にアカウント連携を行ってください\r\n\r\n<color=red>削除されたユーザーデータは戻すことができません</color>\r\n\r\n"
        + "サーバーデータを含めた全てのデータを削除する場合は\r\nゲーム内メニューの「ヘルプ」から削除をお願いします";
    public static readonly MasterString MessageAlone = "この端末のデータをすべて削除しますか？\n王も肖像画もクリスタルも消え、\nアカウント連携をしていても、もとにはもどせません";
    public static readonly MasterString YesButton = "ユーザーデータ削除";
    public static readonly MasterString ConfirmMessage = "ユーザーデータを削除します\n本当によろしいですか？";
    public static readonly MasterString ConfirmYesButton = "ユーザーデータ削除";
    public static readonly MasterString FinishedMessage = "ユーザーデータの削除が完了しました";

    public static async Task ShowAsync()
    {
        // With the local server the game data lies on this device too, so the text warns that even
        // a linked account brings nothing back. Otherwise it advises linking first.
        var message = LocalServer.IsInUse ? MessageAlone : Message;
        if (!await CommonPopup.ShowConfirmAsync(Title, message, PopupButtonData.Decision(YesButton))) return;
        if (!await CommonPopup.ShowConfirmAsync(Title, ConfirmMessage, PopupButtonData.Decision(ConfirmYesButton))) return;

        // Whoever has seen the tutorial may skip it with his next account.
        var isFinishedTutorial = UserAccountSaveData.Instance.IsFinishedTutorial;
        // The flag has to be read before this line and written back after it, since DeleteAll
        // takes the account's save data along with the rest.
        SaveDataUtility.DeleteAll();
        if (isFinishedTutorial)
        {
            UserAccountSaveData.Instance.IsFinishedTutorial = true;
            UserAccountSaveData.Instance.Save();
        }
        await CommonPopup.ShowNoticeAsync(FinishedMessage, Title);
        // Thrown so that no caller goes on working with deleted data.
        throw RebootApplicationHandler.Reboot();
    }
}
