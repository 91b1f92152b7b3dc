using System.Diagnostics.CodeAnalysis;

namespace Vintrel.ADV.Parser;

/// <summary>Makes commands of a scene's pieces. Lines of text that follow one another become one message.</summary>
/// <param name="resourceName">Stands in front of what it complains about.</param>
public sealed class ADVCommandParser(string? resourceName = null)
{
    /// <summary>So many macros inside each other are one that never ends.</summary>
    const int MaxMacroDepth = 200;

    readonly List<ADVSeparatedText> _stockedMessages = [];
    readonly Subject<(ADVCommandBase Command, IReadOnlyList<ADVSeparatedText> Texts)> _onCreateCommand = new();
    readonly Subject<(ADVSeparatedText Text, Exception Error)> _onCreateError = new();
    bool _lastIsNewline;
    int _macroDepth;
    int _line;

    public Observable<(ADVCommandBase Command, IReadOnlyList<ADVSeparatedText> Texts)> OnCreateCommand => _onCreateCommand;
    public Observable<(ADVSeparatedText Text, Exception Error)> OnCreateError => _onCreateError;

    /// <summary>Reads up to the next ［@End：］ of the same level, or to the end.</summary>
    /// <param name="isSubCommandFilter">Drops what can't stand behind a line of text.</param>
    public List<ADVCommandBase> CreateCommandList(IEnumerator<ADVSeparatedText> texts, bool isSubCommandFilter)
    {
        var commands = new List<ADVCommandBase>();
        while (texts.MoveNext() && !texts.Current.IsEndCommand())
        {
            if (CreateCommand(texts.Current) is not { } command) continue;
            AddMessage();
            if (command is IADVCommandNest nest) nest.SetNestedCommands(CreateCommandList(texts, false));
            if (!isSubCommandFilter || command is IADVSubCommand) commands.Add(command);
        }
        AddMessage();
        return commands;

        void AddMessage()
        {
            if (CreateMessageCommand() is { } message) commands.Add(message);
        }
    }

    /// <summary>The commands of a macro's text, as if they stood in the place of its name.</summary>
    internal List<ADVCommandBase> CreateMacroCommandList(string text)
    {
        if (_macroDepth >= MaxMacroDepth) throw new EndlessMacroException();
        _macroDepth++;
        try { return CreateCommandList(ADVSeparatedText.Create(text, ADVCommandMacro.StartLine).GetEnumerator(), false); }
        finally { _macroDepth--; }
    }

    ADVCommandBase? CreateCommand(ADVSeparatedText text)
    {
        if (text.IsEmpty()) return null;
        Note(text);
        if (text.InvokeComment(out var comment)) return Placed(comment);
        if (text.IsCommand())
        {
            var depth = _macroDepth;
            try
            {
                var command = Placed(ADVCommandResolver.Create(text.Text, this));
                _onCreateCommand.OnNext((command, [text]));
                return command;
            }
            // Of macros without end the outermost is at fault, or each would go on with its next line. Thrown on by each of them, the
            // exception would take more of the stack than Windows has.
            catch (Exception e) when (e is not EndlessMacroException || depth == 0)
            {
                _onCreateError.OnNext((text, e));
                ADVDebugLog.LogError($"[{resourceName}({text.Line}:{text.Word})]:{text.Text}\n{e.Message}");
            }
        }
        if (text.IsNewline())
        {
            if (_lastIsNewline) return CreateMessageCommand();
            _lastIsNewline = true;
            return null;
        }
        _stockedMessages.Add(text);
        _lastIsNewline = false;
        return null;
    }

    ADVCommandMessage? CreateMessageCommand()
    {
        if (_stockedMessages.Count == 0) return null;
        ADVSeparatedText[] lines = [.. _stockedMessages];
        _stockedMessages.Clear();
        var next = _line;
        Note(lines[0]);
        var message = Placed(new ADVCommandMessage(this, lines));
        _line = next;
        _onCreateCommand.OnNext((message, lines));
        return message;
    }

    /// <summary>What a macro makes stands where its name does.</summary>
    void Note(ADVSeparatedText text)
    {
        if (text.Line >= 0) _line = text.Line;
    }

    [return: NotNullIfNotNull(nameof(command))]
    T? Placed<T>(T? command) where T : ADVCommandBase
    {
        if (command != null) command.Place = (resourceName, _line);
        return command;
    }

    sealed class EndlessMacroException() : Exception("マクロが終わりなく入れ子になっています");
}
