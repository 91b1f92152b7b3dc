using Kelm.SpriteTables;

namespace Kelm.UIParts.Icon.RarityIcon;

public sealed class RarityIconView : Component
{
    readonly Image _iconImage = null!;

    public void UpdateView(CardRarity cardRarity) => _iconImage.ShowOrHide(RarityIconSpriteTable.Get()[cardRarity]);

    /// <param name="isOption">The rarity of a trait, not of the piece itself.</param>
    public void UpdateView(EquipmentRarity equipmentRarity, bool isOption) =>
        _iconImage.ShowOrHide(isOption ? EquipmentOptionRarityIconSpriteTable.Get()[equipmentRarity] : EquipmentRarityIconSpriteTable.Get()[equipmentRarity]);
}
