using Kelm.Common.Animation;
using Vintrel.Input;

namespace Kelm.UIParts.Animation;

/// <summary>Appears over everything, waits for a touch and goes. Its clips: in, idle (which may be missing) and out.</summary>
public sealed class InOutAnimationView : Component
{
    AnimationClipsPlayer _animationPlayer = null!;

    public async Task PlayAsync()
    {
        using var block = InputBlockController.BlockWithUsing();
        Object.IsOn = true;
        await _animationPlayer.PlayAsync(0);
        var hasIdle = _animationPlayer.ClipCount > 2;
        if (hasIdle) _animationPlayer.Play(1);
        await Wait.Until(static () => Touches.IsMouseDown || Touches.Count > 0, DestroyToken);
        await _animationPlayer.PlayAsync(hasIdle ? 2 : 1);
        Object.IsOn = false;
    }
}
