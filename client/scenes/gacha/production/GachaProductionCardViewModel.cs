/*
 * Pairs a card with the way it is unveiled and keeps its sprite, which stays unset until
 * LoadResourcesAsync has finished.
 */
using Kelm.Presentation.UIParts;
using Kelm.Rule.AssetPathDefines;

namespace Kelm.Scene.GachaProduction;

/// <summary>One card of a draw.</summary>
public sealed class GachaProductionCardViewModel(CardMaster card, GachaProductionResultViewType viewType, CardImageMode imageMode)
{
    readonly CardImageMode _imageMode = imageMode;

    public CardMaster CardMaster { get; } = card;
    /// <summary>
    /// May promise less than CardMaster.Rarity holds: with RToSSR the list rarity falls through to
    /// R, with SRToSSR it is SR, though the card itself is a top one.
    /// </summary>
    public GachaProductionResultViewType ViewType { get; } = viewType;

    /// <summary>What it looks like until it is unveiled.</summary>
    public CardRarity ListViewRarity { get; } = viewType switch
    {
        GachaProductionResultViewType.SR or GachaProductionResultViewType.SRToSSR => CardRarity.SR,
        GachaProductionResultViewType.SSR => CardRarity.SSR,
        _ => CardRarity.R,
    };

    public SpriteAndFocusPoint CardSprite { get; private set; }

    public async Task LoadResourcesAsync() => CardSprite = await AssetPathCard.LoadFullScreeSpriteAsync(CardMaster, _imageMode);
}
