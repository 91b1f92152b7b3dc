using System.Reflection;
using System.Text.RegularExpressions;

namespace Vintrel.Helpers;

/// <summary>Reads members by their written names, as "Namespace.Type.Member".</summary>
public static partial class Reflection
{
    const BindingFlags BaseFlags = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static | BindingFlags.FlattenHierarchy;

    /// <summary>The value on the first object of exactly that type, or the static one. None when there is no such member.</summary>
    public static object? GetValue(string path, params object[] objects)
    {
        if (path.LastIndexOf('.') is not (>= 0 and var dot)) return null;
        var type = AppDomain.CurrentDomain.GetAssemblies().Select(assembly => assembly.GetType(path[..dot])).FirstOrDefault(static found => found != null);
        var target = objects.FirstOrDefault(o => o.GetType() == type);
        var member = path[(dot + 1)..];
        return type?.GetProperty(member, BaseFlags) is { } property ? property.GetValue(target) : type?.GetField(member, BaseFlags)?.GetValue(target);
    }

    /// <summary>Puts values in the place of their names in braces. Fails when there is none.</summary>
    public static string ReplaceValues(string str, params object[] objects) =>
        InBraces().Replace(str, match =>
            GetValue(match.Groups[1].Value, objects)?.ToString() ?? throw new ArgumentException($"There is no value {match.Value}."));

    [GeneratedRegex("{(.*?)}")]
    private static partial Regex InBraces();
}
