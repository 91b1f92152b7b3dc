namespace Kelm.Core.Sound
{
    public interface ISoundManager
    {
        IAudioPlayer VoicePlayer { get; }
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
