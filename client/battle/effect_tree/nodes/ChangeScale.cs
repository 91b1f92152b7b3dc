/*
 * Sets the local scale of the tree's own effect, at once if the duration is under one frame,
 * otherwise by a tween that the next step waits for.
 */
namespace Kelm.Scene.Battle.Animation.EffectTree;

[Flags]
public enum ScaleDirection { ScaleX = 1, ScaleY = 2, ScaleZ = 4 }

/// <summary>The tree's own effect grows or shrinks to a size. Directions that are not named get 1.</summary>
public sealed class ChangeScale : IBattleViewEffect
{
    readonly ScaleDirection _scaleDir = 0;
    readonly BattleViewEffectValue _scale;
    readonly BattleDuration _duration;

    public Task PlayAsync(BattleEffectOptions options, CancellationToken ct)
    {
        var value = _scale.Calculate(options);
        // ScaleX with a value of 2 gives (2, 1, 1) before the flip; no flags give 1 throughout.
        var scale = options.Action.WithFlip(new Vector3(Of(ScaleDirection.ScaleX), Of(ScaleDirection.ScaleY), Of(ScaleDirection.ScaleZ)));
        var effect = options.EffectView.Transform;
        if (_duration.FrameCount >= 1) return effect.ScaleTo(scale, _duration.Seconds).AsTask(ct, WhenCancelled.Kill);
        effect.LocalScale = scale;
        return Task.CompletedTask;

        float Of(ScaleDirection direction) => _scaleDir.HasFlag(direction) ? value : 1;
    }
}
