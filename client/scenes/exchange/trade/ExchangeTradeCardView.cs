/*
 * Puts the price and the remaining time on the tile of a tradable card. ExchangeTradeCardView
 * hands one offer to both optional child views and keeps it, so that OnUpdate can switch the tile
 * off once the end has passed. The children switch themselves on or off by whether there is an
 * offer; the tile itself is only switched off here, so showing it again is up to its user.
 */
using Kelm.Core.AssetLoader;
using Kelm.Core.Utils;
using Kelm.DataModel.ExchangeTradeInfo;
using Kelm.Rule.AssetPathDefines;

namespace Kelm.UIParts.ExchangeTradeCard;

[MasterStringHolder]
public static class ExchangeTradeCardViewStrings
{
    public static readonly MasterString Number = "{0:#,##0}";
    public static readonly MasterString Remain = "あと{0}";
}

/// <summary>On the tile of a card that can be had for something: what it costs, and how long. Gone for good when the offer has ended.</summary>
public sealed class ExchangeTradeCardView : Component
{
    readonly RemainingPeriodView? _remainingPeriodView;
    readonly ExchangeTradeCardCostView? _costView;
    ExchangeTradeCardDataModel? _offer;

    public void UpdateView(ExchangeTradeCardDataModel? offer)
    {
        _remainingPeriodView?.UpdateView(offer);
        _costView?.UpdateView(offer);
        HideOnEndTime(offer);
    }

    /// <summary>
    /// Null hides the tile at once, while an offer only arms the check in OnUpdate.
    /// </summary>
    public void HideOnEndTime(ExchangeTradeCardDataModel? offer)
    {
        _offer = offer;
        if (offer == null) Object.IsOn = false;
    }

    protected override void OnUpdate()
    {
        // Passing null also clears _offer, so the check rests until another offer comes. The
        // comparison is strict: in the second of EndAt itself the tile still stands.
        if (_offer != null && TimeUtility.UnixTimeNow > _offer.EndAt) HideOnEndTime(null);
    }
}

/// <summary>The price of a card.</summary>
public sealed class ExchangeTradeCardCostView : Component
{
    readonly RichLabel _costText = null!;
    readonly Image _requiredItemImage = null!;

    public void UpdateView(ExchangeTradeCardDataModel? offer)
    {
        Object.IsOn = offer != null;
        if (offer == null) return;
        _costText.Text = ExchangeTradeCardViewStrings.Number.Format(offer.Cost);
        _requiredItemImage.AssetLoadAndSetSprite(new(AssetPathReward.GetIconPath(offer.RequireItemMaster)));
    }
}

/// <summary>How long an offer still runs. More than a year is not worth telling.</summary>
public sealed class RemainingPeriodView : Component
{
    const int LongestDays = 365;

    readonly RichLabel _text = null!;
    readonly SerialDisposable _watch = new();

    public void UpdateView(ExchangeTradeCardDataModel? offer)
    {
        // Stops the countdown of the previous offer even when the new one is null and no
        // subscription takes its place.
        _watch.Disposable = null;
        Object.IsOn = offer != null;
        if (offer == null) return;
        var end = TimeUtility.FromUnixTimeToLocalTime(offer.EndAt);
        // Prepend makes Refresh run at once, so the label does not keep the previous offer's text
        // until the next update.
        _watch.Disposable = Observable.EveryUpdate().Prepend(Unit.Default).Subscribe(_ => Refresh(end));
    }

    protected override void OnDestroyed() => _watch.Dispose();

    void Refresh(DateTime end)
    {
        var left = end - TimeUtility.Now;
        if (left < TimeSpan.Zero) _watch.Disposable = null;
        // Days is the whole-day part: 365 days and 23 hours is still shown, 366 days is not. A
        // longer offer stays watched, and its text appears once enough time has passed.
        Object.IsOn = left >= TimeSpan.Zero && left.Days <= LongestDays;
        if (Object.IsOn) _text.Text = ExchangeTradeCardViewStrings.Remain.Format(TimeUtility.ToString(left));
    }
}
