using Vintrel.ADV.Parser;

namespace Vintrel.ADV;

/// <summary>
/// One page of text. Behind each of its lines commands may stand, parted by '＠': they start when the typing has come so far.
/// </summary>
public sealed class ADVCommandMessage(ADVCommandParser parser, ADVSeparatedText[] messageDataList) : ADVCommandBase
{
    const char SubCommandSeparator = '＠';

    static readonly ADVCommandPlayer s_noCommands = new([]);

    readonly SubCommandData[] _subCommands = CreateSubCommandList(parser, messageDataList);
    SubCommandData? _currentSubCommand;
    bool _isSubCommandFinish;

    public override async Task DoCommandAsync(ADVCommandArgs args)
    {
        var manager = Find<IADVMessageManager>(args);
        if (manager.IsSkipMessage) return;
        var message = GetConvertedMessage(args.Provider);
        Find<IADVBacklogManager>(args).RegisterMessage(message, false);

        var lines = new CancellationTokenSource(); // may outlast the page
        using var start = manager.OnStartMessage.Subscribe(_ => DoSubCommandAsync(args, lines.Token).Forget());
        using var skip = manager.OnSkipMessage.Subscribe(_ => OnSkip(args, lines));
        using var next = manager.OnNextCommand.Subscribe(_ => OnNext(args, lines));
        await manager.ShowMessageAsync(message, args.CancellationToken);
    }

    /// <summary>As it was written, without the commands.</summary>
    public string GetRawMessage() => string.Join('\n', _subCommands.Select(static line => line.Message));

    public string GetConvertedMessage(ADVProvider provider) => this.ConvertMessage(provider, GetRawMessage());

    /// <summary>For those who look through a story without playing it.</summary>
    internal IEnumerable<ADVCommandBase> SubCommands => _subCommands.SelectMany(static line => line.Commands);

    static T Find<T>(ADVCommandArgs args) where T : class =>
        args.Provider.Get<T>() ?? throw new InvalidOperationException($"A story with messages needs an {typeof(T).Name}.");

    static SubCommandData[] CreateSubCommandList(ADVCommandParser parser, ADVSeparatedText[] texts) => Array.ConvertAll(texts, text =>
    {
        if (!text.Text.Contains(SubCommandSeparator)) return new(text.Text, s_noCommands);
        var pieces = text.Text.Split(SubCommandSeparator);
        var commands = parser.CreateCommandList(pieces.Skip(1).Select(ADVSeparatedText.NewData).GetEnumerator(), true);
        commands.RemoveAll(static command => command is not IADVSubCommand); // what was no command at all has become a message
        return new SubCommandData(pieces[0], new(commands));
    });

    /// <summary>Each line lasts as long as its text is typed, or longer when its commands do.</summary>
    async Task DoSubCommandAsync(ADVCommandArgs args, CancellationToken token)
    {
        _isSubCommandFinish = _subCommands.Length == 1;
        foreach (var line in _subCommands)
        {
            _currentSubCommand = line;
            if (token.IsCancellationRequested || args.CancellationToken.IsCancellationRequested)
            {
                if (line == _subCommands[^1]) _isSubCommandFinish = true;
                return;
            }
            await line.DoSubCommandAsync(args);
        }
        _isSubCommandFinish = true;
    }

    /// <summary>The whole text stands there at once: the line that was being typed ends, and only the last one still begins.</summary>
    void OnSkip(ADVCommandArgs args, CancellationTokenSource lines)
    {
        if (_subCommands.Length > 1)
        {
            _currentSubCommand?.DoCancelAction(args);
            _currentSubCommand = null;
        }
        if (_isSubCommandFinish) return;
        _isSubCommandFinish = true;
        _subCommands[^1].DoSubCommandAsync(args).Forget();
        lines.Cancel();
    }

    /// <summary>Whoever left the page before its typing was done finds the stage as if he had read it.</summary>
    void OnNext(ADVCommandArgs args, CancellationTokenSource lines)
    {
        var left = _isSubCommandFinish || args.CancellationToken.IsCancellationRequested
            ? _subCommands.Length
            : Array.IndexOf(_subCommands, _currentSubCommand) + 1;
        lines.Cancel();
        _subCommands[left - 1].DoCancelAction(args);
        foreach (var line in _subCommands[left..])
        {
            line.DoSubCommandAsync(args).Forget();
            line.DoCancelAction(args);
        }
    }

    sealed class SubCommandData(string message, ADVCommandPlayer player)
    {
        public string Message => message;
        public List<ADVCommandBase> Commands => player.CommandList;

        public Task DoSubCommandAsync(ADVCommandArgs args) =>
            Wait.All([.. player.CommandList.Select(command => command.DoCommandAsync(args)), Wait.Seconds(args.Status.TextSpeed * message.Length)]);

        public void DoCancelAction(ADVCommandArgs args) => player.DoCancelCommand(args);
    }
}
