namespace Kelm.Scene.Battle.Animation.EffectTree;

/// <summary>Waits for all that plays beside the trees of the action now.</summary>
public sealed class AwaitCurrentTasks : IBattleViewEffect
{
    public Task PlayAsync(BattleEffectOptions options, CancellationToken ct) => options.Action.WaitAllSequenceTasksAsync(recursive: false);
}
