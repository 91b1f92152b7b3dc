/*
 * Lets the player choose the sort key for Kings and filter them by gender and maker, on a model
 * that is saved only when Yes closes the popup.
 */
using Kelm.Common.Filter;
using Kelm.Common.Sort;
using Kelm.SortFilter.King;
using Kelm.UIParts.Button;

namespace Kelm.Popup.SortFilter;

public sealed class KingSortFilterPopup : SortFilterPopupBase<KingSortFilterPopup, Unit, KingSortFilterModel>
{
    readonly SortGroupView _sort = null!;
    readonly FilterGroupViewBase _filterGender = null!, _filterMaker = null!;
    readonly ButtonView _resetButton = null!;

    protected override KingSortFilterModel CreateModel(Unit argument) => new();

    protected override void Bind(KingSortFilterModel model)
    {
        PopupFrame.SetTitle(KingSortFilterStrings.Title);
        InitializeSortGroup(_sort, model.SortTopic);
        InitializeFilterGroup(_filterGender, model.FilterGender);
        InitializeFilterGroup(_filterMaker, model.FilterMaker);
        // The handler goes through the registered views when it is pressed, so it reaches both
        // groups above.
        InitializeResetButton(_resetButton);
    }
}
