using Kelm.Core.SortFilter;
using Kelm.SortFilter.PresentBox;
using Kelm.UIParts.Popup;
using Kelm.UseCase.Equipment;
using Kelm.UseCase.Item;
using Kelm.UseCase.Present;

namespace Kelm.Popup.PresentBox;

public enum ShowType
{
    Top = 0,
    History = 1,
}

/// <summary>What the rows of the box share.</summary>
public sealed class PresentBoxPopupListViewModel
{
    /// <summary>This present is to be received.</summary>
    public Subject<PresentReward> OnSelect { get; } = new();
}

/// <summary>What lies in the box, and what has been taken out of it, as the player wants it sorted.</summary>
public sealed class PresentBoxPopupLogic
{
    /// <summary>More presents than these are not received at once.</summary>
    public const int MaxAllReceiveCount = 100;

    readonly ReactiveValue<ShowType> _showType = new();
    readonly ReactiveValue<SortOrderType> _sortOrderType = new();
    PresentBoxFilterModel _filter = null!;
    PresentReward[]? _presents;
    PresentLog[]? _logs;

    public PresentBoxPopupLogic() => UpdateFilter(new());

    public PresentBoxPopupListViewModel ListViewModel { get; } = new();
    public ReadOnlyReactiveValue<ShowType> ShowType => _showType;
    public ReadOnlyReactiveValue<SortOrderType> SortOrderType => _sortOrderType;

    public async Task<PresentReward[]> GetPresentRewardListAsync()
    {
        _presents ??= (await new Api.Present.Top.Request().ConnectAsync()).PresentRewards ?? [];
        return [.. _filter.SortFilter(_presents)];
    }

    public async Task<PresentLog[]> GetPresentLogListAsync()
    {
        _logs ??= (await new Api.Present.Log.Request().ConnectAsync()).PresentLogs ?? [];
        return [.. _filter.SortFilter(_logs)];
    }

    /// <summary>
    /// None: as many as possible of those that are shown, from the top. What the player has no room for comes last, or it would keep the others waiting.
    /// </summary>
    public async Task<RewardResultGroup> ReceiveAsync(PresentReward? present)
    {
        // The row may be of an older list: what it shows may have been taken, and the new list refused.
        var presents = (await GetPresentRewardListAsync()).Where(x => present == null || x.PresentId == present.PresentId)
            .OrderBy(IsFull).Take(MaxAllReceiveCount);
        var response = await PresentUseCaseFactory.Create().ReceivePresents([.. presents.Select(static x => x.PresentId)]);
        if (response.ExpiredPresentIds is { Length: > 0 }) await CommonPopup.ShowErrorAsync(PresentBoxStrings.ErrorExpired, PresentBoxStrings.ErrorTitle);
        if (response.FailedPresentIds is { Length: > 0 })
        {
            var hasAny = response.ReceivedRewards.RewardResults is { Length: > 0 };
            await CommonPopup.ShowErrorAsync(hasAny ? PresentBoxStrings.ErrorMaxItemAny : PresentBoxStrings.ErrorMaxItemAll, PresentBoxStrings.ErrorTitle);
        }
        return response.ReceivedRewards;
    }

    static bool IsFull(PresentReward present) => present.RewardData switch
    {
        { RewardType: RewardType.Item } reward => ItemMaster.GetOrDefault(reward.RewardId) is { MaxNum: > 0 } item
            && (ulong)UserItemUseCaseFactory.Create().GetNumber(item) + reward.RewardNum > item.MaxNum,
        { RewardType: RewardType.Equipment } reward =>
            UserEquipmentUseCaseFactory.Create().GetList().Count() + reward.RewardNum > CommonValueType.EquipmentMaxNum.GetUInt(uint.MaxValue),
        _ => false,
    };

    /// <summary>The server has other lists now.</summary>
    public void ResetList() => (_presents, _logs) = (null, null);

    public void ToggleShowType() => _showType.Set(_showType.Value == PresentBox.ShowType.Top ? PresentBox.ShowType.History : PresentBox.ShowType.Top);

    public void ToggleSortOrder()
    {
        var next = _sortOrderType.Value.Toggle();
        _filter.SortOrder.Select((int)next);
        _filter.Apply();
        _sortOrderType.Set(next);
    }

    public bool IsDefaultFilter() => _filter.IsDefaultFilter();

    public void ResetFilter()
    {
        _filter.Delete();
        UpdateFilter(new());
    }

    public void UpdateFilter(PresentBoxFilterModel model)
    {
        _filter = model;
        _sortOrderType.Set(model.SortOrder.GetSelected(Core.SortFilter.SortOrderType.Ascend));
    }
}
