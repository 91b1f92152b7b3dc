/*
 * Looks up one widget piece in a JSON file and turns its rules into a SpriteEntry under the name
 * that the caller gives. Parsed files are kept by path, so a change on disk goes unseen while the
 * program runs.
 */
using System.Collections.Concurrent;
using System.Text.Json;
using Engine;

namespace Pack;

/// <summary>Reads how widget pieces stretch, as <c>pieces.json</c> of the interface kit tells it.</summary>
static class PieceRules
{
    static readonly ConcurrentDictionary<string, JsonElement> s_files = [];

    public static SpriteEntry Find(string file, string piece, string name)
    {
        // Threads that ask for a new file at once may each parse it, but all get the one result
        // that is stored.
        var pieces = s_files.GetOrAdd(file, static f => JsonDocument.Parse(File.ReadAllBytes(f)).RootElement.GetProperty("pieces"));
        if (!pieces.TryGetProperty(piece, out var rules)) throw new FormatException($"{file} says nothing about \"{piece}\"");
        float[]? Numbers(string key) => rules.TryGetProperty(key, out var list) ? [.. list.EnumerateArray().Select(n => n.GetSingle())] : null;
        // Only a list of exactly four counts: [4, 2, 4, 2] gives left 4 and top 2, while three
        // numbers or a missing key give the default edges.
        Edges Sides(string key) => Numbers(key) is [var left, var top, var right, var bottom] ? new(left, top, right, bottom) : default;
        return new(name)
        {
            Margin = Sides("margin"),
            Slice = Sides("slice"),
            Padding = Sides("padding"),
            Stretch = Enum.Parse<SpriteStretch>(rules.GetProperty("stretch").GetString()!, ignoreCase: true),
            Window = Numbers("window") is [var x, var y, var width, var height] ? new(x, y, width, height) : null,
            TextColor = rules.TryGetProperty("text", out var color) ? color.GetString() : null,
        };
    }
}
