/*
 * Shows one page number and reports a tap on it as a page index; it works without a button or
 * without a text.
 */
using Kelm.UIParts.Button;

namespace Kelm.UIParts.Indicator;

public sealed class NumericButtonIndicatorItem : Component
{
    ButtonView? _buttonView;
    RichLabel? _numberText;
    readonly Subject<int> _onClickSelect = new();
    int _number;

    /// <summary>The page, counted from 0.</summary>
    public Observable<int> OnClickSelect => _onClickSelect;

    public void Initialize(int number)
    {
        // Reads the number when the tap comes, so after UpdateItem(4) the same subscription sends
        // 3.
        _buttonView.OrNull()?.OnClick().Subscribe(_ => _onClickSelect.OnNext(_number - 1));
        UpdateItem(number);
    }

    /// <summary>Counts from 1.</summary>
    public void UpdateItem(int number)
    {
        _number = number;
        _numberText.OrNull()?.Text = $"{number}";
    }
}
