/*
 * Shows the name, level and currency from the server's answer to a code, and lets InheritPopup go
 * on to the takeover after a yes.
 */
using System.Globalization;
using Kelm.UIParts.Popup;

namespace Kelm.Popup.Inherit;

/// <summary>Whose account the code has opened. Only a yes takes it over.</summary>
public sealed class InheritConfirmPopup : YesNoPopupContentBase<InheritConfirmPopup, Api.Inherit.Confirm.Response>
{
    readonly RichLabel _userName = null!, _level = null!, _currency = null!;

    public override async Task InitializeAsync(Api.Inherit.Confirm.Response response)
    {
        _userName.Text = response.UserName;
        _level.Text = response.Level.ToString(CultureInfo.InvariantCulture);
        var currency = response.InheritCurrency;
        // The cast comes before the addition, so the sum is made in 64 bits. Free 1200 and paid
        // 300 read as 1,500 in all, 300 of it paid.
        _currency.Text = InheritPopupStrings.CurrencyAmount.Format((ulong)currency.FreeCurrency + currency.PaymentCurrency, currency.PaymentCurrency);
        await AddButtonAsync(PopupButtonData.Cancel);
        await AddButtonAsync(PopupButtonData.Yes, YesTaskId);
    }
}
