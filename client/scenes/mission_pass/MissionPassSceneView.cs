/*
 * Draws the pass and keeps it in step with its view model. InitializeAsync fetches a new view
 * model, ends the subscriptions to the old one, binds the values, fills the two lists and lastly
 * connects the taps. From then on the handlers change the view model, and the subscriptions made
 * in SubscribeValues carry the change to texts, gauge, buttons and badges. Since each call builds
 * everything anew, it serves the first showing as well as a refresh.
 */
using Kelm.Common.Animation;
using Kelm.Core.AssetLoader;
using Kelm.Core.Utils;
using Kelm.Presentation;
using Kelm.Scene.MissionPass.ViewModel;
using Kelm.Sound;
using Kelm.UIParts.Button;
using Kelm.UIParts.Gauge;

namespace Kelm.Scene.MissionPass.View;

/// <summary>The ticket booth, where the player's pass hangs.</summary>
public sealed partial class MissionPassSceneView : Component
{
    /// <summary>
    /// The places of the two tabs in the button list, used to set their badges.
    /// </summary>
    const int RewardTab = 0, MissionTab = 1;
    const string ThumbnailFolder = "MissionPass/Thumbnail/";

    readonly ManagedCanvasHolder _canvasHolder = null!;
    readonly Image _thumbnailImage = null!;
    readonly RichLabel _endText = null!;
    readonly TabButtonListView _tabButtonList = null!;
    readonly RichLabel _currentRankText = null!, _maxRankText = null!, _remainPointText = null!;
    readonly SceneObject _remaining = null!, _highest = null!;
    readonly GaugeViewBase _pointGaugeView = null!;
    readonly AnimationClipPlayer _rankUpEffect = null!;
    readonly MissionPassRewardListView _rewardListView = null!;
    readonly MissionPassMissionListView _missionListView = null!;
    readonly ButtonView _chargeButton = null!, _buyPremiumPassButtonView = null!;
    readonly ButtonView _rewardAllReceiveButtonView = null!, _missionAllReceiveButtonView = null!;
    readonly ButtonView _infoButtonView = null!;
    readonly CompositeDisposable _disposable = [];
    /// <summary>
    /// Replaced by each InitializeAsync, so code that awaits should keep its own reference.
    /// </summary>
    MissionPassSceneViewModel _viewModel = null!;

    public CanvasSortOrder SortOrder => _canvasHolder.CanvasSortOrder.Value;

    /// <summary>Fetches the pass and shows it, also when it was shown before.</summary>
    public async Task InitializeAsync()
    {
        _viewModel = await MissionPassSceneViewModel.CreateAsync();
        // Ends what was bound to the former view model. Without it, buttons would answer twice
        // after a refresh.
        _disposable.Clear();
        _canvasHolder.UpdateOrder(CanvasSortOrder.MissionPass);
        var end = TimeUtility.FromUnixTimeToLocalTime(_viewModel.EndAt);
        // The time is passed twice because the format takes the date from its first place and the
        // hour from its second. A pass without an end shows no text.
        _endText.Text = TimeUtility.IsEndless(end) ? "" : MissionPassMissionListItemViewStrings.MissionPassEndTime.Format(end, end);
        SubscribeValues();
        await _thumbnailImage.AssetLoadAndSetSpriteAsync(new(ThumbnailFolder + _viewModel.ThumbnailPath));
        // Ranks count from 1 and places from 0, so the list opens at the current rank: rank 12 is
        // place 11.
        await _rewardListView.InitializeAsync(_viewModel.RewardListViewModel, (int)_viewModel.CurrentRank.Value - 1);
        await _missionListView.InitializeAsync(_viewModel.MissionListViewModel);
        SubscribeTaps();
    }

    protected override void OnDestroyed() => _disposable.Dispose();

    void SubscribeValues()
    {
        _viewModel.CurrentRank.Subscribe(rank =>
        {
            // Has to come before the count, which looks only at items marked as cleared.
            _viewModel.UpdateRewardListViewModelDataList();
            _viewModel.UpdateCanReceiveFlag();
            _currentRankText.Text = MissionPassMissionListItemViewStrings.MissionPassRankValue.Format(rank);
            _chargeButton.Interactable = rank < _viewModel.MaxRank.Value;
        }).AddTo(_disposable);
        // Changes leaves out the value present on subscribing, so effect and sound don't play when
        // the screen merely opens.
        _viewModel.CurrentRank.Changes.Subscribe(_ => CelebrateRank()).AddTo(_disposable);
        _viewModel.MaxRank.Subscribe(rank => _maxRankText.Text = MissionPassMissionListItemViewStrings.MissionPassMaxRankValue.Format(rank)).AddTo(_disposable);
        _viewModel.CurrentPoint.Subscribe(ShowPoints).AddTo(_disposable);
        _viewModel.CanReceiveRewardCount.Subscribe(count =>
        {
            _rewardAllReceiveButtonView.Interactable = count > 0;
            _tabButtonList.SetBadge(RewardTab, count);
        }).AddTo(_disposable);
        _viewModel.ClearedMissionDataListCount.Subscribe(count => _missionAllReceiveButtonView.Interactable = count > 0).AddTo(_disposable);
        // At the last rank, where the next threshold is 0, the badge disappears even if missions
        // wait. The button above goes by the count alone and can still be used.
        _viewModel.ClearedMissionDataListCount.CombineLatest(_viewModel.NextRankPoint, static (count, next) => next == 0 ? 0 : count)
            .Subscribe(count => _tabButtonList.SetBadge(MissionTab, count)).AddTo(_disposable);
        // The items have their own premium flag, which would stay closed without this.
        _viewModel.IsPremiumPassOpen.Changes.Subscribe(_ => _viewModel.UpdatePremiumFlag()).AddTo(_disposable);
    }

    void CelebrateRank()
    {
        SE.ResultUserLevelUp.Play();
        _rankUpEffect.Play();
    }

    /// <summary>The gauge runs from this rank to the next. At the last rank it is full.</summary>
    void ShowPoints(uint point)
    {
        var next = _viewModel.NextRankPoint.Value;
        (_remaining.IsOn, _highest.IsOn) = (next != 0, next == 0);
        // Subtracts as int, since uint would wrap to a huge number if the points were beyond the
        // threshold; a negative result is shown as 0.
        _remainPointText.Text = MissionPassStrings.RemainPointText.Format(Math.Max(0, (int)next - (int)point));
        // Both thresholds count from the start of the season, so the start of the present rank is
        // taken off. With 300 for this rank, 500 for the next and 420 points, the gauge goes from
        // 0 to 200 and stands at 120, and 80 remain.
        var start = next == 0 ? 0 : _viewModel.BeforeRankPoint;
        // At the last rank the start is 0 and the points are their own upper end, which fills the
        // gauge.
        _pointGaugeView.Initialize(0, (next == 0 ? point : next) - start);
        _pointGaugeView.Value = point - start;
    }
}
