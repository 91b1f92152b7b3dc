using Kelm.UseCase.Scenario;
using Vintrel.ADV;

namespace Kelm.Presentation.ADV;

/// <summary>
/// Lets a screen get a story ready, begin it when it likes, and learn how it ended. The story starts at once and holds, unseen
/// and with touches blocked, until <see cref="PlayStart"/>.
/// </summary>
public sealed class ADVController : IADVExternalCallbackHandler
{
    readonly TaskCompletionSource _initTcs = new();
    readonly TaskCompletionSource _playStartTcs = new();
    readonly Task<ADVPlayResult> _playing;

    /// <param name="manager">Runs what the story asks of the screen; none: the game's own scripts.</param>
    public ADVController(IADVExternalScriptManager? manager, ScenarioMaster master)
    {
        var play = ScenarioPlayUseCaseFactory.Create(master);
        play.ExternalScriptManager = manager;
        play.CallbackHandler = this;
        _playing = play.PlayAsync();
    }

    /// <summary>Also over when the story has failed before it could begin: how, <see cref="WaitUntilFinished"/> tells.</summary>
    public Task WaitForInitialized => Task.WhenAny(_initTcs.Task, _playing);

    /// <summary>May also come before the story is ready: then it does not wait.</summary>
    public void PlayStart() => _playStartTcs.TrySetResult();

    /// <summary>The story goes on when the token fires. Fails when the server didn't hear that the story was told.</summary>
    public async Task<ADVPlayResult> WaitUntilFinished(CancellationToken ct = default)
    {
        await Wait.Until(() => _playing.IsCompleted, ct);
        return await _playing;
    }

    public Task OnInitializedAsync()
    {
        _initTcs.TrySetResult();
        return _playStartTcs.Task;
    }

    public Task OnFinishAsync() => Task.CompletedTask;
}
