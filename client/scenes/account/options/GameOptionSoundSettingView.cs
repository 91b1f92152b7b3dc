/*
 * Connects up to three volume sliders to the sound settings model and plays samples so that the
 * player can judge effects and voices. Each VolumeSlider writes volume and mute itself; this view
 * adds the sounds and the default button.
 */
using Kelm.Sound;
using Kelm.UIParts.Button;
using Kelm.UseCase.GameOption;

namespace Kelm.UIParts.Option;

/// <summary>How loud music, effects and voices are. What is moved is heard at once; whoever shows this saves it or takes it back.</summary>
public sealed class GameOptionSoundSettingView : Component
{
    const float DefaultVolume = 0.5f;

    readonly VolumeSlider? _bgmSlider, _seSlider, _voiceSlider;
    readonly ButtonView _defaultButton = null!;

    public Task InitializeAsync(ReactiveSoundSettingsModel model)
    {
        _bgmSlider.OrNull()?.Initialize(model.BgmVolume, model.BgmMute);
        if (_seSlider)
        {
            _seSlider.Initialize(model.SeVolume, model.SeMute);
            // OnVolumeChanged fires on release, so the effect plays once per drag and not at each
            // step.
            _seSlider.OnVolumeChanged.Subscribe(static _ => SE.Default.Play()).RegisterTo(DestroyToken);
        }
        if (_voiceSlider)
        {
            _voiceSlider.Initialize(model.VoiceVolume, model.VoiceMute);
            _voiceSlider.OnVolumeChanged.Subscribe(static _ => PlaySampleVoice()).RegisterTo(DestroyToken);
            model.VoiceMute.Changes.Where(static isMute => !isMute).Subscribe(static _ => PlaySampleVoice()).RegisterTo(DestroyToken);
        }
        _defaultButton.OnClick().Subscribe(_ =>
        {
            // Also lifts any mute: SetValue with false unmutes, then moves the slider to 0.5 × 10
            // = 5.
            foreach (var slider in new[] { _bgmSlider, _seSlider, _voiceSlider }) slider.OrNull()?.SetValue(DefaultVolume, false);
        }).RegisterTo(DestroyToken);
        return Task.CompletedTask;
    }

    static void PlaySampleVoice() => SystemVoiceHelper.Play(SystemVoiceTiming.Sample, CardMaster.GetRandomCard(), default);
}
