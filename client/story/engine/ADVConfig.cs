namespace Vintrel.ADV;

/// <summary>How stories begin and how fast they go. Seconds.</summary>
public sealed class ADVConfig : DataAsset
{
    public string StartSceneName = "Main";

    /// <summary>Played before the first one, if the story has it.</summary>
    public string InitializeSceneName = "Initialize";

    /// <summary>For one character, before the player's own factor.</summary>
    public float DefaultTextSpeed = 0.2f;

    /// <summary>In auto mode: the pause before the page turns.</summary>
    public float AutoInterval = 1;

    /// <summary>In auto mode a page stays at least the base and this for each character.</summary>
    public float AutoMinWaitPerChar = 0.05f;
    public float AutoMinWaitBase = 1;
    public float DefaultBgmFadeTime = 1;
}
