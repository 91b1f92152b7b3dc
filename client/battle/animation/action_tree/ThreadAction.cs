/*
 * Starts its steps as a side branch: the branch's task is given to the view model, and PlayAsync
 * returns at once so that the following steps begin beside it. Within the branch the steps still
 * run one after another.
 */
namespace Kelm.Scene.Battle.Animation.ActionTree;

/// <summary>Plays its steps beside those that follow. The action ends when both have.</summary>
public sealed class ThreadAction : IBattleViewAction
{
    readonly IBattleViewAction?[] _actions = [];

    public Task PlayAsync(BattleActionViewModel viewModel, CancellationToken ct)
    {
        // The first step starts right here, before the task is registered, and runs up to its
        // first real wait.
        viewModel.AddSequenceTask(PlayAllAsync(viewModel, ct));
        return Task.CompletedTask;
    }

    async Task PlayAllAsync(BattleActionViewModel viewModel, CancellationToken ct)
    {
        foreach (var action in _actions)
        {
            if (action == null)
            {
                Debug.LogError("設定が外れています:" + viewModel.DebugInfo);
                continue;
            }
            await action.PlayAsync(viewModel, ct);
            // A step may end normally although it was cancelled; this keeps the next one from
            // starting.
            ct.ThrowIfCancellationRequested();
        }
    }
}
