namespace Vintrel.ADV;

/// <summary>One branch behind an "@If". Without a condition it is for all that is left.</summary>
[ADVCommand("@Else")]
public class ADVCommandElse : ADVCommandBase, IADVCommandRefVariables
{
    [ADVCommandParam] readonly string _formulaText = "";

    /// <summary>What the branch is called where conditions are choices.</summary>
    [ADVCommandParam("条件")] readonly string? _condText;

    /// <summary>
    /// Made once by Initialize. Whether a branch has no condition is judged by the length of
    /// _formulaText, not by a null here.
    /// </summary>
    ADVVariableManager.CondFormula? _formula;
    ADVCommandPlayer _commandPlayerForTrue = new([]);
    /// <summary>
    /// Null on the last branch of the chain; then a failed condition plays nothing.
    /// </summary>
    ADVCommandElse? _elseCommand;

    public override void Initialize()
    {
        _formula = ADVVariableManager.CondFormula.Parse(_formulaText);
        if (_formula == null && _formulaText.Length > 0) ADVDebugLog.LogError($"処理できない条件式です:{_formulaText}");
    }

    public override async Task DoCommandAsync(ADVCommandArgs args)
    {
        if (args.Status.IsEnableSelectIfCondition.Value && !string.IsNullOrEmpty(_condText))
        {
            await SelectAsync(args);
            return;
        }
        if (args.Provider.Get<ADVVariableManager>() is not { } variables)
        {
            ADVDebugLog.LogError("ADVScenarioParameterManager Not found");
            return;
        }
        var isTrue = _formulaText.Length == 0;
        if (!isTrue)
        {
            isTrue = await variables.EvaluateAsync(_formula, args.CancellationToken);
            ADVDebugLog.Log($"@If Condition:({_formulaText})={isTrue}");
        }
        if (isTrue) await _commandPlayerForTrue.DoCommandAsync(args);
        else if (_elseCommand != null) await _elseCommand.DoCommandAsync(args);
    }

    public IEnumerable<string> GetVariableNames() => _formula?.VariableNames ?? [];

    /// <summary>Up to the next "@Else" the commands are its own. Blocks inside have theirs already.</summary>
    protected void SetInnerCommands(List<ADVCommandBase> commands)
    {
        var link = this;
        for (var next = FindElse(); next >= 0; next = FindElse())
        {
            link._commandPlayerForTrue = new(commands[..next]);
            link = link._elseCommand = (ADVCommandElse)commands[next];
            commands = commands[(next + 1)..];
        }
        link._commandPlayerForTrue = new(commands);

        int FindElse() => commands.FindIndex(static command => command.GetType() == typeof(ADVCommandElse));
    }

    /// <summary>The player decides, whatever the variables say.</summary>
    async Task SelectAsync(ADVCommandArgs args)
    {
        args.Status.SkipMode.Set(false);
        var choices = new OrderedDictionary<string, ADVCommandPlayer>();
        // Starts at this branch and keeps the script's order. The texts are keys, so Add throws
        // when two branches have the same one, before the view gets any option.
        for (var link = this; link != null; link = link._elseCommand)
            choices.Add(string.IsNullOrEmpty(link._condText) ? link._formulaText : link._condText, link._commandPlayerForTrue);
        var view = args.Provider.Get<IADVSelectionView>() ?? throw new InvalidOperationException("A story with choices needs an IADVSelectionView.");
        foreach (var (text, branch) in choices) view.Create(this.ConvertMessage(args.Provider, text), branch);
        // The first await brings the chosen branch, the second plays it, so the story goes on
        // behind the block only when the branch is done.
        await (await view.WaitSelect<ADVCommandPlayer>(args.CancellationToken)).DoCommandAsync(args);
    }
}

/// <summary>Plays the first branch whose condition holds.</summary>
[ADVCommand("@If")]
public sealed class ADVCommandIf : ADVCommandElse, IADVCommandNest
{
    public List<ADVCommandBase> NestedCommandList { get; private set; } = [];

    public void SetNestedCommands(List<ADVCommandBase> commandList)
    {
        NestedCommandList = commandList;
        SetInnerCommands(commandList);
    }
}

/// <summary>Lets the player choose one of the "@Selection"s in it.</summary>
[ADVCommand("@SetSelect")]
public sealed class ADVCommandSetSelect : ADVCommandBase, IADVCommandNest
{
    readonly List<ADVCommandSelection> _commandSelections = [];

    public List<ADVCommandBase> NestedCommandList { get; private set; } = [];

    public void SetNestedCommands(List<ADVCommandBase> commandList)
    {
        NestedCommandList = commandList;
        _commandSelections.Clear();
        for (var i = commandList.FindIndex(IsSelection); i >= 0;)
        {
            var next = commandList.FindIndex(i + 1, IsSelection);
            var selection = (ADVCommandSelection)commandList[i];
            selection.SetCommandPlayer(commandList[(i + 1)..(next < 0 ? commandList.Count : next)]);
            _commandSelections.Add(selection);
            i = next;
        }

        static bool IsSelection(ADVCommandBase command) => command is ADVCommandSelection;
    }

    public override async Task DoCommandAsync(ADVCommandArgs args)
    {
        if (_commandSelections.Count == 0) throw new InvalidOperationException("@SetSelectに選択肢がありません"); // nobody could ever go on
        args.Status.SkipMode.Set(false);
        var view = args.Provider.Get<IADVSelectionView>() ?? throw new InvalidOperationException("A story with choices needs an IADVSelectionView.");
        foreach (var selection in _commandSelections) view.Create(this.ConvertMessage(args.Provider, selection.MessageText), selection);
        await (await view.WaitSelect<ADVCommandSelection>(args.CancellationToken)).DoCommandAsync(args);
    }
}

/// <summary>One choice, with what comes of it in the lines below.</summary>
[ADVCommand("@Selection")]
public class ADVCommandSelection : ADVCommandBase
{
    [ADVCommandParam(isRequired: true)] public string MessageText = "";

    ADVCommandPlayer? _commandPlayer;

    /// <summary>Commands lose their blanks, so '＿' is one.</summary>
    public override void Initialize() => MessageText = MessageText.Replace('＿', ' ');

    public void SetCommandPlayer(List<ADVCommandBase> commandList) => _commandPlayer = new(commandList);

    public override async Task DoCommandAsync(ADVCommandArgs args)
    {
        var message = this.ConvertMessage(args.Provider, MessageText);
        // The backlog is optional here, unlike the selection view. Only the choice that was taken
        // is entered, as this runs after the selection.
        args.Provider.Get<IADVBacklogManager>()?.RegisterMessage(message, true);
        await (_commandPlayer ?? throw new InvalidOperationException($"「{MessageText}」は@SetSelectの中にありません")).DoCommandAsync(args);
    }
}
