/*
 * Lays out one ExchangeTradeInfoView for each item of the view model and puts the help button at
 * the right or left end. UpdateView can be called repeatedly: it drops the old click subscription,
 * takes back the pooled clones and fills them anew.
 */
using Kelm.Core.Utility;
using Kelm.Popup.ExchangeTradeHelp;
using Kelm.UIParts.Button;

namespace Kelm.UIParts.ExchangeTradeInfo;

/// <summary>The strip with what the player can trade: in the header, beside the draws and above offers.</summary>
public sealed class ExchangeTradeView : Component
{
    /// <summary>Only a pattern for the others.</summary>
    readonly ExchangeTradeInfoView _infoView = null!;
    readonly Transform _infos = null!;
    readonly ButtonView _rightHelpButton = null!, _leftHelpButton = null!;
    readonly CompositeDisposable _disposables = [];
    OrderedComponentPool<ExchangeTradeInfoView>? _pool;

    public void UpdateView(ExchangeTradeViewModel viewModel)
    {
        _disposables.Clear();
        var hasHelp = viewModel is { HasData: true, HasHelp: true };
        _rightHelpButton.Object.IsOn = hasHelp && viewModel.TipsViewSide == TipsViewSide.Right;
        _leftHelpButton.Object.IsOn = hasHelp && viewModel.TipsViewSide == TipsViewSide.Left;
        // Has to come before Get: it makes the pool when there is none yet and takes back the
        // clones of the last call, which would otherwise stay beside the new ones.
        _infoView.ReturnClones(ref _pool, _infos);
        foreach (var info in viewModel.InfoViewModels) _pool.Get().UpdateView(info);
        if (!viewModel.HasHelp) return;
        // One handler serves both buttons, since at most one of them is on.
        _rightHelpButton.OnClick().Merge(_leftHelpButton.OnClick())
            .Subscribe(_ => ExchangeTradeHelpPopup.ShowAsync(viewModel.HelpMode)).AddTo(_disposables);
    }

    protected override void OnDestroyed() => _disposables.Dispose();
}
