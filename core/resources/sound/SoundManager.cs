using Framework.Utility;
using Kelm.Core.Sound;

namespace Kelm.Core.Sound
{
    /// <summary>All that makes sounds.</summary>
    public interface ISoundManager
    {
        IBGMPlayer BGMPlayer { get; }
        ISEPlayer SEPlayer { get; }
        IAudioPlayer VoicePlayer { get; }

        /// <summary>Takes back what a scene has changed.</summary>
        void ResetPlayerSettings();
    }
}

namespace Kelm.Common.Sound
{
    /// <summary>The root of all sound. Of the listeners that were handed in, the newest hears.</summary>
    public sealed class SoundManager : Component, ISoundManager
    {
        static SoundManager? _instance;

        readonly ValueStacker<AudioListener> _scopedAudioListener = new();
        AudioListener _audioListener = null!;
        BGMPlayer _bgmPlayer = null!;
        SEPlayer _sePlayer = null!;
        AudioPlayer _voicePlayer = null!;

        /// <summary>None while there is no sound.</summary>
        public static ISoundManager? Instance => _instance.OrNull();

        public IBGMPlayer BGMPlayer => _bgmPlayer;
        public ISEPlayer SEPlayer => _sePlayer;
        public IAudioPlayer VoicePlayer => _voicePlayer;

        /// <summary>This one hears until the handle is disposed.</summary>
        public static IDisposable SetAudioListener(AudioListener listener) =>
            _instance.OrNull()?._scopedAudioListener.CreateScope(listener) ?? Disposable.Empty;

        public void ResetPlayerSettings()
        {
            BGMPlayer.ResetPlayerBGMMode();
            SEPlayer.AudioPlayer.ScriptVolume = VoicePlayer.ScriptVolume = 1;
        }

        protected override void OnCreated()
        {
            _instance = this;
            _scopedAudioListener.OnUpdate.Subscribe(Choose).RegisterTo(DestroyToken);
            _scopedAudioListener.CreateScope(_audioListener).RegisterTo(DestroyToken);
        }

        static void Choose(IEnumerable<AudioListener> listeners)
        {
            var chosen = listeners.LastOrDefault(static x => x);
            foreach (var listener in listeners) listener.Enabled = listener == chosen;
            if (chosen == null || AudioListener.Current == chosen) return;
            // One that was withdrawn may still be on. Of several the engine takes the one that was switched on last.
            chosen.Enabled = false;
            chosen.Enabled = true;
        }
    }
}
