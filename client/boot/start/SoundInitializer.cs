using Kelm.Common.Sound;
using Kelm.Core.Sound;

namespace Kelm.Boot;

/// <summary>Tells the sound players where their files lie. They are silent until the player's own volumes are set.</summary>
public sealed class SoundInitializer : Component
{
    const float DefaultBGMFadeTime = 2;

    readonly SoundManager _soundManager = null!;

    protected override void OnCreated()
    {
        var music = _soundManager.BGMPlayer!.AudioPlayer;
        var effects = _soundManager.SEPlayer.AudioPlayer;
        var voices = _soundManager.VoicePlayer;
        music.Loader = new AudioLoader("Sound/BGM/{0}");
        effects.Loader = new AudioLoaderForSE(new AudioLoader("Sound/SE/{0}"));
        voices.Loader = new AudioLoader("Sound/Voice/{0}");
        _soundManager.BGMPlayer.FadeTime = DefaultBGMFadeTime;
        music.UserSettingVolume = effects.UserSettingVolume = voices.UserSettingVolume = 0;
    }
}
