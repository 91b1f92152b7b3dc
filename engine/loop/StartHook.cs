using System.Reflection;

namespace Engine;

/// <summary>Marks a static method without arguments that runs once, before the first scene. Their order is free.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class StartHookAttribute : Attribute
{
    static bool s_haveRun;

    /// <summary>Runs all hooks of these assemblies, the first time it is called since the loop has started.</summary>
    public static void RunAll(params ReadOnlySpan<Assembly> assemblies)
    {
        if (s_haveRun) return;
        s_haveRun = true;
        const BindingFlags any = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        foreach (var assembly in assemblies)
            foreach (var type in assembly.GetTypes())
                foreach (var method in type.GetMethods(any))
                    if (method.IsDefined(typeof(StartHookAttribute))) method.CreateDelegate<Action>()();
    }

    internal static void Reset() => s_haveRun = false;
}
