using System.Buffers;
using System.IO.MemoryMappedFiles;
using System.Text;
using HarfBuzzSharp;
using SkiaSharp;
using HarfBuzzFont = HarfBuzzSharp.Font;

namespace Engine;

/// <summary>The game's lettering: a font, and another one for the signs that it lacks.</summary>
public sealed class Font
{
    static Font? s_main;

    Font(params ReadOnlySpan<string> files) => Faces = [.. files.ToArray().Select(FontFace.Read).OfType<FontFace>()];

    /// <summary>The font of all labels. It is shipped with the program.</summary>
    public static Font Main => s_main ??= new(Path.Combine(Folders.Content, "fonts", "main"), Path.Combine(Folders.Content, "fonts", "fallback"));

    /// <summary>Whether this sign can be written.</summary>
    public bool Has(int sign) => Array.Exists(Faces, face => face.Has(sign));

    internal FontFace[] Faces { get; }

    /// <summary>For programs without content beside them.</summary>
    internal static void Use(params ReadOnlySpan<string> files) => s_main = new(files);

    /// <summary>The face that writes the sign at a place of a text; the first one when none can.</summary>
    internal int FaceOf(ReadOnlySpan<char> text, int place)
    {
        var sign = Rune.DecodeFromUtf16(text[place..], out var rune, out _) == OperationStatus.Done ? rune.Value : text[place];
        for (var i = 0; i < Faces.Length; i++)
            if (Faces[i].Has(sign)) return i;
        return 0;
    }
}

/// <summary>One font file.</summary>
sealed class FontFace
{
    static readonly Language s_japanese = new("ja");
    static readonly HarfBuzzSharp.Buffer s_buffer = new();

    /// <summary>A number that pops up is written in a new size in each frame, and each size takes 75 kB for as long as it is kept.</summary>
    const int KeptSizes = 50;

    readonly SKFont _skia;
    readonly HarfBuzzFont _shaper;
    readonly float _unit;

    static FontFace() => SKGraphics.SetFontCacheCountLimit(KeptSizes);

    FontFace(SKTypeface typeface, Face face)
    {
        _skia = new(typeface) { Hinting = SKFontHinting.None, Subpixel = true, Edging = SKFontEdging.Antialias };
        _shaper = new(face);
        _shaper.SetFunctionsOpenType();
        _unit = 1f / face.UnitsPerEm;
    }

    public static FontFace? Read(string file)
    {
        if (File.Exists(file))
        {
            var (start, length) = Map(file);
            using var data = SKData.Create(start, length);
            using var blob = new Blob(start, length, MemoryMode.ReadOnly);
            using var face = new Face(blob, 0);
            if (SKTypeface.FromData(data, 0) is { } typeface) return new(typeface, face);
        }
        Log.Error($"{file} is no font.");
        return null;
    }

    /// <summary>The file as memory, for good. The system reads what is used of it: of 20 megabytes a few.</summary>
    static unsafe (nint Start, int Length) Map(string file)
    {
        using var mapped = MemoryMappedFile.CreateFromFile(file, FileMode.Open, null, 0, MemoryMappedFileAccess.Read);
        var view = mapped.CreateViewAccessor(0, 0, MemoryMappedFileAccess.Read).SafeMemoryMappedViewHandle;
        byte* start = null;
        view.AcquirePointer(ref start); // never given back, so the view stays too
        return ((nint)start, (int)new FileInfo(file).Length);
    }

    public bool Has(int sign) => _skia.ContainsGlyph(sign);

    /// <summary>The font to draw with. All sizes share it: use it at once.</summary>
    public SKFont InSize(float size)
    {
        _skia.Size = size;
        return _skia;
    }

    /// <summary>The glyphs for a stretch of text, measured in shares of the font's size. Valid until the next call.</summary>
    public Shaped Shape(ReadOnlySpan<char> text)
    {
        s_buffer.ClearContents();
        s_buffer.AddUtf16(text);
        s_buffer.GuessSegmentProperties();
        s_buffer.Direction = Direction.LeftToRight;
        s_buffer.Language = s_japanese;
        _shaper.Shape(s_buffer);
        return new(s_buffer.GetGlyphInfoSpan(), s_buffer.GetGlyphPositionSpan(), _unit);
    }

    public readonly ref struct Shaped(ReadOnlySpan<GlyphInfo> infos, ReadOnlySpan<GlyphPosition> positions, float unit)
    {
        readonly ReadOnlySpan<GlyphInfo> _infos = infos;
        readonly ReadOnlySpan<GlyphPosition> _positions = positions;

        public int Count => _infos.Length;
        public ushort Id(int i) => (ushort)_infos[i].Codepoint;
        /// <summary>The place in the text that the glyph belongs to.</summary>
        public int Place(int i) => (int)_infos[i].Cluster;
        public float Width(int i) => _positions[i].XAdvance * unit;
        public Vector2 Offset(int i) => new Vector2(_positions[i].XOffset, -_positions[i].YOffset) * unit;
    }
}
