using Kelm.Core.Reboot;
using Kelm.Presentation;
using Kelm.Scene.Boot;
using Kelm.UIParts.Button;
using Kelm.UIParts.Popup;

namespace Kelm.Popup.Inherit;

[MasterStringHolder]
public static class InheritPopupStrings
{
    public static readonly MasterString PopupTitle = "データ引き継ぎ";
    public static readonly MasterString NoticeInheritFinishedMessage = "データ引き継ぎが完了しました。";
    public static readonly MasterString NoticeInheritFinishedTitle = "データ引き継ぎ";
    public static readonly MasterString CurrencyAmount = "{0:#,##0}<size=-6>（有償 {1:#,##0}）";
}

/// <summary>Takes an account over to this device, by the word of a provider or by the code that the old device has issued.</summary>
public sealed class InheritPopup : DefaultPopupContentBase<InheritPopup, EmptyPresenterLoadModel>
{
    const int CodeTab = 1;

    readonly TabButtonListView _tabButtonListView = null!;
    readonly InheritOauthView _inheritOauthView = null!;
    readonly InheritCodeView _inheritCodeView = null!;

    public override async Task InitializeAsync(EmptyPresenterLoadModel model)
    {
        PopupFrame.SetTitle(InheritPopupStrings.PopupTitle);
        await AddButtonAsync(PopupButtonData.Cancel);
        var ok = await AddButtonAsync(PopupButtonData.Yes, ButtonTaskIdOverride);
        _tabButtonListView.AddContent(CodeTab, ok.Object);
        _inheritOauthView.Initialize();
        _inheritCodeView.Initialize(ok.ButtonView);
        _inheritOauthView.OnDecide.Merge(_inheritCodeView.OnDecide).Subscribe(ExecuteAsync).RegisterTo(DestroyToken);
    }

    /// <summary>Shows whose account it is, takes it over after a yes, and begins anew as its player.</summary>
    public static async Task ExecuteAsync(Api.Inherit.Confirm.Request req)
    {
        var account = UserAccountSaveData.Instance;
        req.Uuid = account.Uuid;
        var found = await req.ConnectAsync();
        if (!await InheritConfirmPopup.ShowAsync(found)) return;

        if (!await TrySaveAsync(account)) return; // a disk that takes nothing must show before the code is used up
        var taken = await new Api.Inherit.Execute.Request
        {
            InheritCode = req.InheritCode, InheritPassword = req.InheritPassword, InheritType = req.InheritType, Uuid = req.Uuid,
        }.ConnectAsync();
        (account.UserId, account.HmacKey, account.OpenUserId, account.Uuid) = (taken.UserId, taken.HmacKey, taken.OpenUserId, taken.Uuid);
        while (!await TrySaveAsync(account)) { } // the code is used up: only this record still opens the account
        await CommonPopup.ShowNoticeAsync(InheritPopupStrings.NoticeInheritFinishedMessage, InheritPopupStrings.NoticeInheritFinishedTitle);
        throw RebootApplicationHandler.Reboot();
    }

    /// <summary>When the disk takes nothing, the player is told so.</summary>
    static async Task<bool> TrySaveAsync(UserAccountSaveData account)
    {
        string? failure;
        try
        {
            account.Save();
            return true;
        }
        catch (Exception e) when ((failure = StorageErrors.TextOf(e)) != null) { }
        await CommonPopup.ShowErrorAsync(failure);
        return false;
    }
}
