/*
 * Declares how callers reach music, effects and voices: through SoundManager.Instance to an
 * ISoundManager, and from there to its players. Instance is null until it is set, so callers have
 * to allow for that. SoundHelper.Play wraps the settings for the commonest request to an
 * IBGMPlayer.
 */
namespace Kelm.Core.Sound
{
    public interface ISoundManager
    {
        IBGMPlayer? BGMPlayer { get; }
        /// <summary>
        /// An implementation that does not declare this member offers no effects, and callers get
        /// null.
        /// </summary>
        ISEPlayer? SEPlayer => null;
        IAudioPlayer VoicePlayer { get; }
    }

    public interface IBGMPlayer
    {
        string? CurrentAudioName { get; }
        void PlayWithSettings(string name, BGMPlaySettings settings);
    }

    public interface ISEPlayer
    {
        AudioPlayback Play(string name, float volume, bool loop, float interval);
    }

    public struct BGMPlaySettings
    {
        public bool IsLoop;
    }

    public static class SoundHelper
    {
        /// <summary>
        /// Loops unless told otherwise, whereas a bare new BGMPlaySettings has IsLoop false.
        /// </summary>
        public static void Play(IBGMPlayer player, string name, bool isLoop = true) => player.PlayWithSettings(name, new() { IsLoop = isLoop });
    }

    public interface IAudioPlayer
    {
        IAudioLoader Loader { get; }
        AudioPlayback Play(string name, float volume, bool loop, string? groupName, float startTime);
    }

    public interface IAudioLoader
    {
        bool IsExist(string audioName);
    }

    /// <summary>One playback; the default value stands for none.</summary>
    public readonly record struct AudioPlayback(int PlaybackId, string AudioName);
}

namespace Kelm.Common.Sound
{
    public static class SoundManager
    {
        /// <summary>Null while there is no sound.</summary>
        public static Core.Sound.ISoundManager? Instance { get; set; }
    }
}
