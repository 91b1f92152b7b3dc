namespace Vintrel.ADV;

public sealed class ADVConfig
{
    public string StartSceneName = "Main";

    /// <summary>Played before the first one, if the story has it.</summary>
    public string InitializeSceneName = "Initialize";
}
