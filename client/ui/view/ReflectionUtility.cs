using System.Collections;
using System.Globalization;
using System.Reflection;

/// <summary>Finds a value that data names: fields, properties, methods with "()" behind them, places in lists, keys of maps.</summary>
public static class ReflectionUtility
{
    const BindingFlags Instance = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>Null as soon as something on the way is missing or destroyed.</summary>
    public static object? GetValue(object? target, IEnumerable<string>? variables)
    {
        var value = Existing(target);
        foreach (var name in variables ?? [])
        {
            if (value == null) return null;
            value = Existing(GetMember(value, name));
        }
        return value;
    }

    static object? GetMember(object target, string name)
    {
        if (name.EndsWith("()", StringComparison.Ordinal)) return Find(target, t => t.GetMethod(name[..^2], Instance, []))?.Invoke(target, null);
        if (target is IList list && int.TryParse(name, CultureInfo.InvariantCulture, out var index))
            return index >= 0 && index < list.Count ? list[index] : null;
        if (target is IDictionary map) return map[name];
        return Find(target, t => t.GetField(name, Instance)) is { } field
            ? field.GetValue(target)
            : Find(target, t => t.GetProperty(name, Instance))?.GetValue(target);
    }

    /// <summary>Private members of a base class are only found on that class.</summary>
    static T? Find<T>(object target, Func<Type, T?> find) where T : MemberInfo
    {
        for (var type = target.GetType(); type != null; type = type.BaseType)
            if (find(type) is { } member) return member;
        return null;
    }

    static object? Existing(object? value) => value is EngineObject engineObject && !engineObject ? null : value;
}
