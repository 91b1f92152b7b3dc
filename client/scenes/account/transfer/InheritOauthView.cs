using Kelm.Popup.ContactPopup;
using Kelm.UIParts.Button;
using Kelm.UseCase.Inherit;
using OauthButtons = System.Collections.Generic.Dictionary<InheritType, Kelm.UIParts.Button.ButtonView>;

namespace Kelm.Popup.Inherit;

/// <summary>A button for each provider that may vouch for the player, and the way out for those who have neither a link nor a code.</summary>
public sealed class InheritOauthView : Component
{
    readonly OauthButtons _oauthButtons = null!;
    readonly ButtonView _recoveryButton = null!;
    readonly Subject<Api.Inherit.Confirm.Request> _onDecide = new();

    public Observable<Api.Inherit.Confirm.Request> OnDecide => _onDecide;

    public void Initialize()
    {
        foreach (var (type, button) in _oauthButtons) button.OnClick().Subscribe(_ => SignInAsync(type)).RegisterTo(DestroyToken);
        _recoveryButton.OnClick().Subscribe(static _ => ContactPopup.ContactPopup.ShowAsync(ContactPopupViewModel.CreateDataRecovery()))
            .RegisterTo(DestroyToken);
    }

    async Task SignInAsync(InheritType type)
    {
        var vouched = await InheritOauthUseCaseFactory.Create(type).InheritAsync();
        _onDecide.OnNext(new() { InheritCode = vouched.InheritCode, InheritPassword = vouched.InheritPassword, InheritType = type });
    }
}
