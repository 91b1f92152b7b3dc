using Kelm.Presentation;
using Kelm.UIParts.Popup;
using PostEffects.Blur;

namespace Kelm.Popup.PopupParts;

/// <summary>On the frame of a popup: lifts it above the popups that are open already, and blurs them with everything else.</summary>
public sealed class PopupBlur : BlurPart
{
    readonly ManagedCanvasHolder _canvasHolder = null!;

    protected override void Open(CompositeDisposable disposables)
    {
        var order = CanvasSortOrder.Popup + PopupStackCounter.Current;
        // A popup above everything stays there when it was hidden for a while.
        if (_canvasHolder.CanvasSortOrder.Value != CanvasSortOrder.Foreground) _canvasHolder.UpdateOrder(order);
        disposables.Add(PopupStackCounter.Increment());
        disposables.Add(ManagedCanvasManager.CreatePostEffectScope(order, PostEffectBlur.Default));
    }
}
