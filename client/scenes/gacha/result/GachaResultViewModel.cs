using Kelm.DataModel;
using Kelm.UseCase.Card;

namespace Kelm.Scene.Gacha.ViewModel;

/// <summary>What a draw has brought.</summary>
/// <param name="gacha">None if the cards came another way.</param>
public sealed class GachaResultViewModel(GachaDataModel? gacha, RewardResult[] results)
{
    public GachaDataModel? GachaModel { get; } = gacha;
    public RewardResult[] GachaResultCardList { get; } = Array.FindAll(results, static result => result.Reward.RewardType == RewardType.Card);
    public RewardResult[] GachaResultItemList { get; } = Array.FindAll(results, static result => result.Reward.RewardType == RewardType.Item);

    /// <summary>What draws bring besides cards, for trading; 0 if nothing is traded now.</summary>
    public uint RequireItemMasterId { get; } = ItemTradeMaster.GetTradeItemIds((uint)ItemTradeViewType.Crown).FirstOrDefault();

    public uint TradeItemNum => (uint)GachaResultItemList.Where(item => item.Reward.RewardId == RequireItemMasterId).Sum(static item => item.Reward.RewardNum);

    /// <summary>Whoever lacks crystals is shown the way to the shop, so only tickets and limits count.</summary>
    public bool IsDisplayRetryButton() => GachaModel is { IsEmpty: false } && (GachaModel.Master.CostType != CostType.Item || GachaModel.HasEnoughCost());
}

public sealed class GachaResultCardListItemViewModel(RewardResult result)
{
    /// <summary>What the card was turned into because the player had it already; none if it is new.</summary>
    public RewardData? RewardData { get; } = result.Converted;

    public UserCardDataModel UserCardDataModel { get; } = new(UserCardUseCaseFactory.Create().GetOrDefault(result.Reward.RewardId)!);
}
