/*
 * Asks the player for a code and hands it to a task that the caller supplies. Each change in the
 * field is corrected and copied to the view model, from which ConfirmAsync takes the code when Yes
 * is pressed. The popup then closes through _taken, which is registered as a close task.
 */
using Framework.Utility;
using Kelm.UIParts.Popup;

namespace Kelm.Popup.CodeRegistration;

[MasterStringHolder]
public static class CodeRegistrationPopupStrings
{
    public static readonly MasterString NoticeErrorInvalidCode = "正しいコードではありません。";
}

/// <param name="onTextSettingTask">Takes the code; the popup closes when it has ended, and stays open when it fails.</param>
public sealed class CodeRegistrationPopupViewModel(string popupTitle, string popupText, string code, Func<string, Task> onTextSettingTask, int textMax)
{
    public string PopupTitle => popupTitle;
    public string PopupText => popupText;
    /// <summary>
    /// Begins with the caller's code and then follows the field.
    /// </summary>
    public string Code { get; private set; } = code;
    public Func<string, Task> OnTextSettingTask => onTextSettingTask;
    public int TextMax => textMax;

    public void SetCode(string code) => Code = code;
}

/// <summary>A code that the player types.</summary>
public sealed class CodeRegistrationPopup : DefaultPopupContentBase<CodeRegistrationPopup, CodeRegistrationPopupViewModel>
{
    readonly InputField _textField = null!;
    readonly RichLabel _popupText = null!;
    readonly TaskCompletionSource _taken = new();
    [Live] CodeRegistrationPopupViewModel _viewModel = null!;

    public override async Task InitializeAsync(CodeRegistrationPopupViewModel viewModel)
    {
        _viewModel = viewModel;
        PopupFrame.SetTitle(viewModel.PopupTitle);
        _popupText.Text = viewModel.PopupText;
        _textField.LineType = LineType.SingleLine;
        _textField.Text = viewModel.Code;
        _textField.Changed.Subscribe(text =>
        {
            // The text is narrowed before Correct applies TextMax, so the limit meets the narrowed
            // text. The view model then reads the field back, so the code that is sent is the one
            // the player sees.
            _textField.Text = InputTextChecker.Correct(InputTextChecker.Narrow(text), viewModel.TextMax);
            viewModel.SetCode(_textField.Text);
        }).RegisterTo(DestroyToken);
        PopupFrame.AddCloseTask(_taken.Task);
        await AddButtonAsync(PopupButtonData.Cancel);
        var ok = await AddButtonAsync(PopupButtonData.Yes, ButtonTaskIdOverride);
        // Yes has a handler of its own, because a press may end in a notice with the popup still
        // open.
        ok.ButtonView.OnClick(PopupButtonData.Yes.SE).Subscribe(_ => ConfirmAsync()).RegisterTo(DestroyToken);
    }

    async Task ConfirmAsync()
    {
        var code = _viewModel.Code;
        // An empty code gives NoCode, a code that the font check refuses gives
        // NoticeErrorInvalidCode, and null means that it may be sent.
        var fault = string.IsNullOrEmpty(code) ? FriendInvitationStrings.NoCode
            : InputTextChecker.CheckInputText(_textField.Font, code) ? null : CodeRegistrationPopupStrings.NoticeErrorInvalidCode;
        if (fault != null)
        {
            CommonPopup.ShowNoticeAsync(fault).Forget();
            return;
        }
        await _viewModel.OnTextSettingTask(code);
        // A second press may also get this far, and TrySetResult lets it pass without an
        // exception.
        _taken.TrySetResult();
    }
}
