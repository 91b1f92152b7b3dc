/*
 * Shows one panel of the floor and follows its view model by subscriptions, so that state, fog and
 * the party's place redraw it without a call from outside. InitializeAsync can be called again
 * with another panel, as the view comes from a pool.
 */
using Kelm.Sound;
using Kelm.UIParts.Button;
using Kelm.UIParts.Icon.DungeonEventPanelIcon;

namespace Kelm.Scene.DungeonEvent;

/// <summary>A panel on its place of the floor.</summary>
public sealed class DungeonEventPanelView : Component
{
    readonly UiRect _rectTransform = null!;
    readonly ButtonView _buttonView = null!;
    readonly DungeonEventPanelIconView _panelIconView = null!;

    /// <summary>Shows that the party may go there.</summary>
    readonly SceneObject _canSelectMark = null!;
    readonly CompositeDisposable _disposable = [];

    /// <summary>The panel that lies there now.</summary>
    public DungeonEventPanelViewModel ViewModel { get; private set; } = null!;

    public Observable<Unit> OnClick() => _buttonView.OnClick(SE.None);

    public Task InitializeAsync(DungeonEventPanelViewModel viewModel)
    {
        ViewModel = viewModel;
        // Drops the subscriptions to the former panel, which would otherwise still redraw this
        // view.
        _disposable.Clear();
        _rectTransform.AnchoredPosition3D = viewModel.LocalPosition;
        // Stands first because Bind makes the icon view model that the State handler below relies
        // on.
        viewModel.IsReached.Subscribe(_ => Bind(viewModel)).AddTo(_disposable);
        var wasHidden = viewModel.IsHidden.Value;
        viewModel.IsHidden.Subscribe(isHidden =>
        {
            // The fog lifts with its effect once, and only for a panel that was hidden when bound.
            if (isHidden || !wasHidden) return;
            wasHidden = false;
            // The icon was made for Unknown, so it is made again with the true type before the
            // effect.
            Bind(viewModel);
            _panelIconView.ClearedHiddenView(viewModel.PanelIconViewModel!);
        }).AddTo(_disposable);
        viewModel.IsCurrentPanel.Subscribe(_panelIconView.ActiveCurrentEffectView).AddTo(_disposable);
        viewModel.State.Subscribe(_ =>
        {
            viewModel.PanelIconViewModel!.SetHide(viewModel.IsPass || viewModel.IsForceHide);
            viewModel.PanelIconViewModel.SetActioned(viewModel.IsOpen && !viewModel.IsActioning);
            _canSelectMark.IsOn = viewModel.CanSelect && !viewModel.IsForceHide;
        }).AddTo(_disposable);
        return Task.CompletedTask;
    }

    protected override void OnDestroyed() => _disposable.Dispose();

    void Bind(DungeonEventPanelViewModel viewModel)
    {
        viewModel.UpdateVignetteIconViewModel();
        _panelIconView.Initialize(viewModel.PanelIconViewModel!);
    }
}
