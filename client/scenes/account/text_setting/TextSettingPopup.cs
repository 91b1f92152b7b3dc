/*
 * Asks for one text and hands it to the callback of the view model. Each edit passes through
 * Correct, which replaces it with what InputTextChecker returns and keeps the result in Name. Yes
 * runs ConfirmAsync, which checks Name, awaits the callback and then completes _taken, the task
 * that closes the popup. A rejected text or a failed callback leaves _taken open, so the player
 * can try again.
 */
using Framework.Utility;
using Kelm.UIParts.Popup;

namespace Kelm.Popup.TextSetting;

[MasterStringHolder]
public static class TextSettingPopupStrings
{
    public static readonly MasterString MaxTextLength = "最大{0}文字";
    public static readonly MasterString NoticeErrorInvalidName = "使用できない文字が含まれています。";
    public static readonly MasterString PlaceholderMessage = "入力してください";
}

/// <summary>A text that the player types: his name, a unit's, a piece of equipment's. It closes when the text has been taken.</summary>
public sealed class TextSettingPopup : DefaultPopupContentBase<TextSettingPopup, TextSettingPopupViewModel>
{
    readonly InputField _textField = null!;
    readonly RichLabel _textFieldPlaceholder = null!, _popupText = null!, _maxText = null!;
    readonly UiRect _textFieldRect = null!, _maxTextRect = null!;

    /// <summary>For texts of several lines.</summary>
    readonly Vector2 _messageTextFiledSize = new(580, 80), _messageMaxTextSize = new(200, 77);
    readonly SceneObject _allowEmptyView = null!;
    readonly TaskCompletionSource _taken = new();
    [Live] TextSettingPopupViewModel _viewModel = null!;

    public override async Task InitializeAsync(TextSettingPopupViewModel viewModel)
    {
        _viewModel = viewModel;
        // Other line types keep the sizes set in the scene.
        if (viewModel.LineType == LineType.MultiLine) (_textFieldRect.SizeDelta, _maxTextRect.SizeDelta) = (_messageTextFiledSize, _messageMaxTextSize);
        PopupFrame.SetTitle(viewModel.PopupTitle);
        _popupText.Text = viewModel.PopupText;
        _textField.LineType = viewModel.LineType;
        _textField.Text = viewModel.Name;
        _textField.Proposal = viewModel.Proposal;
        _textFieldPlaceholder.Text = viewModel.PlaceholderText;
        // Subscribed after the first text is set, so that assignment isn't corrected and Name
        // keeps what the caller gave until the player types.
        _textField.Changed.Subscribe(Correct).RegisterTo(DestroyToken);
        _maxText.Text = TextSettingPopupStrings.MaxTextLength.Format(viewModel.TextMax);
        _allowEmptyView.IsOn = viewModel.IsAllowEmpty;
        PopupFrame.AddCloseTask(_taken.Task);
        await AddButtonAsync(PopupButtonData.Cancel);
        var ok = await AddButtonAsync(PopupButtonData.Yes, ButtonTaskIdOverride);
        ok.ButtonView.OnClick(PopupButtonData.Yes.SE).Subscribe(_ => ConfirmAsync()).RegisterTo(DestroyToken);
    }

    void Correct(string text)
    {
        _textField.Text = InputTextChecker.Correct(text, _viewModel.TextMax);
        // Read back from the field, so what is confirmed is what the player sees.
        _viewModel.Name = _textField.Text;
    }

    async Task ConfirmAsync()
    {
        var name = _viewModel.Name;
        // An empty text skips the check only where it is allowed; otherwise it goes to
        // CheckInputText like any other.
        if (!(name.Length == 0 && _viewModel.IsAllowEmpty) && !InputTextChecker.CheckInputText(_textField.Font, name))
        {
            CommonPopup.ShowNoticeAsync(TextSettingPopupStrings.NoticeErrorInvalidName).Forget();
            return;
        }
        await _viewModel.OnTextSettingTask(name);
        // Reached only when the callback has finished without an exception. TrySetResult also
        // bears a second confirmation, where SetResult would throw.
        _taken.TrySetResult();
    }
}

/// <param name="name">What stands there first.</param>
/// <param name="onTextSettingTask">Takes the text. When it fails, the popup stays open.</param>
public sealed class TextSettingPopupViewModel(
    string name, string popupTitle, string popupText, Func<string, Task> onTextSettingTask,
    int textMax, LineType lineType, bool isAllowEmpty, string? placeholderText)
{
    /// <summary>
    /// Both the first text and the running result: Correct overwrites it with each edit.
    /// </summary>
    public string Name { get; set; } = name;
    /// <summary>The name that the game gave: the player's own takes its place.</summary>
    public string? Proposal { get; init; }
    public string PopupTitle => popupTitle;
    public string PopupText => popupText;
    public Func<string, Task> OnTextSettingTask => onTextSettingTask;
    public int TextMax => textMax;
    public LineType LineType => lineType;
    public bool IsAllowEmpty => isAllowEmpty;
    /// <summary>
    /// Null and empty alike give the standard prompt.
    /// </summary>
    public string PlaceholderText { get; } = string.IsNullOrEmpty(placeholderText) ? TextSettingPopupStrings.PlaceholderMessage : placeholderText;
}
