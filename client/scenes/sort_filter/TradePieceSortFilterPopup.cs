/*
 * Lets the player choose the sort key and the rarities for trade pieces, on a fresh model that the
 * base class saves and returns only on Yes.
 */
using Kelm.Common.Filter;
using Kelm.Common.Sort;
using Kelm.SortFilter.TradePiece;
using Kelm.UIParts.Button;

namespace Kelm.Popup.SortFilter;

public sealed class TradePieceSortFilterPopup : SortFilterPopupBase<TradePieceSortFilterPopup, Unit, TradePieceSortFilterModel>
{
    readonly SortGroupView _sortOrder = null!;
    readonly FilterGroupViewBase _filterRarity = null!;
    readonly ButtonView _resetButton = null!;

    protected override TradePieceSortFilterModel CreateModel(Unit argument) => new();

    protected override void Bind(TradePieceSortFilterModel model)
    {
        PopupFrame.SetTitle(TradePieceSortFilterStrings.Title);
        // Despite its name the view gets the sort key, not the direction.
        InitializeSortGroup(_sortOrder, model.SortTopic);
        InitializeFilterGroup(_filterRarity, model.FilterRarity);
        InitializeResetButton(_resetButton);
    }
}
