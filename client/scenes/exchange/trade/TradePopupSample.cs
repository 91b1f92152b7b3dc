using Kelm.Popup.EventTradeCountSelect;
using Kelm.Popup.ExchangeTradeHelp;
using Kelm.UseCase.Event;

namespace Kelm.UIParts.ExchangeTradeInfo;

/// <summary>Opens a popup around trades with something to show, to look at it.</summary>
public sealed class TradePopupSample : Component
{
    readonly Kind _kind;

    /// <summary>Of the help.</summary>
    readonly ExchangeTradeHelpPopupMode _page;

    enum Kind { Help, Count }

    protected override void OnStart() => ShowAsync().Forget();

    Task ShowAsync() => _kind switch
    {
        Kind.Count => EventTradeCountSelectPopup.ShowAsync(SampleOffer()),
        _ => ExchangeTradeHelpPopup.ShowAsync(_page),
    };

    /// <summary>Two brooches for 150 tickets of an event's stalls. The player has 12,840, and five are left.</summary>
    static EventTradeCountSelectPopupViewModel SampleOffer()
    {
        const uint tickets = 2;
        var offer = new EventTradeMaster(1, 1, tickets, 50001, RewardType.Item, 2, 5, 150, 0, 0, 0, 1);
        return new(new() { EventResourceMasterId = tickets, CurrentNumber = 12840 },
            new(offer, new() { IsOpen = true, TimesRemain = 5 }, ReactiveUserEventResourceModel.GetOrDefault(tickets)));
    }
}
