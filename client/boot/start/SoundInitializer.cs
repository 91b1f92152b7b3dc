/*
 * Runs once, when the component is created: the BGM, SE and voice players of one SoundManager each
 * get a loader for their own folder, then a user volume of 0.
 */
using Kelm.Common.Sound;

namespace Kelm.Scene.Boot;

/// <summary>Tells the players where their sounds lie. They are silent until the player's volumes are known.</summary>
public sealed class SoundInitializer : Component
{
    const float DefaultBGMFadeTime = 2;

    /// <summary>
    /// Must be filled before OnCreated, which uses it at once.
    /// </summary>
    readonly SoundManager _soundManager = null!;

    protected override void OnCreated()
    {
        _soundManager.BGMPlayer.AudioPlayer.Loader = new AudioLoader("Sound/BGM/{0}");
        _soundManager.SEPlayer.AudioPlayer.Loader = new AudioLoaderForSE(new AudioLoader("Sound/SE/{0}"));
        _soundManager.VoicePlayer.Loader = new AudioLoader("Sound/Voice/{0}");
        _soundManager.BGMPlayer.SetFadeTime(DefaultBGMFadeTime);
        _soundManager.BGMPlayer.AudioPlayer.UserSettingVolume = 0;
        _soundManager.SEPlayer.AudioPlayer.UserSettingVolume = 0;
        _soundManager.VoicePlayer.UserSettingVolume = 0;
    }
}
