namespace Vintrel.ADV.Parser;

/// <summary>What is done to a scenario before and while it is read.</summary>
public sealed class ADVCommandParseRules : ADVSingletonDataBase<ADVCommandParseRules>
{
    const string LazyPrefix = "@Lazy";

    public ADVCommandParseRules() => InitializeByDefaultRule();

    public delegate string TextReplaceRule(string text, string filePath);

    /// <summary>Gets the whole line, its prefix too.</summary>
    public delegate ADVCommandBase? CommentRule(string text);

    /// <summary>Each file goes through all of them, in their order.</summary>
    public List<TextReplaceRule> TextReplaceRules { get; private set; } = [];

    /// <summary>By the beginning of a line; the first that fits. Without a rule the line just vanishes.</summary>
    public OrderedDictionary<string, CommentRule?> CommentRules { get; private set; } = [];

    protected override void CopyFrom(ADVCommandParseRules copyBase)
    {
        TextReplaceRules = [.. copyBase.TextReplaceRules];
        CommentRules = new(copyBase.CommentRules);
    }

    void InitializeByDefaultRule()
    {
        CommentRules.Clear();
        CommentRules[";"] = null;
        CommentRules["#"] = null;
        CommentRules["//"] = static text =>
        {
            ADVDebugLog.LogWarning($"コメント : {text}");
            return null;
        };
        CommentRules[LazyPrefix] = static text => new ADVCommandLazyEvaluation(text[LazyPrefix.Length..]);
    }
}
