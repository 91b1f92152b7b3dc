/*
 * The sheets beside the boss on the result screen: what the score is made of, the ranking, and the
 * points gathered in the event. All fade in and out through their base class. Each is filled by
 * its InitializeAsync, which has to finish first because it also keeps the view model that
 * animations and popup read. The ranking and point sheets start with the figures from before the
 * challenge, and PlayAnimationAsync then counts up to the new ones.
 */
using Kelm.Core.AssetLoader;
using Kelm.Popup.EventRewardListPopup;
using Kelm.Scene.BattleResult.View;
using Kelm.Scene.StrongBossEvent;
using Kelm.Sound;
using Kelm.UIParts.Button;
using Vintrel.Input;

namespace Kelm.Scene.EventStrongBossResult;

/// <summary>One of the sheets beside the boss.</summary>
public abstract class EventStrongBossResultInfoBaseView : Component
{
    const float FadeDuration = 0.25f;

    readonly CanvasGroup _canvasGroup = null!;

    public virtual Task ShowAsync()
    {
        // Switched on but fully transparent, so the sheet doesn't flash up before the fade. The
        // task ends when the sheet can be read, or with the sheet itself if that is destroyed
        // first.
        Object.IsOn = true;
        _canvasGroup.Alpha = 0;
        return _canvasGroup.FadeTo(1, FadeDuration).AsTask(DestroyToken);
    }

    /// <summary>Nobody waits for it: the next sheet comes meanwhile.</summary>
    public virtual void Hide() => _canvasGroup.FadeTo(0, FadeDuration).LinkTo(this).OnComplete(() => Object.IsOn = false);
}

/// <summary>What the score is made of, or why there is none.</summary>
public sealed class EventStrongBossResultInfoScoreView : EventStrongBossResultInfoBaseView
{
    readonly SceneObject _clearScore = null!, _timeScore = null!, _hpScore = null!, _point = null!, _continueText = null!, _simulationText = null!;
    readonly RichLabel _clearScoreText = null!, _timeScoreText = null!, _hpScoreText = null!, _pointText = null!;
    readonly Image _pointImage = null!;

    public Task InitializeAsync(EventStrongBossResultSceneViewModel viewModel)
    {
        _continueText.IsOn = viewModel.IsContinue;
        // Continuing goes before simulation, so the two explanations never appear together.
        _simulationText.IsOn = viewModel is { IsSimulation: true, IsContinue: false };
        // Lost challenges earn these two as well; only continued and simulated ones go without.
        _hpScore.IsOn = _point.IsOn = viewModel is { IsContinue: false, IsSimulation: false };
        // Clear and time scores need a victory besides. This reads the state set in the line
        // above, so the order matters: a defeat shows the HP score and the points alone.
        _clearScore.IsOn = _timeScore.IsOn = _hpScore.IsOn && viewModel.IsWin;
        _clearScoreText.Text = EventStrongBossResultStrings.Score.Format(viewModel.ClearScore);
        _timeScoreText.Text = EventStrongBossResultStrings.Score.Format(viewModel.TimeScore);
        _hpScoreText.Text = EventStrongBossResultStrings.Score.Format(viewModel.HpScore);
        _pointText.Text = EventStrongBossResultStrings.Score.Format(viewModel.GainPoint);
        return _pointImage.AssetLoadAndSetSpriteAsync(viewModel.ScoreEventResourceMaster.SpriteAssetPath);
    }
}

/// <summary>Whether this was the player's best, and where he stands now.</summary>
public sealed class EventStrongBossResultInfoRankingView : EventStrongBossResultInfoBaseView
{
    readonly Image _rankingPointIconImage = null!;
    readonly RichLabel _bestRankingPointText = null!, _gotRankingPointText = null!, _rankText = null!;
    readonly SceneObject _newRecord = null!;
    readonly ButtonView _rankingButton = null!;
    EventStrongBossResultSceneViewModel _viewModel = null!;

