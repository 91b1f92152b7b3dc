/*
 * Runs a yes-or-no dialog as one awaitable call. ShowAsync fills the item rows, lets the subclass
 * fill the rest through UpdateView, turns the object on and waits on _completionSource. The two
 * buttons are wired once in OnCreated and complete whichever source is current, so one call must
 * end before the next begins.
 */
using Kelm.Core.Utility;
using Kelm.Presentation;
using Kelm.Sound;
using Kelm.UIParts.Button;

namespace Kelm.AbilityBoard;

/// <summary>Asks whether panels shall be opened for what they cost. It lies on the board, hidden until it is needed.</summary>
public abstract class AbilityBoardOpenConfirmViewBase<T> : Component where T : AbilityBoardOpenConfirmViewModelBase
{
    readonly ManagedCanvasHolder _canvasHolder = null!;
    readonly AbilityBoardPanelOpenNeedItemView _panelOpenNeedItemView = null!;
    readonly ButtonView _cancelButton = null!;
    protected readonly ButtonView _decideButton = null!;
    OrderedComponentPool<AbilityBoardPanelOpenNeedItemView>? _needItemPool;
    TaskCompletionSource<bool>? _completionSource;

    /// <summary>True when the player has decided to open them.</summary>
    public async Task<bool> ShowAsync(T viewModel)
    {
        _panelOpenNeedItemView.ReturnClones(ref _needItemPool);
        foreach (var item in viewModel.ItemList) _needItemPool.Get().UpdateData(item);
        // Set before UpdateView, so that a subclass can still replace it, as the root payment view
        // does for its tabs.
        _decideButton.Interactable = viewModel.IsEnough;
        UpdateView(viewModel);
        _completionSource = new();
        Object.IsOn = true;
        // If the object is destroyed during the wait, the await throws a cancellation instead of
        // hanging.
        using var destroyed = DestroyToken.Register(() => _completionSource.TrySetCanceled());
        var isDecided = await _completionSource.Task;
        Object.IsOn = false;
        return isDecided;
    }

    protected abstract void UpdateView(T viewModel);

    protected override void OnCreated()
    {
        SE.AbilityBoardUnlockButton.PreloadAsync().Forget();
        _canvasHolder.UpdateOrder(CanvasSortOrder.OverTheGlobalMenu);
        // The first answer counts: TrySetResult ignores a second tap, and before the first showing
        // there is no source to complete.
        _cancelButton.OnClick(SE.Cancel).Subscribe(_ => _completionSource?.TrySetResult(false)).RegisterTo(DestroyToken);
        _decideButton.OnClick(SE.AbilityBoardUnlockButton).Subscribe(_ => _completionSource?.TrySetResult(true)).RegisterTo(DestroyToken);
        Object.IsOn = false;
    }
}
