/*
 * Turns the typed code and password into a confirm request when the popup's yes button is clicked.
 * The parsed code lives in a local that the handlers share, and a change in either field decides
 * anew whether the button can be pressed. InheritPopup has to call Initialize before it reads
 * OnDecide, which is null until then.
 */
using System.Globalization;
using Framework.Utility;
using Kelm.UIParts.Button;
using Kelm.UIParts.Popup;

namespace Kelm.Popup.Inherit;

/// <summary>Where the player types the code and the password that the old device has issued.</summary>
public sealed class InheritCodeView : Component
{
    readonly InputField _inheritCode = null!;
    readonly InputField _password = null!;

    public Observable<Api.Inherit.Confirm.Request> OnDecide { get; private set; } = null!;

    public void Initialize(ButtonView decideButton)
    {
        var currentCode = 0ul;
        _inheritCode.Changed.Subscribe(text =>
        {
            // What can't be read leaves 0.
            _ = ulong.TryParse(InputTextChecker.Narrow(text), NumberStyles.Integer, CultureInfo.InvariantCulture, out currentCode);
            UpdateButton();
        }).RegisterTo(DestroyToken);
        _password.Changed.Subscribe(_ => UpdateButton()).RegisterTo(DestroyToken);
        // The request is built at the click, so it holds what the fields say then; Uuid is left
        // for InheritPopup.ExecuteAsync to fill in.
        OnDecide = decideButton.OnClick(PopupButtonData.Yes.SE)
            .Select(_ => new Api.Inherit.Confirm.Request
            {
                InheritCode = currentCode,
                InheritPassword = InputTextChecker.Narrow(_password.Text),
                InheritType = InheritType.Normal,
            });
        UpdateButton();

        void UpdateButton() => decideButton.Interactable = currentCode != 0 && _password.Text != "";
    }
}
