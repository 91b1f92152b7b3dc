using System.Reflection;

namespace Engine;

/// <summary>Marks a property that belongs to the running game alone: files don't set it and clones don't take it over.</summary>
[AttributeUsage(AttributeTargets.Property | AttributeTargets.Field)]
public sealed class LiveAttribute : Attribute;

/// <summary>
/// A field or property that a file may set. Of the engine's classes these are the public properties; of the game's classes
/// all fields and properties, private and read-only ones too.
/// </summary>
sealed class Member
{
    static readonly Dictionary<Type, Dictionary<string, Member>> s_members = [];
    static readonly Assembly s_engine = typeof(Member).Assembly;

    readonly FieldInfo? _field;
    readonly PropertyInfo? _property;

    Member(string name, FieldInfo field) => (Name, Type, _field) = (name, field.FieldType, field);
    Member(PropertyInfo property) => (Name, Type, _property) = (property.Name, property.PropertyType, property);

    public string Name { get; }
    public Type Type { get; }

    /// <summary>The field behind it; none for a property with code of its own.</summary>
    public FieldInfo? Field => _field;

    public PropertyInfo? Property => _property;

    /// <summary>Clones take these over whether a file has set them or not.</summary>
    public bool IsOfEngine => (_property ?? (MemberInfo)_field!).DeclaringType!.Assembly == s_engine;

    public object? Get(object owner) => _field != null ? _field.GetValue(owner) : _property!.GetValue(owner);

    public void Set(object owner, object? value)
    {
        if (_field != null) _field.SetValue(owner, value);
        else _property!.SetValue(owner, value);
    }

    /// <summary>By name, base classes first and in the order of declaration.</summary>
    public static IReadOnlyDictionary<string, Member> Of(Type type)
    {
        if (s_members.TryGetValue(type, out var members)) return members;
        members = type.BaseType is { } parent && parent != typeof(object) ? new(Of(parent)) : [];
        const BindingFlags own = BindingFlags.Instance | BindingFlags.DeclaredOnly | BindingFlags.Public;
        var isOfEngine = type.Assembly == s_engine;
        var flags = isOfEngine ? own : own | BindingFlags.NonPublic;
        foreach (var property in type.GetProperties(flags))
            if (property.GetIndexParameters().Length == 0 && property.GetMethod != null && property.GetSetMethod(nonPublic: !isOfEngine) != null
                && !property.IsDefined(typeof(LiveAttribute)))
                members[property.Name] = new(property);
        if (!isOfEngine)
            foreach (var field in type.GetFields(flags))
            {
                if (field.IsDefined(typeof(LiveAttribute))) continue;
                // A property without code of its own is its field "<Name>k__BackingField".
                var name = field.Name[0] == '<' ? field.Name[1..field.Name.IndexOf('>')] : field.Name;
                if (name != field.Name && type.GetProperty(name, flags)?.IsDefined(typeof(LiveAttribute)) == true) continue;
                members[name] = new(name, field);
            }
        return s_members[type] = members;
    }
}
