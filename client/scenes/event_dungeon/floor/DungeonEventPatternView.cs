/*
 * Lays out a floor as a scrolling board and moves the player's piece over it. InitializeAsync
 * comes first, since the other methods look up panels in the view model it stores; it fills the
 * board with pooled panels and roads, and SetupUserImage then puts the piece in place. Piece and
 * board move together, so the party's panel stays in view. Exclamations share one pending call,
 * which a newer one cancels.
 */
using Kelm.Common.Animation;
using Kelm.Core.AssetLoader;
using Kelm.Core.Utility;
using Kelm.DataModel.Dungeon;
using Kelm.Rule.AssetPathDefines;
using Kelm.UIParts.Icon.ExclamationIcon;

namespace Kelm.Scene.DungeonEvent;

/// <summary>The floor as a board game: panels, the roads between them, and the player as its piece.</summary>
public sealed class DungeonEventPatternView : Component
{
    /// <summary>The player stands beside what lies on the panel.</summary>
    static readonly Vector2 s_besideIcon = new(-30, 0);
    const int PauseBeforeCall = 500;

    /// <summary>From the first and the last panel to the ends of the board.</summary>
    const float BoardMargin = 180;

    readonly Image _userImage = null!;
    readonly UiRect _userImageTrans = null!;
    readonly ExclamationIconView _userExclamationIconView = null!;
    readonly AnimationClipPlayer _userAnimationClipPlayer = null!;

    /// <summary>To the next panel, and to the next row.</summary>
    readonly Vector2 _distancePerIndex;
    readonly DungeonEventPanelView _panelViewBase = null!;
    readonly DungeonEventRoadView _roadViewBase = null!;
    readonly ScrollView _scrollView = null!;
    readonly UiRect _contentViewTransform = null!, _rectTransform = null!, _boardTransform = null!;
    readonly UiRect _roadsRectTransform = null!, _panelsRectTransform = null!, _userRectTransform = null!;
    readonly Subject<DungeonEventPanelViewModel> _onSelectPanel = new();
    readonly CompositeDisposable _disposable = [];
    OrderedComponentPool<DungeonEventPanelView>? _panelViewPool;
    OrderedComponentPool<DungeonEventRoadView>? _roadViewPool;
    DungeonEventPatternViewModel _viewModel = null!;
    /// <summary>
    /// The exclamation that is still waiting for its moment, or null.
    /// </summary>
    CancellationTokenSource? _cts;

    public Observable<DungeonEventPanelViewModel> OnSelectPanel => _onSelectPanel;

    public async Task InitializeAsync(DungeonEventPatternViewModel viewModel)
    {
        // Ends the tap subscriptions of the former floor. The views are reused, so a tap would
        // otherwise report the old panel as well.
        _disposable.Clear();
        _viewModel = viewModel;
        // Hidden until the picture has loaded, so that no former or empty one is seen.
        _userImage.Object.IsOn = false;
        await _userImage.AssetLoadAndSetSpriteAsync(new(AssetPathUser.GetUserImagePath(viewModel.UserGender, UserImageType.FullSDReverse)));
        _userImage.Object.IsOn = true;
        await InitializePanelAsync();
        await InitializeRoadAsync();
    }

    public Task InitializePanelAsync()
    {
        _panelViewBase.ReturnClones(ref _panelViewPool);
        var length = 0f;
        foreach (var viewModel in _viewModel.PanelViewModels)
        {
            // Depth and row times the distance for each: with a distance of (100, 80), depth 3 and
            // row -1 give (300, -80).
            viewModel.SetLocalPosition(new(_distancePerIndex * new Vector2(viewModel.PositionX, viewModel.PositionY), 0));
            // Ends as the place of the panel farthest to the right, and stays 0 on a floor without
            // panels.
            length = Math.Max(length, viewModel.LocalPosition.X);
            var view = _panelViewPool.Get();
            view.InitializeAsync(viewModel).Forget();
            view.OnClick().Subscribe(_ => _onSelectPanel.OnNext(viewModel)).AddTo(_disposable);
        }
        var width = _rectTransform.Size.X;
        _contentViewTransform.LocalScale = Vector3.One;
        ScrollTo(0);
        // One view width is added so that the last panel can be scrolled as far as the first: with
        // length 1000 and width 600 the content is 1600 wide and can move by 1000.
        _contentViewTransform.SizeDelta = _contentViewTransform.SizeDelta with { X = length + width };
        foreach (var layer in (ReadOnlySpan<UiRect>)[_roadsRectTransform, _panelsRectTransform, _userRectTransform])
            layer.SizeDelta = layer.SizeDelta with { X = width };
        // The margin counts once for each end, so a length of 1000 makes a board of 1360.
        _boardTransform.SizeDelta = _boardTransform.SizeDelta with { X = length + BoardMargin * 2 };
        return Task.CompletedTask;
    }

