/*
 * Shows one popup when the component starts, chosen by _kind. The callbacks given to the text
 * popups return a completed task and store nothing.
 */
using Kelm.Popup.AgeVerification;
using Kelm.Popup.Review;
using Kelm.Popup.TextSetting;

namespace Kelm.Scene.Account;

/// <summary>Opens a popup that other screens borrow, to look at it.</summary>
public sealed class AccountPopupSample : Component
{
    readonly Kind _kind;

    enum Kind { Age, Name, Message, Review }

    /// <summary>
    /// Nothing waits for the popup to end.
    /// </summary>
    protected override void OnStart() => ShowAsync().Forget();

    /// <summary>
    /// Age has no arm of its own and falls to the last one.
    /// </summary>
    Task ShowAsync() => _kind switch
    {
        Kind.Name => TextSettingPopup.ShowAsync(new("", "名前の変更", "あたらしい名前を入力してください。", static _ => Task.CompletedTask, 12, LineType.SingleLine, true, "紙の天秤")),
        Kind.Message => TextSettingPopup.ShowAsync(new("はじめまして！\nよろしくおねがいします。", "メッセージの変更", "あいさつを入力してください。",
            static _ => Task.CompletedTask, 40, LineType.MultiLine, false, null)),
        Kind.Review => ReviewPopup.ShowAsync(),
        _ => AgeVerificationPopup.ShowAsync(null),
    };
}
