using Kelm.Core.SortFilter;
using Kelm.Sound;
using Kelm.UIParts.Button;

namespace Kelm.UIParts;

/// <summary>The bar above a list: its order, its sort and filter settings, and the way back to the usual ones.</summary>
public sealed class SortFilterButtons : Component
{
    RichLabel _orderText = null!;
    Image _orderImage = null!;
    ButtonView _orderButton = null!;
    ButtonView _sortFilterButton = null!;
    RichLabel _sortFilterButtonText = null!;
    ButtonView _sortFilterResetButton = null!;

    public Observable<Unit> OnClickOrder => _orderButton.OnClick(SE.Toggle);
    public Observable<Unit> OnClickFilter => _sortFilterButton.OnClick();
    public Observable<Unit> OnClickReset => _sortFilterResetButton.OnClick();

    public void SetOrder(SortOrderType order)
    {
        var isAscending = order == SortOrderType.Ascend;
        _orderText.Text = isAscending ? SortFilterStrings.Ascend : SortFilterStrings.Descend;
        _orderImage.Transform.LocalScale = new(isAscending ? 1 : -1, 1, 1);
    }

    /// <summary>Whether the settings are the usual ones.</summary>
    public void SetDefault(bool isDefault)
    {
        _sortFilterButton.SetSelected(!isDefault);
        _sortFilterResetButton.Object.IsOn = !isDefault;
    }

    public void SetTopicName(string name) => _sortFilterButtonText.Text = name;
    public void SetEnableFilter(bool isEnabled) => Object.IsOn = isEnabled;
}
