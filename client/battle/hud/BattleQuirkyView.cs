/*
 * Shows the quirks that the battle reports through a single view and animation. The subscription
 * queues each one and starts PlayAsync only if no loop is running; the loop takes entries until
 * the queue is empty, so a quirk that arrives during an animation waits its turn.
 */
using Kelm.Common.Animation;
using Kelm.UIParts.King;

namespace Kelm.Scene.Battle.View;

/// <summary>Announces the quirks that a battle brings out, one after another.</summary>
public sealed class BattleQuirkyView : Component
{
    readonly KingQuirkyView _view = null!;
    readonly AnimationClipPlayer _animationPlayer = null!;
    [Live] readonly Queue<KingQuirkyViewModel> _viewModelQueue = [];
    bool _isPlaying;

    public Task InitializeAsync(BattleSceneViewModel viewModel)
    {
        viewModel.OnInvokeQuirky.Subscribe(quirky =>
        {
            _viewModelQueue.Enqueue(new(quirky.Master, quirky.Level));
            if (!_isPlaying) PlayAsync().Forget();
        }).RegisterTo(DestroyToken);
        return Task.CompletedTask;
    }

    public async Task PlayAsync()
    {
        // Set before the first await, so a quirk that arrives during the animation can't start a
        // second loop on the same view.
        _isPlaying = true;
        while (_viewModelQueue.TryDequeue(out var next))
        {
            _view.UpdateView(next);
            await _animationPlayer.PlayAsync(DestroyToken);
        }
        _isPlaying = false;
    }
}
