/*
 * Sends links through the link manager and the URL scheme handler to a private set of routes, each
 * of which writes what it received into one static string. The tests compare that string, the
 * returned flag and the log with what the link should yield. The routes are static and cannot
 * reach the test instance, so the string is static too and the constructor empties it before each
 * test. The constructor also starts listening to the log and Dispose stops it.
 */
using Kelm.Core.Reboot;
using Kelm.Core.Utils;

namespace Tests.Architecture;

public sealed class InnerLinkTests : IDisposable
{
    static string s_followed = "";
    readonly List<string> _logged = [];

    public InnerLinkTests()
    {
        s_followed = "";
        Log.Written += Hear;
    }

    public void Dispose() => Log.Written -= Hear;

    void Hear(LogEntry entry) => _logged.Add(entry.Message);

    [InnerLinkController]
    public static class Routes
    {
        /// <summary>
        /// This pattern fits /Test/Shop as well, yet that link must go to Shop; /Test/shop differs
        /// only in case and ends here.
        /// </summary>
        [RequestMapping("/Test/{sceneName}", -99)]
        public static void Fallback([PathVariable] string sceneName) => s_followed = $"fallback {sceneName}";

        /// <summary>
        /// The link's "kind" feeds category, while opens goes by its own name. Absent values become
        /// 0 and False, and so does opens=1, which is no bool text.
        /// </summary>
        [RequestMapping("/Test/Shop")]
        public static Task Shop([RequestParam("kind", false)] uint category, [RequestParam(isRequired: false)] bool opens, string unbound)
        {
            s_followed = $"shop {category} {opens}{unbound}";
            return Task.CompletedTask;
        }

        /// <summary>
        /// The returned bool becomes the link's result: id 0 gives false although the route ran.
        /// The query for "x=1=2" is split at the first "=" only, and without a query the dictionary
        /// is null, as an empty one would throw on "x".
        /// </summary>
        [RequestMapping("/Test/Event/{eventId}/{view}")]
        public static Task<bool> Event([PathVariable("eventId")] ulong id, [PathVariable] int view, Dictionary<string, string>? query)
        {
            s_followed = $"event {id} {view} {query?["x"]}";
            return Task.FromResult(id > 0);
        }

        [RequestMapping("/Test/Open/Page")]
        public static void Open([RequestParam] string url) => s_followed = url;

        [RequestMapping("/Test/Reboot/Now")]
        public static void Reboot() => throw new RebootApplicationException("now");

        [RequestMapping("/external/test/{code}")]
        public static void External([PathVariable] string code, Dictionary<string, string> query) => s_followed = $"{code} {query["a"]}";
    }

    [Theory]
    [InlineData("/Test/Shop", true, "shop 0 False")]
    [InlineData("/Test/Shop?kind=3&opens=TRUE", true, "shop 3 True")]
    [InlineData("/Test/Shop?opens=1", true, "shop 0 False")]
    [InlineData("/Test/shop", true, "fallback shop")]
    [InlineData("/Test/Event/12/-3?x=1=2", true, "event 12 -3 1=2")]
    [InlineData("/Test/Event/0/1", false, "event 0 1 ")]
    [InlineData("/Test/Event/12/3/4", false, "")]
    [InlineData("/Test/Event/twelve/3?x=secret", false, "", "内部リンク処理中にエラー。/Test/Event/twelve/3",
        "FormatException: The input string 'twelve' was not in a correct format.")]
    [InlineData("/Test/Open/Page", false, "", "内部リンク処理中にエラー。/Test/Open/Page", "ArgumentException: InnerLinkResolver:Required parameter [url] is not found.")]
    [InlineData("/Test/Reboot/Now", false, "", "RebootApplicationException: now")]
    [InlineData(" ", false, "")]
    public void A_link_is_followed(string link, bool hasLed, string followed, params string[] logged)
    {
        // A route's exception does not come out here: the result is false and the log tells the
        // rest. The logged link ends before its query, so "x=secret" must not show up.
        Assert.Equal((hasLed, followed), (InnerLinkManager.Instance.EvalAsync(link).Result, s_followed));
        Assert.Equal(logged, _logged);
    }

    [Fact]
    public void Web_pages_reach_only_links_made_for_them()
    {
        URLSchemeHandler.Initialize();
        DeepLink.Opened.OnNext("kelm-client://Test/Shop");
        DeepLink.Opened.OnNext("other://external/test/1?a=b");
        // The first link has a route but is refused from outside, the second has the wrong scheme;
        // the empty text shows that neither ran.
        Assert.Equal("", s_followed);
        DeepLink.Opened.OnNext("kelm-client://external/test/1?a=b");
        Assert.Equal("1 b", s_followed);
    }
}
