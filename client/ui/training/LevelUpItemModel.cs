using Kelm.UIParts.Campaign;
using Kelm.UseCase.Item;

namespace Kelm.UIParts.Training;

/// <summary>An item that gives experience, and how many of it the player wants to give.</summary>
public abstract class LevelUpItemModel(UserItem userItem, CampaignModel campaign)
{
    readonly ReactiveValue<uint> _selectCount = new();
    readonly ReactiveValue<bool> _isLevelMax = new();
    readonly uint _exp = CampaignModel.Apply(campaign.ExpRate, ItemMaster.Get(userItem.ItemMasterId).GetValues<ExpItemValues>().AddExp);

    /// <summary>The item and how many of it the player has.</summary>
    public RewardData RewardData { get; } = userItem.ToRewardData();
    public uint ItemNumber => RewardData.RewardNum;
    public ReadOnlyReactiveValue<uint> SelectCount => _selectCount;

    /// <summary>The player wants to give as many as help.</summary>
    public Subject<Unit> OnMax { get; } = new();

    /// <summary>What is chosen already reaches the highest level: more would be lost.</summary>
    public ReadOnlyReactiveValue<bool> IsLevelMax => _isLevelMax;
    public bool IsSelectCountMax => SelectCount.Value >= ItemNumber;
    public bool CanAdd => !IsSelectCountMax && !IsLevelMax.Value;

    /// <summary>What one of it gives today.</summary>
    public uint GetExp() => _exp;

    /// <summary>What all of them give.</summary>
    public long GetMaxExp() => (long)_exp * ItemNumber;

    public void SetSelectCount(uint count) => _selectCount.Set(count);
    public void AddSelectCount(uint count) => SetSelectCount(SelectCount.Value + count);
    public void RemoveSelectCount(uint count) => SetSelectCount(SelectCount.Value - count);
    public void ResetSelectCount() => SetSelectCount(0);
    public void SetLevelMax(bool isMax) => _isLevelMax.Set(isMax);

    /// <summary>All current items of a kind, also those that the player has none of. What gives nothing is left out.</summary>
    protected static LevelUpItemModel[] GetList(ItemType itemType, CampaignCategory expCampaign, Func<UserItem, CampaignModel, LevelUpItemModel> make)
    {
        var (items, campaign) = (UserItemUseCaseFactory.Create(), new CampaignModel(expCampaign));
        return
        [
            .. ItemMaster.Table.FindByItemType(itemType, withEnded: false)
                .Select(master => make(items.GetOrDefault(master.Id) ?? new() { ItemMasterId = master.Id }, campaign))
                .Where(static item => item.GetExp() > 0),
        ];
    }
}
