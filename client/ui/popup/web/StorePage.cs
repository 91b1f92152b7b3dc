namespace Kelm.WebView;

/// <summary>Where the game is offered and reviewed. A build without a store names a page of its own instead, or none.</summary>
public static class StorePage
{
    public static Task OpenAsync(string title)
    {
        var address = CommonValueType.UrlStoreAndroid.GetString("")!;
        if (address.StartsWith("http", StringComparison.Ordinal)) Device.Open(address);
        else if (address.Length > 0) return WebViewPopupHelper.OpenAsync(title, address);
        return Task.CompletedTask;
    }
}
