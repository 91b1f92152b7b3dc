/*
 * Checks how text lists are turned into filters for asset packages and for extra files. The first
 * test loads a real revision from the served resources and applies lists to its items; the second
 * calls the extra filter directly on paths.
 */
using Kelm.Core.Downloader;
using Kelm.Scene.BatchDownload;

namespace Tests;

public sealed class DownloadListTests : IDisposable
{
    readonly ServedDevice _device = new();

    public void Dispose()
    {
        // The downloader is taken down first, while the device it works on still exists.
        GameLoop.Run(AssetBundleDownloader.DestroyAsync());
        _device.Dispose();
    }

    [Fact]
    public void A_list_chooses_among_the_packages_that_wait_to_be_asked_for()
    {
        RevisionManagedDataDownloader.ResourceUrl = Kelm.MockServer.MockServer.ResourceUrl;
        AssetBundleDownloader.Initialize();
        var region = AssetBundleDownloader.Instance!;
        GameLoop.Run(region.UpdateRevisionAsync(uint.Parse(File.ReadAllText(region.BasePath["file://".Length..] + "/current")), null, forceCheck: true));

        var title = PackageOf("TitleImage/red");
        Assert.Contains("ondemand", title);
        // Counts only the packages on demand, so others that a filter may accept do not show up
        // here.
        string[] Wanted(string list)
        {
            var filter = new AssetBundleFilterFactory(list).CreateFilterAsync();
            GameLoop.Run(filter);
            return [.. region.RevisionManager.ServerItems!.Keys.Where(filter.Result!).Where(static path => path.Contains("ondemand"))];
        }
        Assert.Empty(Wanted("# nothing\r\n\r\n"));
        Assert.Equal([title], Wanted("TitleImage/red"));
        // Lines with a # are skipped except for the mode: Path matches a pattern against the
        // package path without its leading folder, and Asset, also the mode at the start, matches
        // the assets inside.
        Assert.Equal([title], Wanted($"# Mode = Path\r\n^{title[ResourceServerPaths.AssetPackages.Length..]}$\r\n# Mode = Asset\r\nTitleImage/nobody"));

        string PackageOf(string asset)
        {
            var packages = region.Loader.GetAssetBundleListAsync();
            GameLoop.Run(packages);
            return ResourceServerPaths.AssetPackages + packages.Result.Single(x => x.Value.Assets.Any(y => y.Contains(asset))).Key;
        }
    }

    [Fact]
    public void A_list_of_extra_files_without_a_name_leaves_the_choice_to_the_region()
    {
        // Without any pattern there is no filter at all, unlike the asset list above, which then
        // accepts nothing.
        Assert.Null(new ExtraAssetFilterFactory("# nothing\n").CreateFilterAsync().Result);
        // Patterns match anywhere unless anchored, so OnDemand is found inside a path, while Other
        // stands only in a skipped line.
        var filter = new ExtraAssetFilterFactory("^Plain/\n#^Other\nOnDemand").CreateFilterAsync().Result!;
        Assert.Equal((true, true, false), (filter("Plain/a.mp4"), filter("Assets/OnDemand/b"), filter("Other")));
    }
}
