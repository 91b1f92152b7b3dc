using Api.Purchase.List;
using Kelm.Scene.Shop.Item;
using Kelm.UseCase.MissionPass;
using Kelm.UseCase.ShopItem;
using Kelm.UseCase.UserStatus;

namespace Kelm.Scene.Shop.ViewModel;

/// <summary>Everything that is on sale now, tab by tab.</summary>
public sealed class ShopSceneViewModel
{
    readonly IMissionPassUseCase _missionPassUseCase = MissionPassUseCaseFactory.Create();

    /// <summary>0 when no season pass runs.</summary>
    public uint MissionPassId { get; private set; }
    public uint PassPoint { get; private set; }

    /// <summary>The tab on show.</summary>
    public ReactiveValue<ShopCategoryType> CategoryType { get; } = new();
    public List<ShopProductItemListViewModel> ProductList { get; } = [];
    public ShopMissionPassViewModel? MissionPassViewModel { get; private set; }
    public bool IsShowGlobalMenu { get; private set; }

    /// <summary>Only known while a pass runs.</summary>
    public ReactiveUserStatusModel? UserStatus { get; private set; }

    /// <summary>None when nothing is sold for crystals.</summary>
    public ShopItemListViewModal? ShopItemListViewModal { get; private set; }

    /// <summary>The player wants this product.</summary>
    public Subject<ProductItemViewModel> OnPurchase { get; } = new();

    public async Task InitializeAsync(PurchaseItem[] products, bool isShowGlobalMenu, ShopCategoryType selectedCategory)
    {
        var pass = await _missionPassUseCase.GetOrDefault();
        (MissionPassId, PassPoint) = (pass.MissionPassId, pass.CurrentPoint);
        CategoryType.Set(selectedCategory);
        IsShowGlobalMenu = isShowGlobalMenu;
        foreach (var group in products.GroupBy(static product => product.ShopCategoryType).OrderBy(static group => group.Key))
            ProductList.Add(new([.. group], group.Key.GetMaster().ShopCategoryTypeName, group.Key));
        if (MissionPassId != 0 && MissionPassShopViewResourceMaster.Table.All.FirstOrDefault() is { } banner)
        {
            ProductList.Add(new([], ShopStrings.ShopProductTypeMissionPass, ShopCategoryType.MissionPass));
            MissionPassViewModel = new(banner);
            UserStatus = UserStatusUseCaseFactory.Create().Get();
        }
        await UpdateShopItemList();
        if (ShopItemListViewModal != null) ProductList.Add(new([], ShopCategoryType.Item.GetMaster().ShopCategoryTypeName, ShopCategoryType.Item));
    }

    public async Task UpdateShopItemList()
    {
        var response = await ShopItemUserCaseFactory.Create().GetShopListAsync();
        ShopItemListViewModal = response.ShopItems is { Length: > 0 } items ? new(items) : null;
    }
}

/// <summary>One tab. Only those with products for money have a list here.</summary>
public sealed class ShopProductItemListViewModel(PurchaseItem[] products, string label, ShopCategoryType categoryType)
{
    /// <summary>Sold-out packs come last.</summary>
    public ProductItemViewModel[] DataList { get; } =
    [
        .. products.Where(ProductItemHelper.IsVisibleItem).Select(static product => new ProductItemViewModel(product))
            .OrderBy(static item => item.Product.ShopProductType == ShopProductType.ItemPack && item is { IsShowLimitTimes: true, CanPurchaseItem: false })
            .ThenByDescending(static item => item.Product.Priority),
    ];

    public string Label { get; } = label;
    public ShopCategoryType CategoryType { get; } = categoryType;

    /// <summary>Something here can be taken for nothing.</summary>
    public bool IsBadge { get; } = products.Any(static product => product.IsBadge);
    public ReactiveValue<bool> IsSelected { get; } = new();

    /// <summary>A product was tapped.</summary>
    public Subject<ProductItemViewModel> OnSelect { get; } = new();
}

/// <summary>The season pass as the shop praises it.</summary>
public sealed class ShopMissionPassViewModel(MissionPassShopViewResourceMaster master)
{
    public string ResourceName { get; } = master.ResourceName;
    public DateTime EndAt { get; } = master.EndAt;

    /// <summary>The player wants it.</summary>
    public Subject<Unit> OnSelect { get; } = new();
}
