/*
 * Lets the player choose a number of ranks, shows what they bring and cost, and reports the
 * choice. RankUpCount is the one value that drives the popup: the plus and minus buttons change
 * it, and its subscription redraws the texts, the balance and the reward list. On Yes, the count
 * goes out through OnPurchase if the crystals suffice; otherwise the player is asked whether to
 * visit the shop. The purchase itself is left to whoever subscribed to OnPurchase.
 */
using Api.MissionPass.List;
using Kelm.Scene.Shop;
using Kelm.UIParts.Button;
using Kelm.UIParts.Popup;
using Kelm.UIParts.Reward;
using Kelm.UseCase.UserStatus;
using Vintrel.List;

namespace Kelm.Popup.MissionPassConfirmRankUpPopup;

[MasterStringHolder]
public static class MissionPassConfirmRankUpPopupStrings
{
    public static readonly MasterString Title = "確認";
    public static readonly MasterString Confirm = "パスレベルを{0}まで購入すると、以下の報酬を獲得できます";
    public static readonly MasterString Buy = "{0} <size=90%>パスレベル購入する";
    public static readonly MasterString PaymentCurrencyValue = "{0:#,##0}";
    public static readonly MasterString AfterCurrencyEnoughValue = "{0:#,##0}";
    /// <summary>
    /// The balance in another colour, used when it falls below 0: with 250 crystals and 3 ranks it
    /// reads -50.
    /// </summary>
    public static readonly MasterString AfterCurrencyNoEnoughValue = "<color=#da2963>{0:#,##0}";
    public static readonly MasterString PurchaseButtonText = "購入する";
    public static readonly MasterString ConfirmLoadShopTitle = "クリスタル不足確認";
    public static readonly MasterString ConfirmLoadShopMessage = "所持クリスタルが不足しています\nクリスタルを購入しますか？";
}

public sealed class MissionPassConfirmRankUpPopupViewModel
{
    /// <summary>Paid crystals for a rank.</summary>
    public const uint PurchaseCost = 100;

    /// <summary>
    /// The rewards of the whole pass, from which UpdateRewards picks those in the chosen range.
    /// </summary>
    readonly RankReward[] _normalRankRewards, _premiumRankRewards;
    readonly bool _isPremiumPassOpen;

    public MissionPassConfirmRankUpPopupViewModel(
        uint currentRank, uint maxRank, RankReward[] normalRankRewards, RankReward[] premiumRankRewards, bool isPremiumPassOpen)
    {
        (CurrentRank, MaxRank) = (currentRank, maxRank);
        (_normalRankRewards, _premiumRankRewards, _isPremiumPassOpen) = (normalRankRewards, premiumRankRewards, isPremiumPassOpen);
        PaymentCurrency = UserStatusUseCaseFactory.Create().Get().PaymentCurrency;
        // The count is still 0 here, so the list starts empty.
        UpdateRewards();
    }

    public ReadOnlyReactiveValue<uint> PaymentCurrency { get; }
    /// <summary>
    /// Fixed for the life of the popup. The range of rewards and the upper limit of the count both
    /// start from it.
    /// </summary>
    public uint CurrentRank { get; }
    public uint MaxRank { get; }

    /// <summary>What the chosen ranks bring.</summary>
    public RewardInfoViewModel[] Rewards { get; private set; } = [];
    /// <summary>
    /// Starts at 0, which means that nothing is chosen and keeps Yes disabled.
    /// </summary>
    public ReactiveValue<uint> RankUpCount { get; } = new();

    /// <summary>How many ranks the player buys.</summary>
    public Subject<uint> OnPurchase { get; } = new();

    /// <summary>Below 0 when the player can't pay.</summary>
    public int AfterCurrency => (int)PaymentCurrency.Value - (int)(RankUpCount.Value * PurchaseCost);

    /// <summary>
    /// Takes the ranks above the current one up to the chosen one: from rank 12 with a count of 3
    /// these are 13, 14 and 15. Normal rewards come first, then the premium ones if the pass is
    /// open. Entries without a reward or of type None are dropped. Rewards isn't reactive, so this
    /// must be called after the count changes and before the list is filled.
    /// </summary>
    public void UpdateRewards() => Rewards =
    [
        .. _normalRankRewards.Concat(_isPremiumPassOpen ? _premiumRankRewards : [])
            .Where(entry => CurrentRank < entry.Rank && entry.Rank <= CurrentRank + RankUpCount.Value)
            .Select(static entry => entry.Reward).Where(static reward => reward is { RewardType: not RewardType.None })
            .Select(static reward => new RewardInfoViewModel(reward)),
    ];
}

