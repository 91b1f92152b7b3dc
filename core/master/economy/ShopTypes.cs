/*
 * Holds the names of shop categories and product types, and finds a category's row by using the
 * enum's number as its id.
 */
#nullable disable

[Master]
public sealed partial class ShopCategoryTypeMaster(uint Id, string ShopCategoryTypeName);

[Master]
public sealed partial class ShopProductTypeMaster(uint Id, string ShopProductTypeName);

public static class ShopMasterHelper
{
    public static ShopCategoryTypeMaster GetMaster(this ShopCategoryType type) => ShopCategoryTypeMaster.Get((uint)type);
}
