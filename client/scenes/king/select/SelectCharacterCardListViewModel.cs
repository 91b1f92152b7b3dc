/*
 * Holds the cards to choose from. The constructor wraps the player's cards once into _baseList,
 * and UpdateList derives DataList from it: first the King filter, then the player's own sorting
 * and filters, then the rules of the SetType. The item views raise OnSelect and OnLongHold.
 */
using Kelm.DataModel;
using Kelm.DataModel.EditUnit;
using Kelm.SortFilter;
using Kelm.SortFilter.Card;
using Kelm.UseCase.Card;

namespace Kelm.Scene.SelectCharacter;

/// <summary>The player's cards, as his filters and the use of the list want them.</summary>
public sealed class SelectCharacterCardListViewModel : SortFilterListViewModel<CardSortFilterModel>
{
    readonly ReactiveValue<SelectCharacterCardListItemViewModel[]> _dataList = new([]);
    readonly SelectCharacterCardListItemViewModel[] _baseList;
    readonly ICardSortFilterUseCase<SelectCharacterCardListItemViewModel> _sortFilterUseCase =
        CardSortFilterUseCaseFactory.Create<SelectCharacterCardListItemViewModel>(static item => item.DataModel);
    /// <summary>
    /// Needs a value from the start, as the constructor already runs UpdateList.
    /// </summary>
    Func<SelectCharacterCardListItemViewModel, bool> _kingFilter = static _ => true;

    public SelectCharacterCardListViewModel(
        SetType setType, uint eventId, EditUnitDataModel? editUnit, UserCardDataModel? selectedCard, Predicate<UserCardDataModel>? selectableGetter)
        : base(() => new(eventId))
    {
        (SetType, EventId) = (setType, eventId);
        SelectedCardId = selectedCard?.MasterId ?? 0;
        // Each item is compared with SelectedCardId, which therefore has to be set before. Without
        // a selectableGetter each card is selectable.
        _baseList =
        [
            .. UserCardUseCaseFactory.Create().GetList().Select(static card => new UserCardDataModel(card)).Select(card =>
                new SelectCharacterCardListItemViewModel(card, card.MasterId == SelectedCardId, selectableGetter?.Invoke(card) ?? true, editUnit)),
        ];
        UpdateList();
    }

    public Subject<SelectCharacterCardListItemViewModel> OnSelect { get; } = new();
    public Subject<SelectCharacterCardListItemViewModel> OnLongHold { get; } = new();
    public ReadOnlyReactiveValue<SelectCharacterCardListItemViewModel[]> DataList => _dataList;
    public SetType SetType { get; }
    public uint EventId { get; }

    /// <summary>0 for none.</summary>
    public uint SelectedCardId { get; }

    /// <summary>Only cards of these Kings; without any, those of all.</summary>
    public void SetKingFilter(uint[] targetKingIds)
    {
        // The array itself is kept and read again at each UpdateList.
        _kingFilter = item => targetKingIds.Length == 0 || targetKingIds.Contains(item.DataModel.King.Id);
        UpdateList();
    }

    public override void UpdateList()
    {
        // The ordering is stable: A, B, C with C selected become C, A, B. ToArray keeps the
        // sorting from running again each time the list is read below.
        IEnumerable<SelectCharacterCardListItemViewModel> list =
            SortFilterModel.SortFilter(_sortFilterUseCase, _baseList.Where(_kingFilter)).OrderByDescending(static item => item.IsSelected).ToArray();
        switch (SetType)
        {
            case SetType.Home:
                // The random entry leads the list and counts as selected when no card is.
                list = list.Prepend(new(new(), isSelected: SelectedCardId == 0, isSelectable: true, editUnit: null));
                break;
            case SetType.MainCard or SetType.SubCard:
                // The card that is set now stays in sight, whatever the filters say.
                if (!list.Any(static item => item.IsSelected) && Array.Find(_baseList, static item => item.IsSelected) is { } current)
                    list = list.Prepend(current);
                // False sorts before true, so cards that already lead somebody go to the end, the
                // selected one included; the others keep their order.
                if (SetType == SetType.SubCard) list = list.OrderBy(static item => item.IsAlreadyMainSet);
                break;
        }
        _dataList.Set([.. list]);
    }
}
