using System.Globalization;
using System.Text;
using Engine;

namespace Pack;

/// <summary>
/// Makes the game's pictures from drawn ones. The words that may follow a source in a path table:
/// <list type="bullet">
/// <item><c>cut X Y WIDTH HEIGHT</c>: only this part</item>
/// <item><c>around X Y WIDTH HEIGHT</c>: a part of this size, with this point in its middle as far as the picture reaches</item>
/// <item><c>size WIDTH HEIGHT</c>: made smaller or larger</item>
/// <item><c>over FILE</c>: laid over this picture</item>
/// <item><c>under FILE</c>: covered by this picture, as are all who stand in it</item>
/// <item><c>figure FILE FACE X Y SCALE</c>: this portrait stands in it, with this face; a scale below 0 turns it round. The face - is
/// for figures without faces of their own. May come several times, from the back to the front</item>
/// <item><c>torn FILE</c>: a piece torn out of it; of that file's groups, <c>window</c> is its outline and <c>paper</c> lies below</item>
/// <item><c>face NAME</c>: a portrait with this face</item>
/// <item><c>layers PREFIX</c>: an atlas of a portrait's layers without face: PREFIXback, PREFIXhair, PREFIXfront</item>
/// <item><c>faces PREFIX</c>: an atlas of its faces: PREFIXcalm, PREFIXcalm_brows and so on for each that it has</item>
/// <item><c>more FOLDER</c>: the atlas also gets what lies there for this portrait, NAME-WORD.svg: the picture PREFIXWORD with faces,
/// PREFIXback-WORD and PREFIXfront-WORD with layers</item>
/// <item><c>focus X Y WIDTH HEIGHT SCALE</c>: no picture, but which point of a picture of this size frames should show, and how much larger</item>
/// <item><c>scale N</c>: drawn N times as large for the same size on the screen, so that it is sharp in a large window too</item>
/// <item><c>lossy</c>: kept in less room, for large pictures without letters</item>
/// <item><c>rules FILE</c>: stretches as this list of widget pieces says</item>
/// <item><c>film</c>, alone: the pictures of a film, under the name by which films are asked for, PATH.mp4</item>
/// <item><c>skeleton</c>, alone: no picture but a figure that can be moved, see <see cref="SkeletonMaker"/></item>
/// </list>
/// </summary>
public sealed class PictureRecipe(DrawnPictures drawn)
{
    static readonly string[] s_faces = ["calm", "delighted", "angry", "sad", "surprised", "singing", "worried", "proud"];

    public IEnumerable<ContentFile> Make(PathLine line)
    {
        var words = new RecipeWords(line);
        return line.Recipe switch
        {
            ["film"] => [FileOf(line.Path + ".mp4", line.Source)],
            ["focus", ..] => [MakeFocus(line.Path, words)],
            ["layers" or "faces", ..] => MakePortrait(line, words),
            _ => MakePicture(line, words),
        };
    }

    static ContentFile MakeFocus(string path, RecipeWords words)
    {
        words.Next();
        var (x, y, width, height) = words.Numbers();
        return ContentFile.Of(path + ".xml", Encoding.UTF8.GetBytes(string.Create(CultureInfo.InvariantCulture, $"""
            <SpriteFocusPointSettings><_focusPoint1 _point="{x / width:0.###} {1 - y / height:0.###}" _scale="{words.Number()}"/></SpriteFocusPointSettings>
            """)));
    }

    /// <summary>An atlas of its layers or of its faces.</summary>
    IEnumerable<ContentFile> MakePortrait(PathLine line, RecipeWords words)
    {
        var (isLayers, prefix) = (words.Next() == "layers", words.Next());
        List<(string Name, string File)> sprites = [.. isLayers ? LayersOf(line.Source, prefix) : FacesOf(line.Source, prefix)];
        if (words.TryNext(out var more))
        {
            if (more != "more") throw words.Unknown(more);
            var own = Path.GetFileNameWithoutExtension(line.Source) + "-";
            foreach (var file in Directory.GetFiles(words.File(), own + "*.svg").Order(StringComparer.Ordinal))
            {
                var word = Path.GetFileNameWithoutExtension(file)[own.Length..];
                if (!isLayers) sprites.Add((prefix + word, drawn.Want(file)));
                else sprites.AddRange([($"{prefix}back-{word}", drawn.Want(file, "back")), ($"{prefix}front-{word}", drawn.Want(file, "front"))]);
            }
        }
        var fingerprint = Fingerprints.Of([Fingerprints.Tool, .. sprites.Select(static sprite => sprite.Name + Path.GetFileName(sprite.File))]);
        var atlas = new Lazy<(byte[] Picture, byte[] Sprites)>(() => Atlas.Make(sprites));
        return [new(line.Path + ".png", fingerprint, () => atlas.Value.Picture), new(line.Path + ".sprites", fingerprint, () => atlas.Value.Sprites)];
    }

