namespace Vintrel.ADV;

/// <summary>Plays another scene, then goes on here.</summary>
[ADVCommand("@Call")]
public sealed class ADVCommandCallScene : ADVCommandBase
{
    [ADVCommandParam(isRequired: true)] readonly string _sceneName = "";

    public string SceneName => _sceneName;

    /// <summary>
    /// The called scene gets the same args, so it shares this one's Status and cancellation token.
    /// </summary>
    public override Task DoCommandAsync(ADVCommandArgs args) => args.Provider.Player.PlaySceneAsync(_sceneName, args, notFoundError: true);
}

/// <summary>All at once.</summary>
[ADVCommand("@Parallel")]
public sealed class ADVCommandParallel : ADVCommandBase, IADVCommandNest
{
    public List<ADVCommandBase> NestedCommandList { get; private set; } = [];

    public void SetNestedCommands(List<ADVCommandBase> commandList) => NestedCommandList = commandList;
    /// <summary>
    /// ToArray starts every command, in list order, before the wait begins. Each runs up to its
    /// first real await before the next one starts.
    /// </summary>
    public override Task DoCommandAsync(ADVCommandArgs args) => Wait.All(NestedCommandList.Select(command => command.DoCommandAsync(args)).ToArray());
}

/// <summary>One after another: a single strand inside "@Parallel".</summary>
[ADVCommand("@Sequence")]
public sealed class ADVCommandSequence : ADVCommandBase, IADVCommandNest
{
    public List<ADVCommandBase> NestedCommandList { get; private set; } = [];

    public void SetNestedCommands(List<ADVCommandBase> commandList) => NestedCommandList = commandList;
    /// <summary>
    /// A new player for each run, so no state of an earlier run is carried over.
    /// </summary>
    public override Task DoCommandAsync(ADVCommandArgs args) => new ADVCommandPlayer(NestedCommandList).DoCommandAsync(args);
}

/// <summary>Hands something to the game outside, and waits for it.</summary>
[ADVCommand("@ExecuteScript")]
public sealed class ADVCommandExecuteScript : ADVCommandBase
{
    [ADVCommandParam(isRequired: true)] readonly string _scriptName = "";

    /// <summary>Without it the script of that name that the scenario includes.</summary>
    [ADVCommandParam("データ")] readonly string? _scriptData;

    public override Task DoCommandAsync(ADVCommandArgs args)
    {
        // Without a manager the error is logged and a finished task returned, so the story goes
        // on.
        if (args.Provider.Get<IADVExternalScriptManager>() is not { } manager)
        {
            ADVDebugLog.LogError("IADVExternalScriptManagerが見つかりません");
            return Task.CompletedTask;
        }
        // Only null falls back to the scenario's script: "データ：" with nothing behind it gives an
        // empty text, which is used as it is.
        var data = _scriptData ?? args.Provider.Player.GetScriptData(_scriptName);
        if (data == null) ADVDebugLog.LogWarning($"スクリプトデータ無しで実行します：{_scriptName}");
        else if (args.Provider.Get<ADVVariableManager>() is { } variables) data = variables.ReplaceWithVariableValue(data);
        // A question to the player goes with its screen, and is never answered.
        return manager.ExecuteAsync(args.Provider, _scriptName, data, args.CancellationToken).WaitAsync(args.CancellationToken);
    }
}

/// <summary>Changes a variable.</summary>
[ADVCommand("@SetParam")]
public sealed class ADVCommandSetParam : ADVCommandBase, IADVCommandRefVariables
{
    [ADVCommandParam(isRequired: true)] readonly string _formulaText = "";

    /// <summary>Above 0: only a variable that has no value yet.</summary>
    [ADVCommandParam("IfNotDefined")] readonly int _ifNotDefined;

    ADVVariableManager.AssignFormula? _formula;

    /// <summary>
    /// A formula that can't be read is logged while the scene is read, but throws only when the
    /// command is played.
    /// </summary>
    public override void Initialize()
    {
        _formula = ADVVariableManager.AssignFormula.Parse(_formulaText);
        if (_formula == null && _formulaText.Length > 0) ADVDebugLog.LogError($"処理できない条件式です:{_formulaText}");
    }

    public override async Task DoCommandAsync(ADVCommandArgs args)
    {
        // Comes before the formula check: without a variable manager the command does nothing,
        // even if its formula is unreadable.
        if (args.Provider.Get<ADVVariableManager>() is not { } variables) return;
        if (_formula == null) throw new FormatException($"処理できない条件式です:{_formulaText}");
        // With IfNotDefined：1 a variable that already has a value keeps it; with 0, or without the
        // parameter, the assignment is made regardless.
        if (_ifNotDefined > 0 && variables.GetVariableValue(_formula.VariableName) != null) return;
        await variables.EvaluateAsync(_formula, args.CancellationToken);
        // Reads the variable back, so the log shows what is stored after the assignment.
        ADVDebugLog.Log($"@SetParam:{_formulaText}:VariableName={_formula.VariableName},Value={variables.GetVariableValue(_formula.VariableName)}");
    }

    public IEnumerable<string> GetVariableNames() => _formula?.VariableNames ?? [];
}

/// <summary>Writes to the log.</summary>
[ADVCommand("Debug")]
public sealed class ADVCommandDebug : ADVCommandBase
{
    [ADVCommandParam(isRequired: true)] readonly string _str = "";

    public override Task DoCommandAsync(ADVCommandArgs args)
    {
        Log.Info(_str);
        return Task.CompletedTask;
    }
}

/// <summary>A pause of some seconds.</summary>
[ADVCommand("待")]
public sealed class ADVCommandWait : ADVCommandBase
{
    [ADVCommandParam(isRequired: true)] readonly float _duration;

    /// <summary>
    /// ViewSpeed multiplies the time, so a smaller value is faster: 2 seconds at 0.5 last 1 second.
    /// </summary>
    public override Task DoCommandAsync(ADVCommandArgs args) => Wait.Seconds(_duration * args.Status.ViewSpeed, args.CancellationToken);
}
