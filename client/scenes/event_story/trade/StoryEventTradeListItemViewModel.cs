/*
 * Models one row of the event's shop: what it gives and costs, whether it is locked and why, and
 * whether it can be traded now. CanTrade is worked out again whenever the stock or the player's
 * holding changes, so DecreaseStock is enough to update it after a trade, until Dispose ends the
 * subscription.
 */
using Kelm.UseCase.Event;
using Kelm.UseCase.Quest;

namespace Kelm.Scene.StoryEvent.ViewModel;

/// <summary>One offer of an event's shop.</summary>
public sealed class StoryEventTradeListItemViewModel : IDisposable
{
    readonly ReactiveValue<uint> _stock;
    readonly ReactiveValue<bool> _canTrade = new();
    readonly IDisposable _subscription;

    public StoryEventTradeListItemViewModel(EventTradeMaster master, EventTradeShopItemData item, ReactiveUserEventResourceModel resource)
    {
        TradeMaster = master;
        RewardData = master.ToRewardData();
        CostEventResourceMaster = EventResourceMaster.Get(master.EventResourceId);
        IsLock = !item.IsOpen;
        // Needs TradeMaster and IsLock, which are set above.
        OpenConditionMessage = GetOpenConditionMessage();
        _stock = new(item.TimesRemain);
        // Asks for an open offer, some stock if that is limited, and the full price: at a price of
        // 100, holding 100 is enough and 99 isn't.
        _subscription = _stock.CombineLatest(resource.CurrentNumber,
            (stock, held) => !IsLock && !(IsLimitedStock && stock == 0) && held >= master.NeedResourceNum)
            .Subscribe(_canTrade.Set);
    }

    public EventTradeMaster TradeMaster { get; }
    public RewardData RewardData { get; }
    public EventResourceMaster CostEventResourceMaster { get; }

    /// <summary>It isn't open for the player yet.</summary>
    public bool IsLock { get; }

    /// <summary>What opens it; empty when it is open.</summary>
    public string OpenConditionMessage { get; }
    public bool IsLimitedStock => TradeMaster.TimesLimit != 0;

    /// <summary>How often it can still be had.</summary>
    public ReadOnlyReactiveValue<uint> Stock => _stock;
    public ReadOnlyReactiveValue<bool> CanTrade => _canTrade;

    public void DecreaseStock(uint count)
    {
        // The count mustn't exceed the stock, as a uint would wrap below 0; the popup's MaxCount
        // sees to that.
        if (IsLimitedStock) _stock.Set(_stock.Value - count);
    }

    public void Dispose() => _subscription.Dispose();

    string GetOpenConditionMessage()
    {
        if (!IsLock) return "";
        var message = "";
        var (stage, resource) = (TradeMaster.RequiredQuestStageId, TradeMaster.RequiredCumulativeEventResourceId);
        // A stage without any data counts as not cleared.
        if (stage != 0 && QuestStageDataUseCaseFactory.Create().Get(new QuestStageId { Type = QuestStageType.Event, Id = stage }) is not { IsClear: true })
            message += StoryEventStrings.RewardExchangeCondition.Format(TradeMaster.RequiredQuestStage.StageName);
        // Reaching the number exactly is enough. If both conditions are unmet, their texts stand
        // one after the other.
        if (TradeMaster.RequiredCumulativeNum > UserEventResourceUseCaseFactory.Create().GetCumulativeNumber(resource))
            message += StoryEventStrings.RewardExchangeCondition2.Format(EventResourceMaster.Get(resource).Name, TradeMaster.RequiredCumulativeNum);
        return message;
    }
}
