/*
 * Lists the providers and lets the player link the account to them or unlink it.
 * InheritSettingOauthView asks the server once which types are linked and hands each row its type
 * and state. From then on a row keeps its own state through its two panels, which it switches
 * after its use case has finished, without asking the server again.
 */
using Kelm.UIParts.Button;
using Kelm.UIParts.Popup;
using Kelm.UseCase.Inherit;
using Vintrel.Helpers;
using Views = System.Collections.Generic.Dictionary<InheritType, Kelm.Popup.Inherit.Setting.InheritSettingOauthTypeView>;

namespace Kelm.Popup.Inherit.Setting;

[MasterStringHolder]
public static class InheritSettingOauthStrings
{
    public static readonly MasterString RegisterTitle = "アカウント連携";
    public static readonly MasterString RegisterText = "{0}アカウントと連携しました";
    public static readonly MasterString DeleteTitle = "連携解除";
    public static readonly MasterString DeleteText = "{0}連携を解除しました";
}

/// <summary>The providers to whom the account can be linked.</summary>
public sealed class InheritSettingOauthView : Component
{
    readonly Views _views = null!;

    public async Task InitializeAsync()
    {
        // No list from the server counts as an empty one, so the rows then offer to link.
        var linked = (await new Api.Inherit.Top.Request().ConnectAsync()).RegisteredTypes ?? [];
        foreach (var (type, row) in _views) row.Initialize(type, linked.Contains(type));
    }
}

/// <summary>One provider, with a button that links or unlinks.</summary>
public sealed class InheritSettingOauthTypeView : Component
{
    readonly SceneObject _registerPanel = null!, _deletePanel = null!;
    readonly ButtonView _registerButtonView = null!, _deleteButtonView = null!;
    [Live] string _name = "";
    [Live] IInheritOauthUseCase _useCase = null!;

    /// <summary>
    /// To be called once for a row: another call would subscribe the buttons again, and one click
    /// would then run the action twice.
    /// </summary>
    public void Initialize(InheritType type, bool isRegistered)
    {
        _name = EnumHelper.GetName(type);
        _useCase = InheritOauthUseCaseFactory.Create(type);
        UpdateView(isRegistered);
        _registerButtonView.OnClick().Subscribe(_ => RegisterAsync()).RegisterTo(DestroyToken);
        _deleteButtonView.OnClick().Subscribe(_ => DeleteAsync()).RegisterTo(DestroyToken);
    }

    /// <summary>
    /// Just one of the two panels is on, so a linked provider offers unlinking and an unlinked one
    /// linking.
    /// </summary>
    void UpdateView(bool isRegistered) => (_registerPanel.IsOn, _deletePanel.IsOn) = (!isRegistered, isRegistered);

    async Task RegisterAsync()
    {
        // If this throws, neither the notice nor the switch of panels follows, and the row keeps
        // showing the old state.
        await _useCase.RegisterAsync();
        // The notice isn't awaited, so the panels change while it is still open.
        CommonPopup.ShowNoticeAsync(InheritSettingOauthStrings.RegisterText.Format(_name), InheritSettingOauthStrings.RegisterTitle).Forget();
        UpdateView(true);
    }

    async Task DeleteAsync()
    {
        await _useCase.DeleteRegisterAsync();
        CommonPopup.ShowNoticeAsync(InheritSettingOauthStrings.DeleteText.Format(_name), InheritSettingOauthStrings.DeleteTitle).Forget();
        UpdateView(false);
    }
}
