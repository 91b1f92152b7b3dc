/*
 * Turns a tagged string into the letters of a text. Read walks the characters once, carries the
 * current LetterStyle along and hands each tag to Apply, which changes that style, adds a letter
 * of its own or refuses the tag, so that it is read as plain text. Tags that change the style go
 * onto s_open with the style before them, from which Close takes single properties back. s_open is
 * shared by all calls and cleared at the start of each, so two readings must not overlap.
 */
using System.Globalization;

namespace Engine;

/// <summary>
/// Reads the tags of a text. An open tag ends with the text; what is no tag stands there as written.
/// <code>
/// &lt;color=#F00>  &lt;size=80%>  &lt;size=-10>  &lt;size=32>  &lt;align="center">  &lt;mspace=0.9em>  &lt;link="id">  &lt;r=よみ>漢字&lt;/r>
/// &lt;br>  &lt;sprite name="star">  &lt;noparse>
/// </code>
/// </summary>
static class Markup
{
    enum Tag { None, Color, Size, Align, Pitch, Link, Ruby, Break, Sprite, Verbatim }

    /// <summary>Stands in the text for a picture.</summary>
    const char Picture = '\uFFFC';

    /// <summary>
    /// Names already warned about, so that a missing picture is logged once and not at each
    /// reading.
    /// </summary>
    static readonly HashSet<string> s_missing = [];
    static readonly List<(Tag Tag, LetterStyle Before)> s_open = [];

    public static void Read(ReadOnlySpan<char> text, Letters letters)
    {
        s_open.Clear();
        var style = new LetterStyle(letters.Size);
        var isVerbatim = false;
        for (var i = 0; i < text.Length; i++)
        {
            // At least one character must lie between the signs: "<>" stays text, and so does a
            // "<" with no ">" behind it.
            if (text[i] == '<' && text[i..].IndexOf('>') is > 1 and var end)
            {
                var tag = text.Slice(i + 1, end - 1);
                // Inside noparse only its own closing tag counts, so "<br>" is shown there letter
                // by letter.
                if (isVerbatim ? tag is "/noparse" : Apply(tag, i, ref style, ref isVerbatim, letters))
                {
                    if (isVerbatim && tag is "/noparse") isVerbatim = false;
                    // Lands on the ">", which the loop's own step then passes.
                    i += end;
                    continue;
                }
            }
            // Without '\r', "\r\n" gives one line end, while i still counts both as places in the
            // source.
            if (text[i] != '\r') letters.Add(text[i], i, style);
        }
    }

    /// <summary>
    /// False means an unknown name. A known tag whose colour or length can't be read vanishes and
    /// leaves the style as it was. The text must not be empty, which Read ensures.
    /// </summary>
    static bool Apply(ReadOnlySpan<char> text, int source, ref LetterStyle style, ref bool isVerbatim, Letters letters)
    {
        var closes = text[0] == '/';
        if (closes) text = text[1..];
        var nameEnd = text.IndexOfAny('=', ' ');
        var tag = Find(nameEnd < 0 ? text : text[..nameEnd]);
        var value = nameEnd < 0 ? default : text[(nameEnd + 1)..].Trim().Trim("\"'");
        if (closes)
        {
            Close(tag, ref style);
            return tag != Tag.None;
        }
        // Noted before the value is checked: even a colour that can't be read needs an entry, or
        // its closing tag would end the colour around it.
        if (tag is Tag.Color or Tag.Size or Tag.Align or Tag.Pitch or Tag.Link or Tag.Ruby) s_open.Add((tag, style));
        switch (tag)
        {
            case Tag.None: return false;
            case Tag.Color when Style.TryColor(value, out var color): style = style with { Color = color }; break;
            // Shares and differences start from the text's base size, not the current one. With a
            // base of 24, 50% inside 80% gives 12, not 9.6.
            case Tag.Size: style = style with { Size = Length(value, letters.Size, letters.Size) ?? style.Size }; break;
            case Tag.Align: style = style with { Align = value switch { "left" => 0, "center" => 0.5f, "right" => 1, _ => style.Align } }; break;
            case Tag.Pitch: style = style with { Pitch = Length(value, style.Size, 0) ?? style.Pitch }; break;
            // Links and readings are numbered from 1, so that 0 in a style means none.
            case Tag.Link: letters.Links.Add(value.ToString()); style = style with { Link = letters.Links.Count }; break;
            case Tag.Ruby: letters.Rubies.Add(value.ToString()); style = style with { Ruby = letters.Rubies.Count }; break;
            case Tag.Break: letters.Add('\n', source, style); break;
            case Tag.Sprite: letters.Add(Picture, source, style with { Picture = FindPicture(value) }); break;
            case Tag.Verbatim: isVerbatim = true; break;
        }
        return true;
    }

    static Tag Find(ReadOnlySpan<char> name) => name switch
    {
        "color" => Tag.Color,
        "size" => Tag.Size,
        "align" => Tag.Align,
        "mspace" => Tag.Pitch,
        "link" => Tag.Link,
        "r" => Tag.Ruby,
        "br" => Tag.Break,
        "sprite" => Tag.Sprite,
        "noparse" => Tag.Verbatim,
        _ => Tag.None,
    };

    static void Close(Tag tag, ref LetterStyle style)
    {
        // The innermost open tag of this kind is closed, wherever it lies, and gives back its own
        // property only: in "<size=32><color=#F00></size>" the red stays.
        var place = s_open.Count - 1;
        while (place >= 0 && s_open[place].Tag != tag) place--;
        if (place < 0) return;
        var before = s_open[place].Before;
        s_open.RemoveAt(place);
        style = tag switch
        {
            Tag.Color => style with { Color = before.Color },
            Tag.Size => style with { Size = before.Size },
            Tag.Align => style with { Align = before.Align },
            Tag.Pitch => style with { Pitch = before.Pitch },
            Tag.Link => style with { Link = before.Link },
            _ => style with { Ruby = before.Ruby },
        };
    }

    /// <summary>Units, a share (80%, 0.9em) of a length, or a difference to it (+4, -10).</summary>
    static float? Length(ReadOnlySpan<char> text, float whole, float start)
    {
        var isShare = text.EndsWith("%") || text.EndsWith("em");
        var unit = text.EndsWith("%") ? whole / 100 : isShare ? whole : 1;
        if (!float.TryParse(text.TrimEnd("%em"), NumberStyles.Float, CultureInfo.InvariantCulture, out var value)) return null;
        // From a start of 24, "+4" gives 28, "-10" gives 14 and "-30" stops at 0. The first
        // character exists, since empty text has failed to parse above.
        return MathF.Max(0, value * unit + (!isShare && text[0] is '+' or '-' ? start : 0));
    }

    /// <summary>The built-in sprite of that name.</summary>
    static Sprite? FindPicture(ReadOnlySpan<char> value)
    {
        // Apply has trimmed the outer quotes only, so name="star" arrives without its last quote
        // and loses the first one here.
        var name = value.StartsWith("name=") ? value[5..].Trim("\"'") : value;
        if (Resources.Load<Sprite>($"TextSprites/{name}") is { } picture) return picture;
        if (s_missing.Add(name.ToString())) Log.Warning($"There is no picture TextSprites/{name} for texts.");
        return Resources.Load<Sprite>("Images/AssetNotFound");
    }
}
