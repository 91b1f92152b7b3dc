/*
 * Holds a filter value with its selected state and sub value, which others can watch. A click
 * changes nothing here: it is only reported through OnClick, whoever listens sets IsSelect, and
 * OnCheck then redraws the button.
 */
using Kelm.Sound;
using Kelm.UIParts.Button;

namespace Kelm.Common.Filter;

/// <summary>One value to filter by.</summary>
public class FilterElementButton : Component
{
    ButtonView _button = null!;
    RichLabel? _nameText;
    int _enumValue;
    List<SceneObject>? _activeList;
    List<SceneObject>? _hideList;

    public ReactiveValue<bool> IsSelect { get; } = new();
    public ReactiveValue<int> SubValue { get; } = new();
    public int EnumValue => _enumValue;
    public Observable<Unit> OnClick => _button.OnClick(SE.Select);

    public void Initialize(int enumValue, bool isSelect, int subValue)
    {
        _enumValue = enumValue;
        // Subscribed before the value is set, so that the starting state is drawn too.
        IsSelect.Subscribe(OnCheck);
        IsSelect.Set(isSelect);
        SubValue.Set(subValue);
    }

    /// <summary>
    /// Changes the number alone; FilterGroupViewBase finds its buttons by it, so it should be right
    /// before the group is initialized.
    /// </summary>
    public void SetEnumValue(int enumValue) => _enumValue = enumValue;
    public void SetTextName(string text) => _nameText.OrNull()?.Text = text;
    public void SetNameTextColor(Color color) => _nameText.OrNull()?.Color = color;

    /// <summary>Shows whether it is selected.</summary>
    protected virtual void OnCheck(bool isSelect)
    {
        foreach (var one in _activeList ?? []) one.IsOn = isSelect;
        foreach (var one in _hideList ?? []) one.IsOn = !isSelect;
        _button.SetSelected(isSelect);
    }
}
