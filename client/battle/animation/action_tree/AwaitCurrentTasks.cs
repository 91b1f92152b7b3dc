namespace Kelm.Scene.Battle.Animation.ActionTree;

/// <summary>Waits for what plays beside the tree now.</summary>
public sealed class AwaitCurrentTasks : IBattleViewAction
{
    public Task PlayAsync(BattleActionViewModel viewModel, CancellationToken ct) => viewModel.WaitAllSequenceTasksAsync(recursive: false);
}
