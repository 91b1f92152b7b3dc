/*
 * Ties a slider from 0 to 10 and a mute button to a volume from 0 to 1 and a mute flag. Moving the
 * slider writes both values; the speaker button writes only the flag. _temporarySliderValue
 * remembers the volume while the speaker button holds the slider at 0.
 */
using Kelm.UIParts.Button;

namespace Kelm.UIParts.Option;

/// <summary>The volume of one kind of sound, with a speaker that mutes it.</summary>
public sealed class VolumeSlider : Component
{
    const int MaxVolume = 10;

    readonly Slider _slider = null!;
    readonly Image _speakerImage = null!;
    readonly Sprite _onSprite = null!;
    readonly Sprite _offSprite = null!;
    readonly ButtonView _speakerButton = null!;
    float _temporarySliderValue;
    ReactiveValue<bool> _mute = null!;

    /// <summary>Fires when the player lets go of the slider.</summary>
    public Observable<PointerEvent> OnVolumeChanged => _slider.Object.PointerUps();

    public void Initialize(ReactiveValue<float> volume, ReactiveValue<bool> mute)
    {
        (_mute, _temporarySliderValue) = (mute, volume.Value);
        _slider.MaxValue = MaxVolume;
        _speakerButton.OnClick().Subscribe(_ =>
        {
            SetMute(!_mute.Value);
            // Silent, because Changed would store the 0 as the volume and forget the old one.
            // Muting at 0.7 shows 0; unmuting brings back 7.
            _slider.SetSilently(_mute.Value ? 0 : GetSliderValue(_temporarySliderValue));
        }).RegisterTo(DestroyToken);
        ShowMute(mute.Value);
        _slider.Changed.Subscribe(value =>
        {
            SetMute(value == 0);
            volume.Set(_temporarySliderValue = value / MaxVolume);
        }).RegisterTo(DestroyToken);
        // A muted slider isn't moved here, since a move to a value above 0 would unmute it.
        if (!mute.Value) SetValue(volume.Value);
    }

    public void SetValue(float value, bool isMute)
    {
        SetMute(isMute);
        if (!isMute) SetValue(value);
    }

    public void SetValue(float value) => _slider.Value = GetSliderValue(value);

    public void SetMute(bool isMute)
    {
        ShowMute(isMute);
        _mute.Set(isMute);
    }

    public static float GetSliderValue(float volume) => Math.Clamp(volume, 0, 1) * MaxVolume;

    void ShowMute(bool isMute) => _speakerImage.Sprite = isMute ? _offSprite : _onSprite;
}
