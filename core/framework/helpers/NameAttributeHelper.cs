using System.Reflection;

namespace Kelm.Utility.Attribute;

/// <summary>What players read for a value of an enumeration.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class NameAttribute(string name) : System.Attribute
{
    public string Name { get; } = name;
}

public static class NameAttributeHelper
{
    /// <summary>The text of the value's <see cref="NameAttribute"/>, else its own name.</summary>
    public static string GetName<T>(T value) where T : struct, Enum => Names<T>.All[value];

    static class Names<T> where T : struct, Enum
    {
        public static readonly Dictionary<T, string> All = Enum.GetValues<T>().Distinct().ToDictionary(static x => x, static x =>
        {
            var name = Enum.GetName(x)!;
            return typeof(T).GetField(name)!.GetCustomAttribute<NameAttribute>()?.Name ?? name;
        });
    }
}
