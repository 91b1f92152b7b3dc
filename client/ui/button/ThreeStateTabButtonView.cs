using Kelm.Sound;

namespace Kelm.UIParts.Button;

/// <summary>A tab with a picture of its own for each state: selected, in wait, and shut.</summary>
public abstract class ThreeStateTabButtonView : TabButtonViewBase
{
    readonly ButtonView _button = null!;
    readonly SceneObject _enableObj = null!, _disableObj = null!, _cantSelectObj = null!;
    [Live] bool _isDisabled;

    public override Observable<Unit> OnClick => _button.OnClick(SE.Switch);

    public override void UpdateView(bool isSelected)
    {
        _button.SetSelected(isSelected && !_isDisabled);
        _enableObj.IsOn = isSelected && !_isDisabled;
        _disableObj.IsOn = !isSelected && !_isDisabled;
        _cantSelectObj.IsOn = _isDisabled;
    }

    public override void SetEnabled()
    {
        _isDisabled = false;
        _button.Interactable = true;
        _disableObj.IsOn = _cantSelectObj.IsOn = false;
    }

    public override void SetDisabled()
    {
        _isDisabled = true;
        _button.Interactable = false;
        _enableObj.IsOn = _disableObj.IsOn = false;
        _cantSelectObj.IsOn = true;
    }

    /// <summary>These tabs have none.</summary>
    public override void SetBadge(int count) { }
}

/// <summary>Character or equipment, in the unit editor.</summary>
public sealed class UnitEditPopupCharaInfoTabButtonView : ThreeStateTabButtonView;

/// <summary>The pages of a card that was drawn.</summary>
public sealed class GachaCardStatusTabButtonView : ThreeStateTabButtonView;
