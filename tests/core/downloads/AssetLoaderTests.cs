/*
 * Checks how assets are found, replaced when missing, cached and released, and how text tables are
 * parsed. The constructor builds a temporary content folder with a few pictures and starts the
 * loaders on it, so nothing has to be downloaded. Tests drive the asynchronous loads on the game
 * loop until they end, while SlowLoader lets a test choose the moment and the outcome of each
 * load. The content folder and the loaders are static, so Dispose has to restore and stop them for
 * the next test.
 */
using Kelm.Core.AssetLoader;
using Kelm.Core.Downloader;
using Vintrel.AssetManagement;

namespace Tests.Downloads;

/// <summary>How screens come by their assets when nothing was downloaded yet.</summary>
public sealed class AssetLoaderTests : IDisposable
{
    readonly SaveStore _store = new();
    readonly string _contentBefore = Folders.Content;
    readonly string _content = Directory.CreateTempSubdirectory("content").FullName;

    public AssetLoaderTests()
    {
        GameLoop.Start();
        // The last picture lies outside the resources folder, and the tests count on it not being
        // available at once the way the others are.
        foreach (var path in (string[])["resources/Images/AssetNotFound.png", "resources/Images/Transparent.png", "resources/Icons/king.png",
            "resources/Icons/Item/Item_dummy.png", "Icons/late.png"])
            Folders.WriteWhole(Path.Combine(_content, path), new Texture(2, 2).ToPng());
        // The folder has to be switched before the loaders start, so that they work on the
        // temporary pictures.
        Folders.Content = _content;
        AssetBundleDownloader.Initialize();
        ExtraAssetDownloader.Initialize();
        DefaultAssetLoader.Initialize();
    }

    public void Dispose()
    {
        // The loaders are stopped before the content folder is switched back and deleted, since
        // they may still be using it.
        ExtraAssetDownloader.Destroy();
        AssetBundleDownloader.DestroyAsync().RunToEnd();
        Folders.Content = _contentBefore;
        AssetPackage.UnloadAll(); // Windows deletes no open file
        Directory.Delete(_content, recursive: true);
        _store.Dispose();
    }

    static Sprite? Load(string path) => new AssetPath<Sprite>(path).LoadAsync().RunToEnd().Result;

    /// <summary>
    /// An unknown item takes the dummy picture of its folder, and the search climbs: Shields has
    /// none, so the one in Item is used. Where no folder offers one, the general picture for
    /// missing assets appears.
    /// </summary>
    [Theory]
    [InlineData("Icons/king", "king")]
    [InlineData("Icons/late.png", "")]
    [InlineData("Icons/Item/unknown", "Item_dummy")]
    [InlineData("Icons/Item/Shields/unknown", "Item_dummy")]
    [InlineData("Icons/unknown", "AssetNotFound")]
    [InlineData("", "AssetNotFound")]
    public void A_missing_picture_is_one_of_its_folder_or_says_that_it_is_missing(string path, string name)
    {
        Assert.Equal(name, Load(path)!.Name);
        // Loading twice must give the same object, for the replacement pictures too.
        Assert.Same(Load(path), Load(path));
    }

    [Fact]
    public void An_image_shows_what_it_was_asked_for_last()
    {
        var king = Load("Icons/king");
        var image = new SceneObject("Row", ui: true).AddComponent<Image>();
        var arrived = new List<Sprite>();

        // This picture is not loaded yet, so the image turns transparent while it waits.
        image.AssetLoadAndSetSprite(new("Icons/late.png"), arrived.Add);
        Assert.Equal("Transparent", image.Sprite!.Name);
        // The king is in the cache and is set at once, which supersedes the request still running.
        image.AssetLoadAndSetSprite(new("Icons/king"), arrived.Add);
        Assert.Same(king, image.Sprite);
        // Finishes the superseded load and gives its continuation two frames to run. The king has
        // to stay.
        Load("Icons/late.png");
        Wait.Frames(2).RunToEnd();
        Assert.Same(king, image.Sprite);

        // Without clearing, the late picture would come from the cache at once and there would be
        // no pending request to dispose or to outlive its object.
        DefaultAssetLoader.Instance!.ClearCache();
        image.AssetLoadAndSetSprite(new("Icons/late.png"), arrived.Add, isSetTransparent: false).Dispose();
        var gone = new SceneObject("Gone", ui: true).AddComponent<Image>();
        gone.AssetLoadAndSetSprite(new("Icons/late.png"), arrived.Add);
        gone.Object.Destroy();
        Load("Icons/late.png");
        Wait.Frames(2).RunToEnd();
        Assert.Same(king, image.Sprite);
        // One callback in the whole test: the superseded, the disposed and the orphaned request
        // never report a picture.
        Assert.Equal([king!], arrived);
    }

