/*
 * Joins a canvas and a carousel into one card screen. InitializeAsync sets the canvas order and
 * fills the carousel, and the observables pass on what is sent to the carousel's shared context.
 * UpdateInfoCarouselView needs an earlier InitializeAsync, because the carousel redraws from the
 * view model stored there.
 */
using Kelm.Presentation;
using Kelm.UIParts.Card;

namespace Kelm.Scene.CardInfo;

public sealed class CardInfoSceneView : Component
{
    public const CanvasSortOrder SortOrder = CanvasSortOrder.CardInfoForUpgrade;

    readonly ManagedCanvasHolder _canvasHolder = null!;
    readonly CardInfoCarouselView _cardInfoCarouselView = null!;

    public Observable<CardViewModel> OnSelectTraining => _cardInfoCarouselView.Shared.OnSelectTraining;
    public Observable<CardViewModel> OnSelectAbilityBoard => _cardInfoCarouselView.Shared.OnSelectAbilityBoard;
    public Observable<CardViewModel> OnSelectFocus => _cardInfoCarouselView.Shared.OnSelectFocus;
    public Observable<CardViewModel> OnSelectMovie => _cardInfoCarouselView.Shared.OnSelectMovie;

    public Task InitializeAsync(CardInfoSceneViewModel viewModel)
    {
        _canvasHolder.UpdateOrder(SortOrder);
        _cardInfoCarouselView.Initialize(viewModel);
        return Task.CompletedTask;
    }

    public void UpdateInfoCarouselView() => _cardInfoCarouselView.UpdateView();
}
