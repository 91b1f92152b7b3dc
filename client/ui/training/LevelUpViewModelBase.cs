using Kelm.Core;
using Kelm.UIParts.Campaign;
using Kelm.UseCase.UserStatus;
using Model.Level;

namespace Kelm.UIParts.Training;

/// <summary>Which items the player gives for a level, and what that costs him. Built anew whenever something has grown.</summary>
public abstract class LevelUpViewModelBase
{
    readonly LevelDataModel _level;
    readonly CampaignModel _campaignModel;
    readonly ReactiveUserStatusModel _userStatus;

    protected LevelUpViewModelBase(
        LevelUpItemListViewModel items, LevelDataModel level, bool isGradeMax, CampaignCategory moneyCampaign, ReactiveUserStatusModel userStatus)
    {
        (LevelUpItemListViewModel, _level, IsGradeMax, _userStatus, _campaignModel) = (items, level, isGradeMax, userStatus, new(moneyCampaign));
        foreach (var item in items.ItemList) item.OnMax.Subscribe(_ => SelectMax(item));
    }

    public LevelUpItemListViewModel LevelUpItemListViewModel { get; }
    public bool IsLevelMax => _level.IsLevelMax;
    public bool IsGradeMax { get; }

    /// <summary>The experience that the highest level of this grade still needs.</summary>
    public uint MaxGetableExp => Math.Max(_level.MaxLevelNeedTotalExp, _level.TotalExp) - _level.TotalExp;
    public bool HasCampaign => _campaignModel.HasLevelUpCampaign;
    public float DecreaseConsumeMoney => _campaignModel.GetMoneyRate(TrainingTargetType.LevelUp);

    /// <summary>The usual price. What goes beyond the highest level costs nothing.</summary>
    public uint NeedMoney => Math.Min(MaxGetableExp, LevelUpItemListViewModel.TotalExp.Value) * MoneyPerExp;
    public uint ConsumeMoney => CampaignModel.Apply(DecreaseConsumeMoney, NeedMoney);
    public uint UserMoney => _userStatus.Money.Value;
    public bool IsEnoughMoney => UserMoney >= ConsumeMoney;

    /// <summary>How much experience the player's money pays for, when each point is rounded up by itself.</summary>
    public uint UsableExp => CampaignModel.Apply(DecreaseConsumeMoney, MoneyPerExp) is > 0 and var price ? UserMoney / price : uint.MaxValue;
    public bool CanAutoSelect => LevelUpItemListViewModel.ItemList.Any(item => item.ItemNumber > 0 && UsableExp >= item.GetExp());

    static uint MoneyPerExp => CommonValueType.KingTrainingCost.GetUInt();

    public ConsumeItem[] GetConsumeUserItems() =>
    [
        .. LevelUpItemListViewModel.GetConsumeUserItems(),
        new() { ItemMasterId = (uint)ItemId.Money, Number = ConsumeMoney },
    ];

    /// <summary>What was chosen before this was built anew stays chosen, if it is still for the same step and the player still has it.</summary>
    public void ChooseAgain(LevelUpViewModelBase before)
    {
        if (before.MaxGetableExp != MaxGetableExp) return;
        foreach (var item in LevelUpItemListViewModel.ItemList)
            if (Array.Find(before.LevelUpItemListViewModel.ItemList, old => old.RewardData.RewardId == item.RewardData.RewardId) is { } old)
                item.SetSelectCount(Math.Min(old.SelectCount.Value, item.ItemNumber));
    }

    /// <summary>As many more of the item as the highest level takes, or all.</summary>
    void SelectMax(LevelUpItemModel item)
    {
        if (!item.CanAdd) return;
        var missing = (long)MaxGetableExp - LevelUpItemListViewModel.TotalExp.Value;
        var count = (Math.Max(missing, 0) + item.GetExp() - 1) / item.GetExp();
        item.SetSelectCount((uint)Math.Min(item.SelectCount.Value + count, item.ItemNumber));
    }

    /// <summary>
    /// With enough money everything is chosen, less what the highest level doesn't need, the largest items first. Otherwise as much
    /// as the money pays for, again the largest first.
    /// </summary>
    public void SetAutoSelectItem()
    {
        var (need, usable) = (MaxGetableExp, UsableExp);
        var items = LevelUpItemListViewModel.ItemList.OrderByDescending(static item => item.GetExp()).ToArray();
        var isEnough = usable >= need;
        var rest = isEnough ? Math.Max(0, items.Sum(static item => item.GetMaxExp()) - need) : usable;
        foreach (var item in items)
        {
            var count = Math.Min(rest / item.GetExp(), item.ItemNumber);
            rest -= count * item.GetExp();
            item.SetSelectCount((uint)(isEnough ? item.ItemNumber - count : count));
        }
    }
}
