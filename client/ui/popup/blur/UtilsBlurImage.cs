/*
 * Shows a live blurred capture in a raw image, and captures anew whenever the sort order of its
 * canvas changes.
 */
using Kelm.Presentation;
using PostEffects.Capture;

namespace Kelm.Popup.PopupParts;

/// <summary>Shows in a picture, blurred, what lies below its canvas.</summary>
public sealed class UtilsBlurImage : BlurPart
{
    readonly RawImage _rawImage = null!;
    readonly ManagedCanvasHolder _canvasHolder = null!;

    protected override void Open(CompositeDisposable disposables)
    {
        var order = _canvasHolder.CanvasSortOrder;
        disposables.Add(order.Changes.Subscribe(_ => OnEnabled()));
        // The texture is unloaded with this handle, so each reopening assigns a new one.
        disposables.Add(PostEffectCapturedBlur.Capture(order.Value, out var texture));
        _rawImage.Texture = texture;
    }
}
