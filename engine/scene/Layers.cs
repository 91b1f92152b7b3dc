using System.Globalization;

namespace Engine;

/// <summary>Names for the layers of objects. A name gets its number when it is first asked for.</summary>
public static class Layers
{
    static readonly List<string> s_names = ["Default"];

    /// <summary>The number of a name; a number stands for itself.</summary>
    public static int Find(string name)
    {
        if (int.TryParse(name, CultureInfo.InvariantCulture, out var number)) return number;
        if (!s_names.Contains(name)) s_names.Add(name);
        return s_names.IndexOf(name);
    }
}
