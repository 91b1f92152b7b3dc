/*
 * Sets up what a popup needs to open in a bare scene, then opens the one that _kind selects.
 * OnStart prepares the parent transform, the camera stage and the canvas manager, in that order,
 * before ShowAsync runs. The kinds built on CommonPopup or VerticalLayoutPopupContent use
 * ready-made contents, while EventFrame puts a bare frame together by hand.
 */
using Kelm.Core.UI.Popup;
using Kelm.Presentation;
using Kelm.UIParts.Popup.LayoutElement;
using Kelm.WebView;

namespace Kelm.UIParts.Popup;

/// <summary>Opens a popup over a scene, to look at it.</summary>
public sealed class PopupSample : Component
{
    readonly Kind _kind;
    readonly CameraStackingManager _stage = null!;

    enum Kind { Notice, Error, Confirm, Scroll, Page, WebAddress, EventFrame }

    protected override void OnStart()
    {
        // PopupCreator clones each frame below this transform, so it must be set before the first
        // popup opens.
        PopupCreator.CreateParent = Transform;
        _stage.Initialize();
        ManagedCanvasManager.Initialize(_stage);
        ShowAsync().Forget();
    }

    /// <summary>
    /// Notice has no arm of its own and falls to the last one.
    /// </summary>
    Task ShowAsync() => _kind switch
    {
        Kind.Error => CommonPopup.ShowErrorAsync("通信に失敗しました。\n電波の良い所で、もう一度お試しください。"),
        Kind.Confirm => CommonPopup.ShowConfirmAsync("舞台をおりる", "バトルをあきらめますか？\n使ったスタミナはもどりません。"),
        Kind.Scroll => VerticalLayoutPopupContent.ShowAsync(async content =>
        {
            content.PopupFrame.SetTitle("お詫び");
            var scroll = await content.AddComponentAsync<ScrollElement>();
            for (var i = 1; i <= 6; i++) await scroll.AddTextAsync<TextElementNormal>($"{i}. 一部のお客様で、舞台の幕が上がらないことがありました。ただいま直しています。ご迷惑をおかけし、申しわけありません。");
            await content.AddButtonAsync(PopupButtonData.Close);
        }),
        Kind.Page => WebViewPopupHelper.OpenAsync("利用規約", Folders.AddressOf(Path.Combine(Folders.Content, "resources/Pages/terms.html")).AbsoluteUri),
        Kind.WebAddress => WebViewPopupHelper.OpenAsync("お問い合わせ", "https://example.com/support"),
        Kind.EventFrame => ShowEventFrameAsync(),
        _ => CommonPopup.ShowNoticeAsync("<r=ともしび>灯火</r>の焼き菓子を3個受け取りました。"),
    };

    async Task ShowEventFrameAsync()
    {
        // Goes past PopupCreator: no content is joined, and the task ends after the opening
        // instead of waiting for a close.
        var frame = Resources.Load<EventPopupFrame>("Popup/Frame/EventPopupFrame")!.Clone(Transform);
        frame.SetTitle("強敵あらわる");
        (await frame.CreateComponentToBottomAreaAsync<ButtonElementNormal>()).SetText("閉じる");
        (await frame.CreateComponentToBottomAreaAsync<ButtonElementDecision>()).SetText("ボスへ向かう");
        await frame.ShowAsync();
    }
}
