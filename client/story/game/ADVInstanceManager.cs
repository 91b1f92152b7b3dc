namespace Kelm.ADV;

/// <summary>Knows the one story that can play at a time.</summary>
public static class ADVInstanceManager
{
    /// <summary>Ends the story that plays, and waits until it is gone. Stories end as they begin: there is none.</summary>
    public static Task ExitCurrentAsync() => Task.CompletedTask;
}
