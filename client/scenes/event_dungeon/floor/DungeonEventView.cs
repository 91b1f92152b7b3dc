/*
 * Shows one floor of the dungeon and turns clicks into observables for its owner. InitializeAsync
 * comes first: it settles what is allowed during the event and then calls UpdateViewAsync, which
 * is called again by itself when another floor is to be shown. UpdateViewAsync stores the view
 * model on which CurrentPanel, and with it most of the calls about the player's picture, depend.
 * The panels, roads and picture themselves are left to the pattern view.
 */
using Kelm.Core.AssetLoader;
using Kelm.DataModel.Dungeon;
using Kelm.Presentation;
using Kelm.UIParts.Badge;
using Kelm.UIParts.Button;
using Kelm.UIParts.Icon.AttributeIcon;
using Kelm.UIParts.Icon.ExclamationIcon;

namespace Kelm.Scene.DungeonEvent;

/// <summary>The dungeon's screen: a room full of props, the floor that is played in it, and what the player can do beside walking.</summary>
public sealed class DungeonEventView : Component
{
    const uint MaxShownFloor = 999999;
    const float StepSeconds = 0.25f, CurtainSeconds = 0.2f;

    readonly Image _background = null!, _logoImage = null!;
    readonly ManagedCanvasHolder _canvasHolder = null!;

    /// <summary>Behind it one floor makes way for another.</summary>
    readonly CanvasGroup _curtain = null!;
    readonly SceneObject _eventEndedView = null!;
    readonly AttributeIconView _attributeIconView = null!;
    readonly RichLabel _currentFloorText = null!, _maxArrivalFloorText = null!;
    readonly ButtonView _retireButton = null!, _returnToCurrentPanelButton = null!, _buffButton = null!, _unavailableButton = null!, _missionButton = null!;
    readonly BadgeViewBase _missionBadge = null!;
    readonly DungeonEventPatternView _patternView = null!;
    /// <summary>
    /// Stands between the pattern view and the listeners, so that they can subscribe before
    /// InitializeAsync, and simply hear nothing once the event is over.
    /// </summary>
    readonly Subject<DungeonEventPanelViewModel> _onSelectPanel = new();
    readonly CompositeDisposable _disposable = [];
    DungeonEventViewModel _viewModel = null!;

    public Observable<DungeonEventPanelViewModel> OnSelectPanel => _onSelectPanel;
    public Observable<Unit> OnRetire => _retireButton.OnClick();
    public Observable<Unit> OnReturnToCurrentPanel => _returnToCurrentPanelButton.OnClick();
    public Observable<Unit> OnBuff => _buffButton.OnClick();
    public Observable<Unit> OnUnavailable => _unavailableButton.OnClick();
    public Observable<Unit> OnMission => _missionButton.OnClick();

    /// <summary>
    /// Valid only after UpdateViewAsync has stored a view model; the floor must have a current
    /// panel by then.
    /// </summary>
    DungeonPanelDataModel CurrentPanel => _viewModel.FloorData.CurrentPanel.Value!;

    /// <summary>After the event the floor can still be looked at.</summary>
    public async Task InitializeAsync(DungeonEventViewModel viewModel, ExclamationIconViewModel? overrideExclamationIcon)
    {
        _canvasHolder.UpdateOrder(CanvasSortOrder.EventTop);
        var isFinished = viewModel.IsFinishedPlayTerm;
        // Set here and not in UpdateViewAsync, so a change of floor leaves these buttons as they
        // are.
        _retireButton.Interactable = _buffButton.Interactable = _unavailableButton.Interactable = !isFinished;
        _eventEndedView.IsOn = isFinished;
        await UpdateViewAsync(viewModel, isInit: true, overrideExclamationIcon);
        // Bound to the life of the component and not to _disposable, which UpdateViewAsync clears;
        // otherwise panel clicks would stop after the first change of floor.
        if (!isFinished) _patternView.OnSelectPanel.Subscribe(_onSelectPanel.OnNext).RegisterTo(DestroyToken);
    }

    public async Task UpdateViewAsync(DungeonEventViewModel viewModel, bool isInit, ExclamationIconViewModel? overrideExclamationIcon)
    {
        _curtain.Object.IsOn = !isInit;
        // The old floor must be covered completely before anything below is replaced. At the first
        // call there is no old floor, so the curtain stays off.
        if (!isInit) await _curtain.FadeTo(1, CurtainSeconds).LinkTo(this).AsTask();
        // Drops the badge subscription of the previous view model, so that two of them never write
        // to the same badge.
        _disposable.Clear();
        _viewModel = viewModel;
        var floor = viewModel.FloorData;
        await _patternView.InitializeAsync(viewModel.PatternViewModel);
        await _background.AssetLoadAndSetSpriteAsync(new(floor.BackgroundPath));
        await _logoImage.AssetLoadAndSetSpriteAsync(viewModel.EventMaster.LogoAssetPath);
        _attributeIconView.UpdateView(floor.Attribute);
        _attributeIconView.Object.IsOn = _attributeIconView.GetSprite(floor.Attribute) != null; // the number moves up
        _currentFloorText.Text = DungeonEventStrings.Floor.Format(floor.FloorNo);
        // Comes after the pattern view has been built for this floor, because the picture is
        // placed by one of its panels.
        _patternView.SetupUserImage(CurrentPanel, overrideExclamationIcon, isInit);
        viewModel.BadgeModel.CanReceiveMissionCount.Subscribe(_missionBadge.SetBadge).AddTo(_disposable);
        OpenCurtain();
    }

    /// <summary>
    /// Caps the number at 999999, so 1000000 is shown as 999999. Numbers of that size still fit a
    /// float exactly, so the cast changes no digit.
    /// </summary>
    public void UpdateMaxArrivalFloorText(uint maxFloorNo) =>
        _maxArrivalFloorText.Text = DungeonEventStrings.Floor.Format((float)Math.Min(maxFloorNo, MaxShownFloor));

    public Task MoveUserImageAsync(DungeonPanelDataModel panel) => _patternView.MoveUserImageAsync(panel, StepSeconds);

    /// <summary>The party has not got where the picture has gone.</summary>
    public void PutUserImageBack() => _patternView.SetupUserImage(CurrentPanel, null, isInit: true);

    public void ReturnToCurrentPanel() => _patternView.ReturnToCurrentPanel(CurrentPanel);

    /// <param name="iconType">What the player calls out.</param>
    /// <param name="type">None stands for the panel where he is.</param>
    /// <param name="isInit">He did so before, and makes no sound.</param>
    public void PlayUserExclamation(ExclamationIconType iconType, DungeonPanelType type, bool isInit) =>
        _patternView.PlayUserExclamation(type.IsNone() ? CurrentPanel.PanelType : type, iconType, isInit);

    public void StopUserExclamation() => _patternView.StopUserExclamation();

    /// <summary>
    /// Not awaited: UpdateViewAsync ends while the curtain is still fading. The object is switched
    /// off only when the fade is complete.
    /// </summary>
    void OpenCurtain() => _curtain.FadeTo(0, CurtainSeconds).LinkTo(this).OnComplete(() => _curtain.Object.IsOn = false);

    protected override void OnDestroyed()
    {
        _disposable.Dispose();
        _onSelectPanel.Dispose();
    }
}
