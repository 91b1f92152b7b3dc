/*
 * Plays purchases through the shop's popups on a home stage, tapping as a player would and reading
 * the texts on show. Open starts the store listener and picks a product, ShopHelper or the confirm
 * popup starts a task, and WaitFor runs the game until the expected text appears. Only then is
 * something tapped and the task run to its end for the answer.
 */
using Api.Purchase.List;
using Kelm.Popup.PurchaseProductConfirm;
using Kelm.Scene.Shop;
using Kelm.UseCase.UserStatus;
using MockServer.Local;
using static Tests.PopupStage;

namespace Tests;

/// <summary>From the tapped product to the end of the purchase, or to what stands in its way.</summary>
public sealed class ShopPurchaseTests : IDisposable
{
    readonly HomeStage _stage = new();

    public void Dispose() => _stage.Dispose();

    /// <summary>
    /// Single throws when the list lacks the product or holds it twice, so a wrong id fails here
    /// and not later in a popup.
    /// </summary>
    static PurchaseItem Open(string product) =>
        ShopHelper.Instance.InitializeStoreListenerAsync().RunToEnd().Result!.PurchaseItems.Single(item => item.ProductId == product);

    static void WaitFor(string text) => HomeStage.Until(() => Texts.Any(shown => shown.Contains(text)));

    [Fact]
    public void Before_a_purchase_the_law_has_its_say()
    {
        Open("kelm.crystal.1");
        foreach (var (type, price, text) in new (SpecifiedCommercialType, uint, string)[]
        {
            (SpecifiedCommercialType.SpecifiedCommercial, 120, "即時"),
            (SpecifiedCommercialType.SpecifiedCommercialWithService, 120, "1日1回50クリスタル"),
            (SpecifiedCommercialType.SpecifiedCommercialHasAtTerm, 120, "2024.04.01 09:00〜2024.04.02 09:00"),
            (SpecifiedCommercialType.SpecifiedCommercialHasTerm, 120, "ご購入から6日間"),
            (SpecifiedCommercialType.None, 0, "※購入したアイテムは即時プレゼントボックスに入ります"),
        })
        {
            // StartAt is 2024-04-01 00:00 UTC and EndAt one day later; both are shown as 09:00,
            // nine hours ahead. The stamina reward brings the AP note, but not when the price is
            // 0.
            var answer = PurchaseProductConfirmPopup.ShowAsync(new(new()
            {
                ProductId = "kelm.crystal.1", Price = price, ResourceName = "crystal_1",
                ShopProductType = ShopProductType.TermItemPack, SpecifiedCommercialType = type,
                StartAt = 1711929600, EndAt = 1712016000, DailyBonusCount = 6,
                RewardDataList = [new() { RewardType = RewardType.Stamina, RewardNum = 9 }],
                TermItemPackRewardDataList = [new() { RewardType = RewardType.FreeDia, RewardNum = 50 }],
            }));
            WaitFor(text);
            Assert.Equal(price != 0, Texts.Any(static shown => shown.Contains("※AP回復アイテムは")));
            Assert.Contains("x 50", Texts);
            // A tap outside counts as a no. It also closes this popup before the next case looks
            // for its own text.
            TapOutside();
            Assert.False(answer.RunToEnd().Result);
        }
    }

    /// <summary>5,000 yen a month at fifteen. Up to the last yen they can be spent.</summary>
    [Theory]
    [InlineData(100, true)]
    [InlineData(101, false)]
    public void The_young_can_spend_only_so_much_in_a_month(uint spent, bool isSold)
    {
        ShopHelper.Instance.RegisteredAgeAsync("2009-1-1").RunToEnd().Wait();
        // The product costs ¥4,900: with 100 already spent the month comes to exactly 5,000 and it
        // is sold, with 101 it comes to 5,001 and is refused.
        Spending.Note(spent);
        var purchase = ShopHelper.Instance.PurchaseAsync(new(Open("kelm.crystal.3")));
        WaitFor("購入する");
        Tap("購入する");
        Assert.Equal(isSold, purchase.RunToEnd().Result);
        // The balance starts at 3000 and the product adds 4000.
        Assert.Equal(isSold ? 7000u : 3000u, UserStatusUseCaseFactory.Create().Get().PaymentCurrency.Value);
        if (isSold) return;
        WaitFor("今月の購入額が上限に達しています");
        Assert.Contains(Texts, static text => text.Contains("¥5,000") && text.Contains("¥101") && text.Contains("¥4,900"));
    }

    [Fact]
    public void Who_changes_his_mind_buys_nothing()
    {
        var purchase = ShopHelper.Instance.PurchaseAsync(new(Open("kelm.pack.daily")));
        WaitFor("無料");
        Tap("キャンセル");
        Assert.False(purchase.RunToEnd().Result);
        // Fetched anew, the free pack still carries its badge, so cancelling has not used it up.
        Assert.True(Open("kelm.pack.daily").IsBadge);
    }
}
