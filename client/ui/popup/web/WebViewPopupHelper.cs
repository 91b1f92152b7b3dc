using Kelm.UIParts.Popup;

namespace Kelm.WebView;

/// <summary>Shows a page in a popup. Its address may begin with a marker for one of the server's places.</summary>
public static class WebViewPopupHelper
{
    public static void Open(string? header, string url) => OpenAsync(header, url).Forget();

    /// <summary>Ends when the popup has closed.</summary>
    public static Task OpenAsync(string? header, string url) => VerticalLayoutPopupContent.ShowAsync(async content =>
    {
        var frame = content.PopupFrame;
        if (!string.IsNullOrEmpty(header)) frame.SetTitle(header);
        var page = await content.AddComponentAsync<WebViewElement>();
        await content.AddButtonAsync(PopupButtonData.Close);
        frame.SetOutSideInteractable(false);
        frame.OnFinishShow += page.Initialize;
        frame.OnHideStart += page.Hide;
        frame.AddCloseTask(page.CloseTask);
        page.LoadUrl(url);
    });
}
