namespace Engine;

/// <summary>A file that an asset is made from, with what lies beside it.</summary>
public sealed class AssetFile(AssetStore store, string path, byte[] bytes)
{
    string? _text;

    /// <summary>The path in its store, with the extension.</summary>
    public string Path => path;
    /// <summary>Where people find it, for messages.</summary>
    public string Origin => store.OriginOf(path);
    public string Name => System.IO.Path.GetFileNameWithoutExtension(path);
    public byte[] Bytes => bytes;
    public string Text => _text ??= new StreamReader(new MemoryStream(bytes)).ReadToEnd();

    /// <summary>The file of the same name with another extension, as <c>.sprites</c> beside a picture.</summary>
    public byte[]? Beside(string extension) => store.Read(System.IO.Path.ChangeExtension(path, extension));

    /// <summary>The file of the same kind whose name goes on with this ending.</summary>
    public byte[]? Variant(string ending) => store.Read(path.Insert(path.LastIndexOf('.'), ending));

    /// <summary>Another asset of the same folder.</summary>
    public T? Neighbour<T>(string name) where T : EngineObject => Neighbours<T>()(name);

    /// <summary>The same for later: who keeps this doesn't keep the file's bytes.</summary>
    public Func<string, T?> Neighbours<T>() where T : EngineObject
    {
        var (from, folder) = (store, path[..(path.LastIndexOf('/') + 1)]);
        return name => from.Load<T>(folder + name);
    }

    /// <summary>The same file as another kind of asset: the sprites of a picture share its texture.</summary>
    public T? As<T>() where T : EngineObject => store.Load<T>(path);
}

/// <summary>How assets of one class are made, from files with these extensions.</summary>
sealed record AssetReader(Type Makes, string[] Extensions, Func<AssetFile, EngineObject?> Read)
{
    const string Pictures = ".png .jpg .jpeg .webp", MissingPicture = "Images/AssetNotFound";

    /// <summary>The built-in asset that scene files show instead of a missing one.</summary>
    public string? StandIn { get; init; }

    /// <summary>The class of what takes long in it, whose reader works on any thread and looks at nothing but its file.</summary>
    public Type? BigPart { get; init; }

    /// <summary>One line for each kind of asset.</summary>
    static readonly AssetReader[] s_all =
    [
        For<SceneObject>(".xml", SceneFiles.Template),
        For<DataAsset>(".xml", SceneFiles.Data),
        For<TextAsset>(".txt .json .csv .bytes", static file => new(file.Bytes)),
        For<Texture>(Pictures, static file => Texture.Read(file.Bytes) ?? throw new FormatException("This is no picture."), MissingPicture, typeof(Texture)),
        For<Shader>(".sksl", Shader.Read),
        For<Material>(".sksl", static file => file.As<Shader>() is { } shader ? new(shader) : null),
        For<SpriteAtlas>(Pictures, SpriteAtlas.Read, bigPart: typeof(Texture)),
        For<SkeletonData>(".skeleton", SkeletonData.Read, bigPart: typeof(Texture)),
        For<AudioClip>(".wav .sound", AudioClip.Read, bigPart: typeof(AudioClip)),
        For<AudioMixer>(".mixer", AudioMixer.Read),
        For<Sprite>(Pictures, static file => file.As<SpriteAtlas>() is { Sprites: [var only] } ? only : null, MissingPicture, typeof(Texture)),
    ];

    /// <summary>Those of what takes long.</summary>
    public static readonly AssetReader[] Big = [.. s_all.Where(static reader => reader.BigPart == reader.Makes)];

    /// <summary>The reader for a class or its nearest base class.</summary>
    public static AssetReader? Of(Type type)
    {
        for (var t = type; t != null; t = t.BaseType)
            if (Array.Find(s_all, r => r.Makes == t) is { } reader) return reader;
        return null;
    }

    /// <summary>The extension with which a path already ends, if it is one of these.</summary>
    public string? ExtensionOf(string path) => Array.Find(Extensions, e => path.EndsWith(e, StringComparison.OrdinalIgnoreCase));

    static AssetReader For<T>(string extensions, Func<AssetFile, T?> read, string? standIn = null, Type? bigPart = null) where T : EngineObject =>
        new(typeof(T), extensions.Split(' '), read) { StandIn = standIn, BigPart = bigPart };
}
