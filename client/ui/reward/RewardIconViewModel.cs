/*
 * Gathers what an icon needs to know about a reward before it is drawn. The main constructor
 * derives the icon path from the reward and looks up the master data of cards and equipment by id;
 * the other constructors turn a master into a reward and pass it on without an extra button.
 */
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
        // RewardType is read from RewardData, so RewardData has to be assigned before this switch.
        switch (RewardType)
        {
            case RewardType.Card:
                var card = CardMaster.Get(data.Id);
                (Attribute, Rarity) = (card.Attribute, card.Rarity);
                break;
            case RewardType.Equipment:
                EquipmentRarity = EquipmentMaster.Get(data.Id).Rarity;
                break;
        }
    }

    public RewardIconViewModel(ItemMaster master, uint num) : this(master.ToRewardData(num), ShowExtraButtonView.None) { }
    public RewardIconViewModel(EquipmentMaster master) : this(master.ToRewardData(), ShowExtraButtonView.None) { }

    public RewardData RewardData { get; }
    public RewardType RewardType => RewardData.Type;
    public AssetPath<Sprite> IconPath { get; }

    /// <summary>Attribute and rarity are those of a card; any other reward has none.</summary>
    public BattleAttribute Attribute { get; } = BattleAttribute.None;
    public CardRarity Rarity { get; }
    /// <summary>
    /// Set for equipment alone; for other rewards it keeps the default value, and RewardIconView
    /// does not read it.
    /// </summary>
    public EquipmentRarity EquipmentRarity { get; }

    /// <summary>The way out that a long hold offers.</summary>
    public ShowExtraButtonView ShowExtraButtonView { get; }
}
