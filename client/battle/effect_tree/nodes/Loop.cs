/*
 * Awaits one pass before it begins the next. A count of zero or less plays nothing, and MostPasses
 * isn't checked here.
 */
namespace Kelm.Scene.Battle.Animation.EffectTree;

/// <summary>Plays its steps this many times.</summary>
public sealed class Loop : LoopBase
{
    readonly int _loopCount = 1;
    readonly IBattleViewEffect?[] _effects = [];

    public override async Task PlayAsync(BattleEffectOptions options, CancellationToken ct)
    {
        for (var pass = 0; pass < _loopCount; pass++) await PlayEffectsAsync(options, _effects, ct);
    }
}
