/*
 * Three views bind parts of the event's screen to their view models: the title with its buttons,
 * the colour of the sheets, and the player's score and rank. The presenter initializes each of
 * them while loading. Presses are only passed on to subjects of the view models, and what they
 * open is decided in the presenter. Whatever can change later is drawn in subscriptions that last
 * until the view is destroyed.
 */
using Kelm.Core.AssetLoader;
using Kelm.Scene.Event.View;
using Kelm.Scene.StrongBossEvent.ViewModel;
using Kelm.UIParts.Badge;
using Kelm.UIParts.Button;

namespace Kelm.Scene.StrongBossEvent.View;

/// <summary>The event's name, and what there is to know and to do in it.</summary>
public sealed class StrongBossEventTopView : Component
{
    readonly EventTitleView _titleView = null!;
    readonly ButtonView _missionButton = null!, _cautionButton = null!;
    readonly BadgeViewBase _missionBadge = null!;

    public async Task InitializeAsync(StrongBossEventTopViewModel viewModel)
    {
        // The buttons are bound only after this wait, so they do nothing until the title is there.
        await _titleView.InitializeAsync(viewModel.EventMaster, viewModel.EventOpenStatus);
        _missionButton.OnClick().Subscribe(viewModel.OnShowMission.OnNext);
        _cautionButton.OnClick().Subscribe(viewModel.OnCautionPopup.OnNext);
        // Disposing the view model does not touch the badge model, so this subscription has to be
        // ended with the view.
        viewModel.BadgeModel.CanReceiveMissionCount.Subscribe(_missionBadge.SetBadge).RegisterTo(DestroyToken);
    }
}

/// <summary>During a challenge the sheets take the colour of its difficulty.</summary>
public sealed class StrongBossEventOverlayCoverView : Component
{
    readonly Image[] _coverImages = [];
    /// <summary>
    /// All four colours share an alpha of 0.8, so the sheets cover the scene equally whatever the
    /// difficulty.
    /// </summary>
    readonly Color _colorDefault = new(0, 0, 0, 0.8f);
    readonly Color _colorNormal = new(0.3372549f, 0.4235294f, 0.9529412f, 0.8f);
    readonly Color _colorHard = new(0.9882353f, 0.372549f, 0.8078431f, 0.8f);
    readonly Color _colorExtra = new(0.4352941f, 0.1019608f, 0.1568628f, 0.8f);

    public void Initialize(StrongBossEventBossListViewModel viewModel) => viewModel.IsChallenging.Subscribe(isChallenging =>
    {
        // The boss is looked at only while a challenge runs, and only when that state is
        // announced. Selecting another boss does not recolour the sheets by itself.
        var color = isChallenging ? GetColor(viewModel.SelectingBoss.Value.StageMaster.EventQuestGroupType) : _colorDefault;
        foreach (var cover in _coverImages) cover.Color = color;
    }).RegisterTo(DestroyToken);

    /// <summary>
    /// A type without a colour throws, so a new difficulty needs its own line here before it can be
    /// challenged.
    /// </summary>
    public Color GetColor(EventQuestGroupType type) => type switch
    {
        EventQuestGroupType.QuestNormal => _colorNormal,
        EventQuestGroupType.QuestHard => _colorHard,
        EventQuestGroupType.QuestExtra => _colorExtra,
        _ => throw new NotImplementedException($"{type}"),
    };
}

/// <summary>The best score, and the place that it takes.</summary>
public sealed class StrongBossEventRankingView : Component
{
    readonly Image _scoreIconImage = null!;
    readonly RichLabel _scoreText = null!, _rankText = null!;
    readonly ButtonView _rankingListButton = null!;

    public Task InitializeAsync(StrongBossEventRankingViewModel viewModel)
    {
        // The value that arrives is ignored and both texts are read from the view model. That lets
        // the rank change even when the same info is sent again.
        viewModel.RankingInfo.Subscribe(_ =>
        {
            _scoreText.Text = StrongBossEventStrings.ScoreFormat.Format(viewModel.RankingScore);
            _rankText.Text = viewModel.RankStr;
        }).RegisterTo(DestroyToken);
        _rankingListButton.OnClick().Subscribe(viewModel.OnRankingPopup.OnNext);
        // The returned task covers the icon alone; texts and button are bound before it has
        // loaded.
        return _scoreIconImage.AssetLoadAndSetSpriteAsync(viewModel.ScoreEventResourceMaster.SpriteAssetPath);
    }
}
