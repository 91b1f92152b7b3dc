using System.Reflection;

namespace Vintrel.Extensions;

public static class AssemblyExtensions
{
    /// <summary>The assembly itself and all that are loaded and built on it: what it declares can be used there.</summary>
    public static IEnumerable<Assembly> WithDependents(this Assembly own) => AppDomain.CurrentDomain.GetAssemblies()
        .Where(x => x == own || (!x.IsDynamic && x.GetReferencedAssemblies().Any(y => y.Name == own.GetName().Name)));
}
