using System.Text;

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
        var pieces = new List<ADVSeparatedText>();
        var piece = new StringBuilder();
        var endings = ""; // none: the next character decides
        var (line, column) = (startLine, 0);
        var (pieceLine, pieceWord) = (line, column);
        for (var i = 0; i < text.Length; i++)
        {
            var c = text[i];
            if (c == '\r' && i + 1 < text.Length && text[i + 1] == '\n') continue;
            column++;
            if (endings.Length > 0 && !endings.Contains(c)) piece.Append(c);
            else if (c == '］')
            {
                piece.Append(c);
                Close();
                endings = "";
            }
            else if (c == '\n')
            {
                Close();
                column = 0;
                line++;
                piece.Append(c);
                Close();
                endings = "";
            }
            else if (c != '　' && char.IsWhiteSpace(c))
            {
                piece.Append(c);
                endings = "";
            }
            else
            {
                Close();
                piece.Append(c);
                endings = c == '［' ? "\n］" : "\n";
            }
        }
        Close();
        return pieces;

        void Close()
        {
            if (piece.Length == 0) return;
            pieces.Add(new(pieceLine, pieceWord, piece.ToString()));
            piece.Clear();
            (pieceLine, pieceWord) = (line, column);
        }
    }

    public bool IsEmpty() => !IsNewline() && string.IsNullOrWhiteSpace(Text.Replace('　', '_'));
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
