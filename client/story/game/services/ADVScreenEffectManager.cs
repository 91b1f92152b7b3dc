/*
 * Shows and hides stage effects by the names that scripts use. InitializeAsync has to run first:
 * it fetches the prefab and shader managers from the provider and reads the effect table.
 * ShowAsync and HideAsync then go through Dispatch, which finds the settings of the name and hands
 * them to the manager for their kind. The effects themselves are run by those two managers.
 */
using System.Globalization;
using Vintrel.ADV;

namespace Kelm.ADV;

/// <summary>The effects that scripts name: objects put on the stage, and shaders over all that lies below a layer.</summary>
public sealed class ADVScreenEffectManager : IADVObjectInitializer
{
    const string TableName = "effect_table";

    /// <summary>
    /// Keys pass through ReplaceResourceName on loading and on lookup; both sides must keep doing
    /// so, or names no longer meet. Of two lines with one name the later wins.
    /// </summary>
    readonly Dictionary<string, EffectSettings> _effects = [];
    ADVPrefabEffectManager? _prefabManager;
    ADVShaderEffectManager? _shaderManager;

    /// <summary>
    /// Enum.Parse reads these names from the table, with case, so renaming one breaks the lines
    /// that use it.
    /// </summary>
    public enum EffectType { Prefab, Shader }

    public sealed class EffectSettings
    {
        public EffectSettings(string fileName, EffectType effectType, int layerId, string options)
        {
            (FileName, EffectType, LayerId) = (fileName, effectType, layerId);
            // Options are compared whole and untrimmed: "Hold,WaitClick" sets two flags, but a
            // space after the comma makes the second unknown. An unknown one is logged and the
            // rest still count.
            foreach (var option in options.Split(',', StringSplitOptions.RemoveEmptyEntries))
                switch (option)
                {
                    case nameof(Hold): Hold = true; break;
                    case nameof(WaitFinish): WaitFinish = true; break;
                    case nameof(WaitClick): WaitClick = true; break;
                    default: ADVDebugLog.LogError($"サポートされていません：{option}"); break;
                }
        }

        public string FileName { get; }
        public EffectType EffectType { get; }
        public int LayerId { get; }

        /// <summary>Stays until it is hidden by its name.</summary>
        public bool Hold { get; }

        /// <summary>The script waits until it has come, or gone.</summary>
        public bool WaitFinish { get; }

        /// <summary>The script waits for a tap.</summary>
        public bool WaitClick { get; }
    }

    public async Task InitializeAsync(ADVProvider provider)
    {
        _prefabManager = provider.Get<ADVPrefabEffectManager>();
        _shaderManager = provider.Get<ADVShaderEffectManager>();
        // Drops the names of an earlier run, which loading alone would only overwrite where they
        // occur again.
        _effects.Clear();
        await LoadSettingDictionaryAsync(_effects);
    }

    public EffectSettings? GetSettings(string resourceName)
    {
        if (_effects.TryGetValue(ADVUtility.ReplaceResourceName(resourceName), out var settings)) return settings;
        ADVDebugLog.LogError($"演出設定が見つかりません：{resourceName}");
        return null;
    }

    /// <param name="position">For objects only.</param>
    /// <param name="onCreate">Gets the new object before it is seen.</param>
    public Task ShowAsync(string effectName, Vector2 position, ADVProvider provider, CancellationToken ct, Func<SceneObject, Task>? onCreate = null) =>
        Dispatch(effectName,
            settings => _prefabManager!.ShowEffectAsync(settings, position, provider, ct, onCreate),
            settings => _shaderManager!.ShowEffectAsync(settings, provider, ct, onCreate));

    public Task HideAsync(string effectName, ADVProvider provider, CancellationToken ct) => Dispatch(effectName,
        settings => _prefabManager!.HideEffectAsync(settings, provider, ct), settings => _shaderManager!.HideEffectAsync(settings, provider, ct));

    /// <summary>name：kind：layer：options：resource</summary>
    internal static Task LoadSettingDictionaryAsync(Dictionary<string, EffectSettings> effects) => ADVUtility.LoadTableDataAsync(TableName, 5, line =>
        effects[ADVUtility.ReplaceResourceName(line[0])] = new(line[4], Enum.Parse<EffectType>(line[1]), int.Parse(line[2], CultureInfo.InvariantCulture),
            line[3]), false);

    Task Dispatch(string effectName, Func<EffectSettings, Task> prefab, Func<EffectSettings, Task> shader)
    {
        // GetSettings has already logged the unknown name; the finished task lets the script go
        // on.
        if (GetSettings(effectName) is not { } settings) return Task.CompletedTask;
        switch (settings.EffectType)
        {
            case EffectType.Prefab: return prefab(settings);
            case EffectType.Shader: return shader(settings);
        }
        // Reached when the table gives a number outside the enum, such as 7, which Enum.Parse
        // accepts.
        ADVDebugLog.LogError($"未実装です：{settings.EffectType}");
        return Task.CompletedTask;
    }
}
