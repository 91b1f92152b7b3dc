namespace Kelm.Scene.Battle.Animation.ActionTree;

/// <summary>Plays its steps again and again while results are left: once for each hit, however many there are.</summary>
public sealed class WhileActionRest : IBattleViewAction
{
    const int MostPasses = 100;

    readonly IBattleViewAction?[] _actions = [];

    public async Task PlayAsync(BattleActionViewModel viewModel, CancellationToken ct)
    {
        for (var pass = 0; viewModel.HasRestActionResult(null); pass++)
        {
            if (pass == MostPasses)
            {
                Debug.LogError("繰り返しの回数が多すぎます:" + viewModel.DebugInfo);
                return;
            }
            if (_actions.Length == 0)
            {
                Debug.LogError("繰り返しの内容が設定されていません:" + viewModel.DebugInfo);
                return;
            }
            foreach (var action in _actions)
            {
                if (action == null)
                {
                    Debug.LogError("設定が外れています:" + viewModel.DebugInfo);
                    continue;
                }
                var frame = Time.Frame;
                await action.PlayAsync(viewModel, ct);
                if (frame == Time.Frame) await Wait.NextFrame(); // or a pass without any wait would hold up the game
            }
        }
    }
}
