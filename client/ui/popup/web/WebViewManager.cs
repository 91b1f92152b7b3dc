namespace Kelm.WebView;

/// <summary>Where the pages lie that the game shows. The server tells it at every connect.</summary>
public sealed class WebViewManager
{
    const string StrWebViewUrl = "[WebViewUrl]";
    const string StrWebViewResUrl = "[WebViewResUrl]";

    static WebViewManager? s_instance;

    WebViewManager() { }

    public static WebViewManager Instance => s_instance ??= new();

    public string? WebViewUrl { get; set; }
    public string? WebViewResUrl { get; set; }

    /// <summary>No page is loaded before.</summary>
    public bool IsInitialized { get; set; }

    public Task InitializeAsync()
    {
        IsInitialized = true;
        return Task.CompletedTask;
    }

    /// <summary>Puts the real place in for its marker. Only then a doubled brace becomes a single one; a lone one stays.</summary>
    public string ReplaceUrl(string url) =>
        url.Contains(StrWebViewUrl) ? Fill(url, StrWebViewUrl, WebViewUrl) : url.Contains(StrWebViewResUrl) ? Fill(url, StrWebViewResUrl, WebViewResUrl) : url;

    static string Fill(string url, string marker, string? place) =>
        string.Join(place, url.Split(marker).Select(static part => part.Replace("{{", "{").Replace("}}", "}")));
}
