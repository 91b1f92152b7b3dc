/*
 * Shows what a product for money contains before it is bought, with the legal text that belongs to
 * it. InitializeAsync fills one of two layouts: term packs list what comes at once apart from what
 * comes daily, and other products show a single grid. GetLegalText picks the text and Format fills
 * it. The popup doesn't buy anything itself; the decision button answers with YesTaskId, and the
 * purchase is left to the caller.
 */
using Kelm.Core.Utils;
using Kelm.Scene.Shop;
using Kelm.UIParts.Popup;
using Kelm.UIParts.Reward;
using Kelm.UIParts.Scroll;
using Vintrel.List;

namespace Kelm.Popup.PurchaseProductConfirm;

/// <summary>
/// Texts that go through the popup's Format share one argument list: {0} free crystals, {1} start
/// of sale, {2} end of sale, {3} number of days. Each uses only the places it needs, so the numbers
/// must not be closed up.
/// </summary>
[MasterStringHolder]
public static class PurchaseProductConfirmPopupStrings
{
    const string Payment = "対価の支払い時期・方法　：　プラットフォーム提供の支払い方法に準ずる\n　　　　　　　提供時期　：　即時　<color=#da2963>※購入後のキャンセル解除はできません</color>";
    const string SaleTerm = "\n　　　　　　　提供期間　：　{1:yyyy.MM.dd HH:mm}〜{2:yyyy.MM.dd HH:mm}";
    const string Days = "\n　　　　　　　提供期間　：　ご購入から{3:#,##0}日間";

    public static readonly MasterString PopupTitle = "詳細";
    public static readonly MasterString ItemCount = "x {0:#,##0}";
    public static readonly MasterString Empty = "";
    public static readonly MasterString SpecifiedCommercial = Payment;
    /// <summary>
    /// For {0}, Format prefers the free crystals among the extra rewards and falls back to the
    /// daily ones of a term pack. With none extra and 50 a day it reads 50.
    /// </summary>
    public static readonly MasterString SpecifiedCommercialWithService = "提供するサービスの分量　：　上記アイテム、及び1日1回{0:#,##0}クリスタル付与（無償）\n" + Payment;
    public static readonly MasterString SpecifiedCommercialHasAtTerm = Payment + SaleTerm;
    public static readonly MasterString SpecifiedCommercialHasAtTermWithService = Payment + SaleTerm;
    public static readonly MasterString SpecifiedCommercialHasTerm = Payment + Days;
    public static readonly MasterString SpecifiedCommercialHasTermWithService = Payment + Days;
    /// <summary>
    /// Appended after formatting, so a placeholder in here would appear as written.
    /// </summary>
    public static readonly MasterString SendPresentBoxWithStaminaItem = "\n※AP回復アイテムは即時プレゼントボックスに入ります";
    public static readonly MasterString SpecifiedCommercialFree = "※購入したアイテムは即時プレゼントボックスに入ります";
    public static readonly MasterString PurchaseButton = "購入する";
    /// <summary>
    /// {3} is right although it stands alone: for a pack of 30 days that argument is 30, while {0}
    /// would give the crystals.
    /// </summary>
    public static readonly MasterString TermsDailyRewardListLabel = "｜{3:#,##0}日間毎日";
}

/// <summary>Everything that a purchase brings, and what the law wants to be said of it.</summary>
public sealed class PurchaseProductConfirmPopup : YesNoPopupContentBase<PurchaseProductConfirmPopup, ProductItemViewModel>
{
    readonly ProductItemView _productItemView = null!;
    readonly PurchaseProductConfirmPopupListView _rewardListView = null!;
    readonly SceneObject _termsRewardListView = null!;
    readonly PurchaseProductConfirmPopupItemView _termsRewardItemView = null!, _termsDailyRewardItemView = null!;
    readonly Transform _termsRewardList = null!, _termsDailyRewardList = null!;
    readonly RichLabel _termsDailyRewardListLabel = null!, _specifiedCommercialText = null!;

