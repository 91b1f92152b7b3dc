using System.Globalization;
using System.Text.Json;

namespace Engine;

/// <summary>
/// The names of <c>style.json</c>, which the game ships among its resources: a colour of its palette is <c>ink</c>, one inside a
/// group <c>dark.teal</c>, half transparent <c>ink 0.5</c>, a text size <c>body</c>. Scene files, texts and code say these names,
/// so that one file holds the look.
/// </summary>
public static class Style
{
    static Dictionary<string, Color>? s_colors;
    static readonly Dictionary<string, float> s_sizes = [];

    public static Color Color(string name) => TryColor(name, out var color) ? color : throw new KeyNotFoundException($"The style has no colour \"{name}\".");

    /// <summary>A name of the style, or what any colour can be written as.</summary>
    internal static bool TryColor(ReadOnlySpan<char> text, out Color color)
    {
        text = text.Trim();
        var blank = text.IndexOf(' ');
        var opacity = 1f;
        if (blank > 0 && !float.TryParse(text[blank..], NumberStyles.Float, CultureInfo.InvariantCulture, out opacity))
        {
            color = default;
            return false;
        }
        var name = blank > 0 ? text[..blank] : text;
        if (!Colors.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(name, out color) && !Engine.Color.TryParse(name, out color)) return false;
        color = color.WithAlpha(color.A * opacity);
        return true;
    }

    internal static float? Size(string name) => Colors != null && s_sizes.TryGetValue(name, out var size) ? size : null;

    internal static void Reset() => s_colors = null;

    static Dictionary<string, Color> Colors
    {
        get
        {
            if (s_colors != null) return s_colors;
            s_colors = new(StringComparer.Ordinal);
            s_sizes.Clear();
            var file = Path.Combine(Folders.Content, "resources", "style.json");
            if (!File.Exists(file)) return s_colors;
            using var style = JsonDocument.Parse(File.ReadAllBytes(file));
            ReadColors(style.RootElement.GetProperty("palette"), "");
            ReadColors(style.RootElement.GetProperty("kings"), "kings.");
            foreach (var size in style.RootElement.GetProperty("type").GetProperty("sizes").EnumerateObject()) s_sizes[size.Name] = size.Value.GetSingle();
            return s_colors;
        }
    }

    static void ReadColors(JsonElement group, string prefix)
    {
        foreach (var entry in group.EnumerateObject())
            if (entry.Value.ValueKind == JsonValueKind.String) s_colors![prefix + entry.Name] = Engine.Color.Parse(entry.Value.GetString()!);
            else if (entry.Value.TryGetProperty("colour", out var color))
                s_colors![prefix + entry.Name] = Engine.Color.Parse(color.GetString()!).WithAlpha(entry.Value.GetProperty("opacity").GetSingle());
            else ReadColors(entry.Value, prefix + entry.Name + ".");
    }
}
