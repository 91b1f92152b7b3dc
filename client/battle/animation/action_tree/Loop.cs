/*
 * Runs its steps in order, each awaited before the next, and repeats the whole list a set number
 * of times. A missing step is logged and skipped on each pass.
 */
namespace Kelm.Scene.Battle.Animation.ActionTree;

/// <summary>Plays its steps this many times.</summary>
public sealed class Loop : IBattleViewAction
{
    /// <summary>
    /// Zero or less plays nothing and logs nothing, as the check for an empty list sits inside the
    /// loop.
    /// </summary>
    readonly int _loopCount = 1;
    readonly IBattleViewAction?[] _actions = [];

    public async Task PlayAsync(BattleActionViewModel viewModel, CancellationToken ct)
    {
        for (var pass = 0; pass < _loopCount; pass++)
        {
            if (_actions.Length == 0)
            {
                Debug.LogError("繰り返しの内容が設定されていません:" + viewModel.DebugInfo);
                return;
            }
            foreach (var action in _actions)
                if (action != null) await action.PlayAsync(viewModel, ct);
                else Debug.LogError("設定が外れています:" + viewModel.DebugInfo);
        }
    }
}