    sealed class SlowLoader : IAssetLoader
    {
        public readonly List<TaskCompletionSource<object?>> Loads = [];

        public async Task<T?> LoadAsync<T>(string path) where T : class
        {
            Loads.Add(new());
            // The index is evaluated before the method first waits, so each call keeps its own
            // source even when later calls add more.
            return await Loads[^1].Task as T;
        }
    }

    [Fact]
    public void A_path_is_loaded_once_and_what_arrives_after_a_clean_up_is_not_kept()
    {
        var loader = new SlowLoader();
        var cache = new AssetCache(loader);
        // Two requests for one path share a single load, and a third after its end is served from
        // the cache.
        var (first, second) = (cache.GetOrLoadAsync<string>("a"), cache.GetOrLoadAsync<string>("a"));
        loader.Loads[0].SetResult("A");
        Assert.Equal(("A", "A"), (first.RunToEnd().Result, second.RunToEnd().Result));
        Assert.Equal("A", cache.GetOrLoadAsync<string>("a").Result);
        Assert.Single(loader.Loads);

        cache.Clear();
        first = cache.GetOrLoadAsync<string>("a");
        // The cache is cleared while the load runs. The caller still receives B, but the next
        // request must load again.
        cache.Clear();
        loader.Loads[1].SetResult("B");
        Assert.Equal("B", first.RunToEnd().Result);
        second = cache.GetOrLoadAsync<string>("a");
        // A failure reaches the caller and is not remembered, so the following request starts load
        // number four.
        loader.Loads[2].SetException(new IOException());
        Assert.True(second.RunToEnd().IsFaulted);
        second = cache.GetOrLoadAsync<string>("a");
        // A null result is remembered, unlike a failure: the request after it causes no fifth
        // load.
        loader.Loads[3].SetResult(null);
        Assert.Null(second.RunToEnd().Result);
        Assert.Null(cache.GetOrLoadAsync<string>("a").Result);
        Assert.Equal(4, loader.Loads.Count);
    }

    [Fact]
    public void A_clean_up_closes_the_packages_that_were_not_used_since_the_last()
    {
        // Empty archives are enough, as the test looks at which packages stay open and not at what
        // is in them.
        foreach (var name in (string[])["old", "used", "needy", "pinned"])
            using (System.IO.Compression.ZipFile.Open(Path.Combine(_content, name), System.IO.Compression.ZipArchiveMode.Create)) { }
        var cache = new AssetBundleCache(_content + "/", AssetBundleDownloader.CryptoKey, usePlainFile: true);
        AssetBundleCache.Item Open(string name, params string[] needs) =>
            cache.GetOrLoadAsync(new(name, new() { Assets = [], Dependencies = needs })).RunToEnd().Result!;

        var (old, used, pinned) = (Open("old"), Open("used"), Open("pinned"));
        pinned.IsDisableUnload = true;
        // Starts a new generation. Of the three packages open so far, one is asked for again and
        // one is pinned, so both survive the release, while the old one is closed and opens as a
        // new object later.
        cache.IncGeneration();
        Assert.Same(used, Open("used"));
        Open("needy", "used");
        cache.ReleaseUnusedAsync().RunToEnd();
        Assert.Equal([used, pinned], cache.GetAll());
        Assert.NotSame(old, Open("old"));
    }

    /// <summary>
    /// Fields are trimmed, even inside quotes, and a blank line becomes a row without fields. A
    /// quote after a space does not open a quoted field, so that text splits at its comma. Doubled
    /// or unclosed quotes are refused, with lines counted from 0.
    /// </summary>
    [Theory]
    [InlineData("a,b\n", "a|b")]
    [InlineData("a,b,\r\n\r\n ,x\r1,,2", "a|b|/.../|x/1||2")]
    [InlineData("\"p,q\", \"r,s\",\" t \"", "p,q|\"r|s\"|t")]
    [InlineData("a\n\"b\"\"c\"", "Line 1 cannot be parsed using the current Delimiters.")]
    [InlineData("\"a", "Line 0 cannot be parsed using the current Delimiters.")]
    public void Tables_of_texts_are_read_field_by_field(string text, string expected)
    {
        string read;
        try
        {
            var rows = Kelm.Core.CsvLoader.CsvLoader.ReadCsvFile(new(System.Text.Encoding.UTF8.GetBytes(text)));
            read = string.Join('/', rows.Select(row => row.Length == 0 ? "..." : string.Join('|', row)));
        }
        catch (FormatException e) { read = e.Message; }
        Assert.Equal(expected, read);
    }
}
