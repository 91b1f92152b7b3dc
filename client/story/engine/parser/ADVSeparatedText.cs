namespace Vintrel.ADV.Parser;

/// <summary>
/// A piece of a scene's text: a command from '［' to '］', a line of text to its end, white space, or the end of a line.
/// </summary>
public sealed class ADVSeparatedText
{
    public const string EndCommand = "［@End：］";
    public const string Newline = "\n";

    ADVSeparatedText(int line, int word, string text) => (Line, Word, Text) = (line, word, text);

    /// <summary>-1 for what stands in no file.</summary>
    public int Line { get; }

    /// <summary>How much of the line had been read when the piece before it ended.</summary>
    public int Word { get; }
    public string Text { get; }

    public static ADVSeparatedText NewData(string value) => new(-1, -1, value);
    public static ADVSeparatedText NewLine() => NewData(Newline);

    public static List<ADVSeparatedText> Create(string text, int startLine)
    {
        text = ADVUtility.ReplaceNewlineCode(text);
        return Create(text, 0, text.Length, startLine);
    }

    /// <summary>A part of a text whose lines end with "\n".</summary>
    internal static List<ADVSeparatedText> Create(string text, int from, int to, int startLine)
    {
        var pieces = new List<ADVSeparatedText>((to - from) / 16);
        var endings = ""; // none: the next character decides
        var (line, lineStart, start) = (startLine, from, from);
        var (pieceLine, pieceWord) = (line, 0);
        for (var i = from; i < to; i++)
        {
            var c = text[i];
            if (endings.Length > 0 && !endings.Contains(c)) continue;
            switch (c)
            {
                case '］':
                    Close(i + 1, i + 1 - lineStart);
                    endings = "";
                    break;
                case '\n':
                    Close(i, i + 1 - lineStart);
                    line++;
                    lineStart = i + 1;
                    Close(i + 1, 0);
                    endings = "";
                    break;
                case not '　' when char.IsWhiteSpace(c):
                    endings = "";
                    break;
                default:
                    Close(i, i + 1 - lineStart);
                    endings = c == '［' ? "\n］" : "\n";
                    break;
            }
        }
        Close(to, 0);
        return pieces;

        void Close(int end, int word)
        {
            if (end == start) return;
            pieces.Add(new(pieceLine, pieceWord, end == start + 1 && text[start] == '\n' ? Newline : text[start..end]));
            (start, pieceLine, pieceWord) = (end, line, word);
        }
    }

    public bool IsEmpty()
    {
        foreach (var c in Text)
            if (c == '　' || !char.IsWhiteSpace(c)) return false;
        return !IsNewline();
    }

    public bool IsNewline() => Text == Newline;
    public bool IsCommand() => Text is ['［', ..];
    public bool IsEndCommand() => Text == EndCommand;
    public bool IsComment() => FindRule(out _);

    /// <summary>False when it is no comment. Most comments make no command.</summary>
    public bool InvokeComment(out ADVCommandBase? command)
    {
        var isComment = FindRule(out var rule);
        command = rule?.Invoke(Text);
        return isComment;
    }

    bool FindRule(out ADVCommandParseRules.CommentRule? rule)
    {
        foreach (var (prefix, factory) in ADVCommandParseRules.Instance.CommentRules)
            if (Text.StartsWith(prefix, StringComparison.Ordinal))
            {
                rule = factory;
                return true;
            }
        rule = null;
        return false;
    }
}
