using Kelm.Popup;

namespace Kelm.UIParts.Reward;

/// <summary>An item of the player. Whoever holds it is led on to where it comes from, or to the card whose pieces it is.</summary>
public sealed class ItemListRewardInfoView : RewardInfoView
{
    readonly RichLabel? _nameText;

    public override void UpdateView(RewardInfoViewModel rewardData)
    {
        var reward = rewardData.Reward;
        var itemType = reward.RewardType == RewardType.Item ? ItemMaster.Get(reward.RewardId).ItemType : ItemType.None;
        RewardIconView.UpdateView(new RewardIconViewModel(reward, itemType switch
        {
            ItemType.KingExp or ItemType.GradeUp or ItemType.Brooch or ItemType.AbilityBoard => ShowExtraButtonView.NotEnoughPopup,
            ItemType.Piece => ShowExtraButtonView.AbilityBoard,
            _ => ShowExtraButtonView.None,
        }));
        UpdateViewExceptRewardIcon(rewardData);
        _nameText?.Text = reward.GetNameWithoutNum().Replace("【", "\n【"); // a card's title is not torn apart
    }
}