    public Task InitializeRoadAsync()
    {
        _roadViewBase.ReturnClones(ref _roadViewPool);
        foreach (var road in _viewModel.RoadViewModels) _roadViewPool.Get().Initialize(road);
        return Task.CompletedTask;
    }

    public void SetupUserImage(DungeonPanelDataModel currentPanel, ExclamationIconViewModel? overrideExclamationIcon, bool isInit)
    {
        var panel = _viewModel.GetPanelViewModel(currentPanel);
        _userImageTrans.AnchoredPosition = PlaceOf(panel);
        // The content moves against the panel: for a panel at 300 it goes to -300.
        ScrollTo(-panel.LocalPosition.X);
        // After a battle the sign is Actioned although something still waits. An override, where
        // given, goes before all of this.
        var icon = panel.IsBattleAfter ? ExclamationIconType.Actioned : panel.IsActioning ? ExclamationIconType.Actioning : ExclamationIconType.None;
        UpdateUserExclamationIconAsync(overrideExclamationIcon ?? new(panel.PanelType, icon, isInit)).Forget();
    }

    public void ReturnToCurrentPanel(DungeonPanelDataModel currentPanel) => GlideTo(currentPanel, 0);

    /// <summary>Ends when the player has seen what is there.</summary>
    public Task MoveUserImageAsync(DungeonPanelDataModel nextPanel, float duration)
    {
        // The piece and the board take the same time, so the piece keeps its place on the screen
        // while the floor passes below.
        _userImageTrans.MoveTo(PlaceOf(_viewModel.GetPanelViewModel(nextPanel)), duration).LinkTo(this);
        GlideTo(nextPanel, duration);
        _userAnimationClipPlayer.Play();
        // A covered panel is announced as its cover; what it really is comes later, through the
        // happening's result. The task returned is that of the delayed exclamation, not of the
        // movement.
        return UpdateUserExclamationIconAsync(
            new(nextPanel.CoverPanelType.IsNone() ? nextPanel.PanelType : nextPanel.CoverPanelType, ExclamationIconType.Actioning, isInit: false));
    }

    /// <summary>The call comes after a moment, unless there is another one before.</summary>
    public async Task UpdateUserExclamationIconAsync(ExclamationIconViewModel exclamationIconViewModel)
    {
        CancelCall();
        // Linked to the end of the component, so the wait stops with it as well as by CancelCall.
        _cts = CancellationTokenSource.CreateLinkedTokenSource(DestroyToken);
        await Wait.Delay(PauseBeforeCall, _cts.Token);
        _userExclamationIconView.UpdateView(exclamationIconViewModel, _viewModel.IsFinishedPlayTerm);
    }

    /// <summary>
    /// Takes the panel type before the icon type, while the presenter gives its own view the icon
    /// type first.
    /// </summary>
    public void PlayUserExclamation(DungeonPanelType panelType, ExclamationIconType iconType, bool isInit)
    {
        // A delayed exclamation would otherwise come later and replace this one.
        CancelCall();
        _userExclamationIconView.UpdateView(new(panelType, iconType, isInit), _viewModel.IsFinishedPlayTerm);
    }

    public void StopUserExclamation() => _userExclamationIconView.StopAnimation();

    protected override void OnDestroyed()
    {
        CancelCall();
        _disposable.Dispose();
        _onSelectPanel.Dispose();
    }

    static Vector2 PlaceOf(DungeonEventPanelViewModel panel) => new Vector2(panel.LocalPosition.X, panel.LocalPosition.Y) + s_besideIcon;

    void GlideTo(DungeonPanelDataModel panel, float duration)
    {
        // What is left of the player's swipe would carry the content away from its goal.
        _scrollView.Velocity = default;
        _contentViewTransform.MoveTo(new(-_viewModel.GetPanelViewModel(panel).LocalPosition.X, 0), duration).LinkTo(this);
    }

    void ScrollTo(float x)
    {
        _scrollView.Velocity = default;
        _contentViewTransform.AnchoredPosition = new(x, 0);
    }

    void CancelCall()
    {
        _cts?.Cancel();
        _cts?.Dispose();
        // Set to null so that the next call does not touch a disposed source.
        _cts = null;
    }
}
