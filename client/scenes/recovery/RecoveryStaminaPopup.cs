/*
 * Runs the recovery of AP from the offer to the result. ShowRecoveryStaminaPopupAsync fetches the
 * offer, wraps it in a view model and waits for the popup's task id, which decides between
 * recovering, going to the shop and doing nothing. The same view model then serves the result
 * popup, so both popups start from the balances and AP taken at its construction. RemainCount is
 * the value that the helper changes in between.
 */
using Kelm.Core.UI.Popup;
using Kelm.Presentation;
using Kelm.Scene.Shop;
using Kelm.UIParts.Currency;
using Kelm.UIParts.Popup;
using Kelm.UseCase.Recovery;
using Kelm.UseCase.UserStatus;

namespace Kelm.Popup.RecoveryStamina;

[MasterStringHolder]
public static class RecoveryStaminaStrings
{
    public static readonly MasterString Title = "AP回復確認";
    public static readonly MasterString NotEnough = "クリスタルが不足しています。";
    public static readonly MasterString MaxStaminaOver = "APが回復上限を超えています。";
    public static readonly MasterString LimitOver = "本日の回復可能回数が不足しています。";
    public static readonly MasterString NoOffer = "いまはAPを回復できません。";
    /// <summary>
    /// {0} is the price and {1} the AP gained. The free texts get the same two arguments and leave
    /// out {0}.
    /// </summary>
    public static readonly MasterString Confirm = "クリスタルを{0:#,##0}個消費してAPを{1}回復しますか？";
    public static readonly MasterString Result = "クリスタルを{0:#,##0}個消費してAPを{1}回復しました。";
    public static readonly MasterString ConfirmFree = "APを{1}回復しますか？";
    public static readonly MasterString ResultFree = "APを{1}回復しました。";
    public static readonly MasterString RecoverCountLabel = "本日の回復可能回数";
    public static readonly MasterString RecoverCountLabelFree = "本日の無料回復可能回数";
    public static readonly MasterString RecoverCount = "{0}/{1}回";
    public static readonly MasterString BuyCrystals = "クリスタル購入";
    public static readonly MasterString SpecifiedCommercial =
        "提供するサービスの分量 ： AP{1}\r\n　　　　サービスの対価 ： クリスタル{0}個\r\n対価の支払い時期・方法 ： 購入時・所持クリスタルによるお支払い\r\n"
        + "　　　　　　　提供時期 ： 即時　　<color=#da2963>※購入後のキャンセル・解除はできません";
}

/// <summary>Offers the player the best way to win back AP.</summary>
public static class RecoveryStaminaPopupHelper
{
    /// <summary>
    /// For callers that don't wait for the outcome.
    /// </summary>
    public static void ShowRecoveryStaminaPopup(bool isShowGlobalMenu) => ShowRecoveryStaminaPopupAsync(isShowGlobalMenu).Forget();

    /// <param name="isShowGlobalMenu">Passed on to the shop, if the player goes there for crystals.</param>
    public static async Task ShowRecoveryStaminaPopupAsync(bool isShowGlobalMenu)
    {
        var useCase = RecoveryUseCaseFactory.Create();
        // Having no offer is a normal case and ends with a notice.
        if (useCase.GetRecoveryInfo(RecoveryCategory.Stamina) is not { } info)
        {
            await CommonPopup.ShowNoticeAsync(RecoveryStaminaStrings.NoOffer);
            return;
        }
        var viewModel = new RecoveryStaminaPopupViewModel(info);
        // An id other than these two matches no case, and nothing is done.
        switch (await RecoveryStaminaPopup.ShowAsync(viewModel))
        {
            case RecoveryStaminaPopup.YesTaskId:
                await useCase.RecoveryStaminaAsync(info);
                // Brings the count up to date for the result popup without fetching the offer
                // again. The test matters: without a limit RemainCount is 0, and taking 1 from a
                // uint 0 would give 4294967295.
                if (!viewModel.IsUnlimited) viewModel.RemainCount--;
                await RecoveryStaminaResultPopup.ShowAsync(viewModel);
                break;
            case RecoveryStaminaPopup.GoShopTaskId:
                using (PopupUtility.MakeWay()) // the question of an automatic run still waits
                    await ShopPresenter.ShowModuleAsync(new(isShowGlobalMenu, ShopCategoryType.Crystal));
                break;
        }
    }
}