    IEnumerable<(string, string)> LayersOf(string portrait, string prefix) =>
        ((string[])["back", "hair", "front"]).Select(layer => (prefix + layer, drawn.Want(portrait, layer)));

    IEnumerable<(string, string)> FacesOf(string portrait, string prefix)
    {
        var text = File.ReadAllText(portrait);
        foreach (var face in s_faces.Where(face => text.Contains($"id=\"face-{face}\"")))
        {
            yield return (prefix + face, drawn.Want(portrait, "face-" + face));
            yield return ($"{prefix}{face}_brows", drawn.Want(portrait, "brows-" + face));
        }
    }

    IEnumerable<ContentFile> MakePicture(PathLine line, RecipeWords words)
    {
        var picture = new Composition();
        string? face = null, below = null, above = null;
        var (scale, isLossy) = (1, false);
        SpriteEntry? rules = null;
        while (words.TryNext(out var word))
            switch (word)
            {
                case "cut": picture.Cut = words.Numbers(); break;
                case "around": picture.Around = words.Numbers(); break;
                case "size": picture.Size = ((int)words.Number(), (int)words.Number()); break;
                case "scale": scale = (int)words.Number(); break;
                case "lossy": isLossy = true; break;
                case "over": below = words.File(); break;
                case "under": above = words.File(); break;
                case "face": face = words.Next(); break;
                case "figure": picture.Figures.Add(new(WithFace(words.File(), words.Next()), words.Number(), words.Number(), words.Number())); break;
                case "torn":
                    var shape = words.File();
                    picture.Torn = (drawn.Want(shape, "paper"), drawn.Want(shape, "window"));
                    break;
                case "rules":
                    rules = PieceRules.Find(words.File(), Path.GetFileNameWithoutExtension(line.Source), Path.GetFileName(line.Path));
                    break;
                default: throw words.Unknown(word);
            }

        if (scale != 1) rules = (rules ?? new(Path.GetFileName(line.Path))) with { Scale = scale };
        if (rules != null) yield return ContentFile.Of(line.Path + ".sprites", Encoding.UTF8.GetBytes(rules + "\n"));
        picture.Ground = face != null ? WithFace(line.Source, face) : below != null ? [Drawn(below), Drawn(line.Source)] : [Drawn(line.Source)];
        picture.Cover = above == null ? null : Drawn(above);
        yield return picture.IsPlain
            ? FileOf(line.Path + Path.GetExtension(picture.Ground[0]), picture.Ground[0])
            : new(line.Path + ".png", Fingerprints.Of([Fingerprints.Tool, .. picture.Files.Select(FingerprintOf), .. line.Recipe]), picture.Make);

        string Drawn(string source) => source.EndsWith(".svg") ? drawn.Want(source, scale: scale, isLossy: isLossy) : source;
    }

    string[] WithFace(string portrait, string face) => face == "-"
        ? [drawn.Want(portrait)]
        : Array.ConvertAll(["back", "face-" + face, "hair", "brows-" + face, "front"], layer => drawn.Want(portrait, layer));

    ContentFile FileOf(string path, string file) => new(path, FingerprintOf(file), () => File.ReadAllBytes(file));

    /// <summary>A drawn picture bears the fingerprint of its source in its name and need not exist yet.</summary>
    string FingerprintOf(string file) => drawn.IsDrawn(file) ? Fingerprints.Of(Path.GetFileName(file)) : Fingerprints.Of(File.ReadAllBytes(file));
}

/// <summary>What a path table says of one picture, word by word.</summary>
sealed class RecipeWords(PathLine line)
{
    readonly Queue<string> _left = new(line.Recipe);

    public bool TryNext(out string word) => _left.TryDequeue(out word!);
    public string Next() => _left.TryDequeue(out var word) ? word : throw new FormatException($"{line.Where}: the line ends too early");

    public float Number() =>
        float.TryParse(Next(), CultureInfo.InvariantCulture, out var number) ? number : throw new FormatException($"{line.Where}: a number is missing");

    public (float, float, float, float) Numbers() => (Number(), Number(), Number(), Number());

    /// <summary>A file or folder that lies beside the table.</summary>
    public string File() => Path.Combine(line.Folder, Next());

    public FormatException Unknown(string word) => new($"{line.Where}: \"{word}\" is nothing that can be done with a picture");
}
