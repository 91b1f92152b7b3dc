/*
 * Sells extra plays of a stage for crystals, items or nothing, in a popup where the player picks
 * how many times to buy. The view model reads the offer, the balances and the upper bound in its
 * constructor; amount, price and affordability then follow from Count. The popup subscribes to
 * Count and redraws on a change. Its OK button calls PurchaseAsync, which either sends the player
 * to the shop or makes the purchase, shows a notice and fires OnPurchase for the view that opened
 * the popup.
 */
using Kelm.Core.Property;
using Kelm.Popup.RecoveryStamina;
using Kelm.Presentation;
using Kelm.Scene.Shop;
using Kelm.UIParts.Button;
using Kelm.UIParts.Currency;
using Kelm.UIParts.Popup;
using Kelm.UseCase.Item;
using Kelm.UseCase.Recovery;
using Kelm.UseCase.UserStatus;

namespace Kelm.Popup.RecoveryQuestCountPopup;

[MasterStringHolder]
public static class RecoveryQuestCountPopupStrings
{
    public static readonly MasterString Title = "確認";
    /// <summary>
    /// The three confirm texts are formatted with the same arguments: {0} the price, {1} the plays
    /// gained, {2} the item's name. A text may leave some out, but the numbers have to keep their
    /// meaning.
    /// </summary>
    public static readonly MasterString ConfirmWithCrystal = "クリスタルを<color=#da2963>{0:#,##0}</color>個消費して挑戦回数を{1}回追加します";
    public static readonly MasterString ConfirmWithItem = "{2}を<color=#da2963>{0:#,##0}</color>個消費して挑戦回数を{1}回追加します";
    public static readonly MasterString ConfirmFree = "挑戦回数を{1}回追加します";
    public static readonly MasterString Buy = "{0} <size=90%>回追加する";
    public static readonly MasterString TimesRemainCurrentAndMax = "{0}<size=-10>/{1}";
    public static readonly MasterString NoticeRecoverFinished = "{0}回追加しました";
}

/// <summary>Lets the player win back plays of a stage that can be played only so often.</summary>
public sealed class RecoveryQuestCountPopup : DefaultPopupContentBase<RecoveryQuestCountPopup, RecoveryQuestCountPopupViewModel>
{
    readonly RichLabel _confirmText = null!, _currentText = null!, _afterText = null!, _buyText = null!;
    readonly ButtonView _minusButton = null!, _plusButton = null!;
    readonly CurrencyConsumeView _currencyConsumeView = null!;
    readonly SceneObject _itemConsumeView = null!;
    readonly RichLabel _beforeItemText = null!, _afterItemText = null!;

    public override async Task InitializeAsync(RecoveryQuestCountPopupViewModel viewModel)
    {
        PopupFrame.SetTitle(RecoveryQuestCountPopupStrings.Title);
        PopupFrame.AddCloseTask(NewDay.WaitAsync(DestroyToken)); // the stage has its plays again
        var count = viewModel.Count;
        // The choice runs from 1 to RemainCount.
        count.ChooseWith(_minusButton, _plusButton, 1, viewModel.RemainCount, DestroyToken);

        await AddButtonAsync(PopupButtonData.Cancel);
        var ok = await AddButtonAsync(PopupButtonData.Yes);
        ok.ButtonView.OnClick().Subscribe(_ => viewModel.PurchaseAsync()).RegisterTo(DestroyToken);

        // With a cost type other than FreeDia or Item, both displays stay off.
        _currencyConsumeView.Object.IsOn = viewModel.Info.CostType == CostType.FreeDia;
        _itemConsumeView.IsOn = viewModel.Info.CostType == CostType.Item;
        _currentText.Text = RecoveryQuestCountPopupStrings.TimesRemainCurrentAndMax.Format(viewModel.TimesRemainCount, viewModel.TimesLimitCount);
        _beforeItemText.Text = viewModel.HeldItems.ToString();
        // Comes after the buttons because the handler writes to the OK button. That button is
        // disabled in one case, too few items; with too few crystals it stays usable and leads to
        // the shop.
        count.Subscribe(_ =>
        {
            Refresh(viewModel);
            ok.SetText(viewModel.LacksCrystals ? RecoveryStaminaStrings.BuyCrystals : CommonStrings.PopupButtonOK);
            ok.ButtonView.Interactable = viewModel.IsEnough || viewModel.LacksCrystals;
        }).RegisterTo(DestroyToken);
    }

    void Refresh(RecoveryQuestCountPopupViewModel viewModel)
    {
        var count = viewModel.Count.Value;
        _afterText.Text = RecoveryQuestCountPopupStrings.TimesRemainCurrentAndMax
            .Format(viewModel.TimesRemainCount + viewModel.RecoveryAmount, viewModel.TimesLimitCount);
        _buyText.Text = RecoveryQuestCountPopupStrings.Buy.Format(viewModel.RecoveryAmount);
        // The name is empty unless an item is the price; the texts for the other cost types don't
        // use it.
        _confirmText.Text = viewModel.ConfirmTextFormat.Format(viewModel.ConsumeNum, viewModel.RecoveryAmount, viewModel.ConsumeItemMaster?.Name ?? "");
        // The whole price is passed as the share of free currency, with 0 for the paid one.
        _currencyConsumeView.UpdateView(viewModel.FreeCurrency, viewModel.PaymentCurrency, (int)viewModel.ConsumeNum, 0);
        // Count starts at 1 even if nothing can be bought: 2 held at a price of 3 gives -1 in long
        // arithmetic, shown as 0, where uint would wrap.
        _afterItemText.Text = Math.Max(0, (long)viewModel.HeldItems - viewModel.ConsumeNum).ToString();
    }
}