/// <summary>What winning back AP costs, and how much there will be.</summary>
public sealed class RecoveryStaminaPopup : DefaultPopupContentBase<RecoveryStaminaPopup, RecoveryStaminaPopupViewModel>
{
    /// <summary>
    /// The ids link a button added in InitializeAsync to a case in the helper's switch, so they
    /// have to differ from each other and from what the other buttons yield.
    /// </summary>
    public const int YesTaskId = 1;
    public const int GoShopTaskId = 2;

    /// <summary>The player can't hold as much, whatever his own maximum is.</summary>
    const uint TooMuchStamina = 1000;

    readonly RichLabel _consumeText = null!, _recoveryCountLabel = null!, _recoveryCountText = null!;
    readonly CurrencyConsumeView _currencyView = null!;
    readonly RichLabel _staminaText = null!, _afterStaminaText = null!, _errorText = null!, _specifiedCommercialText = null!;
    readonly SceneObject _recoveryCount = null!, _errorHolder = null!;

    public override async Task InitializeAsync(RecoveryStaminaPopupViewModel viewModel)
    {
        var info = viewModel.Info;
        PopupFrame.SetTitle(RecoveryStaminaStrings.Title);
        PopupFrame.AddCloseTask(NewDay.WaitAsync(DestroyToken)); // today there is another offer
        _consumeText.Text = (viewModel.IsDia ? RecoveryStaminaStrings.Confirm : RecoveryStaminaStrings.ConfirmFree).Format(info.Cost, info.RecoveryAmount);
        viewModel.ShowCount(_recoveryCount, _recoveryCountLabel, _recoveryCountText);
        // Has to come before IsEnough is read further down, since it fills the view that answers
        // it.
        viewModel.ShowCurrency(_currencyView);
        _specifiedCommercialText.Object.IsOn = viewModel.IsDia;
        _specifiedCommercialText.Text = RecoveryStaminaStrings.SpecifiedCommercial.Format(info.Cost, info.RecoveryAmount);
        _staminaText.Text = UserStatusStrings.Stamina.Format(viewModel.CurrentStamina);
        _afterStaminaText.Text = UserStatusStrings.Stamina.Format(viewModel.AfterStamina);

        await AddButtonAsync(PopupButtonData.Cancel);
        // IsDia is tested first because ShowCurrency leaves the view unfilled for other cost
        // types, and its IsEnough would say nothing about this offer.
        var isTooExpensive = viewModel.IsDia && !_currencyView.IsEnough;
        // The first reason that applies wins: the price, then the AP cap, then the daily limit.
        // With 950 AP and a gain of 50 the sum of 1000 is already refused, while 999 passes.
        // IsUnlimited is asked before RemainCount, which is 0 without a limit as well.
        var error = isTooExpensive ? RecoveryStaminaStrings.NotEnough
            : viewModel.AfterStamina >= TooMuchStamina ? RecoveryStaminaStrings.MaxStaminaOver
            : !viewModel.IsUnlimited && viewModel.RemainCount == 0 ? RecoveryStaminaStrings.LimitOver
            : null;
        _errorHolder.IsOn = error != null;
        if (error != null) _errorText.Text = error;
        // Missing crystals open the way to the shop, another error adds no button beside Cancel,
        // and no error adds Yes. So recovery can't be chosen while an error is shown.
        if (isTooExpensive) await AddButtonAsync(PopupButtonData.Decision(RecoveryStaminaStrings.BuyCrystals), GoShopTaskId);
        else if (error == null) await AddButtonAsync(PopupButtonData.Yes, YesTaskId);
    }
}

/// <summary>How much AP the player has now.</summary>
public sealed class RecoveryStaminaResultPopup : DefaultPopupContentBase<RecoveryStaminaResultPopup, RecoveryStaminaPopupViewModel>
{
    readonly RichLabel _consumeText = null!, _recoveryCountLabel = null!, _recoveryCountText = null!, _staminaText = null!;
    readonly SceneObject _recoveryCount = null!;
    readonly CurrencyConsumeView _currencyView = null!;

