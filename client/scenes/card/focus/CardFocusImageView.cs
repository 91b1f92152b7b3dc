using Kelm.ADV;
using Kelm.Core.AssetLoader;
using Kelm.Rule.AssetPathDefines;
using Kelm.UIParts.Card;

namespace Kelm.Scene.CardFocus;

/// <summary>The picture in one framing.</summary>
public sealed class CardFocusImageView : Component
{
    readonly CardImageView _cardImageView = null!;

    /// <summary>Lies over the card's picture as soon as it has loaded, and can be looked at closely.</summary>
    readonly Image _sharpImage = null!;

    readonly ADVCharacterViewImage _advCharacterViewImage = null!;
    KingMaster? _king;
    ShowImageType _showImageType;
    UiRect? _cardRectTransform, _advCharacterRectTransform;

    public void Initialize() => (_cardRectTransform, _advCharacterRectTransform) = (_cardImageView.Rect, _advCharacterViewImage.Rect);

    public Task SetImageAsync(CardMaster card, CardImageMode mode)
    {
        _king = card.King;
        _cardImageView.UpdateCardView(card, mode);
        _sharpImage.AssetLoadAndSetSprite(new(AssetPathCard.GetSharpImagePath(card, mode)));
        return LoadCharacterAsync();
    }

    public void SetActive(ShowImageType type)
    {
        _showImageType = type;
        _cardImageView.Object.IsOn = type == ShowImageType.Card;
        _advCharacterViewImage.Object.IsOn = type == ShowImageType.ADV;
        LoadCharacterAsync().Forget();
    }

    public void ResetRectTransform()
    {
        _cardRectTransform!.AnchoredPosition = Vector2.Zero;
        _cardRectTransform.LocalScale = Vector3.One;
    }

    /// <summary>Where the picture lies that is shown now.</summary>
    public UiRect? GetRectTransform() => _showImageType == ShowImageType.Card ? _cardRectTransform : _advCharacterRectTransform;

    /// <summary>The King as he is in stories is large: he is fetched only to be seen.</summary>
    async Task LoadCharacterAsync()
    {
        if (_showImageType != ShowImageType.ADV || _king == null) return;
        var sprites = new ADVCharacterSpriteLoader(new() { CharacterName = _king.ADVCharacterName });
        if (await sprites.InitializeAsync() == null && _advCharacterViewImage) _advCharacterViewImage.SetSprites(sprites, withRenderEffect: false);
    }
}
