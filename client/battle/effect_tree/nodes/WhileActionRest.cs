namespace Kelm.Scene.Battle.Animation.EffectTree;

/// <summary>Again and again, as long as something is still to be shown on those whom this effect hits. A pass takes a frame at least.</summary>
public sealed class WhileActionRest : LoopBase
{
    readonly IBattleViewEffect?[] _effects = [];

    public override async Task PlayAsync(BattleEffectOptions options, CancellationToken ct)
    {
        for (var passes = 0; options.Action.HasRestActionResult(options.Target) && !IsTooMany(passes, options); passes++)
        {
            var frame = Time.Frame;
            await PlayEffectsAsync(options, _effects, ct);
            if (Time.Frame == frame) await Wait.NextFrame();
        }
    }
}