    public override async Task InitializeAsync(RecoveryStaminaPopupViewModel viewModel)
    {
        PopupFrame.SetTitle(RecoveryStaminaStrings.Title);
        _consumeText.Text = (viewModel.IsDia ? RecoveryStaminaStrings.Result : RecoveryStaminaStrings.ResultFree)
            .Format(viewModel.Info.Cost, viewModel.Info.RecoveryAmount);
        viewModel.ShowCount(_recoveryCount, _recoveryCountLabel, _recoveryCountText);
        // Works from the balances before the purchase and the same price, so it shows the same
        // step as the question did.
        viewModel.ShowCurrency(_currencyView);
        // The sum worked out before the recovery, not a value read afterwards.
        _staminaText.Text = UserStatusStrings.Stamina.Format(viewModel.AfterStamina);
        await AddButtonAsync(PopupButtonData.Close);
    }
}

public sealed class RecoveryStaminaPopupViewModel
{
    /// <summary>
    /// Kept as plain numbers from the time of the offer, so the purchase doesn't move them before
    /// the result popup is drawn.
    /// </summary>
    readonly uint _freeCurrency, _paymentCurrency;

    public RecoveryStaminaPopupViewModel(RecoveryInfo info)
    {
        Info = info;
        // A limit of 3 with 1 used leaves 2; Math.Min keeps a count above the limit from wrapping
        // and gives 0. A limit of 0 gives 0 too, though it stands for no limit, so IsUnlimited has
        // to be asked first.
        RemainCount = info.TimesLimit - Math.Min(info.TimesLimit, info.RecoveryCount);
        // Without a stamina value the player counts as having 0. With 20 AP and a gain of 60,
        // AfterStamina becomes 80.
        CurrentStamina = UserStatus.Stamina.Value?.Current ?? 0;
        AfterStamina = CurrentStamina + info.RecoveryAmount;
        (_freeCurrency, _paymentCurrency) = (UserStatus.FreeCurrency.Value, UserStatus.PaymentCurrency.Value);
    }

    public RecoveryInfo Info { get; }
    public uint RemainCount { get; set; }
    /// <summary>
    /// Set by an initializer, which runs before the constructor's body, where it is already read.
    /// </summary>
    public ReactiveUserStatusModel UserStatus { get; } = UserStatusUseCaseFactory.Create().Get();
    public uint CurrentStamina { get; }
    public uint AfterStamina { get; }
    /// <summary>
    /// Decides between the crystal and the free texts, and whether the currency is shown.
    /// </summary>
    public bool IsDia => Info.CostType is CostType.PaymentDia or CostType.FreeDia;

    /// <summary>As often as the player can pay.</summary>
    public bool IsUnlimited => Info.TimesLimit == 0;

    public string RecoveryCountLabel => IsDia ? RecoveryStaminaStrings.RecoverCountLabel : RecoveryStaminaStrings.RecoverCountLabelFree;
    public string RecoveryCountText => RecoveryStaminaStrings.RecoverCount.Format(RemainCount, Info.TimesLimit);

    internal void ShowCount(SceneObject row, RichLabel label, RichLabel count)
    {
        // The texts are set even for a hidden row, where the count would read 0/0.
        row.IsOn = !IsUnlimited;
        (label.Text, count.Text) = (RecoveryCountLabel, RecoveryCountText);
    }

    /// <summary>From what he had before to what he has after, in both popups.</summary>
    internal void ShowCurrency(CurrencyConsumeView view)
    {
        // A price of 50 becomes (50, 0) for FreeDia and (0, 50) otherwise. The second pair counts
        // for PaymentDia alone, since the view isn't updated for other types.
        var (free, paid) = Info.CostType == CostType.FreeDia ? ((int)Info.Cost, 0) : (0, (int)Info.Cost);
        view.Object.IsOn = IsDia;
        if (IsDia) view.UpdateView(_freeCurrency, _paymentCurrency, free, paid);
    }
}
