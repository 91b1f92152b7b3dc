/*
 * Holds a parsed JSON file together with its bytes, so that a mistake found later can still be
 * reported with its line. Number, Text, List and Fields return a value as the wanted kind or throw
 * what Wrong makes. Wrong finds a node by its place among all values, so Root has to stay as it
 * was read.
 */
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Pack;

/// <summary>A JSON file that people write, and the line of everything in it.</summary>
sealed class JsonFile
{
    readonly byte[] _bytes;
    readonly string _path;

    public JsonFile(string path)
    {
        (_path, _bytes) = (path, File.ReadAllBytes(path));
        // The parser counts lines from 0, messages from 1.
        try { Root = JsonNode.Parse(_bytes) as JsonObject ?? throw new FormatException($"{path}:1: this is no object"); }
        catch (JsonException e) { throw new FormatException($"{path}:{e.LineNumber + 1}: this is no JSON"); }
    }

    public string Path => _path;
    public JsonObject Root { get; }

    public float Number(JsonNode? at) => at is JsonValue value && value.TryGetValue(out float number) ? number : throw Wrong(at, "this should be a number");
    public string Text(JsonNode? at) => at is JsonValue value && value.TryGetValue(out string? text) ? text : throw Wrong(at, "this should be a text");
    public JsonArray List(JsonNode? at) => at as JsonArray ?? throw Wrong(at, "this should be a list");
    public JsonObject Fields(JsonNode? at) => at as JsonObject ?? throw Wrong(at, "this should be an object");

    /// <summary>What is wrong with a value, with its file and line.</summary>
    public FormatException Wrong(JsonNode? at, string problem)
    {
        // Nodes are compared by reference, so a clone is not found. In {"a": [1, 2]} three values
        // come before the 2: the object, the list and the 1. The reader then skips three value
        // tokens and stops at the fourth. A JSON null has no node of its own, which is why callers
        // name its parent instead.
        var place = Values(Root).TakeWhile(v => v != at).Count();
        var reader = new Utf8JsonReader(_bytes);
        while (reader.Read())
            if (reader.TokenType is not (JsonTokenType.PropertyName or JsonTokenType.EndObject or JsonTokenType.EndArray) && place-- == 0) break;
        return new($"{_path}:{_bytes.AsSpan(0, (int)reader.TokenStartIndex).Count((byte)'\n') + 1}: {problem}");
    }

    /// <summary>In the order of the file.</summary>
    static IEnumerable<JsonNode?> Values(JsonNode? node) => (node switch
    {
        JsonObject o => o.SelectMany(static p => Values(p.Value)),
        JsonArray a => a.SelectMany(Values),
        _ => [],
    }).Prepend(node);
}
