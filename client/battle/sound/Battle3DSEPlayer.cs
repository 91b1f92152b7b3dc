/*
 * Plays clips from the place of its own object, and pools such players from a template.
 */
using Kelm.Core.Sound;

namespace Kelm.Scene.Battle;

/// <summary>Plays a sound from a place of the field.</summary>
public sealed class Battle3DSEPlayer : Component
{
    readonly AudioSource _audioSource = null!;

    public bool IsPlaying => _audioSource.IsPlaying;

    /// <summary>
    /// A group already set is kept.
    /// </summary>
    protected override void OnCreated() => _audioSource.Group ??= SoundHelper.EffectGroup;

    public void Play(AudioClip audioClip, float volume) => _audioSource.PlayOneShot(audioClip, volume);
}

public sealed class Battle3DSEPlayerPool(Battle3DSEPlayer template) : ComponentPool<Battle3DSEPlayer>(template);
