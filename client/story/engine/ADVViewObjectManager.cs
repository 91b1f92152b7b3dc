/*
 * Keeps the objects of a story by name and passes each command on to the object that it names.
 * InitializeAsync loads the tables of places and groups and then registers the plain objects of
 * the scene; other objects come in through Add. Most commands look their object up through With or
 * TryGetObject, which log a missing name and let the story go on. Hiding destroys the object and
 * frees its name. Callers with joined names split them with SplitObjectNames first, since the
 * commands take one name each.
 */
using System.Globalization;

namespace Vintrel.ADV;

/// <summary>Knows by name what a story shows, and where the named places are.</summary>
public sealed class ADVViewObjectManager : IADVObjectInitializer
{
    const string PositionTable = "position_table_v2";
    const string CompositeObjectTable = "composite_object_table";
    const char MultipleTargetString = '＆';
    const string PositionHoldSetting = "*";

    readonly Dictionary<string, PositionTarget> _positionTable = [];
    /// <summary>
    /// A value may be null or an object that is gone already, so reads go through Get or test the
    /// value first.
    /// </summary>
    readonly Dictionary<string, ADVViewObjectBase?> _viewObjectDictionary = [];
    /// <summary>
    /// Groups are opened one level deep. If G stands for A＆B, then G＆C gives A, B and C, but a
    /// group name inside G would stay a plain name.
    /// </summary>
    readonly Dictionary<string, string[]> _compositeObjectDictionary = [];

    /// <summary>A place; without a coordinate the object keeps its own.</summary>
    public sealed record PositionTarget(float? PosX, float? PosY)
    {
        /// <summary>
        /// A missing coordinate is taken from where the object stands at the time of the call:
        /// (null, 50) for an object at (120, 0) gives (120, 50).
        /// </summary>
        public Vector2 ToVector(ADVViewObjectBase obj) => new(PosX ?? obj.Position.X, PosY ?? obj.Position.Y);
    }

    public async Task InitializeAsync(ADVProvider provider)
    {
        // Cleared so that a second run starts afresh; Add on the tables below would throw on names
        // left over from the first.
        _positionTable.Clear();
        _viewObjectDictionary.Clear();
        _compositeObjectDictionary.Clear();
        // A name that stands twice in the table, or a coordinate that is no number, throws here
        // and ends the initialization, unlike a bad place in a command, which is only logged.
        await ADVUtility.LoadTableDataAsync(PositionTable, 3, line => _positionTable.Add(line[0], new(ReadCoordinate(line[1]), ReadCoordinate(line[2]))));
        await ADVUtility.LoadTableDataAsync(CompositeObjectTable, 2, line => _compositeObjectDictionary.Add(line[0], line[1].Split(MultipleTargetString)));
        RegisterPlainObjects(provider.RootObject);
    }

    public void RegisterPlainObjects(SceneObject gameObject)
    {
        // Inactive objects are included, so that ShowAsync can find by name what is still switched
        // off.
        foreach (var plain in gameObject.GetComponentsBelow<ADVViewObjectPlain>(inactiveToo: true)) Add(plain.ObjectName, plain);
    }

    public void Add(string objectName, ADVViewObjectBase? objectBase)
    {
        // The newcomer takes the name in spite of the error. The former object is not hidden and
        // can no longer be reached by this name.
        if (Get(objectName)) ADVDebugLog.LogError($"既に存在するオブジェクトを追加しました[{objectName}]");
        _viewObjectDictionary[objectName] = objectBase;
    }

    /// <summary>
    /// An object that is gone counts as missing, even while its name is still in the dictionary.
    /// </summary>
    public ADVViewObjectBase? Get(string? objectName) => string.IsNullOrEmpty(objectName) ? null : _viewObjectDictionary.GetValueOrDefault(objectName).OrNull();

    public T[] GetAll<T>() where T : ADVViewObjectBase => [.. _viewObjectDictionary.Values.Where(static x => x).OfType<T>()];

    public List<string> GetNameAll<T>() where T : ADVViewObjectBase =>
        [.. _viewObjectDictionary.Where(static x => x.Value && x.Value is T).Select(static x => x.Key)];

    /// <summary>Several names are joined by '＆'; one may stand for a whole group.</summary>
    public List<string> SplitObjectNames(string? objectName) => string.IsNullOrEmpty(objectName) ? [] :
        [.. objectName.Split(MultipleTargetString).SelectMany(name => _compositeObjectDictionary.GetValueOrDefault(name) ?? [name])];

