using Framework.View.Utility;
using Kelm.UIParts.Button;
using Kelm.UIParts.Popup;

namespace Kelm.AbilityBoard;

/// <summary>The panels behind a form. The player opens them one by one, or gathers several first.</summary>
public sealed class AbilityBoardBranchPatternView : AbilityBoardPatternViewBase
{
    /// <summary>How much more of the board can be pulled into view when it is smaller: as wide as the screen is against its height.</summary>
    const float WidthForZoom = 1334f / 750;

    /// <summary>On a smaller board values are too small to be read.</summary>
    const float ReadableScale = 0.85f;

    readonly ButtonView _toggleModeButton = null!, _resetButton = null!, _decideButton = null!;
    readonly SceneObject _shortageWarning = null!, _batchModeRoot = null!;
    readonly PinchInOut _pinchInOut = null!;
    readonly Subject<AbilityBoardPanelViewModel[]> _onSelect = new();
    readonly CompositeDisposable _disposable = [];

    public Observable<AbilityBoardPanelViewModel[]> OnSelect => _onSelect;

    public override async Task InitializeAsync(AbilityBoardPatternViewModel viewModel)
    {
        _disposable.Clear();
        await base.InitializeAsync(viewModel);
        OnChangeScale(DefaultScale);
        viewModel.OnUpdate.Subscribe(_ =>
        {
            _decideButton.Interactable = _resetButton.Interactable = viewModel.SelectedPanels.Count > 0;
            _shortageWarning.IsOn = !viewModel.IsEnough;
        }).AddTo(_disposable);
        _toggleModeButton.OnClick().Subscribe(_ => ToggleModeAsync()).AddTo(_disposable);
        viewModel.IsBatchMode.Subscribe(isBatch =>
        {
            _toggleModeButton.SetSelected(isBatch);
            _batchModeRoot.IsOn = isBatch;
        }).AddTo(_disposable);
        _resetButton.OnClick().Subscribe(_ => ConfirmResetAsync()).AddTo(_disposable);
        _decideButton.OnClick().Subscribe(_ => _onSelect.OnNext([.. viewModel.SelectedPanels])).AddTo(_disposable);
        _pinchInOut.OnChangeScale.Subscribe(OnChangeScale).AddTo(_disposable);
    }

    public override void UpdateProgress(uint patternArrayIndex) { }

    /// <summary>True when nothing is chosen any more, and the player may leave.</summary>
    public async Task<bool> ConfirmResetAsync()
    {
        if (!ViewModel.IsBatchMode.Value || ViewModel.SelectedPanels.Count == 0) return true;
        if (!await CommonPopup.ShowConfirmAsync(AbilityBoardStrings.ResetConfirmTitle, AbilityBoardStrings.ResetConfirmText)) return false;
        foreach (var panel in ViewModel.SelectedPanels) panel.State.Set(PanelState.Selectable);
        ViewModel.UpdateSelectable();
        return true;
    }

    protected override void OnClickPanel(AbilityBoardPanelViewModel panel)
    {
        if (panel.IsOpen) return;
        if (!ViewModel.IsBatchMode.Value) _onSelect.OnNext([panel]);
        else if (ViewModel.ToggleSelect(panel)) ViewModel.UpdateSelectable();
    }

    protected override void OnDestroyed() => _disposable.Dispose();

    async Task ToggleModeAsync()
    {
        if (await ConfirmResetAsync()) ViewModel.IsBatchMode.Set(!ViewModel.IsBatchMode.Value);
    }

    void OnChangeScale(Vector3 scale)
    {
        Content.SizeDelta = scale.X >= 1 ? DefaultContentSize : DefaultContentSize * new Vector2(1 + (1 - scale.X) * WidthForZoom, 2 - scale.Y);
        foreach (var panel in PanelViews.OfType<AbilityBoardBranchPanelView>()) panel.ShowValue(scale.X >= ReadableScale);
    }
}
