using Kelm.Core.Downloader;
using Kelm.Core.Property;
using Pack.Master;

namespace Pack;

/// <summary>
/// Makes what the game reads from what people write. Below the built folder:
/// <code>
/// scenes/ templates/ resources/ fonts/     plain files, shipped beside the program
/// server/                       what the resource server serves: asset packages, master data, extra assets
/// </code>
/// Their sources are the folders of the same names in the content folder, <c>master/</c> and <c>extra/</c> for the server, and whatever
/// a <c>paths.txt</c> names.
/// </summary>
public sealed class Packer(string content, string built, Action<string> report)
{
    readonly DrawnPictures _drawn = new(content);

    public void Pack()
    {
        var recipes = new PictureRecipe(_drawn);
        var skeletons = new SkeletonMaker(_drawn);
        var scores = new Scores(content);
        var assets = new List<AssetPackages.Asset>();
        foreach (var table in Directory.GetFiles(content, "paths.txt", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
            foreach (var line in PathTable.Read(table))
                assets.AddRange((Scores.Makes(line.Source) && !File.Exists(line.Source)
                    ? scores.Make(line.Path, line.Source, line.Where)
                    : line.Recipe is ["skeleton"] ? skeletons.Make(line)
                    : recipes.Make(line)).Select(f => new AssetPackages.Asset(f, line.Delivery)));
        assets.AddRange(Folder("resources").Select(f => new AssetPackages.Asset(f, Delivery.Resources)));
        assets.AddRange(Folder("extra").Select(f => new AssetPackages.Asset(f, Delivery.Extra)));
        var templates = Written("templates");
        var scenes = Written("scenes");
        RefuseTwins(assets.Select(a => a.File).Concat(templates)); // the game looks for its templates where the resources lie
        RefuseTwins(scenes);
        // Elsewhere a film would be encrypted, or fetched at each login.
        if (assets.Find(static a => a.File.Path.EndsWith(".mp4") && a.Delivery == Delivery.Extra && !a.File.Path.StartsWith("OnDemand/Plain/")) is { } film)
            throw new FormatException($"The film {film.File.Path} must lie below OnDemand/Plain/");
        _drawn.DrawMissing(report);

        PlainFolder.Write(Path.Combine(built, "fonts"), [.. Fonts.Find()]);
        PlainFolder.Write(Path.Combine(built, "scenes"), scenes);
        PlainFolder.Write(Path.Combine(built, "templates"), templates);
        PlainFolder.Write(Path.Combine(built, "resources"), [.. assets.Where(a => a.Delivery == Delivery.Resources).Select(a => a.File)]);

        var packages = Region(ResourceServerPaths.AssetPackageRegion, BuildSettings.AssetPackageKey,
            AssetPackages.Bundle(assets.Where(static a => a.Delivery is not (Delivery.Resources or Delivery.Extra))));
        Region(ResourceServerPaths.MasterDataRegion, BuildSettings.MasterDataKey,
            [ContentFile.Of(ResourceServerPaths.MasterData, MasterPacker.Pack(Path.Combine(content, "master"),
                assets.Select(static a => a.File).Concat(templates).Select(static file => file.Path)))]);
        var extra = Region(ResourceServerPaths.ExtraAssetRegion, BuildSettings.ExtraAssetKey,
            [.. assets.Where(static a => a.Delivery == Delivery.Extra).Select(a => a.File with { Path = "Assets/" + a.File.Path })]);
        var atLogin = packages.Concat(extra).Where(f => !f.Key.Contains("ondemand", StringComparison.OrdinalIgnoreCase))
            .OrderByDescending(f => f.Value).ToArray();
        if (atLogin.Sum(f => f.Value) >= AssetPackages.LoginLimit)
        {
            var largest = string.Join(", ", atLogin.Take(3).Select(f => $"{f.Key} ({f.Value:N0})"));
            throw new FormatException($"Each login would fetch {atLogin.Sum(f => f.Value):N0} bytes; "
                + $"from {AssetPackages.LoginLimit:N0} on it asks the player first. The largest: {largest}");
        }
    }

    /// <summary>Not a guide, nor what a system keeps in the folders that somebody has looked into.</summary>
    static bool IsContent(string file) => !file.EndsWith(".md") && !Path.GetFileName(file).StartsWith('.');

    IReadOnlyDictionary<string, int> Region(string region, string key, IReadOnlyCollection<ContentFile> files) =>
        new ServerRegion(Path.Combine(built, "server", region), key).Write(files, report);

    /// <summary>Windows and macOS take capitals for small letters.</summary>
    static void RefuseTwins(IEnumerable<ContentFile> files)
    {
        if (files.Select(f => f.Path).GroupBy(p => p, StringComparer.OrdinalIgnoreCase).FirstOrDefault(g => g.Count() > 1) is { } twice)
            throw new FormatException($"Two files want to be {string.Join(" and ", twice.Distinct())}");
    }

    ContentFile[] Written(string folder) => [.. Folder(folder).Where(f => f.Path.EndsWith(".xml"))];

    /// <summary>The files of a folder, under their paths in it. SVG pictures are drawn.</summary>
    IEnumerable<ContentFile> Folder(string name)
    {
        var folder = Path.Combine(content, name);
        if (!Directory.Exists(folder)) return [];
        return Directory.GetFiles(folder, "*", SearchOption.AllDirectories).Where(IsContent).Order(StringComparer.Ordinal).Select(file =>
        {
            var path = Path.GetRelativePath(folder, file).Replace('\\', '/');
            if (!file.EndsWith(".svg")) return ContentFile.Of(path, File.ReadAllBytes(file));
            var picture = _drawn.Want(file);
            return new(Path.ChangeExtension(path, ".png"), Fingerprints.Of(Path.GetFileName(picture)), () => File.ReadAllBytes(picture));
        });
    }
}
