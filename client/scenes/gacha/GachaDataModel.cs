using Api.Gacha.Top;
using Kelm.Core;
using Kelm.Core.Utils;
using Kelm.UseCase.Item;
using Kelm.UseCase.UserStatus;

namespace Kelm.Scene.Gacha;

/// <summary>One way to draw: what it costs, how often it is still there, and until when.</summary>
public sealed class GachaDataModel
{
    readonly IUserItemUseCase _userItemUseCase = UserItemUseCaseFactory.Create();
    readonly ReactiveUserStatusModel _userStatus = UserStatusUseCaseFactory.Create().Get();
    uint _timesLimitRest;

    /// <param name="createUserAt">When the player began; some offers end so many hours later.</param>
    public GachaDataModel(GachaTopInformation info, GachaMaster master, GachaGroupDataModel? group, DateTime createUserAt)
    {
        Master = master;
        GachaGroupDataModel = group;
        (StartAt, EndAt) = (master.StartAt, master.EndAt);
        if (master.HoursLimit != 0 && createUserAt.AddHours(master.HoursLimit) is var limit && limit < EndAt) EndAt = limit;
        _timesLimitRest = info.TimesLimitRest;
        if (master.CostType != CostType.Item) return;
        CostItemMaster = FindTicket();
        IsShow = master.ShowOnlyEnoughItem == 0 || _userItemUseCase.HasItem(CostItemMaster);
    }

    public GachaMaster Master { get; }
    public GachaGroupMaster Group => Master.Group;
    public GachaGroupDataModel? GachaGroupDataModel { get; }
    public DateTime StartAt { get; }
    public DateTime EndAt { get; }

    /// <summary>What is paid with, if that is an item.</summary>
    public ItemMaster? CostItemMaster { get; }

    public bool IsShow { get; } = true;
    public bool IsCrownGet => Master.IsCrownGet;
    public bool IsTutorialGacha => Group.GachaType == GachaType.Tutorial;

    /// <summary>There was a limit, and it is reached.</summary>
    public bool IsEmpty => Master.TimesLimit != 0 && _timesLimitRest == 0;

    public uint GetHavingCostValue() => Master.CostType switch
    {
        CostType.PaymentDia => _userStatus.PaymentCurrency.Value,
        CostType.FreeDia => uint.CreateSaturating((ulong)_userStatus.PaymentCurrency.Value + _userStatus.FreeCurrency.Value),
        CostType.Item => _userItemUseCase.GetNumberSum(Master.GachaCostItemIds ?? []),
        _ => 0,
    };

    public bool HasEnoughCost() => Master.CostType switch
    {
        CostType.PaymentDia or CostType.FreeDia or CostType.Item => GetHavingCostValue() >= Master.Cost,
        CostType.Free => true,
        _ => false,
    };

    public string GetCostTypeName() => Master.CostType switch
    {
        CostType.PaymentDia => GachaStrings.CostTypePaymentDia,
        CostType.FreeDia => GachaStrings.CostTypeFreeDia,
        CostType.Item => GachaStrings.CostTypeTicket,
        _ => "",
    };

    /// <summary>What the balloon over the button says: it may name the draws and the time that are left.</summary>
    public string GetBalloonText() => string.Format(Master.BalloonTextFormat ?? "", _timesLimitRest, TimeUtility.ToString(EndAt - TimeUtility.Now));

    public void DecTimesLimitRest()
    {
        if (_timesLimitRest > 0) _timesLimitRest--;
    }

    public void UpdateGaugeCount(uint count) => GachaGroupDataModel?.CurrentGaugeCount.Set(count);

    ItemMaster FindTicket()
    {
        if (Master.GachaCostItemIds is not { Length: > 0 } ids) return ItemMaster.Get((uint)ItemId.GachaTicket);
        return ItemMaster.Get(Array.Find(ids, static id => ItemMaster.GetOrDefault(id)?.ItemType == ItemType.Gacha) is not 0 and var ticket ? ticket : ids[0]);
    }
}

/// <summary>How far a group's gauge has filled.</summary>
public sealed class GachaGroupDataModel(GachaGroupInformation info)
{
    public GachaGroupMaster GachaGroupMaster { get; } = GachaGroupMaster.Get(info.GachaGroupId);
    public uint GachaGroupId => GachaGroupMaster.GachaGroupId;
    public ReactiveValue<uint> CurrentGaugeCount { get; } = new(info.CurrentGaugeCount);

    /// <summary>0 is no gauge.</summary>
    public uint MaxGaugeCount { get; } = info.MaxGaugeCount;
}
