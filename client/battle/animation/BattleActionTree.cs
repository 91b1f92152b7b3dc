namespace Kelm.Scene.Battle.Animation;

/// <summary>A step of an action. It ends when the next one may begin; what plays on is told to the action.</summary>
public interface IBattleViewAction
{
    Task PlayAsync(BattleActionViewModel viewModel, CancellationToken ct);
}

/// <summary>How one action is staged: its steps, one after another.</summary>
public sealed class BattleActionTree : DataAsset
{
    readonly IBattleViewAction?[] _actions = [];

    public async Task PlayAsync(BattleActionViewModel viewModel, CancellationToken ct)
    {
        foreach (var action in _actions)
        {
            if (action == null)
            {
                Debug.LogError("ActionTreeの設定が外れています:" + viewModel.DebugInfo);
                return;
            }
            while (viewModel.Animator.ViewModel.IsFreezing() && viewModel.Actor.IsActionPlaying()) await Wait.NextFrame();
            await action.PlayAsync(viewModel, ct);
        }
    }
}
