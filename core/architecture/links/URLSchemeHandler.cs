namespace Kelm.Core.Utils;

/// <summary>Follows the addresses of this game that web pages open. They reach only the inner links made for that.</summary>
public static class URLSchemeHandler
{
    public const string Scheme = "kelm-client://external/";

    static IDisposable? s_following;

    public static void Initialize()
    {
        s_following?.Dispose();
        s_following = DeepLink.Opened.Subscribe(static link =>
        {
            if (link.StartsWith(Scheme, StringComparison.Ordinal)) InnerLinkManager.Instance.Eval(link.Replace(Scheme, "/external/"));
        });
    }
}
