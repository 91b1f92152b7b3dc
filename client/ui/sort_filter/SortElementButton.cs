using Kelm.Sound;
using Kelm.UIParts.Button;

namespace Kelm.Common.Sort;

/// <summary>One way to sort.</summary>
public class SortElementButton : Component
{
    ButtonView _button = null!;
    Image _selectImage = null!;
    RichLabel? _nameText;
    int _enumValue;

    public ReactiveValue<bool> IsSelect { get; } = new();
    public ReactiveValue<int> SubValue { get; } = new();
    public int EnumValue => _enumValue;
    public Observable<Unit> OnClick => _button.OnClick(SE.Select);

    public virtual void Initialize(int enumValue, bool isSelect, int subValue)
    {
        _enumValue = enumValue;
        IsSelect.Subscribe(isSelected => _selectImage.Object.IsOn = isSelected);
        IsSelect.Set(isSelect);
        SubValue.Set(subValue);
    }

    public void SetTextName(string text) => _nameText.OrNull()?.Text = text;
    public void SetNameTextColor(Color color) => _nameText.OrNull()?.Color = color;
}
