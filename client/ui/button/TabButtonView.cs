using Kelm.Sound;
using Kelm.UIParts.Badge;

namespace Kelm.UIParts.Button;

public sealed class TabButtonView : TabButtonViewBase
{
    ButtonView _button = null!;
    SceneObject? _enabledObj;
    SceneObject? _disabledObj;
    BadgeViewBase? _badge;

    public override Observable<Unit> OnClick => _button.OnClick(SE.Switch);

    public override void UpdateView(bool isSelected)
    {
        _button.SetSelected(isSelected);
        _enabledObj.OrNull()?.IsOn = isSelected;
        _disabledObj.OrNull()?.IsOn = !isSelected;
    }

    public override void SetEnabled() => _button.Interactable = true;
    public override void SetDisabled() => _button.Interactable = false;
    public override void SetBadge(int count) => _badge.OrNull()?.SetBadge(count);
}
