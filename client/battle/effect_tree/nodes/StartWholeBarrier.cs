namespace Kelm.Scene.Battle.Animation.EffectTree;

/// <summary>The barrier over the side that is attacked is seen being hit.</summary>
public sealed class StartWholeBarrier : IBattleViewEffect
{
    public Task PlayAsync(BattleEffectOptions options, CancellationToken ct)
    {
        Invoke(options.Action);
        return Task.CompletedTask;
    }

    /// <summary>Until the action ends. None when there is no barrier, or it is being hit already.</summary>
    public static IDisposable? Invoke(BattleActionViewModel action)
    {
        if (action.WholeBarrierOwner?.Status.WholeBarrier.HitWithUsing() is not { } hit) return null;
        action.AddDisposable(hit);
        return hit;
    }

    /// <summary>Until the tree ends.</summary>
    public static IDisposable? Invoke(BattleEffectOptions options)
    {
        var hit = Invoke(options.Action);
        if (hit != null) options.OnEndEffect += hit.Dispose;
        return hit;
    }
}
