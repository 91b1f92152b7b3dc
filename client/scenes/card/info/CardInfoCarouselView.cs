/*
 * Fills a carousel with the cards of a CardInfoSceneViewModel and writes the card that comes into
 * sight back to that view model. Initialize must run first, since UpdateView reads the view model
 * stored there. UpdateView can then run again whenever the card array has changed.
 */
using Kelm.UIParts.Card;
using Kelm.UIParts.Carousel;

namespace Kelm.Scene.CardInfo;

/// <summary>What all pages share: where their buttons are heard.</summary>
public sealed class CardInfoCarouselContext
{
    public Subject<CardViewModel> OnSelectTraining { get; } = new();
    public Subject<CardViewModel> OnSelectAbilityBoard { get; } = new();
    public Subject<CardViewModel> OnSelectFocus { get; } = new();
    public Subject<CardViewModel> OnSelectMovie { get; } = new();
    public bool IsOwnCardView { get; set; }
}

/// <summary>A page for each card.</summary>
public sealed class CardInfoCarouselView : CarouselViewBase<CardViewModel, CardInfoCarouselContext>
{
    CardInfoSceneViewModel? _viewModel;

    public CardInfoCarouselContext Shared => Context;

    public void Initialize(CardInfoSceneViewModel viewModel)
    {
        // Subscribed only the first time, or each further Initialize would add one more. The
        // lambda reads the field, so it follows a later view model.
        if (_viewModel == null) SelectedData.Changes.Subscribe(card => _viewModel!.SelectedCardViewModel = card).RegisterTo(DestroyToken);
        _viewModel = viewModel;
        Initialize();
        Context.IsOwnCardView = viewModel.IsOwnCardView;
        UpdateView();
    }

    public void UpdateView()
    {
        var cards = _viewModel!.CardViewModels;
        // With no card chosen yet, 0 is the id looked for.
        var selectedId = _viewModel.SelectedCardViewModel?.Master.Id ?? 0;
        SetLoop(cards.Length > 1);
        UpdateData(cards, card => card.Master.Id == selectedId);
    }
}