public sealed class MissionPassConfirmRankUpPopupListView : HorizontalGridListManager<RewardInfoListItemView, RewardInfoViewModel>;

/// <summary>Lets the player choose how many ranks to buy.</summary>
public sealed class MissionPassConfirmRankUpPopup : DefaultPopupContentBase<MissionPassConfirmRankUpPopup, MissionPassConfirmRankUpPopupViewModel>
{
    readonly RichLabel _confirmText = null!, _buyText = null!;
    readonly MissionPassConfirmRankUpPopupListView _listView = null!;
    readonly ButtonView _minusButton = null!, _plusButton = null!;
    readonly RichLabel _currentCurrencyText = null!, _afterCurrencyText = null!;

    public override async Task InitializeAsync(MissionPassConfirmRankUpPopupViewModel viewModel)
    {
        PopupFrame.SetTitle(MissionPassConfirmRankUpPopupStrings.Title);
        // Written once, as the choice doesn't alter it; the balance after the purchase is redrawn
        // in Show.
        _currentCurrencyText.Text = MissionPassConfirmRankUpPopupStrings.PaymentCurrencyValue.Format(viewModel.PaymentCurrency.Value);
        await AddButtonAsync(PopupButtonData.Cancel);
        var buy = (await AddButtonAsync(PopupButtonData.Yes)).ButtonView;
        buy.OnClick().Subscribe(_ => Buy(viewModel)).RegisterTo(DestroyToken);

        // Must come before the subscription below, which fills the list right away.
        _listView.Initialize(Unit.Default);
        var count = viewModel.RankUpCount;
        // Also runs on subscribing, so texts and button are set before the first tap.
        count.Subscribe(chosen =>
        {
            // Depends on the count alone. With too few crystals the button stays usable, because
            // Buy then leads to the shop.
            buy.Interactable = chosen != 0;
            Show(viewModel);
        }).RegisterTo(DestroyToken);
        // The upper limit is the number of ranks left: 2 at rank 48 of 50. Taking the smaller of
        // the two ranks first keeps the unsigned subtraction from wrapping, so a rank at or above
        // the maximum gives 0.
        count.ChooseWith(_minusButton, _plusButton, 0, viewModel.MaxRank - Math.Min(viewModel.CurrentRank, viewModel.MaxRank), DestroyToken);
    }

    void Show(MissionPassConfirmRankUpPopupViewModel viewModel)
    {
        // Names the rank to be reached, whereas the line below gives the number of ranks.
        _confirmText.Text = MissionPassConfirmRankUpPopupStrings.Confirm.Format(viewModel.CurrentRank + viewModel.RankUpCount.Value);
        _buyText.Text = MissionPassConfirmRankUpPopupStrings.Buy.Format(viewModel.RankUpCount.Value);
        // A balance of exactly 0 still counts as enough, here as in Buy.
        var left = viewModel.AfterCurrency;
        _afterCurrencyText.Text = (left >= 0 ? MissionPassConfirmRankUpPopupStrings.AfterCurrencyEnoughValue
            : MissionPassConfirmRankUpPopupStrings.AfterCurrencyNoEnoughValue).Format(left);
        viewModel.UpdateRewards();
        _listView.SetList(viewModel.Rewards);
    }

    static void Buy(MissionPassConfirmRankUpPopupViewModel viewModel)
    {
        // Works out the balance at the moment of the tap, from the current crystals and count.
        if (viewModel.AfterCurrency >= 0) viewModel.OnPurchase.OnNext(viewModel.RankUpCount.Value);
        else AskForShopAsync().Forget();
    }

    static async Task AskForShopAsync()
    {
        // The shop opens only after the player has agreed, and isn't waited for.
        if (await CommonPopup.ShowConfirmAsync(MissionPassConfirmRankUpPopupStrings.ConfirmLoadShopTitle,
            MissionPassConfirmRankUpPopupStrings.ConfirmLoadShopMessage, PopupButtonData.Decision(MissionPassConfirmRankUpPopupStrings.PurchaseButtonText)))
            ShopPresenter.ShowModuleAsync(new(true, ShopCategoryType.Crystal)).Forget();
    }
}
