using System.Globalization;
using Vintrel.ADV;

namespace Kelm.ADV;

/// <summary>How one background takes the place of another.</summary>
public enum TransitionType
{
    None = 0,
    CrossFade = 1,
    BlackOut = 2,
    WhiteOut = 3,
    Scroll = 4,
}

/// <summary>The backgrounds and transitions that scripts name.</summary>
public sealed class ADVBackgroundTable : IADVObjectInitializer
{
    const string BackgroundTableName = "background_table";
    const string TransitionTableName = "background_transition_name_table";

    readonly Dictionary<string, (string Path, Vector2 Offset)> _resourceNameTable = [];
    readonly Dictionary<string, TransitionType> _transitionNameTable = [];
    ADVProvider? _provider;

    /// <param name="Offset">The point of the picture, from its centre, that is seen in the middle.</param>
    public sealed record ResourceInfo(string ResourcePath, Vector2 Offset = default);

    /// <summary>May put another background in the place of one, by the time.</summary>
    public IResourceNameConverter? BackgroundNameConverter { get; set; }

    public async Task InitializeAsync(ADVProvider provider)
    {
        _provider = provider;
        _resourceNameTable.Clear();
        _transitionNameTable.Clear();
        foreach (var line in await ADVSettingTableReader.LoadAsync(BackgroundTableName, 2, 4))
            _resourceNameTable[ADVUtility.ReplaceResourceName(line[0])] = (line[1],
                new(line.Length > 2 ? ToInt(line[2]) : 0, line.Length > 3 ? ToInt(line[3]) : 0));
        await ADVUtility.LoadTableDataAsync(TransitionTableName, 2,
            line => _transitionNameTable[ADVUtility.ReplaceResourceName(line[0])] = (TransitionType)ToInt(line[1]));

        static int ToInt(string text) => int.Parse(text, CultureInfo.InvariantCulture);
    }

    /// <summary>A name with a slash is a path of its own. None for an unknown name.</summary>
    public ResourceInfo? ToResourceInfo(string backgroundName)
    {
        backgroundName = BackgroundNameConverter?.Convert(backgroundName, _provider?.Status.CurrentTime ?? 0) ?? backgroundName;
        if (backgroundName.Contains('/')) return new(backgroundName);
        return _resourceNameTable.TryGetValue(backgroundName, out var known)
            ? new(ADVUtility.NormalizePath(ADVResourcePath.BackgroundFolderPath + known.Path), known.Offset)
            : null;
    }

    public TransitionType GetTransitionType(string? typeName)
    {
        if (string.IsNullOrEmpty(typeName)) return TransitionType.None;
        if (_transitionNameTable.TryGetValue(typeName, out var type)) return type;
        ADVDebugLog.LogError($"TransitionType が正しくありません:{typeName}");
        return TransitionType.None;
    }
}
