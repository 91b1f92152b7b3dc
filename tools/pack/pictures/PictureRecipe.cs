using System.Globalization;
using System.Text;
using Engine;
using SkiaSharp;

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
    static readonly SKSamplingOptions s_smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);
    static readonly string[] s_faces = ["calm", "delighted", "angry", "sad", "surprised", "singing", "worried", "proud"];

    public IEnumerable<ContentFile> Make(PathLine line)
    {
        var name = Path.GetFileName(line.Path);
        (float X, float Y, float Width, float Height)? cut = null, around = null;
        (int Width, int Height)? size = null;
        string? face = null, below = null, above = null;
        (string Paper, string Window)? torn = null;
        List<(string Name, string File)>? sprites = null;
        var (prefix, isLayers) = ("", false);
        List<Figure> figures = [];
        var (scale, isLossy) = (1, false);
        SpriteEntry? rules = null;

        var words = new Queue<string>(line.Recipe);
        string Next() => words.TryDequeue(out var w) ? w : throw new FormatException($"{line.Where}: the line ends too early");
        float Number() => float.TryParse(Next(), CultureInfo.InvariantCulture, out var n) ? n : throw new FormatException($"{line.Where}: a number is missing");
        while (words.TryDequeue(out var word))
            switch (word)
            {
                case "film":
                    yield return new(line.Path + ".mp4", FileFingerprint(line.Source), () => File.ReadAllBytes(line.Source));
                    yield break;
                case "cut": cut = (Number(), Number(), Number(), Number()); break;
                case "around": around = (Number(), Number(), Number(), Number()); break;
                case "size": size = ((int)Number(), (int)Number()); break;
                case "scale": scale = (int)Number(); break;
                case "lossy": isLossy = true; break;
                case "over": below = Path.Combine(line.Folder, Next()); break;
                case "under": above = Path.Combine(line.Folder, Next()); break;
                case "torn":
                    var shape = Path.Combine(line.Folder, Next());
                    torn = (drawn.Want(shape, "paper"), drawn.Want(shape, "window"));
                    break;
                case "face": face = Next(); break;
                case "figure": figures.Add(new(WithFace(Path.Combine(line.Folder, Next()), Next()), Number(), Number(), Number())); break;
                case "layers":
                    (prefix, isLayers) = (Next(), true);
                    sprites = [.. new[] { "back", "hair", "front" }.Select(l => (prefix + l, drawn.Want(line.Source, l)))];
                    break;
                case "faces":
                    prefix = Next();
                    var portrait = File.ReadAllText(line.Source);
                    sprites = [.. s_faces.Where(f => portrait.Contains($"id=\"face-{f}\""))
                        .SelectMany(f => new[] { (prefix + f, drawn.Want(line.Source, "face-" + f)),
                        (prefix + f + "_brows", drawn.Want(line.Source, "brows-" + f)) })];
                    break;
                case "more":
                    var own = Path.GetFileNameWithoutExtension(line.Source) + "-";
                    foreach (var file in Directory.GetFiles(Path.Combine(line.Folder, Next()), own + "*.svg").Order(StringComparer.Ordinal))
                        sprites!.AddRange(isLayers ? new[] { "back", "front" }.Select(l => ($"{prefix}{l}-{WordOf(file)}", drawn.Want(file, l)))
                            : [(prefix + WordOf(file), drawn.Want(file))]);
                    string WordOf(string file) => Path.GetFileNameWithoutExtension(file)[own.Length..];
                    break;
                case "focus":
                    var (x, y, width, height) = (Number(), Number(), Number(), Number());
                    yield return ContentFile.Of(line.Path + ".xml", Encoding.UTF8.GetBytes(string.Create(CultureInfo.InvariantCulture,
                        $"<SpriteFocusPointSettings><_focusPoint1 _point=\"{x / width:0.###} {1 - y / height:0.###}\" _scale=\"{Number()}\"/></SpriteFocusPointSettings>")));
                    yield break;
                case "rules":
                    rules = PieceRules.Find(Path.Combine(line.Folder, Next()), Path.GetFileNameWithoutExtension(line.Source), name);
                    break;
                default: throw new FormatException($"{line.Where}: \"{word}\" is nothing that can be done with a picture");
            }

        if (sprites != null)
        {
            var fingerprint = Fingerprints.Of([Fingerprints.Tool, .. sprites.Select(s => s.Name + Path.GetFileName(s.File))]);
            var atlas = new Lazy<(byte[] Picture, byte[] Sprites)>(() => Atlas.Make(sprites));
            yield return new(line.Path + ".png", fingerprint, () => atlas.Value.Picture);
            yield return new(line.Path + ".sprites", fingerprint, () => atlas.Value.Sprites);
            yield break;
        }

        if (scale != 1) rules = (rules ?? new(name)) with { Scale = scale };
        if (rules != null) yield return ContentFile.Of(line.Path + ".sprites", Encoding.UTF8.GetBytes(rules + "\n"));
        string[] files = face != null ? WithFace(line.Source, face)
            : [.. new[] { below, line.Source }.OfType<string>().Select(f => Drawn(f, scale, isLossy))];
        var cover = above == null ? null : Drawn(above, scale, isLossy);
        if (files.Length == 1 && cover == null && cut == null && around == null && size == null && figures.Count == 0 && torn == null)
            yield return new(line.Path + Path.GetExtension(files[0]), FileFingerprint(files[0]), () => File.ReadAllBytes(files[0]));
        else
        {
            var parts = files.Concat(figures.SelectMany(f => f.Files)).Concat(cover == null ? [] : [cover])
                .Concat(torn is var (paper, window) ? [paper, window] : []);
            yield return new(line.Path + ".png", Fingerprints.Of([Fingerprints.Tool, .. parts.Select(FileFingerprint), .. line.Recipe]),
                () => Compose(files, figures, cover, cut, around, size, torn));
        }
    }

    string[] WithFace(string portrait, string face) => face == "-" ? [drawn.Want(portrait)]
        : [.. new[] { "back", "face-" + face, "hair", "brows-" + face, "front" }.Select(l => drawn.Want(portrait, l))];

    string Drawn(string source, int scale, bool isLossy) => source.EndsWith(".svg") ? drawn.Want(source, scale: scale, isLossy: isLossy) : source;

    /// <summary>A drawn picture bears the fingerprint of its source in its name and need not exist yet.</summary>
    string FileFingerprint(string file) => drawn.IsDrawn(file) ? Fingerprints.Of(Path.GetFileName(file)) : Fingerprints.Of(File.ReadAllBytes(file));

    sealed record Figure(string[] Files, float X, float Y, float Scale);

    static byte[] Compose(string[] files, List<Figure> figures, string? cover, (float X, float Y, float Width, float Height)? cut,
        (float X, float Y, float Width, float Height)? around, (int Width, int Height)? size, (string Paper, string Window)? torn)
    {
        using var stack = Pictures.Stack(files);
        using var whole = figures.Count == 0 && cover == null ? stack : Pictures.Draw(stack.Width, stack.Height, canvas =>
        {
            canvas.DrawImage(stack, 0, 0, SKSamplingOptions.Default);
            foreach (var (portrait, left, top, scale) in figures)
            {
                using var person = Pictures.Stack(portrait);
                canvas.Save();
                canvas.Translate(scale < 0 ? left - person.Width * scale : left, top);
                canvas.Scale(scale, Math.Abs(scale));
                canvas.DrawImage(person, 0, 0, s_smooth);
                canvas.Restore();
            }
            if (cover == null) return;
            using var front = Pictures.Read(cover);
            canvas.DrawImage(front, 0, 0, SKSamplingOptions.Default);
        });
        var from = cut is var (x, y, w, h) ? SKRect.Create(x, y, w, h) : SKRect.Create(whole.Width, whole.Height);
        if (around is var (middleX, middleY, partWidth, partHeight))
            from = SKRect.Create(Math.Clamp(middleX - partWidth / 2, 0, whole.Width - partWidth), Math.Clamp(middleY - partHeight / 2, 0, whole.Height - partHeight), partWidth, partHeight);
        var (width, height) = size ?? ((int)from.Width, (int)from.Height);
        using var result = Pictures.Draw(width, height, canvas =>
        {
            var all = SKRect.Create(width, height);
            if (torn is not var (paper, window))
            {
                canvas.DrawImage(whole, from, all, s_smooth);
                return;
            }
            using var below = Pictures.Read(paper);
            using var outline = Pictures.Read(window);
            using var inside = new SKPaint { BlendMode = SKBlendMode.DstIn };
            canvas.DrawImage(below, all, s_smooth);
            canvas.SaveLayer();
            canvas.DrawImage(whole, from, all, s_smooth);
            canvas.DrawImage(outline, all, s_smooth, inside);
            canvas.Restore();
        });
        return Pictures.ToPng(result);
    }
}
