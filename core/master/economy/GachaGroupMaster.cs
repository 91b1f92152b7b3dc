/*
 * Defines the rows behind a gacha banner: the group itself, the cards it picks out and the cards
 * shown when it appears. A group finds its picked-out cards by PickUpCardGroupId, and those rows
 * lead on to a card by CardId. Appeal rows are keyed by GroupId and Index and link to a card of
 * their own.
 */
#nullable disable

/// <summary>What the gacha screen shows under one banner.</summary>
[Master, Many("PickUpCards", typeof(GachaPickUpCardMaster), "PickUpCardGroupId", "PickUpCardGroupId"),
 Needs(typeof(GachaMaster), "GachaGroupId", "__GachaGroupId__"), Needs(typeof(GachaRarityMaster), "RarityLotteryGroupId", "LotteryGroupId"),
 Needs(typeof(GachaCardMaster), "CardLotteryGroupId", "LotteryGroupId")]
public sealed partial class GachaGroupMaster(uint GachaGroupId, string Name, uint Priority, string Description, string BannerPath,
    string[] ThumbnailPaths, GachaType GachaType, string AppealAction, uint RarityLotteryGroupId, uint CardLotteryGroupId, string Caution,
    string ConfirmedTabName, string ConfirmedTabName2, uint EnableTermView, uint GaugeCount, CardRarity[] GaugeConfirmedRarityList,
    uint PickUpCardGroupId)
{
    /// <summary>
    /// The one value of EnableTermView that IsEnableTerm accepts: 0 and 2 both give false.
    /// </summary>
    public const uint EnableTerm = 1;

    /// <summary>Whether the screen shows how long the group stays.</summary>
    public bool IsEnableTerm() => EnableTermView == EnableTerm;
}

[Master("PickUpCardGroupId", "Id"), Link("CardMaster", typeof(CardMaster), "CardId")]
public sealed partial class GachaPickUpCardMaster(uint PickUpCardGroupId, uint Id, uint CardId,
    GachaPickUpCardViewType GachaPickUpCardViewType);

/// <summary>A card shown when the group appears.</summary>
[Master("GroupId", "Index"), Link("CardMaster", typeof(CardMaster), "__CardMasterId__")]
public sealed partial class GachaAppealMaster(uint GroupId, uint Index, uint __CardMasterId__, KingActionIndex ActionIndex, uint ViewType,
    uint OpeningType);

/// <summary>
/// C# does not check the range of an enum, so a row may carry a number without a name here; a
/// switch over it needs a default.
/// </summary>
public enum GachaType
{
    None = 0,
    Tutorial = 99,
}

/// <summary>
/// None is 0 and therefore also the value of a field that was not set.
/// </summary>
public enum GachaPickUpCardViewType
{
    None = 0,
    Single = 1,
    Double = 2,
}
