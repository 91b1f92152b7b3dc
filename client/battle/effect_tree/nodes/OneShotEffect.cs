/*
 * Plays a pooled one-shot effect at a spawn point. The static PlayAsync is shared with OneShot,
 * which differs in how it finds the place.
 */
namespace Kelm.Scene.Battle.Animation.EffectTree;

/// <summary>An effect that plays once and leaves.</summary>
public sealed class OneShotEffect : IBattleViewEffect
{
    readonly BattleOneShotEffectDefine? _effectDefine;
    readonly EffectViewParentType _viewParent = EffectViewParentType.None;
    readonly IBattleViewEffectSpawnPoint? _spawnPoint;
    readonly bool _isWaitFinished;

    /// <summary>It points where the tree's own effect does.</summary>
    readonly bool _syncDirection;
    readonly IBattleViewEffectDirectionSetting? _direction;

    /// <summary>
    /// Without a spawn point, or when it gives no position, the effect appears at zero.
    /// </summary>
    public Task PlayAsync(BattleEffectOptions options, CancellationToken ct) =>
        PlayAsync(_effectDefine, options, _viewParent, () => _spawnPoint?.GetFieldPosition(options.Action, options.Target) ?? Vector3.Zero, _syncDirection,
            _direction, _isWaitFinished);

    internal static Task PlayAsync(
        BattleOneShotEffectDefine? define, BattleEffectOptions options, EffectViewParentType viewParent, Func<Vector3> place, bool syncDirection,
        IBattleViewEffectDirectionSetting? directionSetting, bool isWaitFinished)
    {
        if (define == null)
        {
            Debug.LogError("BattleOneShotEffectDefine is null.Source=" + options.DebugInfo);
            return Task.CompletedTask;
        }
        // The parent type turns the place into the setting for the effect, so place() is called
        // here, after the define has been checked.
        var setting = viewParent.Convert(options, place());
        // The setting's own direction comes first, then that of the tree's effect if
        // _syncDirection is on, else none.
        var direction = directionSetting?.CalcLocalDirection(options) ?? (syncDirection ? options.EffectView.TargetDirection : null);
        var effect = BattleSceneView.Manager!.PooledEffect.OneShotAsync(define, options.MakeEffectArgs(direction, setting));
        // The caller waits for the effect when asked to; otherwise it plays on by itself and the
        // next step starts now.
        if (isWaitFinished) return effect;
        effect.Forget();
        return Task.CompletedTask;
    }
}
