/*
 * Checks what the shop works out for display: discounted prices, the order of items and packs,
 * limit and reset texts, and the popup for a product that cannot be bought. The price and limit
 * tests build view models straight from data. The tab test has to log in and start the store
 * listener first, because the tab leaves out products the store does not know. The error test
 * holds its task open while the popup shows, closes the popup and then reads the answer.
 */
using Api.Purchase.List;
using Api.ShopItem.List;
using Kelm.Core.Utils;
using Kelm.Scene.Shop;
using Kelm.Scene.Shop.Item;
using Kelm.Scene.Shop.ViewModel;
using Kelm.UseCase;
using static Tests.PopupStage;

namespace Tests;

public sealed class ShopTests : IDisposable
{
    const string Crystals = "kelm.crystal.1";

    readonly PlayedDevice _device = new();
    readonly IDisposable _useCases = UseCaseInitializer.Initialize();

    public void Dispose()
    {
        _useCases.Dispose();
        _device.Dispose();
    }

    /// <summary>
    /// A fraction is rounded up: 250 at 15 percent off is 212.5 and costs 213, and 1 at 99 percent
    /// off still costs 1. The largest uint must come through unchanged, which multiplying by 100 in
    /// 32 bits would spoil.
    /// </summary>
    [Theory]
    [InlineData(100, 30, 70)]
    [InlineData(100, 40, 60)]
    [InlineData(250, 15, 213)]
    [InlineData(1, 99, 1)]
    [InlineData(uint.MaxValue, 0, uint.MaxValue)]
    public void A_discount_is_rounded_in_whole_crystals(uint price, uint discount, uint paid) =>
        Assert.Equal(paid, new ShopItemViewModal(new() { Price = price, Discount = discount }).GetDiscountPrice());

    [Fact]
    public void Items_that_are_gone_for_good_come_last_and_those_that_come_again_keep_their_place()
    {
        // A lower id gets a higher priority. Ids must not go above 10, where the unsigned
        // subtraction would wrap.
        ShopItemData Item(uint id, uint limit, uint remain, ShopItemLimitResetType reset) =>
            new() { Id = id, LimitCount = limit, RemainCount = remain, LimitResetType = reset, Priority = 10 - id };

        var list = new ShopItemListViewModal(
        [
            Item(1, 2, 0, ShopItemLimitResetType.None), Item(4, 0, 0, ShopItemLimitResetType.None),
            Item(2, 3, 0, ShopItemLimitResetType.Daily), Item(3, 3, 1, ShopItemLimitResetType.None),
        ]);
        // Item 1 is used up and does not reset, so it goes last despite its top priority. Item 2
        // is used up too but resets daily. Item 4 has limit 0, which means no limit, so its 0
        // remaining does not count as sold out.
        Assert.Equal([2u, 3u, 4u, 1u], list.ShopItemDataList.Select(static item => item.ShopItemData.Id));
        Assert.Equal(["毎日3回購入可能", null, null, null], list.ShopItemDataList.Select(static item => item.GetLimitTimesText()));
        Assert.Equal("購入回数上限に達しました", list.ShopItemDataList[0].GetRemainTimesText());
    }

    /// <summary>
    /// Units are cut off, not rounded: 1800 minutes are 30 hours and read as 1 day, and 90 minutes
    /// read as 1 hour.
    /// </summary>
    [Theory]
    [InlineData(30 * 60, "1日後購入回数リセット")]
    [InlineData(90, "1時間後購入回数リセット")]
    [InlineData(59, "59分後購入回数リセット")]
    public void The_time_until_a_limit_begins_anew_is_told_in_its_largest_unit(int minutes, string text) =>
        Assert.Equal(text, new ShopItemViewModal(new() { LimitResetAt = TimeUtility.UnixTimeNow + minutes * 60 }).GetLimitResetAtText());

    [Fact]
    public void A_tab_shows_what_the_store_knows_with_sold_out_packs_at_its_end()
    {
        PlayedDevice.LogIn();
        Finish(ShopHelper.Instance.InitializeStoreListenerAsync());
        PurchaseItem Pack(uint priority, uint price, uint limit, uint remain, string id = Crystals, ShopProductType type = ShopProductType.ItemPack) =>
            new() { ProductId = id, Price = price, Priority = priority, TimesLimit = limit, TimesRemain = remain, ShopProductType = type };

        PurchaseItem[] products =
            [Pack(9, 120, 3, 0), Pack(1, 0, 0, 0), Pack(2, 120, 3, 1), Pack(8, 120, 0, 0, "unknown"), Pack(5, 120, 3, 0, type: ShopProductType.Crystal)];
        var tab = new ShopProductItemListViewModel(products, "", ShopCategoryType.ItemPack);
        // Priority 8 drops out because the store does not know its id. The pack with 9 is sold out
        // and goes last, while the Crystal product with 5 also has none left and keeps its place.
        Assert.Equal([5u, 2u, 1u, 9u], tab.DataList.Select(static item => item.Product.Priority));
        Assert.Equal(["¥120", "¥120", "無料", "¥120"], tab.DataList.Select(static item => ProductItemHelper.GetPriceValue(item.Product)));
        Assert.False(tab.IsBadge);
    }

    [Theory]
    [InlineData(PurchaseErrorFlag.OverPurchaseCount, ShopProductType.Crystal, "購入回数上限を超えているため\n購入できませんでした")]
    [InlineData(PurchaseErrorFlag.OverPurchaseCount, ShopProductType.TermItemPack, "購入済みのため\n購入できませんでした")]
    [InlineData(PurchaseErrorFlag.OverMaxCurrency, ShopProductType.Crystal, "クリスタルの所持数が上限に達しているため\n購入できませんでした")]
    [InlineData(PurchaseErrorFlag.OverEndAt, ShopProductType.Crystal, "販売期間の終了した商品のため\n購入できませんでした")]
    [InlineData(PurchaseErrorFlag.BirthDayUnRegistered, ShopProductType.Crystal, "誕生日が登録されていません")]
    [InlineData(PurchaseErrorFlag.ServerVerifyFailed, ShopProductType.Crystal, null)]
    public void A_product_that_cannot_be_bought_says_why(PurchaseErrorFlag flag, ShopProductType type, string? text)
    {
        var answer = ShopHelper.Instance.HasPurchaseErrorAsync(flag, new(new() { ShopProductType = type }));
        // The popup holds the answer back until it is closed, so it must be tapped away before
        // Finish. ServerVerifyFailed shows no popup and answers false.
        if (text != null)
        {
            Settle();
            Assert.Contains(text, Texts);
            TapOutside();
        }
        Assert.Equal(text != null, Finish(answer));
    }
}
