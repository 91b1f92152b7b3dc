/*
 * Plays one music track at a time and moves from one to the next by a crossfade or a cut.
 * PlayWithSettings turns away requests that change nothing or rank too low, then starts the new
 * track through the AudioPlayer and hands both playbacks to CrossFadeAsync. The fades and the wait
 * for the end share the token of _cts. Each accepted request and each Stop renews it, so work for
 * an older track can't disturb a newer one.
 */
using Kelm.Utility.Extensions;

namespace Kelm.Core.Sound;

public sealed class BGMPlayer : Component, IBGMPlayer
{
    const float BeforeEnd = 0.01f;

    readonly ReactiveValue<AudioPlayback> _lastPlayback = new();
    AudioPlayer _player = null!;
    BGMPriority _currentBGMPriority;
    float _defaultFadeTimeSec;
    CancellationTokenSource _cts = new();

    public IAudioPlayer AudioPlayer => _player;
    public string? CurrentAudioName { get; private set; }
    public ReadOnlyReactiveValue<AudioPlayback> Playback => _lastPlayback;

    public void PlayWithSettings(string? name, BGMPlaySettings settings)
    {
        if (string.IsNullOrEmpty(name))
        {
            Stop();
            return;
        }
        // The same name passes only with IsForceRestart, and even then its priority must suffice.
        // After ChangePlayerBGMMode(Lock) a Default request is refused. An empty name has already
        // stopped the music above, whatever the priority.
        if (name == CurrentAudioName && !settings.IsForceRestart || settings.BGMPriority < _currentBGMPriority) return;
        (CurrentAudioName, _currentBGMPriority) = (name, settings.BGMPriority);
        var token = Renew();
        var before = _lastPlayback.Value;
        var fadeTime = settings.FadeTime ?? _defaultFadeTimeSec;
        // A track that fades in starts at volume 0, one that cuts in at 1.
        var next = _player.Play(name, fadeTime > 0 ? 0 : 1, settings.IsLoop, settings.AudioMixerGroupName, settings.StartTime);
        _lastPlayback.Set(next);
        if (fadeTime > 0) CrossFadeAsync(before, next, fadeTime, settings.SyncPlayTime, token).Forget();
        else before.Stop();
        if (settings.OnComplete is { } onComplete) WaitCompleteAndInvokeAsync(next, onComplete, token).Forget();
    }

    public void Stop()
    {
        FadeOutStop(_lastPlayback.Value, _defaultFadeTimeSec, Renew());
        // Without this, asking for the same track after a stop would be refused as already
        // playing.
        CurrentAudioName = "";
    }

    public void SetFadeTime(float sec) => _defaultFadeTimeSec = sec;
    public void ChangePlayerBGMMode(BGMPriority priority) => _currentBGMPriority = priority;
    public void ResetPlayerBGMMode() => _currentBGMPriority = BGMPriority.Default;

    public void ChangePlayTime(float time)
    {
        var playback = _lastPlayback.Value;
        // In a track of 60 seconds, 5 on from 58 gives 59.99, just before the end; 5 back from 3
        // gives 0.
        playback.Time = Math.Min(Math.Max(playback.Time + time, 0), playback.Length - BeforeEnd);
    }

    protected override void OnDestroyed() => _cts.Cancel();

    /// <summary>Ends what is still under way for the track before.</summary>
    CancellationToken Renew()
    {
        // The old source must be cancelled before it is replaced, or nothing could reach its fades
        // any more.
        _cts.Cancel();
        _cts = new();
        return _cts.Token;
    }

    static async Task CrossFadeAsync(AudioPlayback before, AudioPlayback next, float seconds, bool syncPlayTime, CancellationToken token)
    {
        // The track before keeps its volume until the new clip is loaded, so that loading leaves
        // no gap. A cancelled token ends the wait too, and then both tracks are stopped below.
        await Wait.Until(() => token.IsCancellationRequested || next.IsLoaded);
        FadeOutStop(before, seconds, token);
        if (token.IsCancellationRequested) next.Stop();
        if (!next.IsPlaying) return;
        if (syncPlayTime) next.Time = before.Time;
        // Whatever is asked for meanwhile fades it out from where it stands.
        await Tween.Between(0f, 1, seconds, x => next.Volume = x).With(Ease.OutSine).Unscaled().AsTask(token, WhenCancelled.Kill);
    }

    /// <summary>Together with the other track's fading in, the loudness stays the same throughout.</summary>
    static void FadeOutStop(AudioPlayback playback, float fadeTime, CancellationToken token)
    {
        // From volume 1 both curves stand at about 0.71 halfway, and the squares of the two add up
        // to 1.
        if (fadeTime < 0 || playback.Volume <= 0 || token.IsCancellationRequested) playback.Stop();
        else Tween.Between(playback.Volume, 0, fadeTime, x => playback.Volume = x).With(Ease.InSine).Unscaled()
            .OnComplete(playback.Stop).CompleteWithCancel(token).Forget();
    }

    static async Task WaitCompleteAndInvokeAsync(AudioPlayback playback, Action onComplete, CancellationToken token)
    {
        if (await playback.WaitFinishedAsync(token)) onComplete();
    }
}
