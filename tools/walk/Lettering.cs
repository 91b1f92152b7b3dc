using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

namespace Walking;

/// <summary>Finds the labels on the screen that a player could not read well.</summary>
static partial class Lettering
{
    const float SmallestSize = 13;
    const float Tolerance = 1.5f; // as far as letters reach out of their own boxes
    const char Picture = '\uFFFC';

    /// <summary>One line for each label that is not in order.</summary>
    public static IEnumerable<string> FindFaults() =>
        from label in Sight.Texts().OfType<RichLabel>()
        let fault = FaultOf(label)
        where fault != null
        select $"{PathOf(label.Object)} \"{Short(label.ShownText)}\" {fault}";

    static string? FaultOf(RichLabel label)
    {
        var letters = label.Letters;
        if (letters.Signs.IsWhiteSpace()) return null;
        if (label.ReadsTags && Raw().Match(label.ShownText) is { Success: true } raw) return $"shows a raw {raw.Value}";
        if (Missing(label) is { } sign) return $"has a letter without a glyph: {sign} (U+{sign.Value:X4})";
        if (SizeOf(label) is < SmallestSize and var size) return $"is only {size:0.#} units high";
        return IsUnderMask(label) ? null : Overhang(label);
    }

    static Rune? Missing(RichLabel label)
    {
        foreach (var rune in label.ShownText.EnumerateRunes())
            if (NeedsGlyph(rune) && !Array.Exists(label.Font.Faces, face => face.Has(rune.Value))) return rune;
        return null;
    }

    static bool NeedsGlyph(Rune rune) => rune.Value != Picture && !Rune.IsWhiteSpace(rune)
        && Rune.GetUnicodeCategory(rune) is not (UnicodeCategory.Control or UnicodeCategory.Format or UnicodeCategory.NonSpacingMark);

    /// <summary>Of the smallest letter, as it is seen on a screen of the design's size. What folds in one direction only is on its way.</summary>
    static float SizeOf(RichLabel label)
    {
        var smallest = label.Letters.Styles.Min(static style => style.Size);
        var scale = label.Rect.WorldScale;
        return smallest * label.LetterLayout.Scale * Math.Max(scale.X, scale.Y) / label.Object.GetComponentInParents<Canvas>()!.Root.Rect.WorldScale.Y;
    }

    /// <summary>A text that is longer than its window scrolls there, or is being typed.</summary>
    static bool IsUnderMask(RichLabel label) => label.Rect.Parent?.Object.GetComponent<Mask>() is { IsActive: true };

    static string? Overhang(RichLabel label)
    {
        var (layout, letters, size) = (label.LetterLayout, label.Letters, label.Rect.Size);
        var (left, right) = (0f, 0f);
        foreach (var line in layout.Lines)
        {
            var end = line.End;
            while (end > line.First && char.IsWhiteSpace(letters.Signs[end - 1])) end--;
            if (end == line.First) continue;
            var before = LineBreaks.HasRoomBefore(letters.Signs[line.First]) ? letters.StyleOf(line.First).Size / 2 : 0;
            var after = LineBreaks.HasRoomAfter(letters.Signs[end - 1]) ? letters.StyleOf(end - 1).Size / 2 : 0;
            left = Math.Max(left, -(line.X + before) * layout.Scale);
            right = Math.Max(right, (line.X + line.Width - after) * layout.Scale - size.X);
        }
        var (most, side) = left > right ? (left, "left") : (right, "right");
        if (most > Tolerance) return $"sticks out of its rectangle by {most:0} units to the {side}";
        var halfLine = layout.Lines[0].Height * layout.Scale / 2;
        var more = layout.Height - size.Y;
        return more > halfLine + Tolerance ? $"is {more:0} units higher than its rectangle" : null;
    }

    static string PathOf(SceneObject target)
    {
        var path = target.Name;
        for (var t = target.Transform.Parent; t is not null; t = t.Parent) path = $"{t.Object.Name}/{path}";
        return path;
    }

    static string Short(string text) => text.ReplaceLineEndings(" ") is { Length: > 24 } line ? line[..24] + "…" : text.ReplaceLineEndings(" ");

    /// <summary>A place where a value should stand, or a tag that nobody has read.</summary>
    [GeneratedRegex(@"\{\d+(:[^}]*)?\}|</?[a-zA-Z]+([ =][^<>]*)?>")]
    private static partial Regex Raw();
}
