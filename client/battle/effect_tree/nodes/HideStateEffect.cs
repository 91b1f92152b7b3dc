namespace Kelm.Scene.Battle.Animation.EffectTree;

/// <summary>States come and go on those who are hit without an effect, until the action ends or a second step restores them.</summary>
public sealed class HideStateEffect : IBattleViewEffect
{
    readonly bool _isRestore;

    public Task PlayAsync(BattleEffectOptions options, CancellationToken ct)
    {
        foreach (var target in options.Target?.HitTargets ?? [])
        {
            var flags = ((BattleCharacterViewModelBase)target).Flags;
            if (flags.IsHideStateEffect == !_isRestore) continue;
            flags.IsHideStateEffect = !_isRestore;
            if (!_isRestore) options.Action.AddDisposable(Disposable.Create(() => flags.IsHideStateEffect = false));
        }
        return Task.CompletedTask;
    }
}