/// <summary>
/// The offer and the balances are those at construction, so a later popup needs a new view model.
/// The plays left are read from the stage data at each access.
/// </summary>
public sealed class RecoveryQuestCountPopupViewModel
{
    readonly QuestStageData _questStageData;
    readonly IRecoveryUseCase _useCase = RecoveryUseCaseFactory.Create();
    readonly Subject<Unit> _onPurchase = new();

    /// <summary>Only hard stages and those for material have plays to win back.</summary>
    public RecoveryQuestCountPopupViewModel(QuestStageData questStageData)
    {
        _questStageData = questStageData;
        var status = UserStatusUseCaseFactory.Create().Get();
        (FreeCurrency, PaymentCurrency) = (status.FreeCurrency.Value, status.PaymentCurrency.Value);
        // A stage type without a recovery category is refused here, before a popup can be shown
        // for it.
        var category = questStageData.QuestStageId.Type switch
        {
            QuestStageType.Area => RecoveryCategory.AreaQuest,
            QuestStageType.Material => RecoveryCategory.MaterialQuest,
            _ => throw new ArgumentOutOfRangeException(nameof(questStageData), questStageData.QuestStageId.Type, null),
        };
        Info = _useCase.GetRecoveryInfo(category) ?? throw new InvalidOperationException($"There is no {category} recovery.");
        // A limit of 0 means no limit. Otherwise a limit of 5 with 2 used leaves 3; Math.Min keeps
        // 7 used from wrapping below zero and gives 0.
        RemainCount = Info.TimesLimit == 0 ? uint.MaxValue : Info.TimesLimit - Math.Min(Info.TimesLimit, Info.RecoveryCount);
        ConfirmTextFormat = Info.CostType == CostType.Free ? RecoveryQuestCountPopupStrings.ConfirmFree : RecoveryQuestCountPopupStrings.ConfirmWithCrystal;
        // The rest is for payment with an item; in the other cases ConsumeItemMaster stays null
        // and HeldItems 0.
        if (Info.CostType != CostType.Item) return;
        ConfirmTextFormat = RecoveryQuestCountPopupStrings.ConfirmWithItem;
        ConsumeItemMaster = ItemMaster.GetOrDefault(Info.ConsumeItemId);
        HeldItems = UserItemUseCaseFactory.Create().GetNumber(Info.ConsumeItemId);
        // What is held sets the bound: 10 items at 3 each allow 3. Math.Max keeps a cost of 0 from
        // dividing by zero.
        RemainCount = HeldItems / Math.Max(1, Info.Cost);
    }

    public RecoveryInfo Info { get; }
    public uint FreeCurrency { get; }
    public uint PaymentCurrency { get; }
    public MasterString ConfirmTextFormat { get; }
    public ItemMaster? ConsumeItemMaster { get; }

    /// <summary>Of the item that is paid with.</summary>
    public uint HeldItems { get; }

    /// <summary>How many can be bought at most.</summary>
    public uint RemainCount { get; }
    public ReactiveValue<uint> Count { get; } = new(1);

    public uint TimesRemainCount => _questStageData.TimesRemain;
    public uint TimesLimitCount => _questStageData.TimesLimit;
    /// <summary>
    /// An offer of 3 plays for 50, taken twice, gives 6 here and 100 in ConsumeNum.
    /// </summary>
    public uint RecoveryAmount => Info.RecoveryAmount * Count.Value;
    public uint ConsumeNum => Info.Cost * Count.Value;
    public bool HasItem => ConsumeItemMaster != null && RemainCount != 0;
    /// <summary>
    /// Free and paid currency count together. Widened to ulong, 4,000,000,000 plus 500,000,000
    /// doesn't wrap as it would in uint.
    /// </summary>
    public bool IsEnough => Info.CostType == CostType.Item ? HeldItems >= ConsumeNum : (ulong)FreeCurrency + PaymentCurrency >= ConsumeNum;

    /// <summary>The way on leads through the shop.</summary>
    public bool LacksCrystals => !IsEnough && Info.CostType != CostType.Item;

    /// <summary>The stage has its new plays.</summary>
    public Observable<Unit> OnPurchase => _onPurchase;

    /// <summary>
    /// Affordability is read again at the click, since Count may have changed it. The way to the
    /// shop returns without buying and without firing OnPurchase.
    /// </summary>
    public async Task PurchaseAsync()
    {
        if (LacksCrystals)
        {
            ShopPresenter.ShowModuleAsync(new(true, ShopCategoryType.Crystal)).Forget();
            return;
        }
        // Awaited before the notice, so a purchase that throws neither reports success nor fires
        // OnPurchase.
        await _useCase.RecoveryQuestCountAsync(_questStageData, Info, Count.Value);
        CommonPopup.ShowNoticeAsync(RecoveryQuestCountPopupStrings.NoticeRecoverFinished.Format(RecoveryAmount)).Forget();
        _onPurchase.OnNext(Unit.Default);
    }
}
