/*
 * Fades a cover in, runs an effect and the caller's background work together beneath one await,
 * and fades the cover out again. What is shown comes from a BattleFullScreenEffectViewBase, here a
 * film. Both PlayAsync methods clean up in a finally block, so a cancelled or failed run also ends
 * hidden.
 */
using Framework.Utility;

namespace Kelm.Scene.Battle.View;

/// <summary>Covers the screen with a colour, shows something over it while the battle goes on behind, and uncovers it.</summary>
public sealed class BattleFullScreenEffectView : Component
{
    const float FadeTime = 0.5f;

    readonly Image _cover = null!;
    readonly BattleFullScreenEffectViewBase _effectView = null!;

    public Task InitializeAsync()
    {
        Object.IsOn = false;
        return Task.CompletedTask;
    }

    public async Task PlayAsync(Color fadeOut, Func<Task> backgroundTask, Color fadeIn, CancellationToken ct)
    {
        Object.IsOn = true;
        try
        {
            _cover.Color = fadeOut.WithAlpha(0);
            await _cover.FadeTo(1, FadeTime).AsTask(ct);
            // The cover stays until both have ended, so the slower decides: a film of 3 seconds
            // and work of 5 hold it for 5. The background work isn't handed the token.
            await Wait.All(_effectView.PlayAsync(ct), backgroundTask());
            _cover.Color = fadeIn;
            await _cover.FadeTo(0, FadeTime).AsTask(ct);
        }
        finally
        {
            if (this) Object.IsOn = false;
        }
    }
}

/// <summary>What is shown while the screen is covered.</summary>
public abstract class BattleFullScreenEffectViewBase : Component
{
    public abstract Task PlayAsync(CancellationToken ct);
}

/// <summary>A film.</summary>
public sealed class BattleFullScreenEffectMovieView : BattleFullScreenEffectViewBase
{
    readonly VideoPlayer _videoPlayer = null!;
    readonly SceneObject _viewImage = null!;

    public override async Task PlayAsync(CancellationToken ct)
    {
        _viewImage.IsOn = true;
        try
        {
            // Read once at the start; a later change of the time scale doesn't reach a running
            // film.
            _videoPlayer.Speed = TimeScaleController.TimeScale;
            _videoPlayer.Play();
            // IsPlaying may still be false just after Play, which would end the wait below at
            // once.
            await Wait.Seconds(1, ct);
            await Wait.While(() => _videoPlayer.IsPlaying, ct);
        }
        finally
        {
            if (this)
            {
                _videoPlayer.Stop();
                _viewImage.IsOn = false;
            }
        }
    }
}
