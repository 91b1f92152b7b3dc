/*
 * Shows the player's level and gained experience and counts the gauge up to the new total.
 * UpdateView must come first: it stores the view model and sets the gauge to the state before the
 * battle. AnimateAsync then lets the base count, and the base calls OnLevelUp whenever the level
 * shown changes. CancelAnimate ends the counting early at its final state.
 */
using Kelm.Common.Sound;
using Kelm.Scene.BattleResult.ViewModel;
using Kelm.Sound;
using Kelm.UIParts.User;

namespace Kelm.Scene.BattleResult.View;

/// <summary>The player's experience counts up.</summary>
public sealed class BattleResultUserStatusView : BattleResultGaugeViewBase
{
    const float Rise = 5, RiseDuration = 0.1f, HoldDuration = 1, FadeDuration = 0.5f;

    readonly UserImageView _userImageView = null!;

    /// <summary>Rises and goes when the level does.</summary>
    readonly CanvasGroup _levelUpTextImage = null!;
    readonly RichLabel _levelText = null!, _getExpText = null!;
    readonly BattleResultBonusIconView? _userBonusIcon;
    readonly SceneObject _levelUpArrow = null!, _expUpArrow = null!;
    BattleResultUserStatusViewModel _viewModel = null!;
    /// <summary>
    /// The resting place of the level-up text, to which it returns after its animation.
    /// </summary>
    Vector2 _levelUpTextPos;
    CancellationTokenSource? _cts;
    /// <summary>
    /// Kept after it has ended, as the sign that the level-up text has had its turn.
    /// </summary>
    Tween? _sequence;

    public void UpdateView(BattleResultUserStatusViewModel viewModel)
    {
        _viewModel = viewModel;
        _userImageView.UpdateView(viewModel.Gender);
        _levelUpArrow.IsOn = _expUpArrow.IsOn = _levelUpTextImage.Object.IsOn = false;
        _levelUpTextPos = _levelUpTextImage.Rect.AnchoredPosition;
        _getExpText.Text = BattleResultStrings.LevelValuePlus.Format(viewModel.AfterExp - viewModel.LevelDataModel.TotalExp);
        // Calls OnLevelUp at once, with the old level, so the level text is written and no sound
        // is played.
        Initialize(viewModel.LevelDataModel);
        _userBonusIcon.OrNull()?.Show(viewModel.BonusKingIds);
    }

    public async Task AnimateAsync()
    {
        // An earlier count is ended first, so that two of them do not go on drawing the same
        // gauge.
        _cts?.Cancel();
        _cts = new();
        // Null means that no experience was gained; the page then goes on without sound or delay.
        if (AnimateAsync(_viewModel.AfterExp, _cts.Token) is not { } counting) return;
        var sound = SE.ResultGaugeUp.Play();
        await counting;
        sound.Stop();
    }

    /// <summary>Goes straight to the end.</summary>
    public void CancelAnimate() => _cts?.Cancel();

    protected override void OnLevelUp()
    {
        // Compared with the level before the battle, not with the one shown last. A large step can
        // pass several levels in one call.
        var hasRisen = CurrentLevel != Before.Level;
        _levelText.Text = (hasRisen ? BattleResultStrings.LevelUpValue : BattleResultStrings.LevelValue).Format(CurrentLevel);
        _levelUpArrow.IsOn = hasRisen;
        if (!hasRisen) return;
        SE.ResultUserLevelUp.Play();
        if (_sequence != null) return; // the first step only, however many levels it was
        _levelUpTextImage.Alpha = 0;
        _levelUpTextImage.Object.IsOn = true;
        // The text rises and fades in for 0.1 seconds, stays for 1 and fades out for 0.5, so 1.6
        // seconds in all.
        _sequence = new Sequence()
            .Append(_levelUpTextImage.Rect.MoveYTo(_levelUpTextPos.Y + Rise, RiseDuration)).Join(_levelUpTextImage.FadeTo(1, RiseDuration))
            .Pause(HoldDuration)
            .Append(_levelUpTextImage.FadeTo(0, FadeDuration))
            .LinkTo(Object)
            .OnComplete(() =>
            {
                _levelUpTextImage.Object.IsOn = false;
                _levelUpTextImage.Rect.AnchoredPosition = _levelUpTextPos;
            });
    }

    protected override void OnDestroyed()
    {
        // Cancelling sends the count to its end, and the base checks that the view still exists
        // before it draws.
        _cts?.Cancel();
        _cts = null;
    }
}
