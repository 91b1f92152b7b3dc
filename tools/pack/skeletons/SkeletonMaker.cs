using System.Text.Json.Nodes;
using System.Text.RegularExpressions;

namespace Pack;

/// <summary>
/// Makes a figure that the game can move from a drawing and the JSON file beside it: an atlas of its parts, and one file with
/// its bones, skins and all animations. The format is told in content/puppets/guide.md.
/// </summary>
public sealed class SkeletonMaker(DrawnPictures drawn)
{
    /// <summary>Room for parts that stick out of the drawing.</summary>
    const int Margin = 100;

    readonly Dictionary<string, JsonFile> _files = [];

    public IEnumerable<ContentFile> Make(PathLine line)
    {
        var file = Open(Path.ChangeExtension(line.Source, ".json"));
        var drawing = new GroupedDrawing(line.Source, Margin);
        var figure = new SkeletonCheck(file, drawing.Groups.Keys).Read();

        var density = figure["density"]!.GetValue<float>();
        var parts = drawing.Groups.ToDictionary(static g => g.Key, static g => g.Value);
        figure["skins"] = Skins(figure["skins"]!.AsObject(), drawing, parts);
        figure["corner"] = new JsonArray(drawing.Corner.X, drawing.Corner.Y);
        figure["animations"] = Animations(file, figure, drawing.Groups.Keys);
        yield return ContentFile.Of(line.Path + ".skeleton", System.Text.Encoding.UTF8.GetBytes(figure.ToJsonString()));

        var atlas = drawn.WantAtlas(line.Source, [.. parts.Select(static p => (p.Key, p.Value))], density);
        foreach (var kind in (string[])[".png", ".sprites"])
            yield return new(line.Path + kind, Fingerprints.Of(Path.GetFileName(atlas)), () => File.ReadAllBytes(Path.ChangeExtension(atlas, kind)));
    }

    JsonFile Open(string path)
    {
        if (!_files.TryGetValue(path, out var file)) _files[path] = file = File.Exists(path) ? new(path) : throw new FormatException($"{path} is missing");
        return file;
    }

    /// <summary>Shared ones first; later ones replace earlier ones, or single bones of them. What the figure has no bone for is left out.</summary>
    JsonObject Animations(JsonFile file, JsonObject figure, ICollection<string> groups)
    {
        var all = new JsonObject();
        foreach (var source in SharedMoves(file).Append(file))
        {
            var check = new AnimationCheck(source, groups);
            foreach (var (name, animation) in source.Root["animations"]?.AsObject() ?? [])
            {
                if (animation!["length"] != null)
                {
                    all[name] = check.Read(animation);
                    continue;
                }
                if (all[name]?["bones"] is not JsonObject moved) throw source.Wrong(animation, $"\"{name}\" needs a length: no earlier file has it");
                foreach (var (bone, tracks) in check.ReadBones(animation["bones"])) moved[bone] = tracks!.DeepClone();
            }
        }
        var bones = figure["bones"]!.AsArray().Select(static b => b!["name"]!.GetValue<string>()).ToHashSet();
        foreach (var (_, animation) in all)
        {
            var moved = animation!["bones"]!.AsObject();
            foreach (var unknown in moved.Select(static b => b.Key).Where(b => !bones.Contains(b)).ToArray()) moved.Remove(unknown);
        }
        return all;
    }

    IEnumerable<JsonFile> SharedMoves(JsonFile file)
    {
        var folder = Path.GetDirectoryName(file.Path)!;
        return (file.Root["moves"]?.AsArray() ?? []).Select(move => Open(Path.Combine(folder, move!.GetValue<string>())));
    }

    /// <summary>A skin that exchanges colours has parts of its own, drawn in those colours.</summary>
    static JsonObject Skins(JsonObject skins, GroupedDrawing drawing, Dictionary<string, string> parts)
    {
        var made = new JsonObject();
        foreach (var (name, skin) in skins)
        {
            var colors = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
            var groups = new JsonObject();
            foreach (var (what, by) in skin!.AsObject())
                if (what[0] == '#') colors.TryAdd(what, by!.GetValue<string>());
                else groups[what] = by?.DeepClone();
            made[name] = groups;
            if (colors.Count == 0) continue;
            foreach (var group in drawing.Groups.Keys)
            {
                var worn = groups[group]?.GetValue<string>() ?? group;
                if (!drawing.Groups.TryGetValue(worn, out var plain)) continue;
                var painted = Exchange(colors, plain);
                if (painted == plain) continue;
                groups[group] = $"{worn}@{name}";
                parts[$"{worn}@{name}"] = painted;
            }
        }
        return made;
    }

    /// <summary>All at once, so that two colours can change places.</summary>
    static string Exchange(Dictionary<string, string> colors, string svg)
    {
        var any = string.Join('|', colors.Keys.Select(static color => color + @"\b"));
        return Regex.Replace(svg, any, found => colors[found.Value], RegexOptions.IgnoreCase);
    }
}
