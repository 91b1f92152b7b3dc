using System.Reflection;
using System.Reflection.Metadata;

namespace Engine;

/// <summary>
/// Finds the classes that files name. The simple name is enough while no other class of the same kind bears it; else more of
/// the full name is written, as <c>Shop.Row</c>.
/// </summary>
public static class ClassNames
{
    static readonly Dictionary<string, List<(Assembly Assembly, string FullName)>> s_names = [];
    static readonly HashSet<Assembly> s_known = [];

    /// <summary>The class of a component. Fails when there is none of this name, or more than one.</summary>
    public static Type FindComponent(string name) => Find(name, typeof(Component), out var problem) ?? throw new ArgumentException(problem);

    internal static Type? Find(string name, Type kind, out string problem)
    {
        Learn();
        var found = Types(name[(name.LastIndexOf('.') + 1)..], kind).Where(t => ("." + Written(t)).EndsWith("." + name, StringComparison.Ordinal)).ToArray();
        problem = found.Length switch
        {
            1 => "",
            0 => $"There is no {(kind == typeof(Component) ? "component" : kind.Name)} \"{name}\"."
                + Problems.Suggest(name, s_names.Keys.Where(n => Types(n, kind).Any())),
            _ => $"\"{name}\" can be {string.Join(" or ", found.Select(Written))}: write more of its name.",
        };
        return found is [var one] ? one : null;
    }

    static IEnumerable<Type> Types(string simpleName, Type kind) =>
        from place in s_names.GetValueOrDefault(simpleName, [])
        let type = place.Assembly.GetType(place.FullName)
        where type is { IsAbstract: false } && type.IsAssignableTo(kind)
        select type;

    static string Written(Type type) => type.FullName!.Replace('+', '.');

    /// <summary>
    /// Reads the names in the engine and whatever is built on it, without loading thousands of classes. Assemblies come late:
    /// they are loaded when first used.
    /// </summary>
    static unsafe void Learn()
    {
        var engine = typeof(Component).Assembly;
        foreach (var assembly in AppDomain.CurrentDomain.GetAssemblies())
        {
            if (!s_known.Add(assembly) || assembly.IsDynamic) continue;
            if (assembly != engine && Array.TrueForAll(assembly.GetReferencedAssemblies(), a => a.Name != engine.GetName().Name)) continue;
            if (!assembly.TryGetRawMetadata(out var start, out var length)) continue;
            var reader = new MetadataReader(start, length);
            foreach (var handle in reader.TypeDefinitions)
            {
                var type = reader.GetTypeDefinition(handle);
                var name = reader.GetString(type.Name);
                if (name.AsSpan().ContainsAny('<', '`')) continue; // made by the compiler, or generic
                if (!s_names.TryGetValue(name, out var same)) s_names[name] = same = [];
                same.Add((assembly, FullName(reader, type)));
            }
        }
    }

    static string FullName(MetadataReader reader, TypeDefinition type)
    {
        var name = reader.GetString(type.Name);
        if (!type.GetDeclaringType().IsNil) return $"{FullName(reader, reader.GetTypeDefinition(type.GetDeclaringType()))}+{name}";
        return type.Namespace.IsNil ? name : $"{reader.GetString(type.Namespace)}.{name}";
    }
}
