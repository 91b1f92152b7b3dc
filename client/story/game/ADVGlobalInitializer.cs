using System.Text;
using Vintrel.ADV;
using Vintrel.ADV.Parser;

namespace Kelm.ADV;

/// <summary>What all stories share is made anew whenever their tables have changed: macros, then whatever has joined here.</summary>
public static class ADVGlobalInitializer
{
    const string MacroTable = "macro_table";

    /// <summary>The task of the last one is awaited.</summary>
    public static event Func<Task>? InitializeFunctions;

    /// <summary>Never fails: an error is logged.</summary>
    public static async Task InitializeAsync()
    {
        try
        {
            var macros = new Dictionary<string, StringBuilder>();
            foreach (var line in await ADVSettingTableReader.LoadAsync(MacroTable, 0, -1, 1))
            {
                var name = line.GroupName ?? throw new FormatException($"{MacroTable}: a line stands before the first macro: {line[0]}");
                if (!macros.TryGetValue(name, out var format)) macros[name] = format = new();
                format.Append(line[0]).Append('\n');
            }
            ADVCommandResolver.SetupMacroResolver(macros.ToDictionary(static m => m.Key, static m => CreateMacroResolver(m.Value.ToString())));
            if (InitializeFunctions != null) await InitializeFunctions();
        }
        catch (Exception e) { Debug.LogException(e); }
    }

    /// <summary>Puts the values of a calling line into the places that bear their names, as ${時間}.</summary>
    public static ADVCommandResolver.MacroDelegate CreateMacroResolver(string format) =>
        pairs => pairs.Aggregate(format, static (text, pair) => text.Replace($"${{{pair.Name}}}", pair.Value));
}
