using Kelm.Common.Sound;

namespace Kelm.Core.Sound;

public static class SoundHelper
{
    /// <summary>Plays music. From one track to another of the same group it goes on at the same place.</summary>
    public static void Play(
        IBGMPlayer player, string? name, bool isLoop = true, BGMPriority bgmPriority = BGMPriority.Default, string? groupName = null,
        bool isForceRestart = false, Action? onComplete = null, float? fadeTime = null)
    {
        var group = GroupOf(name);
        player.PlayWithSettings(name, new()
        {
            IsLoop = isLoop,
            IsForceRestart = isForceRestart,
            BGMPriority = bgmPriority,
            OnComplete = onComplete,
            AudioMixerGroupName = groupName,
            SyncPlayTime = group != 0 && group == GroupOf(player.CurrentAudioName),
            FadeTime = fadeTime,
        });
    }

    /// <summary>Plays a clip that is already in memory as a sound effect.</summary>
    public static void PlayAudioClipSE(AudioClip audioClip, float volume)
    {
        if (SoundManager.Instance?.SEPlayer is { AudioPlayer.Loader: AudioLoaderForSE loader } player)
            player.Play(loader.AddAudioClipAndGetKey(audioClip), volume, false, ISEPlayer.SEInterval);
    }

    /// <summary>Where sources play to that sound by themselves, so that the player's volume of effects counts for them.</summary>
    public static MixerGroup? EffectGroup => (SoundManager.Instance?.SEPlayer.AudioPlayer as AudioPlayer)?.GetDefaultMixerGroup();

    public static MixerGroup? VoiceGroup => (SoundManager.Instance?.VoicePlayer as AudioPlayer)?.GetDefaultMixerGroup();

    /// <summary>The music is softer as long as the voice speaks. Its clip may go on in silence.</summary>
    public static async Task MakeRoomAsync(AudioPlayback voice, CancellationToken token)
    {
        const float softer = 0.63f; // 4 dB
        const float audible = 0.001f, breath = 0.4f;
        if ((SoundManager.Instance?.BGMPlayer.AudioPlayer as AudioPlayer)?.GetDefaultMixerGroup() is not { } music) return;
        var (pitches, lastHeard) = (new float[64], Time.UnscaledNow);
        Fade(softer);
        try { await Wait.Until(HasSpoken, token); }
        finally { Fade(1); }

        bool HasSpoken()
        {
            if (!voice.IsPlaying) return true;
            if (voice.IsLoaded) voice.AudioSource.ReadSpectrum(pitches);
            if (!voice.IsLoaded || pitches.Max() > audible) lastHeard = Time.UnscaledNow;
            return Time.UnscaledNow - lastHeard > breath;
        }

        void Fade(float room) => Tween.To(() => music.Room, x => music.Room = x, room, 0.25f).Unscaled();
    }

    public static void ClearAudioClipCache() => (SoundManager.Instance?.SEPlayer.AudioPlayer.Loader as AudioLoaderForSE)?.ClearAddedAudioClips();

    static uint GroupOf(string? track) => string.IsNullOrEmpty(track) ? 0 : SoundBgmMaster.GetOrDefault(track)?.GroupId ?? 0;
}
