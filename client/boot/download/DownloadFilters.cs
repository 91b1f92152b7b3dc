using System.Text.RegularExpressions;
using Kelm.Core.Downloader;
using Vintrel.Extensions;

namespace Kelm.Scene.BatchDownload;

/// <summary>Lets nothing through.</summary>
sealed class EmptyFilterFactory : RevisionManagedDataDownloader.IFilterFactory
{
    public Task<Func<string, bool>?> CreateFilterAsync() => Task.FromResult<Func<string, bool>?>(static _ => false);
}

/// <summary>
/// All packages but those on demand, and of these the ones that the list names: one expression a line, for names of assets,
/// or of packages below a comment with "Mode = Path".
/// </summary>
sealed class AssetBundleFilterFactory(string downloadList) : RevisionManagedDataDownloader.IFilterFactory
{
    public async Task<Func<string, bool>?> CreateFilterAsync()
    {
        if (await AssetBundleDownloader.Instance!.Loader.GetAssetBundleListAsync() is not { } packages) return null;
        List<Regex> byPath = [], byAsset = [];
        var mode = byAsset;
        foreach (var line in DownloadList.Lines(downloadList))
            if (line[0] != '#') mode.Add(new(line));
            else if (line.Contains("Mode = Path")) mode = byPath;
            else if (line.Contains("Mode = Asset")) mode = byAsset;

        var wanted = packages.Where(package => byPath.Exists(x => x.IsMatch(package.Key)) || byAsset.Exists(x => package.Value.Assets.Any(x.IsMatch)))
            .Select(static package => ResourceServerPaths.AssetPackages + package.Key).ToHashSet();
        return path => !path.Contains("ondemand") || wanted.Contains(path);
    }
}

/// <summary>The files that the list names; without a name in it the region chooses for itself.</summary>
sealed class ExtraAssetFilterFactory(string downloadList) : RevisionManagedDataDownloader.IFilterFactory
{
    public Task<Func<string, bool>?> CreateFilterAsync()
    {
        var expressions = DownloadList.Lines(downloadList).Where(static line => line[0] != '#').Select(static line => new Regex(line)).ToList();
        return Task.FromResult<Func<string, bool>?>(expressions.Count == 0 ? null : path => expressions.Exists(x => x.IsMatch(path)));
    }
}

static class DownloadList
{
    public static IEnumerable<string> Lines(string text) => text.SplitByNewline().Where(static line => line != "");
}