    public override async Task InitializeAsync(ProductItemViewModel viewModel)
    {
        var product = viewModel.Product;
        PopupFrame.SetTitle(PurchaseProductConfirmPopupStrings.PopupTitle);
        await _productItemView.InitializeAsync(viewModel);

        var isTerms = product.ShopProductType == ShopProductType.TermItemPack;
        // Exactly one of the two layouts is visible.
        _rewardListView.Object.IsOn = !isTerms;
        _termsRewardListView.IsOn = isTerms;
        if (isTerms)
        {
            _termsDailyRewardListLabel.Text = Format(PurchaseProductConfirmPopupStrings.TermsDailyRewardListLabel, viewModel);
            Fill(_termsRewardItemView, _termsRewardList, product.RewardDataList);
            Fill(_termsDailyRewardItemView, _termsDailyRewardList, product.TermItemPackRewardDataList);
        }
        else
        {
            _rewardListView.Initialize(default);
            // Main rewards come first, extra ones after them, and a missing list counts as empty:
            // two main and one extra make three rows.
            _rewardListView.SetList([.. product.RewardDataList ?? [], .. product.ExtraRewardDataList ?? []]);
        }

        _specifiedCommercialText.Text = Format(GetLegalText(product), viewModel);
        // The comparison with true is needed because a missing reward list yields null. Free
        // products skip the note, as their own text can already speak of the present box.
        if (product.Price != 0 && product.RewardDataList?.Any(static reward => reward.RewardType == RewardType.Stamina) == true)
            _specifiedCommercialText.Text += PurchaseProductConfirmPopupStrings.SendPresentBoxWithStaminaItem;
        await AddButtonAsync(PopupButtonData.Cancel);
        await AddButtonAsync(PopupButtonData.Decision(PurchaseProductConfirmPopupStrings.PurchaseButton), YesTaskId);
    }

    /// <summary>
    /// The template stays hidden and serves only for cloning; each copy is switched on once it has
    /// its data. Copies are added without removing earlier ones, so this expects an empty list.
    /// Missing rewards leave it empty.
    /// </summary>
    static void Fill(PurchaseProductConfirmPopupItemView template, Transform list, RewardData[]? rewards)
    {
        template.Object.IsOn = false;
        foreach (var reward in rewards ?? [])
        {
            var item = template.Clone(list);
            item.UpdateData(reward);
            item.Object.IsOn = true;
        }
    }

    /// <summary>
    /// Without a known type, a free product gets the note about the present box and a paid one an
    /// empty text.
    /// </summary>
    static MasterString GetLegalText(Api.Purchase.List.PurchaseItem product) => product.SpecifiedCommercialType switch
    {
        SpecifiedCommercialType.SpecifiedCommercial => PurchaseProductConfirmPopupStrings.SpecifiedCommercial,
        SpecifiedCommercialType.SpecifiedCommercialWithService => PurchaseProductConfirmPopupStrings.SpecifiedCommercialWithService,
        SpecifiedCommercialType.SpecifiedCommercialHasAtTerm => PurchaseProductConfirmPopupStrings.SpecifiedCommercialHasAtTerm,
        SpecifiedCommercialType.SpecifiedCommercialHasAtTermWithService => PurchaseProductConfirmPopupStrings.SpecifiedCommercialHasAtTermWithService,
        SpecifiedCommercialType.SpecifiedCommercialHasTerm => PurchaseProductConfirmPopupStrings.SpecifiedCommercialHasTerm,
        SpecifiedCommercialType.SpecifiedCommercialHasTermWithService => PurchaseProductConfirmPopupStrings.SpecifiedCommercialHasTermWithService,
        _ => product.Price == 0 ? PurchaseProductConfirmPopupStrings.SpecifiedCommercialFree : PurchaseProductConfirmPopupStrings.Empty,
    };

    /// <summary>Free crystals a day, the first and the last moment of the sale, and for how many days the pack pays.</summary>
    static string Format(MasterString text, ProductItemViewModel viewModel) => text.Format(
        viewModel.FreeCurrencyRewardNum != 0 ? viewModel.FreeCurrencyRewardNum : viewModel.FreeCurrencyTermItemPackRewardNum,
        TimeUtility.FromUnixTimeToLocalTime(viewModel.Product.StartAt), TimeUtility.FromUnixTimeToLocalTime(viewModel.Product.EndAt),
        viewModel.Product.DailyBonusCount);
}

public sealed class PurchaseProductConfirmPopupListView : VerticalGridListManager<PurchaseProductConfirmPopupItemView, RewardData>;

/// <summary>
/// Serves both as a row of the grid and as the template that Fill clones, so UpdateData must not
/// rely on a list around it.
/// </summary>
public sealed class PurchaseProductConfirmPopupItemView : ListItemViewAnimation<RewardData>
{
    readonly RewardIconView _rewardIconView = null!;
    readonly RichLabel _itemNameText = null!, _itemCountText = null!;

    public override void UpdateData(RewardData reward)
    {
        _rewardIconView.UpdateView(reward);
        // The name comes without its number because the count has its own label.
        _itemNameText.Text = reward.GetNameWithoutNum();
        _itemCountText.Text = PurchaseProductConfirmPopupStrings.ItemCount.Format(reward.RewardNum);
    }
}
