/*
 * Hands the lines of a table to a callback or gathers one column by group, both on top of
 * ADVSettingTableReader, and tidies newlines, paths and names. The reader in turn cuts its texts
 * with SplitNewline, so a change there alters how tables are read. No state is kept between calls.
 */
using System.Text.RegularExpressions;

namespace Vintrel.ADV;

public static partial class ADVUtility
{
    /// <summary>Reads a table whose lines all have this many columns.</summary>
    public static async Task LoadTableDataAsync(string fileName, int splitNum,
        Action<ADVSettingTableReader.SettingLine> getDataParts, bool withNotFoundWarning = true)
    {
        foreach (var line in await ADVSettingTableReader.LoadAsync(fileName, splitNum, withWarning: withNotFoundWarning)) getDataParts(line);
    }

    /// <summary>One column of a table, by the groups of its lines.</summary>
    public static async Task<Dictionary<string, List<string>>> CreateGroupedListAsync(string fileName, int index)
    {
        var groups = new Dictionary<string, List<string>>();
        // -1 lets lines of any width through, so each line must reach column index itself, or the
        // indexer throws.
        foreach (var line in await ADVSettingTableReader.LoadAsync(fileName, -1))
        {
            // Lines above the first '#' have no group and are gathered under "".
            var group = line.GroupName ?? "";
            if (!groups.TryGetValue(group, out var list)) groups[group] = list = [];
            list.Add(line[index]);
        }
        return groups;
    }

    public static string ReplaceNewlineCode(string targetStr) =>
        targetStr.Contains("\r\n") ? targetStr.Replace("\r\n", "\n") : targetStr.Replace('\r', '\n');

    public static string[] SplitNewline(string targetStr) => ReplaceNewlineCode(targetStr).Split('\n');

    /// <summary>Slashes only, one at a time, and no steps back.</summary>
    public static string NormalizePath(string targetStr)
    {
        // Merging slashes also turns "://" into ":/", so the second slash is put back afterwards.
        var path = Slashes().Replace(targetStr.Replace('\\', '/'), "/").Replace(":/", "://").Replace("/./", "/");
        while (StepBack().IsMatch(path)) path = StepBack().Replace(path, "");
        return path;
    }

    public static string ReplaceResourceName(string resourceName) => resourceName.Replace(" ", "");

    [GeneratedRegex("//+")] private static partial Regex Slashes();
    [GeneratedRegex(@"[^/]+/\.\./")] private static partial Regex StepBack();
}
