/*
 * Runs purchases through the shop use case on a played device, from login to the reward in the
 * player's balance. OpenShop brings a test to the point where buying is possible, and Finish
 * drives a task on the game loop until it ends. Failures are staged in two places: _device.Answer
 * replaces a server reply, and PurchaseStoreInteractor.CreateStore can be swapped for one that
 * makes a ClosedStore, which refuses, defers or stays silent. Either must be set before the step
 * it is meant to affect, and Dispose puts the static store factory back.
 */
using Kelm.UseCase.Badge;
using Kelm.UseCase.Login;
using Kelm.UseCase.Present;
using Kelm.UseCase.Purchase;
using Kelm.UseCase.UserStatus;
using Vintrel.Input;

namespace Tests;

public sealed class PurchaseTests : IDisposable
{
    const string Crystals = "kelm.crystal.1";

    readonly PlayedDevice _device = new();
    /// <summary>
    /// Taken before a test can swap the static factory, so that Dispose can restore it and a
    /// ClosedStore does not leak into the next test.
    /// </summary>
    readonly Func<Api.Purchase.List.PurchaseItem[], IStore> _createStore = PurchaseStoreInteractor.CreateStore;
    readonly IDisposable _useCases = Kelm.UseCase.UseCaseInitializer.Initialize();

    static uint Paid => UserStatusUseCaseFactory.Create().Get().PaymentCurrency.Value;

    public void Dispose()
    {
        PurchaseStoreInteractor.CreateStore = _createStore;
        _useCases.Dispose();
        _device.Dispose();
        InputBlockController.ForceRelease(); // a test may end with a popup still opening
    }

    static T Finish<T>(Task<T> task)
    {
        // A failure has to come out of Run: Result would wrap it in an AggregateException, which
        // the ThrowsAny<OperationCanceledException> below would not accept.
        GameLoop.Run(task);
        return task.Result;
    }

    IPurchaseStoreUseCase OpenShop()
    {
        var shop = PurchaseStoreUseCaseFactory.Create();
        // Login comes first, then the birthday, then the store listener; a null result from the
        // listener ends the test at once.
        GameLoop.Run(UserLoginUseCaseFactory.Create().LoginAsync());
        Finish(new Api.Purchase.Register.Request { Birthday = "1990-1-1" }.ConnectAsync()); // the shop asks before anything can be bought
        Assert.NotNull(Finish(shop.InitStoreListenerAsync()));
        return shop;
    }

    [Fact]
    public void What_is_paid_for_is_handed_over_and_can_be_bought_again()
    {
        var shop = OpenShop();
        Assert.Equal("¥120", shop.GetStoreProduct(Crystals)!.LocalizedPriceString);
        Assert.Equal(100u, Assert.Single(Finish(shop.PurchaseAsync(Crystals))!).Reward.RewardNum);
        Finish(shop.PurchaseAsync(Crystals));
        // The balance starts at 3000 and each of the two purchases adds 100.
        Assert.Equal(3200u, Paid);
        PopupStage.Settle();
        Assert.Empty(PopupStage.Frames);
        // Null, not an empty list, is the reply when nothing paid for is still waiting.
        Assert.Null(Finish(shop.SendPendingAsync()));
    }

    [Fact]
    public void Free_items_need_no_name_in_the_store()
    {
        // A null answer leaves the request to its usual handling, so login and birthday
        // registration still work. There are two free items because they share the same unset
        // ProductId, which would clash if they were keyed by it.
        _device.Answer = static request => request is Api.Purchase.List.Request
            ? new Api.Purchase.List.Response
            {
                PurchaseItems = [new() { FreeRewardItemId = 1 }, new() { FreeRewardItemId = 2 }, new() { ProductId = Crystals, Price = 120 }],
            }
            : null;
        Assert.Equal("¥120", OpenShop().GetStoreProduct(Crystals)!.LocalizedPriceString);
    }

    [Fact]
    public void What_was_paid_for_when_the_connection_broke_is_handed_over_after_the_next_start()
    {
        var shop = OpenShop();
        // Breaks the connection at the receipt, after the store has sold: the purchase stays
        // pending and the balance stays at 3000.
        _device.Answer = static request => request is Api.Purchase.Receipt.Request ? throw new OperationCanceledException() : null;
        Assert.ThrowsAny<OperationCanceledException>(() => Finish(shop.PurchaseAsync(Crystals)));
        // Lifted before the restart, or the pending receipt would fail again.
        _device.Answer = static _ => null;

        _device.Restart();
        // The restarted game needs its use cases set up anew. This set is disposed at the end of
        // the method, ahead of the one in the field.
        using var _ = Kelm.UseCase.UseCaseInitializer.Initialize();
        shop = OpenShop();
        Assert.Equal(3000u, Paid);
        Assert.Single(Finish(shop.SendPendingAsync())!);
        Assert.Equal(3100u, Paid);
        Assert.Null(Finish(shop.SendPendingAsync()));
    }

