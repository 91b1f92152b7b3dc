using System.Text.Json;

namespace Engine;

/// <summary>A figure of cut parts on bones, with its motions and skins. content/puppets/guide.md says how one is made.</summary>
public sealed class SkeletonData : Asset
{
    readonly Dictionary<string, SkeletonMotion> _motions = [];
    readonly Dictionary<string, SkeletonSkin> _skins = [];
    readonly Dictionary<string, SkeletonPart> _parts = [];
    readonly List<string> _faces = ["normal"];

    SkeletonData(SpriteAtlas atlas) => Atlas = atlas;

    public IReadOnlyCollection<SkeletonMotion> Motions => _motions.Values;
    public IReadOnlyCollection<SkeletonSkin> Skins => _skins.Values;

    /// <summary>Some motion colours a bone, or lets it shine.</summary>
    internal bool IsTinted => Motions.Any(static motion => motion.IsTinted);
    internal bool IsLit => Motions.Any(static motion => motion.IsLit);

    /// <summary>The figure as it was drawn.</summary>
    public SkeletonSkin DefaultSkin { get; } = new("default");

    /// <summary>By its exact name, or none.</summary>
    public SkeletonMotion? FindMotion(string name) => _motions.GetValueOrDefault(name);

    /// <summary>By its exact name, or none.</summary>
    public SkeletonSkin? FindSkin(string name) => _skins.GetValueOrDefault(name) ?? (name == DefaultSkin.Name ? DefaultSkin : null);

    internal SpriteAtlas Atlas { get; }

    /// <summary>Units of the object for one unit of the drawing.</summary>
    internal float Scale { get; private set; } = 1;

    /// <summary>What the drawing covers, seen from its origin; some of it is empty.</summary>
    internal Area Area { get; private set; }

    /// <summary>What every "move" of an animation is multiplied with.</summary>
    internal float Size { get; private set; } = 1;

    /// <summary>Parents come first.</summary>
    internal SkeletonBone[] Bones { get; private set; } = [];

    /// <summary>Bones that carry a part, back to front.</summary>
    internal int[] Order { get; private set; } = [];

    internal int FaceCount => _faces.Count;

    internal int FindBone(string name)
    {
        for (var i = 0; i < Bones.Length; i++) // a search by a function would allocate, and followers ask in each frame
            if (Bones[i].Name == name) return i;
        return -1;
    }

    /// <summary>What a bone carries in a skin, while the figure makes this face.</summary>
    internal SkeletonPart? PartOf(SkeletonBone bone, SkeletonSkin skin, int face)
    {
        var group = skin.Exchange(bone.Group!);
        return _parts.GetValueOrDefault(group.Contains('*') ? skin.Exchange(group.Replace("*", _faces[face])) : group);
    }

    internal static SkeletonData? Read(AssetFile file)
    {
        if (file.Neighbour<SpriteAtlas>(file.Name) is not { } atlas) throw new FormatException("Its picture is missing.");
        using var json = JsonDocument.Parse(file.Bytes);
        var root = json.RootElement;
        var data = new SkeletonData(atlas) { Scale = root.GetProperty("scale").GetSingle(), Size = root.GetProperty("size").GetSingle() };
        var (corner, density) = (Point(root.GetProperty("corner")), root.GetProperty("density").GetSingle());
        foreach (var sprite in atlas.Sprites) data._parts[sprite.Name] = new(sprite, corner, density);
        var size = atlas.Sprites[0].Size / density;
        data.Area = new(corner.X * data.Scale, -(corner.Y + size.Y) * data.Scale, size.X * data.Scale, size.Y * data.Scale);

        var names = new List<string>();
        data.Bones = [.. root.GetProperty("bones").EnumerateArray().Select(bone =>
        {
            names.Add(bone.GetProperty("name").GetString()!);
            return new SkeletonBone(names[^1], Text(bone, "parent") is { } parent ? names.IndexOf(parent) : -1, Point(bone.GetProperty("pivot")),
                Text(bone, "group"));
        })];
        data.Order = [.. root.GetProperty("order").EnumerateArray().Select(o => names.IndexOf(o.GetString()!)).Where(i => data.Bones[i].Group != null)];
        foreach (var skin in root.GetProperty("skins").EnumerateObject())
            data._skins[skin.Name] = new(skin.Name, skin.Value.EnumerateObject().ToDictionary(static g => g.Name, static g => g.Value.GetString()!));
        foreach (var motion in root.GetProperty("animations").EnumerateObject())
            data._motions[motion.Name] = SkeletonMotion.Read(motion.Name, motion.Value, names, data.FaceOf);
        return data;

        static Vector2 Point(JsonElement pair) => new(pair[0].GetSingle(), pair[1].GetSingle());
        static string? Text(JsonElement owner, string name) => owner.TryGetProperty(name, out var value) ? value.GetString() : null;
    }

    int FaceOf(string name)
    {
        if (!_faces.Contains(name)) _faces.Add(name);
        return _faces.IndexOf(name);
    }
}

/// <param name="Name">Its exact name.</param>
/// <param name="Parent">-1 for none.</param>
/// <param name="Pivot">Where it turns, in the drawing.</param>
/// <param name="Group">What it carries; * stands for the face.</param>
sealed record SkeletonBone(string Name, int Parent, Vector2 Pivot, string? Group);

/// <summary>A picture with its place in the drawing.</summary>
sealed class SkeletonPart(Sprite sprite, Vector2 corner, float density)
{
    public readonly SkiaSharp.SKRect Source = sprite.Part;
    public readonly SkiaSharp.SKRect Place = SkiaSharp.SKRect.Create(
        corner.X + sprite.Trim.X / density, corner.Y + sprite.Trim.Y / density, sprite.Part.Width / density, sprite.Part.Height / density);
}

/// <summary>Exchanges parts of a figure. Several can be put together into a new one.</summary>
public sealed class SkeletonSkin(string name, IReadOnlyDictionary<string, string>? groups = null)
{
    readonly Dictionary<string, string> _groups = groups == null ? [] : new(groups);

    public string Name => name;

    /// <summary>Takes over what another skin exchanges. Of two that exchange the same part the later one wins.</summary>
    public void Add(SkeletonSkin other)
    {
        foreach (var (from, to) in other._groups) _groups[from] = to;
    }

    internal string Exchange(string group) => _groups.GetValueOrDefault(group, group);
}
