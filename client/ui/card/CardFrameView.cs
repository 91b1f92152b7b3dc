/*
 * Switches on the large frame that fits a card's rarity and form and switches the others off.
 * Initialize gives every frame item the result of its own comparison, so nothing stays lit from an
 * earlier card.
 */
namespace Kelm.UIParts.Card;

/// <summary>The large frames, of which a card's rarity and form choose one. An SSR card has none for its Tyrant form.</summary>
public sealed class CardFrameView : Component
{
    readonly CardFrameItemView _normal = null!, _rare = null!, _sr = null!;
    readonly CardFrameItemView _asr = null!, _asrSacred = null!, _tyrant = null!;
    readonly CardFrameItemView _ssr = null!, _ssrSacred = null!;

    public void Initialize(CardRarity rarity, CardImageMode mode)
    {
        _normal.UpdateCardFrame(rarity == CardRarity.N);
        _rare.UpdateCardFrame(rarity == CardRarity.R);
        _sr.UpdateCardFrame(rarity == CardRarity.SR);
        // For N, R and SR the form is ignored, so an SR card in its Sacred form still gets _sr.
        // From here on rarity and form must both match.
        _asr.UpdateCardFrame((rarity, mode) == (CardRarity.ASR, CardImageMode.Default));
        _asrSacred.UpdateCardFrame((rarity, mode) == (CardRarity.ASR, CardImageMode.Sacred));
        _tyrant.UpdateCardFrame((rarity, mode) == (CardRarity.ASR, CardImageMode.Tyrant));
        _ssr.UpdateCardFrame((rarity, mode) == (CardRarity.SSR, CardImageMode.Default));
        _ssrSacred.UpdateCardFrame((rarity, mode) == (CardRarity.SSR, CardImageMode.Sacred));
    }
}

public sealed class CardFrameItemView : Component
{
    public void UpdateCardFrame(bool isShown) => Object.IsOn = isShown;
}
