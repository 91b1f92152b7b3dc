using Kelm.DataModel;
using Kelm.DataModel.ExchangeTradeInfo;
using Kelm.SortFilter;
using Kelm.SortFilter.Card;
using Kelm.UseCase.Card;
using Kelm.UseCase.PlayGuide;

namespace Kelm.Scene.SelectCard;

/// <summary>Cards in a grid: the player's own with sorting and filters, or others as they come.</summary>
public sealed class SelectCardListViewModel : SortFilterListViewModel<CardSortFilterModel?>
{
    readonly ReactiveValue<SelectCardListItemViewModel[]> _filteredDataList = new([]);
    readonly IEnumerable<SelectCardListItemViewModel> _cards;
    SelectCardListItemViewModel[] _baseList;
    readonly ICardSortFilterUseCase<SelectCardListItemViewModel> _sortFilterUseCase =
        CardSortFilterUseCaseFactory.Create<SelectCardListItemViewModel>(static item => item.DataModel);

    /// <param name="cards">Read anew each time.</param>
    SelectCardListViewModel(IEnumerable<SelectCardListItemViewModel> cards, bool hasSortFilter)
        : base(hasSortFilter ? static () => new(eventId: 0) : static () => null)
    {
        _cards = cards;
        _baseList = [.. cards];
        UpdateList();
    }

    /// <summary>The card that is looked at.</summary>
    public ReactiveValue<SelectCardListItemViewModel?> Selected { get; } = new();

    public Subject<SelectCardListItemViewModel> OnClicked { get; } = new();
    public Subject<SelectCardListItemViewModel> OnLongHold { get; } = new();
    public ReadOnlyReactiveValue<SelectCardListItemViewModel[]> FilteredDataList => _filteredDataList;
    public bool HasSortFilter => SortFilterModel != null;

    /// <summary>The player's cards, of one King or of all. A guide needs them where it expects them: then they can't be sorted.</summary>
    public static SelectCardListViewModel CreateHaving(KingMaster? king) => new(
        UserCardUseCaseFactory.Create().GetReactiveDataList().Where(card => king == null || card.KingMaster.Id == king.Id)
            .Select(static card => new SelectCardListItemViewModel(card)),
        hasSortFilter: !PlayGuideUseCaseFactory.Create().IsPlaying);

    /// <summary>All cards that there are now.</summary>
    public static SelectCardListViewModel CreateAllCard() => new(CardMaster.Table.All.Select(static card => Create(card, null)), hasSortFilter: false);

    /// <summary>Cards that can be had for something.</summary>
    public static SelectCardListViewModel CreateForCardMasters(ExchangeTradeCardDataModel[] dataModels) => new(
        dataModels.OrderByDescending(static offer => offer.Rarity).ThenByDescending(static offer => offer.Priority).ThenBy(static offer => offer.KingId)
            .Select(static offer => Create(offer.CardMaster!, offer)),
        hasSortFilter: false);

    public override void UpdateList() => _filteredDataList.Set(SortFilterModel is { } model ? [.. model.SortFilter(_sortFilterUseCase, _baseList)] : _baseList);

    /// <summary>Takes in cards that were won since.</summary>
    public void TakeNewCards()
    {
        SelectCardListItemViewModel[] cards = [.. _cards];
        if (cards.Length == _baseList.Length) return;
        _baseList = cards;
        UpdateList();
    }

    /// <summary>How often a card can still be had.</summary>
    public void UpdateTimesRemain(uint cardMasterId, uint timesRemain) =>
        Array.Find(_baseList, item => item.DataModel.MasterId == cardMasterId)?.ExchangeTradeCardDataModel?.UpdateTimesRemain(timesRemain);

    static SelectCardListItemViewModel Create(CardMaster card, ExchangeTradeCardDataModel? offer) =>
        new(UserCardUseCaseFactory.Create().GetReactiveData(card.Id) ?? new(new UserCardDataModel(new UserCard { CardMasterId = card.Id })), offer);
}

/// <summary>One of the cards, which stays up to date.</summary>
public sealed record SelectCardListItemViewModel(ReactiveCardDataModel ReactiveValue, ExchangeTradeCardDataModel? ExchangeTradeCardDataModel = null)
{
    public UserCardDataModel DataModel => ReactiveValue.DataModel.Value;

    /// <summary>It may have been won since the list was made.</summary>
    public bool IsHaving => UserCardUseCaseFactory.Create().GetReactiveData(DataModel.MasterId) != null;
}
