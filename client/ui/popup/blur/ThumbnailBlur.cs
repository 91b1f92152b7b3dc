using Kelm.Presentation;
using PostEffects.Blur;

namespace Kelm.Popup.PopupParts;

/// <summary>Leaves only soft patches of colour of the screen below, as a background for the season pass or the gacha.</summary>
public sealed class ThumbnailBlur : BlurPart
{
    const CanvasSortOrder Layer = CanvasSortOrder.MissionPass;

    readonly ManagedCanvasHolder _canvasHolder = null!;

    protected override void Open(CompositeDisposable disposables)
    {
        _canvasHolder.UpdateOrder(Layer);
        var setting = new PostEffectBlur.BlurSetting { Color = Color.White, Strength = 100 };
        disposables.Add(ManagedCanvasManager.CreatePostEffectScope(Layer, PostEffectBlur.Create(setting)));
    }
}
