/*
 * Builds a mail from a template with account and device details and opens it as a mailto link. The
 * view model chooses between the general form and data recovery, which changes the title, the
 * template and whether an error log can be added. InitializeAsync keeps the contact button locked
 * until the privacy policy is ticked; its click runs SendMail, which fills the body, measures the
 * link and moves a log that makes it too long to the clipboard.
 */
using Kelm.Core.UIParts.Checkbox;
using Framework.Utility;
using Kelm.Sound;
using Kelm.UIParts.Button;
using Kelm.UIParts.Popup;
using Kelm.WebView;

namespace Kelm.Popup.ContactPopup;

/// <summary>Makes a letter to the house ready in the player's own mail program.</summary>
public sealed class ContactPopup : DefaultPopupContentBase<ContactPopup, ContactPopupViewModel>
{
    /// <summary>Some systems cut longer links, or don't open them at all.</summary>
    const int LongestLink = 2000;

    readonly RichLabel _firstHeader = null!;
    readonly CheckboxView _privacyPolicyToggle = null!, _errorLogToggle = null!;
    readonly TextLinkNotifier _privacyPolicyLink = null!;
    readonly SceneObject _errorLogSection = null!;

    public override async Task InitializeAsync(ContactPopupViewModel viewModel)
    {
        string heading = viewModel.IsDataRecovery ? viewModel.Subject : ContactPopupStrings.PopupTitleDefault;
        PopupFrame.SetTitle(heading);
        // The label's own text is the format string, so this can be done only once per instance.
        _firstHeader.Text = string.Format(_firstHeader.Text, heading);

        await AddButtonAsync(PopupButtonData.Cancel);
        var contact = await AddButtonAsync(PopupButtonData.Decision(ContactPopupStrings.ButtonTextContact));
        contact.ButtonView.OnClick().Subscribe(_ => SendMail(viewModel)).RegisterTo(DestroyToken);
        contact.ButtonView.Interactable = false;
        // Skip(1) passes over the value that the toggle has at the start, so the button follows
        // later changes alone.
        _privacyPolicyToggle.IsChecked.Skip(1).Subscribe(isAgreed => contact.ButtonView.Interactable = isAgreed).RegisterTo(DestroyToken);
        _privacyPolicyLink.OnClickLink.Subscribe(static link => WebViewPopupHelper.Open(link.Text, CommonValueType.UrlPrivacyPolicy.GetString("")!))
            .RegisterTo(DestroyToken);
        _errorLogSection.IsOn = !viewModel.IsDataRecovery;
    }

    public void SendMail(ContactPopupViewModel viewModel)
    {
        var address = CommonValueType.ContactMailAddress.GetString("")!;
        var template = (viewModel.IsDataRecovery ? CommonValueType.ContactBodyRecovery : CommonValueType.ContactBodyDefault).GetString("")!;
        // Checks IsDataRecovery as well as the toggle, so the hidden section can't add a log.
        var log = !viewModel.IsDataRecovery && _errorLogToggle.IsChecked.Value ? Preferences.GetText(ErrorLogSaveData.SaveDataKey) : "";
        // Measured after escaping, which swells the text: a kana is three UTF-8 bytes and becomes
        // nine characters, so 200 of them already take 1800.
        if (MakeLink(address, viewModel.Subject, MakeBody(template, log)).Length > LongestLink && log != "")
        {
            Device.CopyText(log);
            log = ContactPopupStrings.LogIsCopied;
        }
        SendMail(address, viewModel.Subject, MakeBody(template, log));
    }

    /// <summary>Without a mail program the player is told where to write to.</summary>
    public static void SendMail(string address, string subject, string body)
    {
        if (!Device.Open(MakeLink(address, subject, body))) CommonPopup.ShowNoticeAsync(ContactPopupStrings.NoMailProgram.Format(address)).Forget();
    }

    public static string GetOSVersionString() => Device.System;

    /// <summary>
    /// Templates refer to these by position: {0} user id, {1} device name, {2} system, {3} app
    /// version, {4} log. Only the template is parsed, so braces in a log stay as they are.
    /// </summary>
    static string MakeBody(string template, string log) =>
        string.Format(template, UserAccountSaveData.Instance.OpenUserId, Device.Name, GetOSVersionString(), Device.AppVersion, log);

    /// <summary>
    /// Escaping keeps an &amp; in the subject or body from ending the field early.
    /// </summary>
    static string MakeLink(string address, string subject, string body) =>
        $"mailto:{address}?subject={Uri.EscapeDataString(subject)}&body={Uri.EscapeDataString(body)}";
}

public sealed class ContactPopupViewModel
{
    public string Subject { get; init; } = "";

    /// <summary>The form for those who have lost their data.</summary>
    public bool IsDataRecovery { get; init; }

    public static ContactPopupViewModel CreateDataRecovery() => new() { Subject = ContactPopupStrings.ContactPopupSubject, IsDataRecovery = true };
}

[MasterStringHolder]
public static class ContactPopupStrings
{
    public static readonly MasterString PopupTitleDefault = "お問い合わせ";
    public static readonly MasterString ButtonTextContact = "問い合わせる";
    public static readonly MasterString ContactPopupSubject = "データ復旧申請";
    public static readonly MasterString LogIsCopied = "（エラーログはコピーしてあります。ここに貼り付けてください）";
    public static readonly MasterString NoMailProgram = "メールアプリを開けませんでした。\n{0} までお送りください。";
}
