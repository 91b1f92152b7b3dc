using System.Text;

namespace Engine;

/// <summary>What is shipped beside the program: always there, at once.</summary>
public static class Resources
{
    static readonly BuiltIn s_store = new();

    /// <summary>How much was made ready in this frame: the figures of a battle all ask for it at once.</summary>
    static (int Frame, int Pixels) s_prepared;

    /// <summary>By path, without extension, and class. None when it is missing or of another class.</summary>
    public static T? Load<T>(string path) where T : EngineObject => s_store.Load<T>(path);
    public static EngineObject? Load(string path, Type type) => s_store.Load(path, type);
    public static Task<T?> LoadAsync<T>(string path) where T : EngineObject => s_store.LoadAsync<T>(path);
    public static Task<EngineObject?> LoadAsync(string path, Type type) => s_store.LoadAsync(path, type);

    /// <summary>
    /// Ends when what was asked for so far has been read. A screen that is still covered has time for it: on a slow machine it would open with
    /// gaps. What has been lost on its way holds up nobody for long.
    /// </summary>
    public static async Task AwaitReadingAsync()
    {
        const double patience = 1;
        const int begun = 2; // frames until whoever has asked is heard
        if (!Window.IsWatched) return;
        var end = Time.RealNow + patience;
        await Wait.Frames(begun);
        await Wait.While(() => Wait.Working > 0 && Time.RealNow < end);
    }

    /// <summary>
    /// Makes the large pictures ready that are loaded and were never drawn, some 20 MB a frame. For a screen that is still covered: later the
    /// first frame with all of them would stand out.
    /// </summary>
    public static async Task PreparePicturesAsync(CancellationToken ct = default)
    {
        const int large = 300_000, mostInFrame = 5_000_000; // pixels
        if (!Window.IsWatched) return;
        await PrepareAsync([.. s_store.Unseen.Concat(AssetPackage.AllUnseen).Where(static picture => picture.Pixels >= large)], mostInFrame, ct);
    }

    /// <summary>
    /// Brings back what an object shows and what was put away while it was closed: unpacks it beside the frames, and makes it ready a large
    /// picture a frame. The first frame that shows it would do that for all of them.
    /// </summary>
    public static async Task BringBackPicturesAsync(SceneObject shown, CancellationToken ct)
    {
        const int noticed = 50_000, mostInFrame = 1_000_000; // pixels
        if (!Window.IsWatched) return;
        Texture[] pictures =
        [
            .. shown.GetComponentsBelow<Graphic>().Select(static graphic => graphic.Picture).OfType<Texture>().Distinct()
                .Where(static picture => picture.IsPutAway && picture.Pixels >= noticed),
        ];
        await Wait.All(pictures.Select(static picture => Wait.Work(picture.Unpack)));
        await PrepareAsync(pictures, mostInFrame, ct);
        if (pictures.Length > 0) await Wait.NextFrame(ct);
    }

    static async Task PrepareAsync(Texture[] pictures, int mostInFrame, CancellationToken ct)
    {
        foreach (var picture in pictures)
        {
            while (s_prepared.Frame == Time.Frame && s_prepared.Pixels + picture.Pixels > mostInFrame) await Wait.NextFrame(ct);
            if (picture is { IsKnown: true, IsPutAway: false }) continue; // somebody else was quicker
            s_prepared = (Time.Frame, (s_prepared.Frame == Time.Frame ? s_prepared.Pixels : 0) + picture.Pixels);
            picture.Prepare();
        }
    }

    internal static IEnumerable<SceneObject> Templates => s_store.Templates.Concat(AssetPackage.AllTemplates);

    /// <summary>Lets go of assets that nothing uses any more, those of open packages too.</summary>
    public static async Task ReleaseUnusedAsync()
    {
        s_store.ReleaseUnused();
        AssetPackage.ReleaseAllUnused();
        await Wait.NextFrame();
        // Pictures are small to the collector and large to the machine: it would let them pile up.
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
    }

    /// <summary>Paths of everything in the same folder.</summary>
    internal static IEnumerable<string> Beside(string path) =>
        from top in BuiltIn.Tops
        let folder = Path.Combine(Folders.Content, top, Path.GetDirectoryName(path) ?? "")
        where Directory.Exists(folder)
        from file in Directory.EnumerateFiles(folder)
        select Path.Combine(Path.GetDirectoryName(path) ?? "", Path.GetFileNameWithoutExtension(file)).Replace('\\', '/');

    internal static string? ReadText(string file) => s_store.Read(file) is { } bytes ? Encoding.UTF8.GetString(bytes) : null;

    /// <summary>What takes long to read at this path, if there is anything.</summary>
    internal static Type? BigPartAt(string path) =>
        AssetReader.Big.FirstOrDefault(reader => reader.Extensions.Any(extension => BuiltIn.FolderOf(path + extension) != null))?.Makes;

    /// <summary>Paths of everything in a folder and the folders in it, in a lasting order.</summary>
    internal static IEnumerable<string> Below(string folder) =>
        from top in BuiltIn.Tops
        let place = Path.Combine(Folders.Content, top)
        where Directory.Exists(Path.Combine(place, folder))
        from file in Directory.EnumerateFiles(Path.Combine(place, folder), "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal)
        select Path.ChangeExtension(Path.GetRelativePath(place, file), null).Replace('\\', '/');

    /// <summary>Reads everything anew.</summary>
    internal static void Reset()
    {
        Style.Reset();
        s_store.Reset();
    }

    sealed class BuiltIn : AssetStore
    {
        public static readonly string[] Tops = ["resources", "templates"];

        public override byte[]? Read(string file) => FolderOf(file) is { } folder ? File.ReadAllBytes(Path.Combine(Folders.Content, folder, file)) : null;
        internal override string OriginOf(string file) => $"{FolderOf(file)}/{file}";

        public void Reset() => Forget(unload: false);

        public static string? FolderOf(string file) => Array.Find(Tops, folder => File.Exists(Path.Combine(Folders.Content, folder, file)));
    }
}
