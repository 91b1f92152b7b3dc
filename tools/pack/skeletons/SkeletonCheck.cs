/*
 * Checks the parts of a figure's JSON file that describe its build, and returns them as a new
 * object with defaults filled in. Bones come first, because their names are needed to check the
 * order; skins are compared with the groups of the drawing. The words "moves" and "animations" are
 * accepted but not returned: SkeletonMaker reads them itself and adds the finished animations to
 * the result.
 */
using System.Text.Json.Nodes;

namespace Pack;

/// <summary>Reads a figure's bones, order and skins, and fails with file and line at the first slip.</summary>
sealed class SkeletonCheck(JsonFile file, ICollection<string> groups)
{
    static readonly string[] s_words = ["size", "scale", "density", "moves", "bones", "order", "skins", "animations"];

    /// <summary>The same with everything that may be left out.</summary>
    public JsonObject Read()
    {
        var root = file.Root;
        foreach (var (word, value) in root)
            if (!s_words.Contains(word)) throw file.Wrong(value ?? root, $"\"{word}\" is nothing that a figure has");
        var bones = file.List(root["bones"] ?? throw file.Wrong(root, "a figure needs \"bones\""));

        // Holds only the bones read so far, so a parent must stand before its children and no bone
        // can descend from itself. Later the same list serves as the default order.
        var names = new List<string>();
        foreach (var bone in bones)
        {
            var name = file.Text(file.Fields(bone!)["name"] ?? throw file.Wrong(bone!, "a bone needs a name"));
            if (names.Contains(name)) throw file.Wrong(bone!, $"there are two bones \"{name}\"");
            if (bone!["parent"] is { } parent && !names.Contains(file.Text(parent))) throw file.Wrong(parent, $"there is no bone \"{parent}\" before this one");
            if (bone["pivot"] is not JsonArray { Count: 2 }) throw file.Wrong(bone, $"\"{name}\" needs a pivot of two numbers");
            if (bone["group"] is { } group) CheckGroup(group);
            names.Add(name);
        }
        foreach (var bone in List("order"))
            if (!names.Contains(file.Text(bone!))) throw file.Wrong(bone, $"there is no bone \"{bone}\"");
        // A key that starts with # is a colour and needs a colour as its value; any other key is a
        // group and needs another group, or "" for none. So "hair": "" passes if the drawing has
        // hair, while null is refused.
        foreach (var (_, skin) in Fields("skins"))
            foreach (var (from, to) in file.Fields(skin!))
                if (to == null) throw file.Wrong(skin, $"\"{from}\" is exchanged for nothing: write \"\"");
                else if (from[0] == '#' ? !Engine.Color.TryParse(file.Text(to), out _) : !HasGroup(from))
                    throw file.Wrong(to, $"there is no {(from[0] == '#' ? $"colour \"{to}\"" : $"group \"{from}\"")}");
                else if (from[0] != '#' && file.Text(to) != "") CheckGroup(to);

        // Values are cloned because a node can have only one parent, and SkeletonMaker keeps the
        // file for further use.
        return new()
        {
            ["size"] = root["size"]?.DeepClone() ?? 1f,
            ["scale"] = root["scale"]?.DeepClone() ?? 0.5f,
            ["density"] = root["density"]?.DeepClone() ?? 1f,
            ["bones"] = bones.DeepClone(),
            ["order"] = root["order"]?.DeepClone() ?? new JsonArray([.. names]),
            ["skins"] = root["skins"]?.DeepClone() ?? new JsonObject(),
        };
    }

    JsonArray List(string word) => file.Root[word] is { } list ? file.List(list) : [];
    JsonObject Fields(string word) => file.Root[word] is { } fields ? file.Fields(fields) : [];

    void CheckGroup(JsonNode group)
    {
        if (!HasGroup(file.Text(group))) throw file.Wrong(group, $"the drawing has no group \"{group}\"");
    }

    /// <summary>
    /// A star stands for the face in use and is tried with "normal": "face-*" passes if the drawing
    /// has face-normal. AnimationCheck looks for the other faces where an animation names them.
    /// </summary>
    bool HasGroup(string name) => groups.Contains(name.Replace("*", "normal"));
}
