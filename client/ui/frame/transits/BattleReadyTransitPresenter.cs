/*
 * Brings the two halves in with clip 0, then changes the screens without their own animations,
 * closing and opening at once, and takes the cover away with clip 1.
 */
using Kelm.Common.Animation;

namespace Kelm.Presentation;

/// <summary>The way into a battle.</summary>
public sealed class BattleReadyTransitPresenter : TransitPresenterBase
{
    readonly UiRect _upper = null!;
    readonly UiRect _lower = null!;
    readonly AnimationClipsPlayer _animationClips = null!;

    /// <summary>
    /// Holds only while both halves rest at anchored position zero.
    /// </summary>
    protected override bool IsShut => _upper.AnchoredPosition == default && _lower.AnchoredPosition == default;

    public override Task OpenAsync() => _animationClips.PlayAsync(0, DestroyToken);
    public override Task ProgressAsync(Func<bool, Task> closeAsync, Func<bool, Task> openAsync) => ProgressUnseenAsync(closeAsync, openAsync);
    protected override Task UncoverAsync() => _animationClips.PlayAsync(1, DestroyToken);
}
