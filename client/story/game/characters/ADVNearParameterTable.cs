/*
 * Reads one table with two kinds of rows, the distances and the face positions of characters, and
 * answers questions about both. InitializeAsync has to run first; GetNearViewData throws while
 * there is no distance. GetNearViewData joins both kinds: scale and height come from the distance,
 * and the shift of the picture also depends on the face found by GetCharaOffsetPosition.
 */
using System.Globalization;
using Vintrel.ADV;

namespace Kelm.ADV;

/// <summary>How large and where characters stand at each distance, and where each one's face is.</summary>
public sealed class ADVNearParameterTable
{
    const string NearParameterFileName = "near_parameter_table";
    const string DefaultBodyGroup = "DEFAULT";
    const string CharacterRow = "@";

    readonly List<Distance> _distances = [];
    readonly Dictionary<string, Vector2> _offsets = [];

    readonly record struct Distance(string Name, float Scale, float Height, float ImageOffset, string AtlasSuffix);

    /// <summary>The place of a character at a distance.</summary>
    public readonly record struct NearViewData(float Scale, float HeightOffset, Vector2 ImageOffset);

    public Task InitializeAsync() => ADVUtility.LoadTableDataAsync(NearParameterFileName, 5, line =>
    {
        if (line[0] == CharacterRow)
        {
            // The key is a name or number and a body group, and a later row with the same key
            // replaces the earlier one.
            _offsets[$"{line[1]}-{line[2]}"] = new(Number(line[3]), Number(line[4]));
            return;
        }
        var distance = new Distance(line[0], Number(line[1]), Number(line[2]), Number(line[3]), line[4]);
        // A repeated distance is replaced in its place, so the first entry, which Find falls back
        // on, keeps its position.
        var known = _distances.FindIndex(x => x.Name == distance.Name);
        if (known < 0) _distances.Add(distance);
        else _distances[known] = distance;
    });

    public float GetNearValue(string name) => _distances.Count == 0 ? 0 : Find(name).Scale;

    /// <summary>Empty for the ordinary drawing.</summary>
    public string GetAtlasSuffix(string name) => _distances.Find(x => x.Name == name).AtlasSuffix ?? "";

    public List<string> GetNearNameList() => _distances.ConvertAll(static x => x.Name);

    public NearViewData GetNearViewData(string nearName, string characterName, string bodyGroup)
    {
        var near = Find(nearName);
        // An ImageOffset of 0.5 and a face at (10, -200) give a shift of (-5, 100).
        return new(near.Scale, near.Height, -near.ImageOffset * GetCharaOffsetPosition(characterName, bodyGroup));
    }

    /// <summary>The face, from the middle of the picture's upper edge. A row by name goes before one by number.</summary>
    public Vector2 GetCharaOffsetPosition(string characterName, string bodyGroup)
    {
        // For group 02 of character A with number 7 the keys tried are A-02, 7-02, A-DEFAULT and
        // 7-DEFAULT. The number has no leading zeros. The method calls itself at most once, since
        // the second call already has the default group.
        if (_offsets.TryGetValue($"{characterName}-{bodyGroup}", out var offset)) return offset;
        var id = ADVCharacterResourceLoader.Instance?.CharacterIdTable.GetOrDefault(characterName, -1) ?? -1;
        if (id >= 0 && _offsets.TryGetValue($"{id}-{bodyGroup}", out offset)) return offset;
        if (bodyGroup != DefaultBodyGroup) return GetCharaOffsetPosition(characterName, DefaultBodyGroup);
        ADVDebugLog.LogError($"不明な距離感設定：{characterName}：{bodyGroup}");
        return default;
    }

    /// <summary>An unknown distance is the first one.</summary>
    Distance Find(string name)
    {
        if (_distances.Count == 0) throw new InvalidOperationException($"The table {NearParameterFileName} has no distance.");
        var found = _distances.FindIndex(x => x.Name == name);
        return _distances[Math.Max(0, found)];
    }

    /// <summary>
    /// The invariant culture reads a point as the decimal sign whatever the device's language is.
    /// An empty cell throws.
    /// </summary>
    static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);
}
