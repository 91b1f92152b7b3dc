using Kelm.Core.AssetLoader;
using Kelm.Popup;
using Kelm.Rule.AssetPathDefines;

namespace Kelm.UIParts.Reward;

public sealed class RewardIconViewModel
{
    public RewardIconViewModel(RewardData data, ShowExtraButtonView showExtraButtonView)
    {
        RewardData = data;
        ShowExtraButtonView = showExtraButtonView;
        IconPath = new(AssetPathReward.GetIconPath(data));
        if (RewardType == RewardType.Card) (Attribute, Rarity) = CardMaster.Get(data.Id) is var card ? (card.Attribute, card.Rarity) : default;
        if (RewardType == RewardType.Equipment) EquipmentRarity = EquipmentMaster.Get(data.Id).Rarity;
    }

    public RewardIconViewModel(ItemMaster master, uint num) : this(master.ToRewardData(num), ShowExtraButtonView.None) { }
    public RewardIconViewModel(EquipmentMaster master) : this(master.ToRewardData(), ShowExtraButtonView.None) { }

    public RewardData RewardData { get; }
    public RewardType RewardType => RewardData.Type;
    public AssetPath<Sprite> IconPath { get; }

    /// <summary>Attribute and rarity are those of a card; any other reward has none.</summary>
    public BattleAttribute Attribute { get; } = BattleAttribute.None;
    public CardRarity Rarity { get; }
    public EquipmentRarity EquipmentRarity { get; }

    /// <summary>The way out that a long hold offers.</summary>
    public ShowExtraButtonView ShowExtraButtonView { get; }
}
