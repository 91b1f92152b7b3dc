/*
 * Opens a post effect scope at the sort order of its canvas, with itself as the blur setting: the
 * colour comes from here, strength and offset from the interface defaults.
 */
using Kelm.Presentation;
using PostEffects.Blur;

namespace Kelm.Popup.PopupParts;

/// <summary>Blurs and tints everything below its canvas, wherever that moves.</summary>
public sealed class UtilsBlur : BlurPart, PostEffectBlur.IBlurSetting
{
    readonly ManagedCanvasHolder _canvasHolder = null!;
    readonly Color _color = PostEffectBlur.DefaultColor;

    public Color Color => _color;

    protected override void Open(CompositeDisposable disposables)
    {
        var order = _canvasHolder.CanvasSortOrder;
        disposables.Add(ManagedCanvasManager.CreatePostEffectScope(order.Value, PostEffectBlur.Create(this)));
        // OnEnabled disposes the old scope and this subscription, then opens both anew at the
        // changed order.
        disposables.Add(order.Changes.Subscribe(_ => OnEnabled()));
    }
}
