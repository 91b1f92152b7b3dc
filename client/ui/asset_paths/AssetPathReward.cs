/*
 * Finds the icon path of a reward. The RewardData overload looks up the master row that its Type
 * and Id point to and passes it to the overload for that row; cards go to AssetPathCard and quirks
 * to AssetPathKing.
 */
namespace Kelm.Rule.AssetPathDefines;

public static class AssetPathReward
{
    /// <summary>
    /// Types without an arm share one icon per type, and their Id is ignored. Only the quirk lookup
    /// may hand on null, which its overload accepts.
    /// </summary>
    public static string GetIconPath(RewardData reward) => reward.Type switch
    {
        RewardType.Item => GetIconPath(ItemMaster.Get(reward.Id)),
        RewardType.Card => AssetPathCard.GetImageResourcePath(CardMaster.Get(reward.Id), CardImageType.Thumbnail, CardImageMode.Default),
        RewardType.Shield => GetIconPath(ShieldMaster.Get(reward.Id)),
        RewardType.Quirky => GetIconPath(KingQuirkyMaster.GetOrDefault(reward.Id)),
        RewardType.EventResource => GetIconPath(EventResourceMaster.Get(reward.Id)),
        RewardType.Equipment => GetIconPath(EquipmentMaster.Get(reward.Id)),
        _ => GetIconPath(reward.Type),
    };

    public static string GetIconPath(RewardType type) => "Icons/RewardIcon/" + type.GetMaster().ResourceName;
    public static string GetIconPath(ItemMaster itemMaster) => "Icons/ItemIcon/" + itemMaster.ResourceName;
    public static string GetIconPath(ShieldMaster shieldMaster) => "Icons/Shield/" + shieldMaster.ResourceName;

    /// <summary>A quirk looks like its King; an unknown one like the first.</summary>
    public static string GetIconPath(KingQuirkyMaster? quirkyMaster) =>
        AssetPathKing.GetImageResourcePath(KingMaster.Get(quirkyMaster?.KingId ?? 1), KingImageType.Sd);

    /// <summary>
    /// This path and the equipment's come complete from the master data, so no folder is put in
    /// front.
    /// </summary>
    public static string GetIconPath(EventResourceMaster eventResourceMaster) => eventResourceMaster.SpriteAssetPath.Path!;
    public static string GetIconPath(EquipmentMaster itemMaster) => itemMaster.ResourceName;
}
