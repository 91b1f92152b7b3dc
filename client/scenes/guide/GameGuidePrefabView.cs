using Kelm.Common.Animation;
using Kelm.UIParts.Button;

namespace Kelm.GameGuide.View;

/// <summary>A panel with a scene of its own. It comes with its first clip and goes with the second.</summary>
public sealed class GameGuidePrefabView : Component
{
    readonly AnimationClipsPlayer? _animationClipsPlayer;
    readonly ButtonView _nextButton = null!;

    public async Task ShowAsync(CancellationToken ct)
    {
        if (_animationClipsPlayer) await _animationClipsPlayer.PlayAsync(0, ct);
        await _nextButton.OnClickAsync(ct: ct);
        if (_animationClipsPlayer) await _animationClipsPlayer.PlayAsync(1, ct);
    }
}
