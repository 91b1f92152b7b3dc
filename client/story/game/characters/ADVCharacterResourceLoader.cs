/*
 * Loads the character tables and answers which face or dress belongs to a name. InitializeAsync,
 * which ADVScenarioPlayer joins to ADVGlobalInitializer, builds a new loader, fills its tables one
 * after another and only then publishes it as Instance. Faces are found by exact key, dresses by
 * trying patterns in row order, so the order of the body table matters.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Vintrel.ADV;

namespace Kelm.ADV;

/// <summary>A face: what its sprites are called and where it looks.</summary>
public sealed record FaceDefine(string FaceId, int FaceDirection);

/// <summary>A dress: its drawings, and the accessories that go with it as "name=state".</summary>
public sealed record BodyDefine(int BodyId, int FaceAtlasId, string GroupName, string[]? PoseList, string[]? ExtraParts);

/// <summary>All tables about the characters of stories. None while they are being read.</summary>
public sealed class ADVCharacterResourceLoader
{
    const string CharacterFaceNameTableFileName = "character_face_name_table";
    const string CharacterBodyIdTableFileName = "character_body_id_table";
    const string WildCard = "*";

    public readonly ADVCharacterIdTable CharacterIdTable = new();
    public readonly ADVCharacterStructureLoader StructureLoader = new();
    public readonly ADVCharacterRelationshipLoader RelationshipLoader = new();
    public readonly ADVNearParameterTable NearTable = new();

    static ADVCharacterResourceLoader? _loaded;

    readonly List<IDisposable> _disposables = [];
    readonly Dictionary<string, Dictionary<string, FaceDefine>> _faces = [];
    readonly List<(string Name, string Body, Regex Key, BodyDefine Define)> _bodies = [];

    public static ADVCharacterResourceLoader? Instance => _loaded;

    public static async Task InitializeAsync()
    {
        // Ends the old loader's subscriptions, such as the one to the player's gender, before it
        // is dropped. If the new load throws, Instance stays null, so callers have to cope with
        // null.
        foreach (var disposable in _loaded?._disposables ?? []) disposable.Dispose();
        _loaded = null;
        var loader = new ADVCharacterResourceLoader();
        await loader.PrivateInitializeAsync();
        _loaded = loader;
    }

    async Task PrivateInitializeAsync()
    {
        // The order counts: the structures are given the number table, and AddFace asks the
        // structures for their states.
        await NearTable.InitializeAsync();
        await CharacterIdTable.InitializeAsync(_disposables);
        await StructureLoader.InitializeAsync(CharacterIdTable, _disposables);
        await RelationshipLoader.InitializeAsync();
        await ADVUtility.LoadTableDataAsync(CharacterFaceNameTableFileName, 5, AddFace);
        foreach (var line in await ADVSettingTableReader.LoadAsync(CharacterBodyIdTableFileName, 5, 7)) AddBody(line);
    }

    /// <summary>name：state or *：id：direction：face</summary>
    void AddFace(ADVSettingTableReader.SettingLine line)
    {
        var face = new FaceDefine(line[2], int.Parse(line[3], CultureInfo.InvariantCulture));
        var states = line[1] != WildCard ? [line[1]]
            : StructureLoader.GetStructure(line[0])?.StateList ?? throw new FormatException($"{CharacterFaceNameTableFileName}: {line[0]} has no structure.");
        // The bare name is a key too, for lookups without a state. If hero has the states a and b,
        // a * row fills hero, hero_a and hero_b. A later row with the same face name overwrites
        // the earlier one under each key they share.
        foreach (var key in states.Select(state => ToKey(line[0], state)).Prepend(line[0]))
        {
            if (!_faces.TryGetValue(key, out var faces)) _faces[key] = faces = [];
            faces[line[4]] = face;
        }
    }

    /// <summary>name or *：group：dress or *：body：faces[：poses[：accessories]]</summary>
    void AddBody(ADVSettingTableReader.SettingLine line)
    {
        var key = $"^{WildCardToRegexPattern(line[0])}_{WildCardToRegexPattern(line[2])}$";
        var define = new BodyDefine(int.Parse(line[3], CultureInfo.InvariantCulture), int.Parse(line[4], CultureInfo.InvariantCulture), line[1],
            line.Length > 5 ? line[5].Split(',') : null, line.Length > 6 ? line[6].Split(',') : null);
        var body = (line[0], line[2], new Regex(key), define);
        // A row with the same pattern takes the place of the earlier one, and with it its rank in
        // GetBodyDefine; a new pattern goes to the end.
        var known = _bodies.FindIndex(x => x.Key.ToString() == key);
        if (known < 0) _bodies.Add(body);
        else _bodies[known] = body;
    }

    /// <summary>The first row that fits.</summary>
    public BodyDefine? GetBodyDefine(string? characterName, string? bodyName)
    {
        var target = $"{characterName}_{bodyName}";
        // A row for hero and * that stands before one for hero and coat wins for hero_coat, so
        // special rows belong first.
        foreach (var body in _bodies)
            if (body.Key.IsMatch(target)) return body.Define;
        ADVDebugLog.LogError($"BodyIdが見つかりませんでした。：{target}");
        return null;
    }

    /// <summary>
    /// A state that lacks the face gives null; there is no falling back to the bare name.
    /// </summary>
    public FaceDefine? GetFaceDefine(string characterName, string? state, string faceName) =>
        _faces.GetValueOrDefault(ToKey(characterName, state))?.GetValueOrDefault(faceName);

    public List<string> GetCharacterFaceNameList(string characterName, string? state) =>
        [.. _faces.GetValueOrDefault(ToKey(characterName, state))?.Keys ?? Enumerable.Empty<string>()];

    /// <summary>The dresses that have a name, the newest first.</summary>
    public List<string> GetCharacterBodyNameList(string characterName) =>
        [.. _bodies.Where(x => x.Body != WildCard && Regex.IsMatch(characterName, $"^{WildCardToRegexPattern(x.Name)}$")).Select(static x => x.Body).Reverse()];

    static string ToKey(string characterName, string? state) => string.IsNullOrEmpty(state) ? characterName : $"{characterName}_{state}";
    /// <summary>
    /// The wildcard stops at an underscore, which parts name from dress: ^hero_[^_]*$ fits
    /// hero_coat but not hero_red_coat. Other text enters the pattern as it is and is read as a
    /// regular expression.
    /// </summary>
    static string WildCardToRegexPattern(string text) => text == WildCard ? "[^_]*" : text;
}
