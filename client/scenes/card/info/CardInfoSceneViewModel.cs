using Kelm.DataModel;
using Kelm.UIParts.Card;

namespace Kelm.Scene.CardInfo;

public sealed class CardInfoSceneViewModel
{
    public CardInfoSceneViewModel(CardViewModel[] models) => (IsOwnCardView, CardViewModels) = (true, models);

    /// <summary>Cards that the player may not have.</summary>
    public CardInfoSceneViewModel(CardMaster[] masters) => CardViewModels = [.. masters.Select(static card => new CardViewModel(card, OpenPanelType.All))];

    public bool IsOwnCardView { get; }
    public CardViewModel[] CardViewModels { get; }

    /// <summary>The one in sight. Whoever opens the screen may choose the first.</summary>
    public CardViewModel? SelectedCardViewModel { get; set; }

    /// <summary>Takes over a card that has grown.</summary>
    public void UpdateCardViewModels(UserCardDataModel card)
    {
        var index = Array.FindIndex(CardViewModels, model => model.Master.Id == card.MasterId);
        if (index >= 0) CardViewModels[index] = new(card, CardImageMode.Default);
    }
}
