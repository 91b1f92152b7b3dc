namespace Vintrel.ADV;

/// <summary>Gives the script that a macro stands for, from the names and values of the line that calls it.</summary>
public delegate string MacroDelegate(IReadOnlyList<(string Name, string Value)> pairs);

/// <summary>Finds what a line of a script does.</summary>
public static class ADVCommandResolver
{
    static IReadOnlyDictionary<string, MacroDelegate>? _macroResolver;

    public static void SetupMacroResolver(IReadOnlyDictionary<string, MacroDelegate> macroResolver) => _macroResolver = macroResolver;

    internal static MacroDelegate? FindMacro(string name) => _macroResolver?.GetValueOrDefault(name);
}
