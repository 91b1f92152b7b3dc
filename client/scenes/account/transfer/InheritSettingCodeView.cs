/*
 * Shows the transfer code and password saved on this device, and lets the player issue them anew
 * or copy them. InitializeAsync has the use case drop an invalid code first, then takes the saved
 * record and draws it. Both buttons work from that record: UpdateView reads it again after an
 * issue, and a code of 0 in it means that none has been issued.
 */
using System.Globalization;
using Kelm.Core.Utils;
using Kelm.UIParts.Button;
using Kelm.UIParts.Popup;
using Kelm.UseCase.Inherit;

namespace Kelm.Popup.Inherit.Setting;

[MasterStringHolder]
public static class InheritSettingCodeStrings
{
    public static readonly MasterString Issue = "発行";
    public static readonly MasterString Reissue = "再発行";
    public static readonly MasterString NotIssued = "未発行";
    /// <summary>
    /// The arguments stand in reverse here: {1} is the waiting time and {0} the action, as
    /// IssueAsync passes them.
    /// </summary>
    public static readonly MasterString RestError = "{1}後に{0}可能です";
    public static readonly MasterString CommonError = "{0}できませんでした";
    public static readonly MasterString Success = "引き継ぎコードを{0}しました";
    public static readonly MasterString CopyText = "引き継ぎコード：{0}\nパスワード：{1}";
    public static readonly MasterString CopySuccess = "引き継ぎコードをコピーしました";
}

/// <summary>The code and password for the next device, which only this device knows.</summary>
public sealed class InheritSettingCodeView : Component
{
    readonly RichLabel _inheritCodeText = null!, _inheritPasswordText = null!;
    readonly ButtonAndTextView _issueButton = null!;
    readonly ButtonView _copyButton = null!;

    /// <summary>Once there is a code, the thing to do is to copy it.</summary>
    readonly Sprite _issueSprite = null!, _reissueSprite = null!;
    [Live] InheritCodeSaveData _saved = null!;
    [Live] IInheritCodeUseCase _useCase = null!;

    public async Task InitializeAsync()
    {
        _useCase = InheritCodeUseCaseFactory.Create();
        // This has to be done before the first UpdateView, or a code that no longer holds would be
        // drawn as issued.
        await _useCase.DeleteInvalidCodeAsync();
        _saved = InheritCodeSaveData.Instance;
        UpdateView();
        _issueButton.OnClick().Subscribe(_ => IssueAsync()).RegisterTo(DestroyToken);
        _copyButton.OnClick().Subscribe(_ => CopyAsync()).RegisterTo(DestroyToken);
    }

    string Code => _saved.InheritCode.ToString(CultureInfo.InvariantCulture);

    void UpdateView()
    {
        var isIssued = _saved.InheritCode != 0;
        _inheritCodeText.Text = isIssued ? Code : InheritSettingCodeStrings.NotIssued;
        _inheritPasswordText.Text = isIssued ? _saved.InheritPassword : InheritSettingCodeStrings.NotIssued;
        _issueButton.Text = isIssued ? InheritSettingCodeStrings.Reissue : InheritSettingCodeStrings.Issue;
        _issueButton.GetComponent<Image>()!.Sprite = isIssued ? _reissueSprite : _issueSprite;
        // With no code the copy button is hidden, so CopyAsync isn't offered a code of 0 to put on
        // the clipboard.
        _copyButton.Object.IsOn = isIssued;
    }

    async Task IssueAsync()
    {
        // The label is the word for the action, issue or reissue. It is taken before the wait, so
        // the messages name what the player pressed.
        var action = _issueButton.Text;
        if (!await _useCase.ReissueAsync()) // only the server knows: what is saved here may come from a clock that ran ahead
        {
            // Seconds until a new code may be issued. With ReissueAt 60 seconds ahead the notice
            // names that wait; at 0 or less there is no wait to name, so the general error is
            // shown.
            var rest = _saved.ReissueAt - TimeUtility.UnixTimeNow;
            await (rest >= 1
                ? CommonPopup.ShowNoticeAsync(InheritSettingCodeStrings.RestError.Format(action, TimeUtility.ToString(TimeSpan.FromSeconds(rest))))
                : CommonPopup.ShowErrorAsync(InheritSettingCodeStrings.CommonError.Format(action)));
            return;
        }
        // The view is redrawn after the notice has been awaited, so the new code appears once that
        // is done.
        await CommonPopup.ShowNoticeAsync(InheritSettingCodeStrings.Success.Format(action));
        UpdateView();
    }

    Task CopyAsync()
    {
        Device.CopyText(InheritSettingCodeStrings.CopyText.Format(Code, _saved.InheritPassword));
        return CommonPopup.ShowNoticeAsync(InheritSettingCodeStrings.CopySuccess);
    }
}
