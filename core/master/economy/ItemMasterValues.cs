/*
 * Gives a meaning to the bare numbers of an item, with one struct for each way of reading them.
 * ItemMaster.GetValues picks the struct by ItemType and casts it to the type asked for, which
 * works because they share IItemMasterValues. The structs do not check the item's kind themselves,
 * so one built directly takes the number as it stands.
 */
namespace Kelm.MasterData.Extensions;

public interface IItemMasterValues;

public readonly struct ExpItemValues(ItemMaster master) : IItemMasterValues
{
    public uint AddExp { get; } = master.Value1;
}

public readonly struct BroochItemValues(ItemMaster master) : IItemMasterValues
{
    public uint TargetKingId { get; } = master.Value1;
}

public readonly struct GiftItemValues(ItemMaster master) : IItemMasterValues
{
    public uint GiftValue { get; } = master.Value1;
}

public readonly struct PieceItemValues(ItemMaster master) : IItemMasterValues
{
    public uint TargetCardMasterId { get; } = master.Value1;
}

public readonly struct TensionUpItemValues(ItemMaster master) : IItemMasterValues
{
    public uint TensionUpValue { get; } = master.Value1;
}

public readonly struct ArtSuppliesItemValues(ItemMaster master) : IItemMasterValues
{
    /// <summary>
    /// Zero marks an empty slot and is dropped, while the rest keep their order: 3, 0, 5 gives the
    /// rarities 3 and 5. Three zeros give an empty array.
    /// </summary>
    public CardRarity[] TargetCardRarities { get; } =
        [.. new[] { master.Value1, master.Value2, master.Value3 }.Where(value => value != 0).Select(value => (CardRarity)value)];
}

/// <summary>An item of a kind whose numbers mean nothing.</summary>
public readonly struct EmptyItemMaster : IItemMasterValues;
