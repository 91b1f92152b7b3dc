/*
 * Draws one received reward in its place on a page, as an icon with a number, as a card or as a
 * King's quirk. The base class holds the common course: SetData switches the place on, lets the
 * subclass fill it through Show and resets the entrance clip, and AnimateAsync later plays it.
 * SetData with a reward therefore has to come before AnimateAsync.
 */
using Kelm.Common.Animation;
using Kelm.UIParts.Card;
using Kelm.UIParts.King;
using Kelm.UIParts.Reward;
using Kelm.UseCase.King;
using Vintrel.Helpers;

namespace Kelm.Scene.RewardReceived;

/// <summary>A place for one thing.</summary>
public interface IRewardReceivedItemView
{
    /// <summary>It waits, unseen, for its entrance. None leaves the place empty.</summary>
    void SetData(RewardData? reward);

    /// <summary>A tap on it means the same as one beside it. Cards tell more of themselves when they are held.</summary>
    Observable<Unit> OnClick { get; }

    /// <summary>Ends when it has come in.</summary>
    Task AnimateAsync();
}

public abstract class RewardReceivedItemViewBase : Component, IRewardReceivedItemView
{
    readonly AnimationClipsPlayer _animation = null!;
    AutoCancellationTokenSource _cancellation;

    /// <summary>
    /// An empty stream completes without a value, so merging it with other taps adds nothing and
    /// ends nothing.
    /// </summary>
    public virtual Observable<Unit> OnClick => Observable.Empty<Unit>();

    public void SetData(RewardData? reward)
    {
        Object.IsOn = reward != null;
        // Show is not reached without a reward, so subclasses need no null check.
        if (reward == null) return;
        Show(reward);
        _animation.SwitchClipIndex(0);
        _animation.Stop();
    }

    public async Task AnimateAsync()
    {
        await _animation.PlayAsync(0, _cancellation.Token);
        // The second clip is started but not awaited: the task ends with the entrance.
        _animation.Play(1);
    }

    protected abstract void Show(RewardData reward);
    /// <summary>
    /// Cancels the token that a running entrance was given.
    /// </summary>
    protected override void OnDestroyed() => _cancellation.Cancel();
}

public sealed class RewardReceivedItemView : RewardReceivedItemViewBase
{
    readonly RewardIconView _rewardIconView = null!;
    readonly RichLabel _numText = null!;

    protected override void Show(RewardData reward)
    {
        _rewardIconView.UpdateView(reward);
        // Thousands are grouped: 1500 is shown as "×1,500".
        _numText.Text = RewardReceivedStrings.RewardNumText.Format(reward.RewardNum);
    }
}

public sealed class RewardReceivedCardItemView : RewardReceivedItemViewBase
{
    readonly CardView _cardView = null!;

    public override Observable<Unit> OnClick => _cardView.OnClick;

    protected override void Show(RewardData reward) => _cardView.UpdateView(new CardViewModel(CardMaster.Get(reward.RewardId), OpenPanelType.All));
}

public sealed class RewardReceivedQuirkyItemView : RewardReceivedItemViewBase
{
    readonly KingQuirkyView _kingQuirkyView = null!;

    /// <summary>
    /// Level 0 stands in when the player has no record of this quirk.
    /// </summary>
    protected override void Show(RewardData reward) =>
        _kingQuirkyView.UpdateView(new(KingQuirkyMaster.Get(reward.RewardId), UserKingQuirkyUseCaseFactory.Create().Get(reward.RewardId)?.Level ?? 0));
}
