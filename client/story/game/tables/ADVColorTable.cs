/*
 * Loads named colours into a dictionary and answers lookups from it. Both ToColor overloads share
 * one search; the one with the out parameter hands the error text to its caller, the other logs
 * it.
 */
using Vintrel.ADV;

namespace Kelm.ADV;

/// <summary>The colours that scripts name. They may also write one as #RRGGBB.</summary>
public sealed class ADVColorTable : IADVObjectInitializer
{
    const string ColorTableName = "color_table";

    readonly Dictionary<string, Color> _colorNameTable = [];

    public Task InitializeAsync(ADVProvider provider)
    {
        _colorNameTable.Clear();
        return ADVUtility.LoadTableDataAsync(ColorTableName, 2, line =>
        {
            // A row whose colour can't be parsed is logged and left out, so the rest of the table
            // still loads. A repeated name keeps its last valid colour.
            if (Color.TryParse(line[1], out var color)) _colorNameTable[line[0]] = color;
            else ADVDebugLog.LogError($"色変換に失敗しました：{line[0]}={line[1]}");
        });
    }

    /// <summary>Black for no name, and for one that is no colour.</summary>
    public Color ToColor(string? colorName, out string? errorMessage)
    {
        errorMessage = null;
        if (string.IsNullOrEmpty(colorName)) return Color.Black;
        // The table is asked first, so a listed name wins even if its text could also be read as a
        // colour.
        if (_colorNameTable.TryGetValue(colorName, out var known) || Color.TryParse(colorName, out known)) return known;
        errorMessage = $"ColorNameが正しくありません:{colorName}";
        return Color.Black;
    }

    public Color ToColor(string? colorName)
    {
        var color = ToColor(colorName, out var errorMessage);
        if (errorMessage != null) ADVDebugLog.LogError(errorMessage);
        return color;
    }
}
