using Vintrel.ADV.Parser;

namespace Vintrel.ADV;

/// <summary>The commands that a macro stands for.</summary>
public sealed class ADVCommandMacro(ADVCommandParser parser, string text) : ADVCommandBase
{
    /// <summary>Shows in complaints that the text stands in no scene.</summary>
    internal const int StartLine = -1000;

    readonly ADVCommandPlayer _commandPlayer = new(parser.CreateMacroCommandList(text));

    /// <summary>For those who look through a story without playing it.</summary>
    internal List<ADVCommandBase> CommandList => _commandPlayer.CommandList;

    public override Task DoCommandAsync(ADVCommandArgs args) => _commandPlayer.DoCommandAsync(args);
}

/// <summary>A command that is read only when its turn comes, with the variables of that moment in it.</summary>
/// <param name="text">What stands between the brackets.</param>
public sealed class ADVCommandLazyEvaluation(string text) : ADVCommandBase
{
    public override Task DoCommandAsync(ADVCommandArgs args)
    {
        var command = $"［{this.ConvertMessage(args.Provider, text)}］";
        var commands = new ADVCommandParser().CreateCommandList(ADVSeparatedText.Create(command, ADVCommandMacro.StartLine).GetEnumerator(), false);
        return new ADVCommandPlayer(commands).DoCommandAsync(args);
    }
}
