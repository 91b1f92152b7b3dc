/*
 * Shows one place for a trait: its rarity and description if there is a trait, a lock and a fixed
 * text if the option is null. Rarity icon and lock are switched opposite ways on each update.
 */
using Kelm.UIParts.Icon.RarityIcon;

namespace Kelm.Popup;

[MasterStringHolder]
public static class EquipmentChangeConfirmStrings
{
    public static readonly MasterString ChangeTitle = "アーティファクト変更確認";
    public static readonly MasterString EquipTitle = "アーティファクト装備確認";
    public static readonly MasterString LockedOption = "枠が開放されていません";
}

/// <summary>One trait of a piece of equipment, or the place where one could be.</summary>
public sealed class EquipmentChangeConfirmOptionItemView : Component
{
    readonly RarityIconView _rarityIconView = null!;
    readonly Image _lockIconImage = null!;
    readonly RichLabel _descriptionText = null!;

    public void UpdateView(EquipmentOptionMaster? option)
    {
        _rarityIconView.Object.IsOn = option != null;
        _lockIconImage.Object.IsOn = option == null;
        if (option != null) _rarityIconView.UpdateView(option.Rarity, isOption: true);
        // The value is passed twice, so {0} and {1} in a description both become the same number.
        _descriptionText.Text = option == null ? EquipmentChangeConfirmStrings.LockedOption : string.Format(option.Description, option.Value, option.Value);
    }
}
