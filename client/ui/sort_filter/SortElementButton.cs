/*
 * Holds a sort choice with its selected state and sub value, which others can watch, and shows the
 * selection with an optional image. A click is only reported through OnClick; whoever listens sets
 * IsSelect, and OnSelect then switches the image.
 */
using Kelm.Sound;
using Kelm.UIParts.Button;

namespace Kelm.Common.Sort;

/// <summary>One way to sort.</summary>
public class SortElementButton : Component
{
    ButtonView _button = null!;
    Image? _selectImage;
    RichLabel? _nameText;
    int _enumValue;

    public ReactiveValue<bool> IsSelect { get; } = new();
    public ReactiveValue<int> SubValue { get; } = new();
    public int EnumValue => _enumValue;
    public Observable<Unit> OnClick => _button.OnClick(SE.Select);

    protected ButtonView Button => _button;

    public void Initialize(int enumValue, bool isSelect, int subValue)
    {
        _enumValue = enumValue;
        // OnSelect is connected here, so before Initialize a change of IsSelect does not reach the
        // image.
        IsSelect.Subscribe(OnSelect);
        IsSelect.Set(isSelect);
        SubValue.Set(subValue);
    }

    public void SetTextName(string text) => _nameText.OrNull()?.Text = text;
    public void SetNameTextColor(Color color) => _nameText.OrNull()?.Color = color;

    /// <summary>Shows whether it is selected.</summary>
    protected virtual void OnSelect(bool isSelect) => _selectImage.OrNull()?.Object.IsOn = isSelect;
}
