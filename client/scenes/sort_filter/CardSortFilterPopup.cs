/*
 * Lets the player change how a list of cards is sorted and filtered. The base class creates the
 * model for the event, calls Bind to connect its groups with the views, and then adds the buttons.
 * Yes saves the model and returns it; closing in another way returns null and saves nothing.
 */
using Kelm.Common.Filter;
using Kelm.Common.Sort;
using Kelm.SortFilter.Card;
using Kelm.UIParts.Button;

namespace Kelm.Popup.SortFilter;

/// <summary>For all lists of cards. Its argument is the event for which the cards are chosen, or 0.</summary>
public sealed class CardSortFilterPopup : SortFilterPopupBase<CardSortFilterPopup, uint, CardSortFilterModel>
{
    readonly SortGroupView _sortOrder = null!;
    readonly FilterGroupViewBase _filterDress = null!, _filterRarity = null!, _filterAttribute = null!, _filterGender = null!;
    readonly FilterGroupViewBase _filterBattleCalcType = null!, _filterMaker = null!, _filterEventBonus = null!;
    readonly SceneObject _filterEventBonusParent = null!;
    readonly ButtonView _resetButton = null!;

    protected override CardSortFilterModel CreateModel(uint eventId) => new(eventId);

    protected override void Bind(CardSortFilterModel model)
    {
        PopupFrame.SetTitle(CardSortFilterStrings.Title);
        // This view shows the key to sort by. The direction is no part of the popup; the list's
        // ToggleSortOrder switches it.
        InitializeSortGroup(_sortOrder, model.SortTopic);
        InitializeFilterGroup(_filterDress, model.FilterDress);
        InitializeFilterGroup(_filterRarity, model.FilterRarity);
        InitializeFilterGroup(_filterAttribute, model.FilterAttribute);
        InitializeFilterGroup(_filterGender, model.FilterGender);
        InitializeFilterGroup(_filterBattleCalcType, model.FilterBattleCalcType);
        InitializeFilterGroup(_filterMaker, model.FilterMaker);
        _filterEventBonusParent.IsOn = model.CardBonuses.Length > 0;
        // A group that isn't initialized isn't registered for the reset button either, so a hidden
        // bonus choice survives a reset.
        if (_filterEventBonusParent.IsOn) InitializeFilterGroup(_filterEventBonus, model.FilterEventBonus);
        InitializeResetButton(_resetButton);
    }
}