    public async Task InitializeAsync(EventStrongBossResultSceneViewModel viewModel)
    {
        _viewModel = viewModel;
        // Off until the count has finished, whatever state the scene was saved in.
        _newRecord.IsOn = false;
        await _rankingPointIconImage.AssetLoadAndSetSpriteAsync(viewModel.ScoreEventResourceMaster.SpriteAssetPath);
        _bestRankingPointText.Text = EventStrongBossResultStrings.Point.Format(viewModel.BestPoint);
        _gotRankingPointText.Text = EventStrongBossResultStrings.Point.Format(viewModel.GainPoint);
        // Rank 0 means not ranked and shows ---位 in place of a number.
        _rankText.Text = viewModel.Rank == 0 ? (string)StrongBossEventStrings.RankingEmpty : EventStrongBossResultStrings.Rank.Format(viewModel.Rank);
        _rankingButton.OnClick().Subscribe(viewModel.OnRankingPopup.OnNext).RegisterTo(DestroyToken);
    }

    public async Task PlayAnimationAsync()
    {
        // Input stays blocked until the count is over, and is released even if the count is broken
        // off.
        using var block = InputBlockController.BlockWithUsing();
        // Counts from the earlier best to what this challenge gained, and hands over ShowNewRecord
        // as the step to take at the end.
        await EventStrongBossResultPhaseView.CountUpAnimationAsync(
            this, _bestRankingPointText, EventStrongBossResultStrings.Point, _viewModel.BestPoint, _viewModel.GainPoint, ShowNewRecord);
    }

    /// <summary>
    /// Mark and sound belong together, so both wait for the end of the count.
    /// </summary>
    void ShowNewRecord()
    {
        _newRecord.IsOn = true;
        SE.ResultStar.Play();
    }
}

/// <summary>All points that the event has brought so far, and what more of them will bring.</summary>
public sealed class EventStrongBossResultInfoPointView : EventStrongBossResultInfoBaseView
{
    readonly Image _pointIconImage = null!;
    readonly RichLabel _gotPointValueText = null!, _cumulativePointValueText = null!;
    readonly BattleResultNextEventRewardView _nextEventRewardView = null!;
    EventStrongBossResultSceneViewModel _viewModel = null!;

    /// <summary>
    /// The total already contains this challenge's gain: a total of 16000 with a gain of 6000 gives
    /// 10000. Both are unsigned, so this holds only while the gain is no larger than the total.
    /// </summary>
    uint Before => _viewModel.CumulativePoint - _viewModel.GainPoint;

    public async Task InitializeAsync(EventStrongBossResultSceneViewModel viewModel)
    {
        _viewModel = viewModel;
        await _pointIconImage.AssetLoadAndSetSpriteAsync(viewModel.ScoreEventResourceMaster.SpriteAssetPath);
        _gotPointValueText.Text = EventStrongBossResultStrings.Point.Format(viewModel.GainPoint);
        // The text starts at the earlier total so that the animation has something to count, while
        // the next reward below is already worked out from the new total.
        _cumulativePointValueText.Text = EventStrongBossResultStrings.Point.Format(Before);
        _nextEventRewardView.Initialize(viewModel.CumulativePoint, viewModel.NextRewardMaster, viewModel.LastRewardMaster);
        _nextEventRewardView.OnClick.Subscribe(_ => ShowRewardListPopup()).RegisterTo(DestroyToken);
    }

    public async Task PlayAnimationAsync()
    {
        using var block = InputBlockController.BlockWithUsing();
        // Ends at the same total that the reward view was given, so text and reward agree once the
        // count is done. Nothing has to follow it.
        await EventStrongBossResultPhaseView.CountUpAnimationAsync(
            this, _cumulativePointValueText, EventStrongBossResultStrings.Point, Before, _viewModel.CumulativePoint, onFinish: null);
    }

    /// <summary>
    /// Opens with the total after the challenge, even while the text is still counting. Nobody
    /// waits for the popup, so the caller goes on at once.
    /// </summary>
    public void ShowRewardListPopup() => EventRewardListPopup.ShowAsync(new(_viewModel.EventMaster.Id, _viewModel.CumulativePoint)).Forget();
}
