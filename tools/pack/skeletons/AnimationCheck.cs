/*
 * Checks the animations of one JSON file against the groups of a drawing. SkeletonMaker calls Read
 * for an animation with a length, and ReadBones alone for one that only replaces bones of an
 * earlier animation. Read passes its own bones through ReadBones too, so both kinds keep the same
 * rules for keys. Errors are thrown through JsonFile, which finds the line.
 */
using System.Text.Json.Nodes;

namespace Pack;

/// <summary>Reads one animation, and fails with file and line at the first slip.</summary>
sealed class AnimationCheck(JsonFile file, ICollection<string> groups)
{
    static readonly string[] s_eases = ["linear", "in", "out", "in-out", "back", "hold"];

    public JsonObject Read(JsonNode animation)
    {
        foreach (var (word, value) in file.Fields(animation))
            if (word is not ("length" or "loop" or "face" or "events" or "bones"))
                throw file.Wrong(value ?? animation, $"\"{word}\" is nothing that an animation has");
        var length = file.Number(animation["length"]!);
        if (!(length > 0)) throw file.Wrong(animation["length"]!, "an animation lasts longer than 0");
        // The time to return to may be 0 but not the length itself: with a length of 2, 1.9 passes
        // and 2 fails.
        if (animation["loop"] is { } loop && file.Number(loop) is var back && (back < 0 || back >= length))
            throw file.Wrong(loop, "it returns to a time before its end");
        foreach (var list in (string[])["events", "face"])
        {
            // Times start at 0 and may repeat, so two events can share a moment; the length itself
            // is still allowed.
            var last = 0f;
            foreach (var entry in animation[list] is { } found ? file.List(found) : [])
            {
                if (entry is not JsonArray { Count: 2 } || file.Number(entry[0]!) is var time && (time < last || time > length))
                    throw file.Wrong(entry!, "this is a time and a name, one after another and inside the length");
                last = file.Number(entry[0]!);
                // Names of faces are checked only for a drawing that has the group face-normal;
                // for others any name passes.
                if (list == "face" && groups.Contains("face-normal") && !groups.Contains("face-" + entry[1]))
                    throw file.Wrong(entry, $"the drawing has no face \"{entry[1]}\"");
            }
        }
        var read = animation.DeepClone().AsObject();
        // A JSON node can have only one parent, and ReadBones returns the node that still belongs
        // to the file, hence the second copy. Without bones in the file this sets an empty object,
        // which SkeletonMaker relies on when it removes bones that the figure lacks.
        read["bones"] = ReadBones(animation["bones"]).DeepClone();
        return read;
    }

    /// <summary>
    /// Returns the file's own nodes, not a copy, so clone them before changing or storing them.
    /// Bones that the figure does not have are no error here.
    /// </summary>
    public JsonObject ReadBones(JsonNode? bones)
    {
        var moved = bones == null ? [] : file.Fields(bones);
        foreach (var (bone, tracks) in moved)
            foreach (var (kind, keys) in file.Fields(tracks!))
            {
                var count = kind switch
                {
                    "rotate" or "alpha" or "light" or "color" => 1,
                    "move" or "scale" => 2,
                    _ => throw file.Wrong(keys ?? tracks, $"\"{kind}\" is nothing that a bone can do"),
                };
                // Lies below 0 so that a first key at 0 passes; after that each time must be
                // greater than the last.
                var last = -1f;
                foreach (var key in file.List(keys!))
                {
                    // For "move" the count is 2, so [0.5, 10, -4] and [0.5, 10, -4, "in"] pass,
                    // with the ease at index 3.
                    if (key is not JsonArray { Count: var given } || given < count + 1 || given > count + 2)
                        throw file.Wrong(key ?? keys, $"a key of \"{kind}\" is a time and {count} value{(count > 1 ? "s" : "")}, and an ease if wanted");
                    if (file.Number(key[0]!) is var time && time <= last) throw file.Wrong(key, "a key comes after the one before");
                    last = time;
                    if (kind == "color" && !Engine.Color.TryParse(file.Text(key[1]!), out _)) throw file.Wrong(key, $"\"{key[1]}\" is no colour");
                    if (given > count + 1 && !s_eases.Contains(file.Text(key[count + 1]!))) throw file.Wrong(key, $"there is no ease \"{key[count + 1]}\"");
                }
            }
        return moved;
    }
}
