using System.Reflection;

namespace Engine;

/// <summary>
/// Finds the classes that files name. The simple name is enough while no other class of the same kind bears it; else more of
/// the full name is written, as <c>Shop.Row</c>.
/// </summary>
static class ClassNames
{
    static readonly Dictionary<string, List<Type>> s_types = [];
    static readonly HashSet<Assembly> s_known = [];

    public static Type? Find(string name, Type kind, out string problem)
    {
        Learn();
        var simple = name[(name.LastIndexOf('.') + 1)..];
        var found = s_types.GetValueOrDefault(simple, []).Where(t => t.IsAssignableTo(kind) && ("." + FullName(t)).EndsWith("." + name, StringComparison.Ordinal)).ToArray();
        problem = found.Length switch
        {
            1 => "",
            0 => $"There is no {(kind == typeof(Component) ? "component" : kind.Name)} \"{name}\".{Problems.Suggest(name, s_types.Values.SelectMany(t => t).Where(t => t.IsAssignableTo(kind)).Select(t => t.Name))}",
            _ => $"\"{name}\" can be {string.Join(" or ", found.Select(FullName))}: write more of its name.",
        };
        return found is [var one] ? one : null;
    }

    static string FullName(Type type) => type.FullName!.Replace('+', '.');

    /// <summary>Reads the names in the engine and whatever is built on it. Assemblies come late: they are loaded when first used.</summary>
    static void Learn()
    {
        var engine = typeof(Component).Assembly;
        foreach (var assembly in AppDomain.CurrentDomain.GetAssemblies())
        {
            if (!s_known.Add(assembly) || assembly.IsDynamic) continue;
            if (assembly != engine && Array.TrueForAll(assembly.GetReferencedAssemblies(), a => a.Name != engine.GetName().Name)) continue;
            foreach (var type in assembly.GetTypes())
                if (type is { IsAbstract: false, ContainsGenericParameters: false, IsEnum: false } && !type.Name.Contains('<'))
                    if (s_types.TryGetValue(type.Name, out var same)) same.Add(type);
                    else s_types[type.Name] = [type];
        }
    }
}
