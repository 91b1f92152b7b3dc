namespace Vintrel.ADV;

/// <summary>Whatever a story hands to its commands: a service, or a view.</summary>
public interface IADVObject;

/// <summary>Made ready once a story is set up, before its first scene; all of them side by side.</summary>
public interface IADVObjectInitializer : IADVObject
{
    Task InitializeAsync(ADVProvider provider);
}

/// <summary>The game's side of one story.</summary>
public interface IADVPresentationModel : IADVObject
{
    IADVUserSettings GetUserSettings();

    /// <summary>Registers the services that are no components.</summary>
    Task OnInitializeAsync(ADVProvider provider);
    Task OnDestroyAsync(ADVProvider provider, ADVPlayResult result);
}

public interface IADVUserSettings
{
    /// <summary>A factor on the time that a character takes: smaller is faster.</summary>
    float TextSpeed { get; }
}

/// <summary>The window that messages are read in.</summary>
public interface IADVMessageManager : IADVObject
{
    /// <summary>Messages are dropped, neither shown nor remembered.</summary>
    bool IsSkipMessage { get; }

    /// <summary>Ends when the player has turned the page.</summary>
    Task ShowMessageAsync(string message, CancellationToken token);

    Observable<string> OnStartMessage { get; }
    Observable<string> OnSkipMessage { get; }
    Observable<string> OnNextCommand { get; }
}

/// <summary>Remembers what was said and chosen.</summary>
public interface IADVBacklogManager : IADVObject
{
    void RegisterMessage(string message, bool isSelection);
}

/// <summary>The last word on a text before it is shown. None keeps it as it is.</summary>
public interface IADVMessageConverter : IADVObject
{
    string? ConvertMessage(string str);
}

public interface IADVMessageWindowFactory : IADVObject
{
    Task<ADVViewObjectBase?> CreateAsync(string windowName);
}

public interface IADVItemFactory : IADVObject
{
    Task<ADVViewObjectBase?> CreateAsync(string itemName);
}

public interface IADVSelectionView : IADVObject
{
    /// <summary>Adds one choice.</summary>
    void Create(string param, object data);

    /// <summary>Gives the data of the choice that the player takes, and removes them all.</summary>
    Task<T> WaitSelect<T>(CancellationToken token);
}

/// <summary>Finds the functions that formulas call.</summary>
public interface IADVFunctionResolver : IADVObject
{
    ADVVariableManager.Function? GetFunction(string funcName);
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
    /// <summary>It still plays.</summary>
    Unknown = -1,
    Finish = 0,
    Canceled = 1,
    Error = 2,
}
