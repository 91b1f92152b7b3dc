using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;

namespace Pack;

/// <summary>
/// Makes a figure that the game can move from a drawing and the JSON file beside it: an atlas of its parts, and one file with
/// its bones, skins and all animations. The format is told in content/puppets/guide.md.
/// </summary>
public sealed partial class SkeletonMaker(DrawnPictures drawn)
{
    /// <summary>Room for parts that stick out of the drawing.</summary>
    const int Margin = 100;

    readonly Dictionary<string, JsonFile> _files = [];

    [GeneratedRegex(@"url\(#([^)]+)\)|href=""#([^""]+)""")]
    private static partial Regex Reference();

    public IEnumerable<ContentFile> Make(PathLine line)
    {
        var file = Open(Path.ChangeExtension(line.Source, ".json"));
        var drawing = new Drawing(line.Source, Margin);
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
        var bones = figure["bones"]!.AsArray().Select(static b => b!["name"]!.GetValue<string>()).ToHashSet();
        var all = new JsonObject();
        foreach (var source in (file.Root["moves"]?.AsArray() ?? []).Select(m => Open(Path.Combine(Path.GetDirectoryName(file.Path)!, m!.GetValue<string>()))).Append(file))
            foreach (var (name, animation) in source.Root["animations"]?.AsObject() ?? [])
            {
                var check = new AnimationCheck(source, groups);
                if (animation!["length"] != null) all[name] = check.Read(animation);
                else if (all[name]?["bones"] is not JsonObject moved) throw source.Wrong(animation, $"\"{name}\" needs a length: no earlier file has it");
                else
                    foreach (var (bone, tracks) in check.ReadBones(animation["bones"])) moved[bone] = tracks!.DeepClone();
            }
        foreach (var (_, animation) in all)
            foreach (var unknown in animation!["bones"]!.AsObject().Select(static b => b.Key).Where(b => !bones.Contains(b)).ToArray()) animation["bones"]!.AsObject().Remove(unknown);
        return all;
    }

    /// <summary>A skin that exchanges colours has parts of its own, drawn in those colours.</summary>
    static JsonObject Skins(JsonObject skins, Drawing drawing, Dictionary<string, string> parts)
    {
        var made = new JsonObject();
        foreach (var (name, skin) in skins)
        {
            var colors = skin!.AsObject().Where(static e => e.Key[0] == '#').ToArray();
            var groups = new JsonObject(skin.AsObject().Where(static e => e.Key[0] != '#').Select(static e => KeyValuePair.Create(e.Key, e.Value?.DeepClone())));
            foreach (var (group, svg) in colors.Length > 0 ? drawing.Groups : [])
            {
                var worn = groups[group]?.GetValue<string>() ?? group;
                if (!drawing.Groups.TryGetValue(worn, out var plain)) continue;
                // All at once, so that two colours can change places.
                var painted = Regex.Replace(plain, string.Join('|', colors.Select(static c => c.Key + @"\b")), m => colors.First(c => c.Key.Equals(m.Value, StringComparison.OrdinalIgnoreCase)).Value!.GetValue<string>(), RegexOptions.IgnoreCase);
                if (painted == plain) continue;
                groups[group] = $"{worn}@{name}";
                parts[$"{worn}@{name}"] = painted;
            }
            made[name] = groups;
        }
        return made;
    }

    /// <summary>The groups of an SVG file, each as a picture of its own with what it refers to.</summary>
    sealed class Drawing
    {
        public Drawing(string file, int margin)
        {
            XDocument svg;
            try { svg = XDocument.Parse(File.ReadAllText(file)); }
            catch (XmlException e) { throw new FormatException($"{file}:{e.LineNumber}: {e.Message}"); }
            var root = svg.Root!;
            if (((string?)root.Attribute("viewBox"))?.Split(' ') is not { Length: 4 } box) throw new FormatException($"{file}:1: the drawing needs a viewBox of four numbers");
            var (x, y, width, height) = (int.Parse(box[0]) - margin, int.Parse(box[1]) - margin, int.Parse(box[2]) + 2 * margin, int.Parse(box[3]) + 2 * margin);
            Corner = (x, y);
            var shared = root.Elements().Where(static e => e.Name.LocalName == "defs").Elements().ToDictionary(static e => (string?)e.Attribute("id") ?? "", Text);
            foreach (var group in root.Elements().Where(static e => e.Attribute("id") != null))
            {
                group.Attribute("display")?.Remove();
                var text = Text(group);
                Dictionary<string, string> used = [];
                Collect(text);
                Groups[(string)group.Attribute("id")!] = $"""<svg xmlns="http://www.w3.org/2000/svg" width="{width}" height="{height}" viewBox="{x} {y} {width} {height}"><defs>{string.Concat(used.Values)}</defs>{text}</svg>""";

                void Collect(string from)
                {
                    foreach (Match m in Reference().Matches(from))
                        if (m.Groups[1].Value + m.Groups[2].Value is var id && shared.TryGetValue(id, out var found) && used.TryAdd(id, found)) Collect(found);
                }
            }

            static string Text(XElement e) => e.ToString(SaveOptions.DisableFormatting).Replace(" xmlns=\"http://www.w3.org/2000/svg\"", "");
        }

        public (int X, int Y) Corner { get; }
        public Dictionary<string, string> Groups { get; } = [];
    }
}
