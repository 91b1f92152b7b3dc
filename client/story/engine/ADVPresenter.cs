/*
 * Takes a story through three stages: InitializeAsync loads the file and readies the services, the
 * play task plays scenes, and DestroyAsync tears down and destroys the object. PlayAsync drives
 * them and turns exceptions from the first two into a result. Once play has begun, Exit only
 * cancels the token, and the PlayAsync still running does the tearing down. OnCreateInstance has
 * to come first, because it sets the model and the Provider that the rest uses.
 */
using Kelm.Core.Reboot;

namespace Vintrel.ADV;

/// <summary>Plays one story, from its file to its end. It is destroyed with its object when the story is over.</summary>
public sealed class ADVPresenter : Component
{
    readonly ADVConfig _advConfig = new();
    readonly ADVRootViewBase _view = null!;

    bool _isExited, _isPlayStarted, _isDestroyed;
    CancellationTokenSource? _cancellationTokenSource;
    /// <summary>
    /// Set from InitializeAsync until DestroyAsync begins, so a value here tells OnDestroyed that a
    /// story was cut off.
    /// </summary>
    ADVCommandArgs? _commandArgs;
    [Live] IADVPresentationModel _model = null!;

    /// <summary>Can still be read when the story is over.</summary>
    public ADVProvider Provider { get; private set; } = null!;

    /// <summary>To be called once, right after the template was cloned.</summary>
    public void OnCreateInstance(IADVPresentationModel model)
    {
        _model = model;
        Provider = new(Object, _advConfig, model.GetUserSettings());
        DestroyToken.Register(Provider.Dispose);
        Provider.Set(model);
    }

    /// <summary>Plays these scenes of a file in order; without a list the one it begins with.</summary>
    public Task<ADVPlayResult> PlayAsync(string resourceName, IReadOnlyList<string>? scenes = null) => PlayAsync(resourceName, async () =>
    {
        foreach (var scene in scenes ?? [_advConfig.StartSceneName]) await PlaySceneAsync(scene);
    });

    /// <summary>Never fails because of the story itself: how that ended is the result.</summary>
    public async Task<ADVPlayResult> PlayAsync(string resourceName, Func<Task> playTask)
    {
        _isPlayStarted = true;
        var result = ADVPlayResult.Finish;
        try
        {
            await InitializeAsync(resourceName);
            await playTask();
        }
        catch (Exception e) when (e is OperationCanceledException || _isExited && e is RebootApplicationException)
        {
            // A cancellation that Exit didn't cause is logged, yet still counts as cancelled. A
            // reboot exception gets here only after Exit; before that it ends as an error below.
            if (!_isExited) Log.Error(e.ToString());
            result = ADVPlayResult.Canceled;
        }
        catch (Exception e)
        {
            if (Provider.LastCommand is { Place: var (scene, line) }) Log.Error($"シナリオが止まりました：{scene}({line})");
            Log.Exception(e);
            result = ADVPlayResult.Error;
        }
        await DestroyAsync(result);
        return result;
    }

    public Task PlaySceneAsync(string sceneName) => Provider.Player.PlaySceneAsync(sceneName, _commandArgs!, notFoundError: true);

    /// <summary>Leaves the story. Whoever plays it gets "cancelled".</summary>
    public void Exit()
    {
        if (_isExited) return;
        _isExited = true;
        CancelPlay();
        if (_isPlayStarted) return;
        Log.Error("シナリオが再生される前に終了しました");
        DestroyAsync(ADVPlayResult.Error).Forget();
    }

    protected override void OnDestroyed()
    {
        CancelPlay();
        if (_commandArgs == null) return;
        ADVDebugLog.LogError("ADVが再生途中で終了しました。終了時にはDestroyAsync、またはExitを実行してください。");
        Exit();
    }

    Task InitializeAsync(string resourceName)
    {
        CancelPlay();
        _cancellationTokenSource = new();
        var token = _cancellationTokenSource.Token;
        // Held in locals because DestroyAsync and CancelPlay clear the fields while the lambda may
        // still be running.
        var args = _commandArgs = new(Provider, token);
        return _view.WrapInitializeAsync(async () =>
        {
            await Provider.Player.LoadFileAsync(resourceName, readExternalFiles: true);
            await _model.OnInitializeAsync(Provider);
            // Comes after the model's turn, so that services the model has put into the Provider
            // are made ready along with the views.
            await Provider.InitializeAsync();
            await Provider.Player.PlaySceneAsync(_advConfig.InitializeSceneName, args, notFoundError: false);
            // Leaving the story ends this wait, though not the callback's own work.
            if (Provider.Get<IADVExternalCallbackHandler>() is { } caller) await caller.OnInitializedAsync().WaitAsync(token);
        });
    }

    async Task DestroyAsync(ADVPlayResult result)
    {
        if (_isDestroyed)
        {
            Log.Error("DestroyAsyncが再実行されました");
            return;
        }
        // This and the flag are set before the first await: a second call during the teardown is
        // turned away, and OnDestroyed, set off by Object.Destroy, finds no story running.
        _commandArgs = null;
        _isDestroyed = true;
        // The view may already be gone if the object was destroyed from outside; the teardown then
        // runs without it.
        await (_view ? _view.WrapDestroyAsync(TearDownAsync) : TearDownAsync());
        Object.Destroy();

        async Task TearDownAsync()
        {
            if (Provider.Get<IADVExternalCallbackHandler>() is { } caller) await caller.OnFinishAsync();
            await _model.OnDestroyAsync(Provider, result);
        }
    }

    void CancelPlay()
    {
        _cancellationTokenSource?.Cancel();
        _cancellationTokenSource = null;
    }
}
