using Kelm.Common.Animation;

namespace Kelm.Presentation;

/// <summary>The way into a battle.</summary>
public sealed class BattleReadyTransitPresenter : TransitPresenterBase
{
    readonly AnimationClipsPlayer _animationClips = null!;

    public override Task OpenAsync() => _animationClips.PlayAsync(0, DestroyToken);
    public override Task ProgressAsync(Func<bool, Task> closeAsync, Func<bool, Task> openAsync) => ProgressUnseenAsync(closeAsync, openAsync);
    public override Task CloseAsync() => _animationClips.PlayAsync(1, DestroyToken);
}
