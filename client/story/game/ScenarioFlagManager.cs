using Kelm.Core.Utils;
using Kelm.UIParts.Popup;
using Vintrel;
using Vintrel.ADV;

namespace Kelm.ADV;

/// <summary>Lends what the stories remember of the player to one of them, as its variables, and sees what it has changed.</summary>
public sealed class ScenarioFlagManager : IADVObjectInitializer
{
    const string LocalVarNamePrefix = "%";

    readonly OrderedDictionary<string, (uint Id, string Value)> _initFlags = [];
    readonly long _time = UnixTime.Now;
    ADVVariableManager? _variableManager;

    public ScenarioFlagManager(IEnumerable<ScenarioFlag> flags)
    {
        var stored = flags.ToDictionary(static flag => flag.FlagId);
        foreach (var master in ScenarioFlagMaster.Table.All)
        {
            var isKept = stored.TryGetValue(master.Id, out var flag) && !IsReset(flag, master, _time);
            _initFlags[master.Label] = (master.Id, (isKept ? flag!.Value : master.DefaultValue).ToString());
        }
    }

    /// <summary>Whether the hour at which the flag is forgotten every day lies between now and when it was written, by a clock that ran ahead too.</summary>
    public static bool IsReset(ScenarioFlag data, ScenarioFlagMaster master, long unixTime)
    {
        if (master.ResetType != (uint)ScenarioFlagResetType.DailyReset) return false;
        var now = TimeUtility.FromUnixTimeToLocalTime(unixTime);
        var reset = now.ModifyTime((int)master.ResetTimingValue, 0, 0);
        if (reset > now) reset = reset.AddDays(-1);
        var written = TimeUtility.FromUnixTimeToLocalTime(data.UpdateAt);
        return written < reset || written >= reset.AddDays(1);
    }

    public Task InitializeAsync(ADVProvider provider)
    {
        _variableManager = provider.Get<ADVVariableManager>()!;
        foreach (var (label, (_, value)) in _initFlags) _variableManager.SetVariableValue(label, value);
        ReportUnknownFlags(provider);
        return Task.CompletedTask;
    }

    /// <summary>None when the story has ended before it began.</summary>
    public ScenarioFlag[] GetUpdateFlags() => _variableManager == null ? [] :
    [
        .. from flag in _initFlags
           let value = _variableManager.GetVariableValue(flag.Key)
           where value != flag.Value.Value
           select new ScenarioFlag { FlagId = flag.Value.Id, Value = int.Parse(value ?? ""), UpdateAt = _time },
    ];

    /// <summary>A name that is in no table is a slip of the pen in the script.</summary>
    void ReportUnknownFlags(ADVProvider provider)
    {
        string[] scenes = [provider.Config.StartSceneName, provider.Config.InitializeSceneName];
        foreach (var command in scenes.SelectMany(provider.Player.GetCommandListWithCall).Distinct().OfType<IADVCommandRefVariables>())
            foreach (var name in command.GetVariableNames())
                if (!name.StartsWith(LocalVarNamePrefix, StringComparison.Ordinal) && !_initFlags.ContainsKey(name))
                    CommonPopup.ShowDebugError($"マスタに登録されていないフラグを参照しています[{name}]");
    }
}
