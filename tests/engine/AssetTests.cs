/*
 * Builds packages as zip archives in memory and loose content as folders on disk, then asks both
 * for assets by path and class. Several tests check who keeps an asset or its bytes alive, using
 * weak references and a forced collection. Asynchronous loads are waited for through GameLoop.Run,
 * after GameLoop.Start. Pictures is a store without a disk that remembers the arrays it has handed
 * out.
 */
using System.IO.Compression;

namespace Tests;

public class AssetTests
{
    [Fact]
    public void A_package_gives_its_assets_by_path_and_class()
    {
        var package = AssetPackage.Open(Zip(("a/notes.txt", "あ"), ("a/icon.png", "no picture")))!;

        var notes = package.Load<TextAsset>("a/notes.txt");
        Assert.Equal(("notes", "あ"), (notes!.Name, notes.Text));
        // The ending may be left out, and both spellings lead to the same object.
        Assert.Same(notes, package.Load<TextAsset>("a/notes"));
        // A file of another kind, or a class that the file cannot give, is answered with null and
        // not with an exception.
        Assert.Null(package.Load<TextAsset>("a/icon.png"));
        Assert.Null(package.Load<SceneObject>("a/notes.txt"));

        package.Unload();
        // Without withTaken an asset already handed out stays usable, while new loads give null.
        Assert.Equal("あ", notes.Text);
        Assert.Null(package.Load<TextAsset>("a/notes.txt"));
    }

    [Fact]
    public void A_load_that_has_begun_outlives_its_package()
    {
        GameLoop.Start();
        var package = AssetPackage.Open(Zip(("notes.txt", "あ")))!;
        // The load has to begin before Unload, since one asked for afterwards gives null, as the
        // last line shows.
        var loading = package.LoadAsync<TextAsset>("notes");
        package.Unload();
        GameLoop.Run(loading);
        Assert.Equal("あ", loading.Result!.Text);
        Assert.Null(package.Load<TextAsset>("notes"));
    }

    [Fact]
    public void Unloading_a_package_with_what_was_taken_leaves_nulls()
    {
        var package = AssetPackage.Open(Zip(("notes.txt", "")))!;
        var notes = package.Load<TextAsset>("notes");
        package.Unload(withTaken: true);
        // Unload cannot reset a local variable, so this relies on the asset's own equality
        // operator counting an unloaded one as null. Assert.Null would look at the bare reference.
        Assert.True(notes == null);
    }

    [Fact]
    public void Releasing_what_is_unused_leaves_alone_what_is_held()
    {
        GameLoop.Start();
        using var content = new ContentFolder(("resources/held.txt", ""), ("resources/left.txt", ""));
        var held = Resources.Load<TextAsset>("held");
        // Loaded in a function of its own, so that no local or temporary of this method keeps the
        // asset alive through the collection.
        var left = Look();
        // The store has to let go before the collection, or the asset would still be referenced
        // when it runs.
        GameLoop.Run(Resources.ReleaseUnusedAsync());
        GC.Collect();
        Assert.False(left.TryGetTarget(out _));
        Assert.Same(held, Resources.Load<TextAsset>("held"));

        static WeakReference<TextAsset> Look() => new(Resources.Load<TextAsset>("left")!);
    }

    /// <summary>Its neighbours are looked for later, by name.</summary>
    [Fact]
    public void A_sprite_does_not_keep_the_file_that_it_was_read_from()
    {
        var store = new Pictures();
        var sprite = store.Load<Sprite>("button-normal")!;
        GC.Collect();
        // The sprite is used again below, so it is alive during the collection while the bytes of
        // its file are not.
        Assert.All(store.Given, static bytes => Assert.False(bytes.IsAlive));
        Assert.Equal("button-pressed", sprite.InState("pressed").Name);
    }

    [Fact]
    public void While_somebody_watches_pictures_are_read_beside_the_frames()
    {
        var picture = new Texture(2, 3);
        picture.SetPixels(2, 3, new Color[6]);
        using var content = new ContentFolder(("resources/broken.png", "no picture"));
        File.WriteAllBytes(Path.Combine(content.Path, "resources", "small.png"), picture.ToPng());
        GameLoop.Start();
        List<string> log = [];
        void Listen(LogEntry entry) => log.Add(entry.Message);
        Log.Written += Listen;
        Window.Open("test", 100, 100, unseen: true);
        try
        {
            Window.IsUnseen = false;
            var (first, second, broken) =
                (Resources.LoadAsync<Sprite>("small"), Resources.LoadAsync<Texture>("small.png"), Resources.LoadAsync<Texture>("broken"));
            GameLoop.Run(Task.WhenAll(first, second, broken));
            Assert.Equal(3, second.Result!.Height);
            // Both loads lead to one file, so they must share one Texture object although neither
            // waited for the other.
            Assert.Same(second.Result, first.Result!.Texture);
            Assert.Null(broken.Result);
            // A broken picture ends as null and one log entry, not as a failed task, which would
            // make the wait for all three fail.
            Assert.Equal(["broken is broken: This is no picture."], log);
        }
        finally
        {
            Window.Close();
            Log.Written -= Listen;
        }
    }

    [Fact]
    public void What_is_no_package_is_none() => Assert.Null(AssetPackage.Open([1, 2, 3]));

    static byte[] Zip(params (string Path, string Text)[] files)
    {
        var bytes = new MemoryStream();
        // The archive writes its directory when it is disposed, so it must be closed before
        // ToArray. Each entry is closed before the next, because only one can be open for writing
        // at a time.
        using (var zip = new ZipArchive(bytes, ZipArchiveMode.Create, leaveOpen: true))
            foreach (var (path, text) in files)
                using (var writer = new StreamWriter(zip.CreateEntry(path).Open())) writer.Write(text);
        return bytes.ToArray();
    }

    [Fact]
    public void The_pictures_of_a_screen_are_there_before_its_templates_ask_for_them()
    {
        GameLoop.Start();
        // Star is named by an attribute that Door sets on a nested template, moon and sun by a
        // list within that template, so the search has to follow templates into templates.
        using var content = new ContentFolder(("scenes/home/Home.xml", """<Scene><Use Template="House/Door"/></Scene>"""),
            ("templates/House/Door.xml", """<Object><Use Template="House/Sign" Icon.Sprite="House/star"/></Object>"""),
            ("templates/House/Sign.xml", """<Object><Image Sprites="House/moon House/sun"/></Object>"""));
        string[] pictures = [.. new[] { "star", "moon", "sun" }.Select(name => Path.Combine(content.Path, "resources", "House", name + ".png"))];
        foreach (var picture in pictures) Folders.WriteWhole(picture, new Texture(2, 2).ToPng());
        GameLoop.Run(SceneFiles.LoadPartsAsync("Home"));
        // With the files gone, the loads below can succeed only from what is already in memory.
        foreach (var picture in pictures) File.Delete(picture);
        Assert.All(pictures, static picture => Assert.NotNull(Resources.Load<Texture>("House/" + Path.GetFileNameWithoutExtension(picture))));
    }

    /// <summary>Has every picture that one asks for, and knows what it has given.</summary>
    sealed class Pictures : AssetStore
    {
        /// <summary>
        /// Weak references, so that this list does not itself keep the arrays alive.
        /// </summary>
        public readonly List<WeakReference> Given = [];

        public override byte[]? Read(string file)
        {
            if (!file.EndsWith(".png", StringComparison.Ordinal)) return null;
            var bytes = new Texture(2, 2).ToPng();
            Given.Add(new(bytes));
            return bytes;
        }
    }
}
