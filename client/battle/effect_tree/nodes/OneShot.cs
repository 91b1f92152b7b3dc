/*
 * Supplies the place for OneShotEffect.PlayAsync, which does the rest: the position of the tree's
 * effect plus an offset that goes through WithFlip.
 */
namespace Kelm.Scene.Battle.Animation.EffectTree;

/// <summary>An effect that plays once, where the tree's own effect is now.</summary>
public sealed class OneShot : IBattleViewEffect
{
    readonly BattleOneShotEffectDefine? _effectDefine;
    readonly EffectViewParentType _viewParent = EffectViewParentType.None;
    readonly IBattleViewEffectPositionOffset? _offset;
    readonly bool _isWaitFinished;
    readonly bool _syncDirection;
    /// <summary>
    /// Goes before _syncDirection when it yields a direction.
    /// </summary>
    readonly IBattleViewEffectDirectionSetting? _direction;

    /// <summary>
    /// The place is passed as a function, so it isn't worked out when the define is missing.
    /// </summary>
    public Task PlayAsync(BattleEffectOptions options, CancellationToken ct) => OneShotEffect.PlayAsync(
        _effectDefine, options, _viewParent, () =>
            BattleSceneView.Manager!.ToLocalPosition(options.EffectView) + options.Action.WithFlip(_offset.Offset()), _syncDirection, _direction,
            _isWaitFinished);
}
