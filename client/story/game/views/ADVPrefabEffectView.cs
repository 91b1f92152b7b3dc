/*
 * Shows and hides an effect by starting its clips, fade and particles side by side and returning
 * one task that waits for them together. ShowAsync runs the single clips and the clip at index 0,
 * HideAsync the clip at index 1. A speed of zero or less skips the waiting: both methods then
 * return a finished task.
 */
using Kelm.Common.Animation;
using Kelm.Common.Sound;
using Kelm.Core.Sound;
using Kelm.Scene.Battle.View;

namespace Kelm.ADV;

/// <summary>On the root of an effect: how it comes and goes.</summary>
public sealed class ADVPrefabEffectView : Component
{
    public const float DefaultWaitTime = 1;
    const int AnimationClipsIndexStart = 0;
    const int AnimationClipsIndexEnd = 1;

    readonly AnimationClipPlayer[] _clipPlayers = [];

    /// <summary>The first clip brings the effect, the second one takes it away.</summary>
    readonly AnimationClipsPlayer[] _clipsPlayers = [];
    readonly ParticleSystem? _particleSystem;
    readonly float _fadeInDuration, _fadeOutDuration;

    /// <summary>Seconds after which auto mode goes on as if there had been a tap.</summary>
    readonly float _autoModeWaitTime = DefaultWaitTime;

    public float AutoModeWaitTime => _autoModeWaitTime;

    /// <param name="viewSpeed">0: it stands there at once.</param>
    public Task ShowAsync(float viewSpeed, CancellationToken ct)
    {
        foreach (var source in GetComponentsBelow<AudioSource>()) source.Group = SoundHelper.EffectGroup;
        if (viewSpeed <= 0)
        {
            // The last frame is the pose that playing would have ended in, so the effect looks the
            // same as after a full show.
            foreach (var player in _clipPlayers) player.NormalizedTime = 1;
            foreach (var player in WithClip(AnimationClipsIndexStart))
            {
                player.SwitchClipIndex(AnimationClipsIndexStart);
                player.NormalizedTime = 1;
            }
            return Task.CompletedTask;
        }
        List<Task> all = [.. _clipPlayers.Select(player => player.PlayAsync(ct)),
            .. WithClip(AnimationClipsIndexStart).Select(player => player.PlayAsync(AnimationClipsIndexStart, ct))];
        if (_fadeInDuration > 0)
        {
            var canvasGroup = Object.GetOrAddComponent<CanvasGroup>();
            // FadeTo is told only where to end, so the start has to be set here; a group already
            // at 1 would have nothing to fade.
            canvasGroup.Alpha = 0;
            all.Add(canvasGroup.FadeTo(1, _fadeInDuration).AsTask(ct));
        }
        // Without a particle system, or when Attach gives null, the task waits for the clips and
        // the fade alone.
        if (_particleSystem && ParticleSystemEffectPlayer.Attach(_particleSystem, false) is { } particles)
        {
            particles.Play(EffectPlaySetting.OneShot);
            all.Add(particles.WaitFinished());
        }
        return Wait.All(all);
    }

    public Task HideAsync(float viewSpeed, CancellationToken ct)
    {
        // No clip is played and the alpha stays as it is, so the effect still looks the same when
        // the task returns.
        if (viewSpeed <= 0) return Task.CompletedTask;
        List<Task> all = [.. WithClip(AnimationClipsIndexEnd).Select(player => player.PlayAsync(AnimationClipsIndexEnd, ct))];
        if (_fadeOutDuration > 0) all.Add(Object.GetOrAddComponent<CanvasGroup>().FadeTo(0, _fadeOutDuration).AsTask(ct));
        return Wait.All(all);
    }

    /// <summary>
    /// A player without a clip at this index is left out, so it does not hold up the others.
    /// </summary>
    IEnumerable<AnimationClipsPlayer> WithClip(int index) => _clipsPlayers.Where(player => player.HasClip(index));
}
