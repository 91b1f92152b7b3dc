/*
 * Shows a reward's icon and, around it, the number, a received sign and up to four marks that can
 * blink. UpdateView draws the icon and leaves the rest to UpdateViewExceptRewardIcon, so a
 * subclass can draw the icon its own way and still reuse that rest. The marks share one tween,
 * which is why the order in which they are set matters.
 */
using Kelm.Popup;
using Kelm.Utility.Extensions;

namespace Kelm.UIParts.Reward;

/// <summary>A reward with its number and with marks for what is special about it.</summary>
public class RewardInfoView : Component
{
    const float BlinkPause = 1;
    const float BlinkFade = 0.25f;

    readonly RewardIconView _rewardIconView = null!;
    readonly SceneObject? _rewardNum;
    readonly RichLabel? _rewardNumText;
    readonly SceneObject? _isReceivedView;
    readonly CanvasGroup? _firstView, _starMissionView, _challengeView, _valuablesView;
    Tween? _sequence;

    protected RewardIconView RewardIconView => _rewardIconView;

    public virtual void UpdateView(RewardInfoViewModel rewardData)
    {
        _rewardIconView.UpdateView(new RewardIconViewModel(rewardData.Reward, ShowExtraButtonView.None));
        UpdateViewExceptRewardIcon(rewardData);
    }

    protected void UpdateViewExceptRewardIcon(RewardInfoViewModel rewardData)
    {
        // With MaxShowNum 99, a number of 1 is hidden unless it is forced, 99 is shown as "99" and
        // 100 as "99+".
        ShowNumber(
            rewardData.RewardNum < 2 && !rewardData.ForceShowOnlyNum ? null
            : rewardData.RewardNum > rewardData.MaxShowNum ? RewardPartsStrings.MaxNum.Format(rewardData.MaxShowNum)
            : ItemStrings.Count.Format(rewardData.RewardNum));
        ShowCommonMarks(rewardData);
        ShowMark(_challengeView, rewardData.IsChallengeMission);
        ShowMark(_valuablesView, rewardData.IsValuables);
    }

    /// <param name="number">Null hides it.</param>
    protected void ShowNumber(string? number)
    {
        // Without a label the number's root is left as it is, too.
        if (!_rewardNumText) return;
        _rewardNum?.IsOn = number != null;
        if (number != null) _rewardNumText.Text = number;
    }

    protected void ShowCommonMarks(RewardInfoViewModel rewardData)
    {
        _isReceivedView?.IsOn = rewardData.IsReceived;
        ShowMark(_firstView, rewardData.IsFirst);
        ShowMark(_starMissionView, rewardData.IsStarMission);
    }

    void ShowMark(CanvasGroup? mark, bool isShown)
    {
        if (!mark) return;
        mark.Object.IsOn = isShown;
        // An earlier blink may have stopped at any alpha, so a mark starts again from full.
        mark.Alpha = 1;
        if (isShown) Blinking(mark);
    }

    /// <summary>Only one mark blinks, the last one that is set.</summary>
    void Blinking(CanvasGroup view)
    {
        _sequence?.Kill();
        // One round takes 2.5 seconds: hidden for 1, fading in for 0.25, visible for 1, fading out
        // for 0.25. It ends at alpha 0, where the next round begins, so the repeat does not jump.
        _sequence = new Sequence()
            .Append(view.FadeTo(0, 0)).Pause(BlinkPause)
            .Append(view.FadeTo(1, BlinkFade)).Pause(BlinkPause)
            .Append(view.FadeTo(0, BlinkFade))
            .Repeat().KillOnDestroy(this);
    }
}
