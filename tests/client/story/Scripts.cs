/*
 * Takes the place of the services that a running story calls, from loading files to showing
 * messages and offering choices. The constructor starts the game loop, becomes the loader for
 * everyone and registers itself, Variables and Views before the provider is initialised. A test
 * then fills Files directly or through Load, plays, and reads Told and Complaints. Nothing empties
 * those two between plays.
 */
using Vintrel.ADV;

namespace Tests;

/// <summary>Plays scripts without a stage. What is said and done stands in <see cref="Told"/>.</summary>
sealed class Scripts : IADVAssetLoader, IADVMessageManager, IADVBacklogManager, IADVSelectionView, IADVFunctionResolver, IDisposable
{
    readonly Subject<string> _start = new(), _skip = new(), _next = new();
    readonly List<(string Text, object Data)> _choices = [];
    readonly IDisposable _log;

    public Scripts()
    {
        GameLoop.Start();
        ADVAssetLoader.SetLoader(this);
        // Only errors and warnings are kept. The log is static, so the subscription has to be
        // given up in Dispose.
        _log = ADVDebugLog.OnPrintLog.Subscribe(entry =>
        {
            if (entry.Type is ADVDebugLog.LogType.Error or ADVDebugLog.LogType.Warning) Complaints.Add(entry.Log);
        });
        Provider = new(new SceneObject("ADV"), new ADVConfig(), null);
        Provider.Set(this);
        Provider.Set(Variables);
        Provider.Set(Views);
        // Canceling Exit ends the scenes that are played with these Args.
        Args = new(Provider, Exit.Token);
        GameLoop.Run(Provider.InitializeAsync());
        // Files is still empty during initialisation, so what was complained of until now says
        // nothing about a script.
        Complaints.Clear();
    }

    public Dictionary<string, string> Files { get; } = [];
    public List<string> Told { get; } = [];
    public List<string> Complaints { get; } = [];
    public ADVProvider Provider { get; }
    public ADVVariableManager Variables { get; } = new();
    public ADVViewObjectManager Views { get; } = new();
    public CancellationTokenSource Exit { get; } = new();
    public ADVCommandArgs Args { get; }

    /// <summary>Seconds that a page stays, and what the player takes when he has the choice.</summary>
    public float Reading { get; set; }
    public string Choice { get; set; } = "";

    public bool IsSkipMessage { get; set; }
    public Observable<string> OnStartMessage => _start;
    public Observable<string> OnSkipMessage => _skip;
    public Observable<string> OnNextCommand => _next;

    /// <summary>The scene Main of a file with these lines.</summary>
    public void Load(string lines)
    {
        Files["ScenarioData/test.txt"] = $"{{ Main\n{lines}\n}}";
        // A test may load more than once; replaceScene lets the new Main take the place of the old
        // one.
        GameLoop.Run(Provider.Player.LoadFileAsync("test", readExternalFiles: true, replaceScene: true));
    }

    public string Play(string lines)
    {
        Load(lines);
        GameLoop.Run(Provider.Player.PlaySceneAsync("Main", Args, notFoundError: true));
        return string.Join(" / ", Told);
    }

    public async Task ShowMessageAsync(string message, CancellationToken token)
    {
        _start.OnNext(message);
        // Skip only tells its listeners and does not shorten this wait: the page stays for its
        // Reading seconds.
        await Wait.Seconds(Reading, token);
        _next.OnNext(message);
    }

    public void Skip() => _skip.OnNext("");

    public void RegisterMessage(string message, bool isSelection) => Told.Add(isSelection ? $"→{message}" : message);

    public void Create(string param, object data) => _choices.Add((param, data));

    public Task<T> WaitSelect<T>(CancellationToken token)
    {
        // Throws unless exactly one choice has the text in Choice. The list is emptied afterwards,
        // so the next selection starts fresh.
        var taken = (T)_choices.Single(choice => choice.Text == Choice).Data;
        _choices.Clear();
        return Task.FromResult(taken);
    }

    /// <summary>
    /// Join shows which arguments arrive, Fail throws before there is a task, and an unknown name
    /// gives null.
    /// </summary>
    public ADVVariableManager.Function? GetFunction(string funcName) => funcName switch
    {
        "Join" => static args => Task.FromResult<string?>(string.Join('+', args)),
        "Fail" => static _ => throw new InvalidDataException("broken"),
        _ => null,
    };

    /// <summary>
    /// A file that is not there gives null, not an exception.
    /// </summary>
    public Task<T?> LoadAsync<T>(string path) where T : class => Task.FromResult(Files.GetValueOrDefault(path) as T);

    public void Dispose() => _log.Dispose();
}
