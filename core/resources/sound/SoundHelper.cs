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

    public static void ClearAudioClipCache() => (SoundManager.Instance?.SEPlayer.AudioPlayer.Loader as AudioLoaderForSE)?.ClearAddedAudioClips();

    static uint GroupOf(string? track) => string.IsNullOrEmpty(track) ? 0 : SoundBgmMaster.GetOrDefault(track)?.GroupId ?? 0;
}
