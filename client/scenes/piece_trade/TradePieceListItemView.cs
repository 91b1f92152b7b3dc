/*
 * Holds the two rows used in trading: a piece that can be chosen, and a bottle with its count.
 * Both follow reactive values of their view models, so numbers change without a new call. Each
 * InitializeAsync first drops the earlier subscriptions, which lets a row be given another item.
 */
using Kelm.Presentation.UIParts.Button;
using Kelm.Popup;
using Kelm.Sound;
using Kelm.UIParts.Button;
using Kelm.UIParts.Reward;

namespace Kelm.Scene.TradePiece;

/// <summary>Pieces of one card, with their place among what was chosen.</summary>
public sealed class TradePieceListItemView : Component
{
    readonly RewardInfoView _infoView = null!;
    readonly SceneObject? _selectedView;
    readonly RichLabel? _selectedNumberText;
    readonly ButtonView? _buttonView;
    readonly Subject<TradePieceListItemViewModel> _onSelected = new();
    readonly CompositeDisposable _disposable = [];

    public Observable<TradePieceListItemViewModel> OnSelected => _onSelected;

    public Task InitializeAsync(TradePieceListItemViewModel viewModel)
    {
        _disposable.Clear();
        _infoView.UpdateView(viewModel.InfoViewModel);
        // The number is followed only if the layout has both the mark and its text. Zero means not
        // chosen and hides the mark; any other number is the piece's place, which can change while
        // the row is shown.
        if (_selectedView && _selectedNumberText)
            viewModel.SelectedNumber.Subscribe(number =>
            {
                _selectedView.IsOn = number != 0;
                _selectedNumberText.Text = TradePieceStrings.SelectedNumberText.Format(number);
            }).AddTo(_disposable);
        // A row without a button still shows its piece and number, but takes no taps and no long
        // press.
        if (!_buttonView) return Task.CompletedTask;
        _buttonView.OnClick(SE.Select).Subscribe(_ => _onSelected.OnNext(viewModel)).AddTo(_disposable);
        LongHoldInfoSetter.SetLongHoldItemInfo(_buttonView, viewModel.RewardData, ShowExtraButtonView.None).AddTo(_disposable);
        return Task.CompletedTask;
    }

    protected override void OnDestroyed() => _disposable.Dispose();
}

/// <summary>One kind of bottle with its number, green while it would rise.</summary>
public sealed class ExchangeTradePieceItemView : Component
{
    readonly RichLabel _text = null!;
    readonly Image _costItemImage = null!;
    CompositeDisposable _disposable = [];

    public Task InitializeAsync(ExchangeTradePieceItemViewModel viewModel)
    {
        _disposable.Dispose();
        // A disposed container ends whatever is added to it, so a new one is needed here. It
        // starts with the icon's handle, which is released together with the subscription.
        _disposable = [_costItemImage.SetItemIcon(viewModel.Master)];
        // The text shows the total, not the increase: 10 held and 5 added give 15. ForceAddView
        // keeps the style of an increase even when nothing is added. Count is widened to long
        // first, so the sum is not made in a narrower type.
        viewModel.AddCount.Subscribe(added => _text.Text =
            (added > 0 || viewModel.ForceAddView ? TradePieceStrings.ExchangeTradePieceItemCountWithAdd : TradePieceStrings.ExchangeTradePieceItemCount)
            .Format((long)viewModel.Count + added)).AddTo(_disposable);
        return Task.CompletedTask;
    }

    protected override void OnDestroyed() => _disposable.Dispose();
}
