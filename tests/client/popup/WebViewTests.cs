/*
 * Drives the in-game web popup from address to link. WebViewManager resolves the markers in an
 * address, the page is read and shown as text, and a tapped link is routed back into the game. The
 * constructor points the shared WebViewManager at a fresh temporary folder, so a test writes its
 * page there before opening the popup. The popup's task is not awaited; the tests step the game
 * loop themselves and then run the task to its end.
 */
using Kelm.Core.UI.Popup;
using Kelm.Core.Utils;
using Kelm.WebView;

namespace Tests;

public sealed class WebViewTests : IDisposable
{
    static int s_followed;

    readonly PopupStage _stage = new();
    /// <summary>
    /// The name needs escaping in an address: a bare "#" would begin a fragment, and a literal
    /// "%20" would be read back as a space.
    /// </summary>
    readonly string _folder = Directory.CreateTempSubdirectory("頁%20#").FullName;
    readonly WebViewManager _places = WebViewManager.Instance;

    public WebViewTests() => (_places.WebViewUrl, _places.WebViewResUrl) = (Folders.AddressOf(_folder).AbsoluteUri, "https://res");

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    /// <summary>
    /// Beside [WebViewUrl], which is replaced wherever it stands, [WebViewResUrl] is left as it is.
    /// Doubled braces become single ones, but an address without a marker keeps them.
    /// </summary>
    [Theory]
    [InlineData("[WebViewUrl]/news/1", "https://web/news/1")]
    [InlineData("[WebViewUrl]?to=[WebViewUrl]&r=[WebViewResUrl]", "https://web?to=https://web&r=[WebViewResUrl]")]
    [InlineData("[WebViewResUrl]/{{a}}/{b", "https://res/{a}/{b")]
    [InlineData("https://else/{{a}}/{0}", "https://else/{{a}}/{0}")]
    public void Markers_in_an_address_stand_for_the_servers_places(string address, string real)
    {
        _places.WebViewUrl = "https://web";
        Assert.Equal(real, _places.ReplaceUrl(address));
    }

    [Fact]
    public void A_page_of_the_game_is_read_in_its_popup_and_leads_into_the_game()
    {
        File.WriteAllText(Path.Combine(_folder, "news.html"), """
            <!DOCTYPE html>
            <html><body><h1>a &lt; b</h1><ul><li><ruby>舞台<rt>ぶたい</rt></ruby>は
              <strong>本日</strong>から</li></ul><p><a href="kelm-client://Page/12">行く</a></p></body></html>
            """);
        var popup = WebViewPopupHelper.OpenAsync("お知らせ", "[WebViewUrl]/news.html");
        PopupStage.Settle();
        // The first set is the permitted superset, so other texts may be on screen as well. The
        // reading in rt is dropped, and the line break inside the list item leaves no gap.
        Assert.Subset(PopupStage.Texts.ToHashSet(), new HashSet<string> { "お知らせ", "a < b", "・舞台は本日から", "行く" });
        PopupStage.TapOutside();
        Assert.False(popup.IsCompleted);
        PopupStage.Tap("行く");
        GameLoop.Run(popup, atMost: 100);
        Assert.Equal(12, s_followed);
    }

    [Fact]
    public void A_page_that_is_hidden_while_it_appears_stays_hidden()
    {
        File.WriteAllText(Path.Combine(_folder, "news.html"), "<html><body><p>a</p></body></html>");
        var popup = WebViewPopupHelper.OpenAsync("お知らせ", "[WebViewUrl]/news.html");
        CanvasGroup? Page() => PopupCreator.CreateParent.Object.GetComponentBelow<PageView>(inactiveToo: true)?.Object.GetComponentBelow<CanvasGroup>();
        while (Page() is not { Alpha: > 0 }) GameLoop.Step(1 / 60f);
        // An alpha above 0 shows that the page has begun to appear. The second of steps that
        // follows gives a running fade time to bring it back, which it must not.
        PopupCreator.CreateParent.Object.GetComponentBelow<Kelm.UIParts.Popup.WebViewElement>()!.Hide();
        for (var i = 0; i < 60; i++) GameLoop.Step(1 / 60f);
        Assert.Equal(0, Page()!.Alpha);
        Keys.Release(Key.Escape);
        GameLoop.Run(popup, atMost: 100);
    }

    [InnerLinkController]
    public static class Routes
    {
        [RequestMapping("/Page/{number}")]
        public static void Follow([PathVariable] int number) => s_followed = number;
    }

    [Fact]
    public void The_pages_that_come_with_the_game_can_be_read()
    {
        foreach (var page in Directory.GetFiles(Path.Combine(Folders.Content, "resources", "Pages"), "*", SearchOption.AllDirectories))
            Assert.NotEmpty(PageReader.Read(File.ReadAllText(page)));
    }

    [Theory]
    [InlineData("https://example.com/<b>", "ブラウザでひらく", "https://example.com/<b>")]
    [InlineData("[WebViewUrl]/gone.html", "このページは、いまは見られません", "閉じる")]
    public void Of_other_pages_the_player_is_told(string address, params string[] told)
    {
        var popup = WebViewPopupHelper.OpenAsync(null, address);
        PopupStage.Settle();
        Assert.Subset(PopupStage.Texts.ToHashSet(), told.ToHashSet());
        Keys.Release(Key.Escape);
        GameLoop.Run(popup, atMost: 100);
    }
}
