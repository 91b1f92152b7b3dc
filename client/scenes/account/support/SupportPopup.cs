/*
 * Offers the home page, four legal pages and a way to get help, each behind its own button. The
 * legal pages share OpenPage, which shows them in a web view popup; the home page goes through
 * InnerLinkManager, and the contact button opens the FAQ popup rather than the mail form.
 */
using Kelm.UIParts.Button;
using Kelm.UIParts.Popup;
using Kelm.WebView;
using Kelm.Core.Utils;

namespace Kelm.Popup.Support;

/// <summary>What the house has put in writing, and whom to ask.</summary>
public sealed class SupportPopup : DefaultPopupContentBase<SupportPopup, Unit>
{
    readonly ButtonView _homePageButton = null!, _contactButton = null!;
    readonly ButtonAndTextView _termsOfServiceButton = null!, _privacyPolicyButton = null!;
    readonly ButtonAndTextView _specifiedCommercialButton = null!, _paymentServicesActButton = null!;

    public override async Task InitializeAsync(Unit viewModel)
    {
        PopupFrame.SetTitle(SupportPopupStrings.PopupTitle);
        _homePageButton.OnClick().Subscribe(static _ => InnerLinkManager.Instance.Eval(CommonValueType.UrlHomePage.GetString("")!)).RegisterTo(DestroyToken);
        OpenPage(_termsOfServiceButton, CommonValueType.UrlTermsOfService);
        OpenPage(_privacyPolicyButton, CommonValueType.UrlPrivacyPolicy);
        OpenPage(_specifiedCommercialButton, CommonValueType.UrlSpecifiedCommercial);
        OpenPage(_paymentServicesActButton, CommonValueType.UrlPaymentServicesAct);
        _contactButton.OnClick().Subscribe(static _ => FAQPopup.FAQPopup.ShowAsync(default)).RegisterTo(DestroyToken);
        await AddButtonAsync(PopupButtonData.Close);
    }

    /// <summary>
    /// Label and address are both read at the click, not when the button is hooked up, so the page
    /// is titled with what the button says at that moment.
    /// </summary>
    void OpenPage(ButtonAndTextView button, CommonValueType address) =>
        button.OnClick().Subscribe(_ => WebViewPopupHelper.Open(button.Text, address.GetString("")!)).RegisterTo(DestroyToken);
}

[MasterStringHolder]
public static class SupportPopupStrings
{
    public static readonly MasterString PopupTitle = "サポート";
}
