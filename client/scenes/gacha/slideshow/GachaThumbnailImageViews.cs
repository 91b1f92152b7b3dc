/*
 * Draws the pictures of a slideshow and fades them in and out. GachaThumbnailView clones one of
 * these views for each picture, calls InitializeAsync without waiting for it, and from then on
 * only fades the clone and listens to its taps. The single view shows either a picture loaded by
 * its path or a card with a caption; the double view shows two pictures of the same card. Since
 * loading runs beside the fades, a view can be shown, hidden or destroyed before its sprite has
 * come.
 */
using Kelm.Core.AssetLoader;
using Kelm.Presentation.UIParts;
using Kelm.Rule.AssetPathDefines;
using Kelm.Scene.Gacha.ViewModel;
using Kelm.UIParts.Button;

namespace Kelm.Scene.Gacha.View;

/// <summary>One picture of the slideshow.</summary>
public abstract class GachaThumbnailImageViewBase : Component
{
    readonly CanvasGroup _canvasGroup = null!;
    readonly ButtonView _buttonView = null!;
    Tween? _showSequence, _hideSequence;

    public Observable<Unit> OnSelect => _buttonView.OnClick();

    public abstract Task InitializeAsync(GachaThumbnailImageViewModel viewModel);

    public void ShowThumbnailAnimation(float duration) => Fade(ref _showSequence, 1, duration);
    public void HideThumbnailAnimation(float duration) => Fade(ref _hideSequence, 0, duration);

    /// <summary>Lays the picture so that its focus point comes to lie where the object is.</summary>
    public static void SetPickUpImage(Image image, SpriteAndFocusPoint data, float scale = 1)
    {
        image.Sprite = data.Sprite;
        // With the pivot on the focus point, the scale below grows the picture around that point
        // and does not shift it.
        image.Rect.Pivot = SpriteFocusPointApplier.GetPoint(data.FocusPoint, SpriteFocusPoint.FocusPoint1);
        // The two scales multiply: a focus scale of 1.5 with a scale of 0.4 gives 0.6.
        image.Rect.LocalScale = new(SpriteFocusPointApplier.GetScale(data.FocusPoint, SpriteFocusPoint.FocusPoint1) * scale);
    }

    void Fade(ref Tween? running, float alpha, float duration)
    {
        // Touches follow the target and not the running fade, so a picture on its way out gives up
        // its taps at once.
        _canvasGroup.CatchesTouches = alpha > 0;
        // Both fades are brought to their end first, so that an old one does not go on writing the
        // same alpha as the new one.
        _showSequence?.Complete();
        _hideSequence?.Complete();
        running = _canvasGroup.FadeTo(alpha, duration);
    }
}

/// <summary>A picture that fills the window, or a card with its caption.</summary>
public sealed class GachaThumbnailSingleImageView : GachaThumbnailImageViewBase
{
    readonly Image _thumbnailImage = null!;
    readonly Image _pickUpImage = null!;
    readonly GachaThumbnailPickUpView _pickUpView = null!;

    public override async Task InitializeAsync(GachaThumbnailImageViewModel viewModel)
    {
        var card = viewModel.CardMaster;
        _thumbnailImage.Object.IsOn = card == null;
        _pickUpImage.Object.IsOn = _pickUpView.Object.IsOn = card != null;
        if (card == null)
        {
            // A view model is made from either a path or a card, so without a card the path is
            // there.
            await _thumbnailImage.AssetLoadAndSetSpriteAsync(new(AssetPathGacha.GetThumbnailImagePath(viewModel.ImagePath!)));
            return;
        }
        _pickUpView.UpdateView(card);
        var picture = await AssetPathCard.LoadFullScreeSpriteAsync(card, CardImageMode.Default);
        // The view can be destroyed while the sprite loads, so the image is tested before it is
        // touched.
        if (_pickUpImage) SetPickUpImage(_pickUpImage, picture);
    }
}

/// <summary>A card twice: as everybody knows it, and as a tyrant.</summary>
public sealed class GachaThumbnailDoubleImageView : GachaThumbnailImageViewBase
{
    const float CardScale = 0.4f;

    readonly Image _pickUpImage01 = null!, _pickUpImage02 = null!;
    readonly GachaThumbnailPickUpView _pickUpView = null!;

    public override async Task InitializeAsync(GachaThumbnailImageViewModel viewModel)
    {
        var card = viewModel.CardMaster!;
        var usual = await AssetPathCard.LoadFullScreeSpriteAsync(card, CardImageMode.Default);
        var tyrant = await AssetPathCard.LoadFullScreeSpriteAsync(card, CardImageMode.Tyrant);
        // One test after the last wait covers all that follows; nothing is set until both sprites
        // are there.
        if (!this) return;
        SetPickUpImage(_pickUpImage01, usual, CardScale);
        SetPickUpImage(_pickUpImage02, tyrant, CardScale);
        _pickUpView.UpdateView(card);
    }
}
