using System.Reflection;

namespace Vintrel.Helpers;

/// <summary>What players read for a value of an enumeration.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class NameAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}

public static class EnumHelper
{
    /// <summary>The text of the value's <see cref="NameAttribute"/>, else its own name.</summary>
    public static string GetName<T>(T value) where T : struct, Enum => Names<T>.All[value];

    /// <summary>All values, the negative ones last.</summary>
    public static T[] GetValues<T>() where T : struct, Enum => Enum.GetValues<T>();

    static class Names<T> where T : struct, Enum
    {
        public static readonly Dictionary<T, string> All = Enum.GetValues<T>().Distinct().ToDictionary(static x => x, static x =>
        {
            var name = Enum.GetName(x)!;
            return typeof(T).GetField(name)!.GetCustomAttribute<NameAttribute>()?.Name ?? name;
        });
    }
}
