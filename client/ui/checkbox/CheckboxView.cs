/*
 * Keeps a checked state and shows the mark that fits it. A tap and SetChecked both change
 * _isChecked alone; the subscription made in OnCreated sets the marks, so they follow either way.
 */
using Kelm.Sound;
using Kelm.UIParts.Button;

namespace Kelm.Core.UIParts.Checkbox;

public sealed class CheckboxView : Component
{
    ButtonView _button = null!;
    SceneObject? _checkMark;
    SceneObject? _uncheckMark;
    readonly ReactiveValue<bool> _isChecked = new();

    public ReadOnlyReactiveValue<bool> IsChecked => _isChecked;

    public void SetChecked(bool isChecked) => _isChecked.Set(isChecked);
    /// <summary>
    /// Stops taps only; SetChecked still changes the state.
    /// </summary>
    public void SetInteractable(bool isInteractable) => _button.Interactable = isInteractable;

    protected override void OnCreated()
    {
        _button.OnClick(SE.Toggle).Subscribe(_ => _isChecked.Set(!_isChecked.Value)).RegisterTo(DestroyToken);
        _isChecked.Subscribe(isChecked =>
        {
            _checkMark.OrNull()?.IsOn = isChecked;
            _uncheckMark.OrNull()?.IsOn = !isChecked;
        }).RegisterTo(DestroyToken);
    }
}
