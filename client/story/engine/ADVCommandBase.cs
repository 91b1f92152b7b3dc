namespace Vintrel.ADV;

/// <summary>
/// One line of a script. A command bears an <see cref="ADVCommandAttribute"/> with its name, and its parameters are fields
/// with an <see cref="ADVCommandParamAttribute"/>: int, float, bool, Vector2 or string.
/// </summary>
public abstract class ADVCommandBase
{
    /// <summary>The scene and the line that it stands in, for complaints.</summary>
    public (string? Scene, int Line) Place { get; internal set; }

    public abstract Task DoCommandAsync(ADVCommandArgs args);

    /// <summary>Called once, when the parameters have been read.</summary>
    public virtual void Initialize() { }
}

/// <summary>What every command of a story gets.</summary>
public sealed class ADVCommandArgs(ADVProvider provider, CancellationToken cancellationToken)
{
    public ADVProvider Provider => provider;

    /// <summary>Fires when the story is left.</summary>
    public CancellationToken CancellationToken => cancellationToken;
    public ADVPlayingStatus Status => provider.Status;
}

/// <param name="isOverride">Takes the place of another command of the same name.</param>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ADVCommandAttribute(string commandName, bool isOverride = false) : Attribute
{
    public string CommandName => commandName;
    public bool IsOverride => isOverride;
}

/// <param name="name">None for the main value, which stands right behind the command's name.</param>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ADVCommandParamAttribute(string? name = null, bool isRequired = false) : Attribute
{
    public string? Name => name;
    public bool IsRequired => isRequired;
}

/// <summary>A command that owns the lines below it, up to its ［@End：］.</summary>
public interface IADVCommandNest
{
    void SetNestedCommands(List<ADVCommandBase> commandList);
    List<ADVCommandBase> NestedCommandList { get; }
}

/// <summary>A command that may also stand behind a line of text, after a '＠'.</summary>
public interface IADVSubCommand
{
    /// <summary>Ends at once what can be seen of it.</summary>
    void DoCancelCommand(ADVCommandArgs args);
}

/// <summary>A command that reads or writes story variables.</summary>
public interface IADVCommandRefVariables
{
    IEnumerable<string> GetVariableNames();
}

public static class ADVCommandExtensions
{
    /// <summary>How a text is shown: the game's values and the story's variables are put in, then the game has the last word.</summary>
    public static string ConvertMessage(this ADVCommandBase self, ADVProvider provider, string message)
    {
        _ = self;
        if (provider.Get<ADVInGameParameterManager>() is { } parameters) message = parameters.ConvertText(message);
        if (provider.Get<ADVVariableManager>() is { } variables) message = variables.ReplaceWithVariableValue(message);
        return provider.Get<IADVMessageConverter>()?.ConvertMessage(message) ?? message;
    }
}
