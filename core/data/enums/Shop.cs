/// <summary>
/// Numbers the shop's categories, limits, products, responses, purchase errors and legal notices.
/// </summary>
public enum ShopCategoryType
{
    None = 0,
    ItemPack = 1,
    Crystal = 2,
    MissionPass = 3,
    Item = 4,
}

public enum ShopItemLimitResetType
{
    None = 0,
    Daily = 1,
    Weekly = 2,
    Monthly = 3,
}

/// <summary>
/// Matches ShopCategoryType only up to 2: the number 3 is TermItemPack here and MissionPass there.
/// </summary>
public enum ShopProductType
{
    None = 0,
    ItemPack = 1,
    Crystal = 2,
    TermItemPack = 3,
    MonthlyItemPack = 4,
}

public enum ShopResponseType
{
    None = 0,
    Success = 1,
    Retry = 2,
    Invalid = 3,
    Pending = 4,
}

/// <summary>
/// Holds one reason at a time: OverPurchased and OverPurchaseCount combined give 3, which is
/// OverMaxCurrency.
/// </summary>
public enum PurchaseErrorFlag
{
    None = 0,
    OverPurchased = 1,
    OverPurchaseCount = 2,
    OverMaxCurrency = 3,
    OverEndAt = 4,
    BirthDayUnRegistered = 5,
    ServerVerifyFailed = 99,
}

/// <summary>
/// Each even number is the one before it with service: 3 becomes 4.
/// </summary>
public enum SpecifiedCommercialType
{
    None = 0,
    SpecifiedCommercial = 1,
    SpecifiedCommercialWithService = 2,
    SpecifiedCommercialHasAtTerm = 3,
    SpecifiedCommercialHasAtTermWithService = 4,
    SpecifiedCommercialHasTerm = 5,
    SpecifiedCommercialHasTermWithService = 6,
}
