using System.Text;

namespace Engine;

/// <summary>The sprites of one picture file.</summary>
public sealed class SpriteAtlas(IReadOnlyList<Sprite> sprites) : Asset
{
    public IReadOnlyList<Sprite> Sprites => sprites;

    /// <summary>A sprite by its name, or none.</summary>
    public Sprite? Find(string name) => sprites.FirstOrDefault(s => s.Name == name);

    void Link(Func<string, Sprite?> beside)
    {
        foreach (var sprite in sprites) sprite.Neighbour = name => Find(name) ?? beside(name);
    }

    /// <summary>A picture without a file about its sprites is one of its own name.</summary>
    internal static SpriteAtlas? Read(AssetFile file)
    {
        if (file.As<Texture>() is not { } texture) return null;
        var entries = file.Beside(".sprites") is { } about ? SpriteEntry.ReadAll(Encoding.UTF8.GetString(about)) : [new SpriteEntry(file.Name)];
        var atlas = new SpriteAtlas([.. entries.Select(e => new Sprite(texture, e))]);
        atlas.Link(file.Neighbours<Sprite>());
        return atlas;
    }
}