    /// <summary>A name of the table, or "x：y", where either may be "*".</summary>
    public PositionTarget? CreatePositionTarget(string? position)
    {
        if (string.IsNullOrEmpty(position)) return null;
        // The table goes first, so a named place wins over reading the same text as coordinates.
        if (_positionTable.TryGetValue(position, out var known)) return known;
        // "100：*" sets x to 100 and keeps y, and so does "100" alone. A further '：' stays in the
        // second part, which then fails as a number.
        var parts = position.Split('：', 2);
        try { return new(ReadCoordinate(parts[0]), parts.Length > 1 ? ReadCoordinate(parts[1]) : null); }
        catch (Exception e) when (e is FormatException or OverflowException)
        {
            ADVDebugLog.LogError(e.Message);
            ADVDebugLog.LogError($"場所の設定が不正です：{position}");
            // Null makes MoveAsync do nothing and lets ShowAsync leave the object where it stands.
            return null;
        }
    }

    /// <summary>Without a duration it keeps the opacity that it has.</summary>
    public async Task ShowAsync(string objectName, string? positionName, float duration, CancellationToken cancellationToken)
    {
        if (!TryGetObject(objectName, out var obj)) return;
        obj.Show();
        // The zero duration sets the place at once and raises no OnMoved, so the object is in
        // position before the fade begins.
        if (CreatePositionTarget(positionName) is { } target) await obj.MoveAsync(null, target.ToVector(obj), Ease.Unset, 0, cancellationToken);
        if (duration > 0) await obj.FadeAsync(FadeType.FadeIn, duration, cancellationToken);
    }

    /// <summary>
    /// Without a position it returns before the name is looked up, so a missing object is not
    /// logged either. Coordinates to be kept are read once, when the move starts.
    /// </summary>
    public Task MoveAsync(string objectName, PositionTarget? position, Ease easeType = Ease.Unset, float duration = 0,
        CancellationToken cancellationToken = default) =>
        position == null ? Task.CompletedTask : With(objectName, obj => obj.MoveAsync(null, position.ToVector(obj), easeType, duration, cancellationToken));

    public Task FadeAsync(string objectName, FadeType fadeType, float duration, CancellationToken cancellationToken = default) =>
        With(objectName, obj => obj.FadeAsync(fadeType, duration, cancellationToken));

    public Task JumpAsync(string objectName, float power, int count, float duration, CancellationToken cancellationToken = default) =>
        With(objectName, obj => obj.JumpAsync(power, count, duration, cancellationToken));

    public Task ChangeScaleToBodyAsync(string objectName, float scale, float duration, bool isFix, CancellationToken cancellationToken = default) =>
        With(objectName, obj => obj.ChangeScaleToBodyAsync(scale, duration, isFix, cancellationToken));

    public Task ShakeAsync(string objectName, float power, float duration, bool loop, CancellationToken cancellationToken = default) =>
        With(objectName, obj => obj.ShakeAsync(power, duration, loop, cancellationToken));

    /// <summary>The object is gone afterwards. A name that is not there is no mistake.</summary>
    public async Task HideAsync(string objectName, float fadeDuration, CancellationToken cancellationToken = default)
    {
        var obj = Get(objectName);
        if (obj && fadeDuration > 0) await obj.FadeAsync(FadeType.FadeOut, fadeDuration, cancellationToken);
        // Tested again because the object may have gone during the fade. It hides the object found
        // at the start, not whatever bears the name by now.
        if (obj) obj.Hide();
        if (!Get(objectName)) _viewObjectDictionary.Remove(objectName); // another one may have taken the name meanwhile
    }

    /// <summary>
    /// Skips the fade and drops the name in any case; an unknown name is not logged.
    /// </summary>
    public void HideImmediate(string objectName)
    {
        Get(objectName)?.Hide();
        _viewObjectDictionary.Remove(objectName);
    }

    /// <summary>
    /// A missing object gives a finished task, so whoever awaits the command goes on at once.
    /// </summary>
    Task With(string objectName, Func<ADVViewObjectBase, Task> act) => TryGetObject(objectName, out var obj) ? act(obj) : Task.CompletedTask;

    bool TryGetObject(string objectName, [System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out ADVViewObjectBase? obj)
    {
        obj = Get(objectName);
        if (obj) return true;
        ADVDebugLog.LogError($"オブジェクトが見つかりませんでした：{objectName}");
        return false;
    }

    /// <summary>
    /// Null stands for "keep the present coordinate". The invariant culture makes "1.5" read the
    /// same on every device.
    /// </summary>
    static float? ReadCoordinate(string text) => text == PositionHoldSetting ? null : float.Parse(text, CultureInfo.InvariantCulture);
}
