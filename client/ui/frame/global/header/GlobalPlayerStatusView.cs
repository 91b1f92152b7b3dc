/*
 * Initialize subscribes once to the player's status, and from then on the texts follow it until
 * the component is destroyed. UpdateView only decides which blocks are seen. The two are
 * independent, so a block that was hidden shows the present numbers when it comes back.
 */
using Kelm.Popup.RecoveryStamina;
using Kelm.Scene.Shop;
using Kelm.UIParts.Button;
using Kelm.UseCase.UserStatus;

namespace Kelm.Presentation;

/// <summary>Level, stamina, crystals and money. It follows the player's status by itself.</summary>
public sealed class GlobalPlayerStatusView : Component
{
    readonly RichLabel _levelText = null!;
    readonly Image _expGaugeImage = null!;
    readonly RichLabel? _expLabel;
    readonly SceneObject _stamina = null!;
    readonly RichLabel _staminaText = null!;
    readonly SceneObject _currency = null!;
    readonly RichLabel _currencyText = null!;
    readonly SceneObject _money = null!;
    readonly RichLabel _moneyText = null!;
    readonly ButtonView _staminaChargeButton = null!;
    readonly FreeRecoveryView _freeRecoveryView = null!;
    readonly ButtonView _currencyChargeButton = null!;

    public void Initialize()
    {
        var status = UserStatusUseCaseFactory.Create().Get();
        // Values that are not valid are dropped, and the texts keep what they had.
        status.LevelAndExp.Where(static x => x.IsValid).Subscribe(level =>
        {
            _levelText.Text = GlobalUIStrings.LevelValue.Format(level.Level);
            _expGaugeImage.FillAmount = level.GetGaugeDataModel(0).ExpRate;
            // The label is optional, and is written only at the highest level.
            if (level.IsLevelMax) _expLabel?.Text = GlobalUIStrings.HighestLevel;
        }).RegisterTo(DestroyToken);
        status.Stamina.Subscribe(stamina =>
        {
            if (stamina == null) return;
            // With a maximum of 50, a current value of 30 takes the plain text, while 50 and 60
            // take the coloured one.
            var text = stamina.Current < stamina.Max ? GlobalUIStrings.StaminaCurrentAndMax : GlobalUIStrings.StaminaCurrentAndMaxFull;
            _staminaText.Text = text.Format(stamina.Current, stamina.Max);
        }).RegisterTo(DestroyToken);
        // The first sum comes when both amounts are known. Widening before the addition keeps two
        // large amounts from overflowing; 300 paid and 50 free show as 350.
        status.PaymentCurrency.CombineLatest(status.FreeCurrency, static (paid, free) => (ulong)paid + free)
            .Subscribe(sum => _currencyText.Text = UserStatusStrings.Currency.Format(sum)).RegisterTo(DestroyToken);
        status.Money.Subscribe(money => _moneyText.Text = UserStatusStrings.Money.Format(money)).RegisterTo(DestroyToken);

        _staminaChargeButton.OnClick().Subscribe(static _ => RecoveryStaminaPopupHelper.ShowRecoveryStaminaPopup(true));
        _freeRecoveryView.Initialize(RecoveryCategory.Stamina);
        _currencyChargeButton.OnClick().Subscribe(static _ => ShopPresenter.ShowModuleAsync(new(true, ShopCategoryType.Crystal)));
    }

    public void UpdateView(PlayerStatusViewSettings? settings)
    {
        // Both no settings and settings with nothing switched on hide the whole view.
        Object.IsOn = settings is { AllFalse: false };
        // The pattern also unwraps the nullable settings into shown; the blocks are left alone
        // when the view is hidden.
        if (settings is not { AllFalse: false } shown) return;
        _stamina.IsOn = shown.HasPlayerStatus;
        _currency.IsOn = shown.HasPaymentCurrency;
        _money.IsOn = shown.HasMoney;
    }
}
