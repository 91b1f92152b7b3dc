#nullable disable

/// <summary>Anything the player can hold in numbers.</summary>
[Master, Index("ItemType", "Id")]
public sealed partial class ItemMaster(uint Id, string Name, ItemType ItemType, uint MaxNum, string Description, string ResourceName,
    uint Value1, uint Value2, uint Value3, DateTime StartAt, DateTime EndAt)
{
    /// <summary>What the item's three numbers mean, by its kind. Fails when the item is of another kind than <typeparamref name="T"/>.</summary>
    public T GetValues<T>() where T : struct, IItemMasterValues => (T)(IItemMasterValues)(ItemType switch
    {
        ItemType.KingExp or ItemType.EquipmentExp => new ExpItemValues(this),
        ItemType.Brooch => new BroochItemValues(this),
        ItemType.Gift => new GiftItemValues(this),
        ItemType.Piece => new PieceItemValues(this),
        ItemType.TensionUp => new TensionUpItemValues(this),
        ItemType.ArtSupplies => new ArtSuppliesItemValues(this),
        _ => new EmptyItemMaster(),
    });
}
