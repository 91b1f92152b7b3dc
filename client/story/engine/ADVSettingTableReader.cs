using System.Text;
using Vintrel.Helpers;

namespace Vintrel.ADV;

/// <summary>
/// Reads the tables of stories: one entry a line, its columns parted by '：'. A line that begins with ';' is a comment, one
/// with '#' names the group of the lines below it.
/// </summary>
public static class ADVSettingTableReader
{
    const char Splitter = '：';
    const char PrefixComment = ';';
    const char PrefixGroupName = '#';

    static readonly JsonUtilitySerializer s_json = new();

    public readonly struct SettingLine(string? groupName, string[] values)
    {
        readonly string[]? _values = values;

        public string? GroupName => groupName;
        public int Length => _values?.Length ?? 0;
        public string this[int index] => _values![index];
        public bool IsEmpty() => _values == null;
    }

    /// <param name="splitNumFrom">The least number of columns; below 1 any number will do.</param>
    /// <param name="splitNumTo">The most; below 0 the same as the least.</param>
    /// <param name="maxSplitNum">At most so many columns are parted, the last one keeps what is left; below 1 all are.</param>
    public static async Task<IEnumerable<SettingLine>> LoadAsync(string fileName, int splitNumFrom, int splitNumTo = -1,
        int maxSplitNum = -1, bool withWarning = true) =>
        await LoadTextAsync(fileName, withWarning) is { } data ? ToEnumerable(fileName, data, splitNumFrom, splitNumTo, maxSplitNum) : [];

    /// <summary>One object in JSON, with comments between its lines. None when the file is missing.</summary>
    public static async Task<T?> LoadJsonAsync<T>(string fileName, bool withWarning = true) where T : class
    {
        if (await LoadTextAsync(fileName, withWarning) is not { } data) return null;
        var json = string.Concat(ADVUtility.SplitNewline(data).Where(static line => line is not ("" or [PrefixComment or PrefixGroupName, ..])));
        try { return s_json.Deserialize<T>(Encoding.UTF8.GetBytes(json)); }
        catch
        {
            Log.Error(json);
            throw;
        }
    }

    static async Task<string?> LoadTextAsync(string fileName, bool withWarning)
    {
        var path = $"{ADVFolderPath.TableFolderPath}{fileName}.txt";
        var data = await ADVAssetLoader.LoadAsync<string>(path);
        if (data == null && withWarning) ADVDebugLog.LogWarning($"ファイル {path} が見つかりません");
        return data;
    }

    static IEnumerable<SettingLine> ToEnumerable(string fileName, string data, int splitNumFrom, int splitNumTo, int maxSplitNum)
    {
        if (splitNumTo < 0) splitNumTo = splitNumFrom;
        string? group = null;
        foreach (var line in ADVUtility.SplitNewline(data))
        {
            if (line is "" or [Splitter or PrefixComment, ..]) continue;
            if (line[0] == PrefixGroupName)
            {
                group = line[1..].Replace(" ", "");
                continue;
            }
            var values = maxSplitNum < 1 ? line.Split(Splitter) : line.Split(Splitter, maxSplitNum);
            if (splitNumFrom < 1 || values.Length >= splitNumFrom && values.Length <= splitNumTo) yield return new(group, values);
            else ADVDebugLog.LogError($"{fileName} を解析できませんでした：{line}");
        }
    }
}
