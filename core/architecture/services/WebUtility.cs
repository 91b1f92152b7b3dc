namespace Framework.Utility;

public static class WebUtility
{
    /// <summary>An address without its query, and the query's values by key; none without a query. Nothing is decoded.</summary>
    public static (string Url, Dictionary<string, string>? Parameters) ParseQueryString(string url)
    {
        var question = url.IndexOf('?');
        if (question < 0) return (url, null);
        var parameters = new Dictionary<string, string>();
        foreach (var part in url[(question + 1)..].Split('&'))
        {
            var pair = part.Split('=', 2);
            parameters.Add(pair[0], pair.Length > 1 ? pair[1] : "");
        }
        return (url[..question], parameters);
    }
}