    /// <summary>It is the server's refusal that the player reads.</summary>
    [Fact]
    public void What_is_bought_on_a_full_disk_reaches_the_server_and_is_handed_over_when_there_is_room()
    {
        var shop = OpenShop();
        // A directory under the name of the file to be written makes the write fail, as a full
        // disk would.
        var inTheWay = Directory.CreateDirectory(Path.Combine(Folders.Persistent, "preferences.json.new"));
        Assert.ThrowsAny<Exception>(() => Finish(shop.PurchaseAsync(Crystals)));
        Assert.Contains(_device.Calls, static call => call is Api.Purchase.Receipt.Request);
        inTheWay.Delete();
        // Two attempts but one hand-over: the balance ends at 3100, not 3200.
        Assert.Single(Finish(shop.PurchaseAsync(Crystals))!);
        Assert.Equal(3100u, Paid);
    }

    [Theory]
    [InlineData(PurchaseFailureReason.UserCancelled, "購入がキャンセルされました")]
    [InlineData(PurchaseFailureReason.PaymentDeclined, "購入に失敗しました")]
    [InlineData(null, "お支払いを完了させてから\n再起動をしてください")]
    public void The_player_hears_why_the_store_did_not_sell(PurchaseFailureReason? reason, string text)
    {
        _device.Allow("Purchase");
        // Has to be in place before OpenShop, which starts the listener on the store made here. A
        // null reason makes ClosedStore defer the payment instead of failing it, which is the
        // third case.
        PurchaseStoreInteractor.CreateStore = items => new ClosedStore(new SimulatedStore(items), reason);
        var shop = OpenShop();
        Assert.Null(Finish(shop.PurchaseAsync(Crystals)));
        PopupStage.Settle();
        Assert.Contains(text, PopupStage.Texts);
        Assert.DoesNotContain(_device.Calls, static call => call is Api.Purchase.Receipt.Request);
    }

    [Fact]
    public void The_player_may_stop_waiting_for_a_slow_store_after_ten_seconds()
    {
        PurchaseStoreInteractor.CreateStore = static items => new ClosedStore(new SimulatedStore(items), PurchaseFailureReason.Unknown) { IsSilent = true };
        // Not passed to Finish, because the silent store never answers and the task would not end
        // by itself. The first tap on cancel comes too early and has no effect; after ten seconds
        // of game time the same tap cancels the task.
        var purchase = OpenShop().PurchaseAsync(Crystals);
        PopupStage.Tap("キャンセル");
        PopupStage.Settle();
        Assert.False(purchase.IsCompleted);
        GameLoop.Step(10);
        PopupStage.Tap("キャンセル");
        Assert.True(purchase.IsCanceled);
    }

    [Fact]
    public void A_free_item_waits_among_the_presents_until_it_is_received()
    {
        var shop = OpenShop();
        var badges = BadgeUseCaseFactory.Create().BadgeModel;
        Assert.Equal((0, 1), (badges.CanReceivePresentCount.Value, badges.CanReceiveShopFreeRewardCount.Value));
        var free = Finish(shop.InitStoreListenerAsync())!.PurchaseItems.Single(static item => item.IsBadge);
        Assert.Equal(free.RewardDataList, Finish(shop.PurchaseFreeItemAsync(free))!.Select(static result => result.Reward));
        // The badge has moved from the shop to the presents: the item is claimed, but its reward
        // still waits to be received.
        Assert.Equal((1, 0), (badges.CanReceivePresentCount.Value, badges.CanReceiveShopFreeRewardCount.Value));

        var present = Assert.Single(Finish(new Api.Present.Top.Request().ConnectAsync()).PresentRewards);
        Finish(PresentUseCaseFactory.Create().ReceivePresents([present.PresentId]));
        Assert.Equal(20 + free.RewardDataList[0].RewardNum, UserStatusUseCaseFactory.Create().Get().Money.Value);
    }

    /// <summary>Sells nothing, for a reason, or because the player chose to pay later.</summary>
    sealed class ClosedStore(IStore store, PurchaseFailureReason? reason) : IStore
    {
        /// <summary>
        /// Set by Initialize; a refusal or a deferral before that would hit null.
        /// </summary>
        StoreListener _listener = null!;

        public bool IsSilent { get; init; }
        public IReadOnlyCollection<StoreProduct> Products => store.Products;

        public void Initialize(IEnumerable<(string Id, ProductType Type)> products, StoreListener listener) => store.Initialize(products, _listener = listener);

        public void Purchase(StoreProduct product)
        {
            // Silence goes before the reason, so a reason given together with IsSilent has no
            // effect.
            if (IsSilent) return;
            if (reason is { } why) _listener.OnPurchaseFailed(product, why);
            else _listener.OnPurchaseDeferred(product);
        }

        public void ConfirmPendingPurchase(StoreProduct product) => store.ConfirmPendingPurchase(product);
        public void RestoreTransactions(Action onDone) => store.RestoreTransactions(onDone);
    }
}
