using System.Globalization;
using System.Numerics;

namespace Engine;

/// <summary>Widths at the four sides of something.</summary>
public readonly record struct Edges(float Left, float Top, float Right, float Bottom);

/// <summary>How the middle of a sprite grows with its widget. Crop shows its centre and cuts both ends; Tile repeats it.</summary>
public enum SpriteStretch { Both, Width, Height, None, Crop, Tile }

/// <summary>
/// What a picture file tells of one sprite in it. <c>harbour.sprites</c> lies beside <c>harbour.png</c>, one line a sprite:
/// <code>
/// button rect 0 0 288 116 margin 24 24 24 24 slice 48 57 48 57 padding 24 0 24 6 stretch width text #2A2440
/// </code>
/// The name comes first, then words with their values; what is left out keeps its default. Lists of four are left, top,
/// right, bottom. Pixels of the file count from its upper left corner. A picture without such a file is one sprite of its
/// own name; a file with several sprites is an atlas.
/// </summary>
public sealed record SpriteEntry(string Name)
{
    /// <summary>The part of the file that holds the sprite: x, y, width, height. Default: the whole file.</summary>
    public Vector4? Rect { get; init; }

    /// <summary>Size before empty borders were cut off. Default: the size of the part.</summary>
    public Vector2? WholeSize { get; init; }

    /// <summary>Where the part lies in the whole, from its upper left corner.</summary>
    public Vector2 Trim { get; init; }

    /// <summary>As a share of the whole size, from the lower left corner.</summary>
    public Vector2 Pivot { get; init; } = new(0.5f);

    /// <summary>Pixels of the file for one unit of the screen.</summary>
    public float Scale { get; init; } = 1;

    /// <summary>Room for the shadow: the picture is drawn this much larger than its widget.</summary>
    public Edges Margin { get; init; }

    /// <summary>Edges that keep their size when the widget grows, counted from the edge of the sprite.</summary>
    public Edges Slice { get; init; }

    public SpriteStretch Stretch { get; init; }

    /// <summary>From the edge of the widget to what stands on it.</summary>
    public Edges Padding { get; init; }

    /// <summary>The opening of a frame in its widget: x, y, width, height. What it frames lies below it.</summary>
    public Vector4? Window { get; init; }

    /// <summary>Colour of writing on it, as #RRGGBB.</summary>
    public string? TextColor { get; init; }

    public static IEnumerable<SpriteEntry> ReadAll(string text) =>
        text.Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries).Where(l => l[0] != '#').Select(Read);

    static SpriteEntry Read(string line)
    {
        var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var entry = new SpriteEntry(words[0]);
        for (var i = 1; i < words.Length;)
        {
            var word = words[i++];
            string Next() => i < words.Length ? words[i++] : throw new FormatException($"\"{word}\" lacks a value: {line}");
            float Number() => float.TryParse(Next(), CultureInfo.InvariantCulture, out var n)
                ? n : throw new FormatException($"\"{words[i - 1]}\" after \"{word}\" is no number: {line}");
            Edges Sides() => new(Number(), Number(), Number(), Number());
            SpriteStretch Way() => Enum.TryParse<SpriteStretch>(Next(), ignoreCase: true, out var way)
                ? way : throw new FormatException($"\"{words[i - 1]}\" is no way to stretch: {line}");
            entry = word switch
            {
                "rect" => entry with { Rect = new(Number(), Number(), Number(), Number()) },
                "whole" => entry with { WholeSize = new(Number(), Number()) },
                "trim" => entry with { Trim = new(Number(), Number()) },
                "pivot" => entry with { Pivot = new(Number(), Number()) },
                "scale" => entry with { Scale = Number() },
                "margin" => entry with { Margin = Sides() },
                "slice" => entry with { Slice = Sides() },
                "stretch" => entry with { Stretch = Way() },
                "padding" => entry with { Padding = Sides() },
                "window" => entry with { Window = new(Number(), Number(), Number(), Number()) },
                "text" => entry with { TextColor = Next() },
                _ => throw new FormatException($"\"{word}\" says nothing about a sprite: {line}"),
            };
        }
        return entry;
    }

    /// <summary>The line that <see cref="ReadAll"/> reads back as this entry.</summary>
    public override string ToString()
    {
        var line = Name;
        void Say(string word, params ReadOnlySpan<float> values)
        {
            line += " " + word;
            foreach (var v in values) line += " " + v.ToString(CultureInfo.InvariantCulture);
        }
        void SaySides(string word, Edges e)
        {
            if (e != default) Say(word, e.Left, e.Top, e.Right, e.Bottom);
        }
        if (Rect is { } r) Say("rect", r.X, r.Y, r.Z, r.W);
        if (WholeSize is { } whole) Say("whole", whole.X, whole.Y);
        if (Trim != default) Say("trim", Trim.X, Trim.Y);
        if (Pivot != new Vector2(0.5f)) Say("pivot", Pivot.X, Pivot.Y);
        if (Scale != 1) Say("scale", Scale);
        SaySides("margin", Margin);
        SaySides("slice", Slice);
        if (Stretch != SpriteStretch.Both) line += $" stretch {Stretch.ToString().ToLowerInvariant()}";
        SaySides("padding", Padding);
        if (Window is { } w) Say("window", w.X, w.Y, w.Z, w.W);
        if (TextColor != null) line += $" text {TextColor}";
        return line;
    }
}
