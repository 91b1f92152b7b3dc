namespace Vintrel.ADV;

/// <summary>The scenes of a story.</summary>
public sealed class ADVScenePlayer
{
    /// <summary>All commands of a scene and of those that it calls.</summary>
    public List<ADVCommandBase> GetCommandListWithCall(string targetScene) => [];
}

public abstract class ADVCommandBase;

/// <summary>A command that reads or writes story variables.</summary>
public interface IADVCommandRefVariables
{
    IEnumerable<string> GetVariableNames();
}
