/*
 * Works out what is left of both kinds of crystals after a purchase and shows it beside what the
 * player has. The overloads all end in the last one, which also sets IsEnough, so that is valid
 * only after an update.
 */
using Kelm.UseCase.UserStatus;

namespace Kelm.UIParts.Currency;

/// <summary>What the player has of free and bought crystals, and what is left after paying. Free ones go first.</summary>
[MasterStringHolder]
public sealed class CurrencyConsumeView : Component
{
    public static readonly MasterString EnoughFormat = "{0:#,##0}";
    public static readonly MasterString NotEnoughFormat = "<color=#da2963>{0:#,##0}";

    readonly SceneObject _freeContainer = null!;
    readonly RichLabel _freeText = null!, _afterFreeText = null!;
    readonly RichLabel _paymentText = null!, _afterPaymentText = null!;

    /// <summary>Whether the player can pay what was shown last.</summary>
    public bool IsEnough { get; private set; }

    /// <summary>
    /// A cost of another type counts as 0 for both kinds.
    /// </summary>
    public void UpdateView(ReactiveUserStatusModel model, CostType costType, int cost) =>
        UpdateView(model, costType == CostType.FreeDia ? cost : 0, costType == CostType.PaymentDia ? cost : 0);

    public void UpdateView(ReactiveUserStatusModel model, int consumeFreeNum, int consumePaymentNum) =>
        UpdateView(model.FreeCurrency.Value, model.PaymentCurrency.Value, consumeFreeNum, consumePaymentNum);

    public void UpdateView(uint freeNum, uint paymentNum, int consumeFreeNum, int consumePaymentNum)
    {
        // Free crystals can't cover a price in bought ones, so they are hidden then.
        _freeContainer.IsOn = consumePaymentNum == 0;
        var afterFree = freeNum - (long)consumeFreeNum;
        // What free crystals don't cover is taken from the bought ones. With 300 free, 500 bought
        // and a free cost of 450, afterFree is -150 and 350 bought ones remain; a cost of 900
        // gives -100, which is not enough.
        var afterPayment = paymentNum - (long)consumePaymentNum + Math.Min(afterFree, 0);
        IsEnough = afterPayment >= 0;
        _freeText.Text = EnoughFormat.Format(freeNum);
        _paymentText.Text = EnoughFormat.Format(paymentNum);
        _afterFreeText.Text = EnoughFormat.Format(Math.Max(afterFree, 0));
        _afterPaymentText.Text = (IsEnough ? EnoughFormat : NotEnoughFormat).Format(afterPayment);
    }
}
