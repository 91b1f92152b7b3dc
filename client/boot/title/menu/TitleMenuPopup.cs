/*
 * Wires each button of the title menu to the popup or page that it opens. Two of them clean up:
 * one hands over to TitleMenuDeleteAssetPopup and closes the menu, the other runs
 * TitleMenuDeleteSaveDataPopup, which restarts the game when it succeeds. The menu can therefore
 * end in two ways, by its close button or by a task that the code completes itself.
 */
using Kelm.Popup.Credit;
using Kelm.Popup.Inherit;
using Kelm.Popup.Support;
using Kelm.Presentation;
using Kelm.UIParts.Button;
using Kelm.UIParts.Popup;
using Kelm.WebView;

namespace Kelm.Popup.TitleMenu;

/// <summary>What a player can do before he plays: help, moving house, and cleaning up.</summary>
public sealed class TitleMenuPopup : DefaultPopupContentBase<TitleMenuPopup, EmptyPresenterLoadModel>
{
    readonly ButtonView _supportButton = null!;
    readonly ButtonView _cacheButton = null!;
    readonly ButtonView _transferButton = null!;
    readonly ButtonView _accountButton = null!;
    readonly ButtonView _creditButton = null!;
    readonly ButtonView _licenseButton = null!;
    /// <summary>
    /// Completing it closes the menu from code; only OpenDeleteDownloadWindow does so.
    /// </summary>
    readonly TaskCompletionSource _forceCompleteTask = new();

    public override async Task InitializeAsync(EmptyPresenterLoadModel model)
    {
        PopupFrame.SetTitle(TitleMenuPopupStrings.PopupTitle);
        PopupFrame.AddCloseTask(_forceCompleteTask.Task);
        OnClick(_supportButton, OpenSupportAsync);
        OnClick(_cacheButton, OpenDeleteDownloadWindow);
        OnClick(_transferButton, OpenTransferAsync);
        OnClick(_accountButton, async () =>
        {
            await TitleMenuDeleteSaveDataPopup.ShowAsync();
            UpdateAccountButton();
        });
        OnClick(_creditButton, OpenCreditAsync);
        OnClick(_licenseButton, static () => WebViewPopupHelper.OpenAsync(TitleMenuPopupStrings.PopupTitleLicense, CommonValueType.UrlLicense.GetString("")!));
        UpdateAccountButton();
        await AddButtonAsync(PopupButtonData.Close);
    }

    /// <summary>
    /// The opened task is not awaited, so the menu does not wait for what it opens. The
    /// subscription ends with the menu.
    /// </summary>
    void OnClick(ButtonView button, Func<Task> open) => button.OnClick().Subscribe(_ => open().Forget()).RegisterTo(DestroyToken);

    /// <summary>
    /// A UserId of 0 means that no account is stored, so there is nothing to delete.
    /// </summary>
    void UpdateAccountButton() => _accountButton.Interactable = UserAccountSaveData.Instance.UserId != 0;

    static Task OpenSupportAsync() => SupportPopup.ShowAsync(default);

    static Task OpenTransferAsync() => InheritPopup.ShowAsync(null!);

    static Task OpenCreditAsync() => CreditPopup.ShowAsync(new());

    async Task OpenDeleteDownloadWindow()
    {
        if (!await CommonPopup.ShowConfirmAsync(TitleMenuPopupStrings.DeleteDownloadFilesConfirmMessage)) return;
        // Awaiting this would keep the menu open until the deletion is over, while the other popup
        // counts on the menu closing during its first 300 milliseconds.
        TitleMenuDeleteAssetPopup.ShowAsync(new()).Forget();
        _forceCompleteTask.TrySetResult();
    }
}

[MasterStringHolder]
public static class TitleMenuPopupStrings
{
    public static readonly MasterString PopupTitle = "メニュー";
    public static readonly MasterString PopupTitleLicense = "ライセンス";
    public static readonly MasterString DeleteDownloadFilesConfirmMessage = "ダウンロードしたファイルをすべて削除します。よろしいですか？";
}
