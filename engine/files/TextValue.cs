/*
 * Turns the text of one field into a value of a wanted type, or into null when the text doesn't
 * fit. Read tries the table of known types first, then style sizes, enums and primitive numbers,
 * and last a Parse method found by reflection. Form goes through the same kinds of type to say
 * what a text should look like, so a new kind of type belongs in both.
 */
using System.Globalization;
using System.Reflection;

namespace Engine;

/// <summary>Values that a text holds by itself: numbers, texts, names of an enum, vectors, colours.</summary>
static class TextValue
{
    static readonly Dictionary<Type, (string Form, Func<string, object?> Read)> s_known = new()
    {
        [typeof(string)] = ("a text", static t => t.Replace("\\n", "\n")),
        [typeof(bool)] = ("true or false", static t => bool.TryParse(t, out var value) ? value : null),
        [typeof(Vector2)] = ("two numbers", static t => Numbers(t, 2) is [var x, var y] ? new Vector2(x, y) : null),
        [typeof(Vector3)] = ("three numbers", static t => Numbers(t, 3) is [var x, var y, var z] ? new Vector3(x, y, z) : null),
        [typeof(Vector4)] = ("four numbers", static t => Numbers(t, 4) is [var x, var y, var z, var w] ? new Vector4(x, y, z, w) : null),
        [typeof(Edges)] = ("left, top, right and bottom", static t => Numbers(t, 4) is [var l, var o, var r, var b] ? new Edges(l, o, r, b) : null),
        [typeof(Color)] = ("a colour, as #RRGGBB or by its name in style.json", static t => Style.TryColor(t, out var color) ? color : null),
    };

    /// <summary>How such a text looks; none when the type cannot be written as a text.</summary>
    public static string? Form(Type type)
    {
        if (s_known.TryGetValue(type, out var known)) return known.Form;
        // Names beyond the twelfth are left out, so the list can be incomplete.
        if (type.IsEnum) return string.Join(", ", Enum.GetNames(type).Take(12));
        if (type.IsPrimitive || type == typeof(decimal)) return type.Name is "Single" or "Double" or "Decimal" ? "a number" : "a whole number that fits";
        return Parser(type) != null ? $"a {type.Name}" : null;
    }

    /// <summary>None when the text has another form.</summary>
    public static object? Read(Type type, string text)
    {
        // These readers get the text untrimmed, so a string keeps its outer blanks.
        if (s_known.TryGetValue(type, out var known)) return known.Read(text);
        text = text.Trim();
        // A size name of the style wins; other text goes on to be read as a number.
        if (type == typeof(float) && Style.Size(text) is { } size) return size;
        if (type.IsEnum) return Enum.TryParse(type, text, out var value) ? value : null;
        try
        {
            // Text that doesn't convert ends as null through the catch below: "300" for a byte
            // overflows. The type must have a Form, since Parser is taken as found here.
            return type.IsPrimitive || type == typeof(decimal)
                ? Convert.ChangeType(text, type, CultureInfo.InvariantCulture)
                : Parser(type)!.Invoke(null, [text]);
        }
        catch (Exception e) when (e is FormatException or OverflowException or TargetInvocationException) { return null; }
    }

    /// <summary>Numbers parted by blanks. A single one stands for all.</summary>
    public static float[]? Numbers(string text, int count)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        // For three numbers, "2" gives 2, 2, 2 and "1 2 3" gives each its own, but "1 2" gives
        // null.
        if (words.Length != count && words.Length != 1) return null;
        var numbers = new float[count];
        for (var i = 0; i < count; i++)
            if (!float.TryParse(words[words.Length == 1 ? 0 : i], NumberStyles.Float, CultureInfo.InvariantCulture, out numbers[i])) return null;
        return numbers;
    }

    /// <summary>Any other type may bring a public static <c>Parse(string)</c>.</summary>
    static MethodInfo? Parser(Type type) =>
        type.GetMethod("Parse", BindingFlags.Public | BindingFlags.Static, [typeof(string)]) is { } parse && parse.ReturnType == type ? parse : null;
}
