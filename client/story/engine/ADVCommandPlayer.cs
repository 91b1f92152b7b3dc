namespace Vintrel.ADV;

/// <summary>Plays commands one after another.</summary>
public sealed class ADVCommandPlayer(List<ADVCommandBase> commandList)
{
    public List<ADVCommandBase> CommandList => commandList;

    /// <summary>A failure ends the list. So does leaving the story, at the next command that waits.</summary>
    public async Task DoCommandAsync(ADVCommandArgs args)
    {
        foreach (var command in commandList)
        {
            args.Provider.LastCommand = command;
            await command.DoCommandAsync(args);
        }
    }

    /// <summary>Only for what stands behind a line of text.</summary>
    public void DoCancelCommand(ADVCommandArgs args)
    {
        foreach (var command in commandList) ((IADVSubCommand)command).DoCancelCommand(args);
    }
}
