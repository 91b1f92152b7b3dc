/*
 * Loads a card's picture, sets the frames that go with it and, where there is a button, ties a
 * long hold to the card. Both UpdateView methods call UpdateCardView first, because it ends the
 * previous card's subscriptions and starts a new _disposables, to which the long hold is then
 * added.
 */
using Kelm.Core.AssetLoader;
using Kelm.Presentation.UIParts.Button;
using Kelm.Rule.AssetPathDefines;
using Kelm.SpriteTables;
using Kelm.UIParts.Button;
using Kelm.UIParts.Icon;

namespace Kelm.UIParts.Card;

/// <summary>A card's picture in the frame of its rarity. A long hold tells more of the card.</summary>
public sealed class CardImageView : Component
{
    readonly Image _image = null!;
    readonly CardImageType _imageType = CardImageType.Thumbnail;
    readonly Image? _frame;
    readonly ButtonView? _buttonView;
    readonly CardFrameView? _cardFrameView;
    CompositeDisposable _disposables = [];

    public Observable<Unit> OnClick => _buttonView!.OnClick();

    public void UpdateView(CardViewModel viewModel)
    {
        UpdateCardView(viewModel.Master, viewModel.ImageMode);
        if (_buttonView) LongHoldInfoSetter.SetLongHoldCardInfo(_buttonView, viewModel).AddTo(_disposables);
    }

    public void UpdateView(CardMaster card, CardImageMode mode)
    {
        UpdateCardView(card, mode);
        if (_buttonView) LongHoldInfoSetter.SetLongHoldCardInfo(_buttonView, new(card, OpenPanelType.All)).AddTo(_disposables);
    }

    /// <summary>The picture alone.</summary>
    public void UpdateCardView(CardMaster card, CardImageMode mode)
    {
        // A disposed CompositeDisposable disposes at once of whatever is added later, so a new one
        // has to take its place here.
        _disposables.Dispose();
        _disposables = [_image.AssetLoadAndSetSprite(new(AssetPathCard.GetImageResourcePath(card, _imageType, mode)))];
        _cardFrameView?.Initialize(card.Rarity, mode);
        if (_frame) _frame.ShowOrHide(GetFrameSprite(card, mode));
    }

    /// <summary>
    /// CardThumbnail looks its frame up by rarity and form, the other image types by rarity alone.
    /// </summary>
    public Sprite? GetFrameSprite(CardMaster card, CardImageMode mode) => _imageType == CardImageType.CardThumbnail
        ? CardRarityFrameSpriteTable.Get().WithImageMode(card.Rarity, mode)
        : CommonRarityFrameSpriteTable.Get()[card.Rarity];
}
