/*
 * Shows how far the gauge of the selected group has filled. Initialize must run once to bind the
 * help button; after that UpdateView is called with the gauge of each group, or null, and follows
 * its number until the next call.
 */
using Kelm.Popup.ExchangeTradeHelp;
using Kelm.Scene.Gacha.ViewModel;
using Kelm.UIParts.Button;
using Kelm.UIParts.Gauge;

namespace Kelm.Scene.Gacha.View;

/// <summary>Fills with each card; when it is full, a top card is sure.</summary>
public sealed class GachaGaugeView : Component
{
    readonly RectGaugeView _progressGaugeView = null!;
    readonly RichLabel _progressText = null!;
    readonly ButtonView _helpButton = null!;
    readonly SerialDisposable _subscription = new();

    public void Initialize()
    {
        _helpButton.OnClick().Subscribe(static _ => ExchangeTradeHelpPopup.ShowAsync(ExchangeTradeHelpPopupMode.GachaGauge)).RegisterTo(DestroyToken);
        // Keeps the gauge hidden until a group brings one.
        UpdateView(null);
    }

    public void UpdateView(GachaGaugeViewModel? gauge)
    {
        // The old gauge is let go before the early return below, so it cannot write into a hidden
        // view.
        _subscription.Disposable = null;
        Object.IsOn = gauge is { MaxProgressNumber: > 0 };
        // A maximum of 0 counts as no gauge, just like null.
        if (gauge is not { MaxProgressNumber: > 0 }) return;
        _progressGaugeView.Initialize(gauge.MaxProgressNumber);
        // The range is set before this, because the current number may arrive at once.
        _subscription.Disposable = gauge.ProgressNumber.Subscribe(number =>
        {
            _progressGaugeView.SetValue(number, 0);
            _progressText.Text = GachaStrings.ProgressValue.Format(number, gauge.MaxProgressNumber);
        });
    }

    protected override void OnDestroyed() => _subscription.Dispose();
}
