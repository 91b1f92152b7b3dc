using Kelm.Presentation;
using Kelm.UIParts.Card;

namespace Kelm.Scene.CardInfo;

/// <summary>One or more cards with all their details.</summary>
public static class CardInfoPresenter
{
    public static Task ShowModuleAsync(CardInfoSceneViewModel viewModel) => UnfinishedScreen.ShowNoticeAsync();
}

public sealed class CardInfoSceneViewModel
{
    public CardInfoSceneViewModel(CardViewModel[] models) => (IsOwnCardView, CardViewModels) = (true, models);

    /// <summary>Cards that the player may not have.</summary>
    public CardInfoSceneViewModel(CardMaster[] masters) => CardViewModels = [.. masters.Select(static card => new CardViewModel(card, OpenPanelType.All))];

    public bool IsOwnCardView { get; }
    public CardViewModel[] CardViewModels { get; }
}
