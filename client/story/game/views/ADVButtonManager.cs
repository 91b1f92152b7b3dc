/*
 * Connects the buttons to the provider's status, the backlog window and the option popup. Auto and
 * skip are bound both ways: a click changes the status, and a change of the status from elsewhere
 * moves the button. InitializeAsync makes the subscriptions, which last until the component is
 * destroyed. Hiding the window has a state of its own here, apart from the status.
 */
using Kelm.Popup.ADVOption;
using Kelm.UIParts.Button;
using Vintrel.ADV;

namespace Kelm.ADV;

/// <summary>The row of buttons: auto, skip, what was said, hide the window, options. It comes with the first page.</summary>
public sealed class ADVButtonManager : Component, IADVObjectInitializer
{
    readonly ToggleButtonView _autoButton = null!;
    readonly ToggleButtonView _skipButton = null!;
    readonly ButtonView _configButton = null!;
    readonly ButtonView _backlogButton = null!;
    readonly ButtonView _hideWindowButton = null!;

    /// <summary>Goes away while the player looks at the picture; the cancel button is there meanwhile.</summary>
    readonly SceneObject _hideWindowTarget = null!;
    readonly ButtonView _hideWindowCancelButton = null!;
    readonly ButtonView[] _invalidateButtonsOnSkip = [];
    readonly SceneObject[] _buttonViewObjects = [];
    readonly ReactiveValue<bool> _hideWindowState = new();

    public Task InitializeAsync(ADVProvider provider)
    {
        var status = provider.Status;
        Object.IsOn = false;
        // Index 1 means on, 0 off. This subscription and the next feed each other, so they come to
        // rest only because setting a value that is already there isn't passed on again.
        _autoButton.Index.Subscribe(index => status.AutoMode.Set(index == 1)).RegisterTo(DestroyToken);
        status.AutoMode.Subscribe(isOn => _autoButton.Index.Set(isOn ? 1 : 0)).RegisterTo(DestroyToken);

        _skipButton.ButtonView.Interactable = true;
        _skipButton.Index.Subscribe(index =>
        {
            status.SkipMode.Set(index == 1);
            // Each change of the skip button ends auto mode, switching skip off included.
            status.AutoMode.Set(false);
        }).RegisterTo(DestroyToken);
        status.SkipMode.Subscribe(isOn =>
        {
            _skipButton.Index.Set(isOn ? 1 : 0);
            // This hangs on the status and not on the click, so the buttons are blocked and freed
            // again also when other code changes the mode.
            foreach (var button in _invalidateButtonsOnSkip) button.Interactable = !isOn;
        }).RegisterTo(DestroyToken);

        _configButton.Interactable = true;
        _configButton.OnClick().Subscribe(_ =>
        {
            status.AutoMode.Set(false);
            status.SkipMode.Set(false);
            ADVOptionPopup.ShowAsync(Unit.Default).Forget();
        }).RegisterTo(DestroyToken);
        _configButton.SetAndroidBackButton();

        // The window is looked up at the click, so it needn't be registered yet when this method
        // runs.
        _backlogButton.OnClick().Subscribe(_ => provider.Get<ADVBacklogWindowView>()!.OnClickLogEvent()).RegisterTo(DestroyToken);
        _hideWindowButton.OnClick().Subscribe(_ =>
        {
            status.AutoMode.Set(false); // nobody reads what turns behind a hidden window
            _hideWindowState.Set(true);
        }).RegisterTo(DestroyToken);
        _hideWindowCancelButton.OnClick().Subscribe(_ => _hideWindowState.Set(false)).RegisterTo(DestroyToken);
        // One value drives both objects, which keeps them opposite: the cancel button is there
        // exactly while the target is away.
        _hideWindowState.Subscribe(isHidden => (_hideWindowTarget.IsOn, _hideWindowCancelButton.Object.IsOn) = (!isHidden, isHidden)).RegisterTo(DestroyToken);
        return Task.CompletedTask;
    }

    public void ToggleButtonView(bool isActive)
    {
        foreach (var one in _buttonViewObjects) one.IsOn = isActive;
    }
}
