using Kelm.Common.Animation;
using Kelm.Presentation;
using Kelm.UIParts.Button;

namespace Kelm.Scene.DungeonEvent;

/// <summary>The dungeon's great and small moments, over everything else. One is played at a time.</summary>
public sealed class DungeonEventProductionView : Component
{
    readonly ManagedCanvasHolder _canvasHolder = null!;

    /// <summary>One for each <see cref="ProductionType"/>.</summary>
    readonly DungeonEventProductionBase[] _productions = [];

    public void Initialize()
    {
        _canvasHolder.UpdateOrder(CanvasSortOrder.EventForeground);
        foreach (var production in _productions) production.Hide();
    }

    /// <summary>Ends when the player has tapped it away.</summary>
    public Task PlayAsync(IDungeonEventProductionModel model) =>
        model.Type == ProductionType.None ? Task.CompletedTask : _productions[(int)model.Type].PlayAsync(model);
}

/// <summary>
/// Fades in, plays its clip and waits for a tap. Its button covers the screen from the first moment on, since the canvas lies above
/// what keeps taps off: nothing below may be touched.
/// </summary>
public abstract class DungeonEventProductionBase : Component
{
    const float FadeTime = 0.25f;

    readonly CanvasGroup _canvasGroup = null!;
    readonly AnimationClipPlayer? _animationClip;
    readonly ButtonView _buttonView = null!;

    public abstract Task PlayAsync(IDungeonEventProductionModel model);

    public void Hide()
    {
        Object.IsOn = false;
        _canvasGroup.Alpha = 0;
    }

    protected async Task PlayBaseAnimationAsync()
    {
        var clip = _animationClip is { Clip.Length: > 0 } ? _animationClip : null;
        clip?.Stop();
        _buttonView.Interactable = false;
        _canvasGroup.Alpha = 0;
        Object.IsOn = true;
        await _canvasGroup.FadeTo(1, FadeTime).LinkTo(this).AsTask();
        if (clip != null) await clip.PlayAsync(DestroyToken);
        _buttonView.Interactable = true;
        await _buttonView.OnClickAsync();
        await _canvasGroup.FadeTo(0, FadeTime).LinkTo(this).AsTask();
        Hide();
    }
}

public abstract class DungeonEventProductionBase<T> : DungeonEventProductionBase where T : IDungeonEventProductionModel
{
    public sealed override Task PlayAsync(IDungeonEventProductionModel model) => PlayAsync((T)model);
    protected abstract Task PlayAsync(T model);
}
