namespace Vintrel.ADV;

/// <summary>Whatever a story hands to its commands.</summary>
public interface IADVObject;

/// <summary>Made ready once a story is set up, before its first scene.</summary>
public interface IADVObjectInitializer : IADVObject
{
    Task InitializeAsync(ADVProvider provider);
}

/// <summary>Runs what a story asks of the game outside.</summary>
public interface IADVExternalScriptManager : IADVObject
{
    Task ExecuteAsync(ADVProvider provider, string scriptName, string? scriptData, CancellationToken token);
}

/// <summary>Somebody who started a story and wants to know how far it is. The story waits for him.</summary>
public interface IADVExternalCallbackHandler : IADVObject
{
    Task OnInitializedAsync();
    Task OnFinishAsync();
}

public enum ADVPlayResult
{
    Unknown = -1,
    Finish = 0,
    Canceled = 1,
    Error = 2,
}
