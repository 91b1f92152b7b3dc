/*
 * Plays named clips on one mixer channel and keeps that channel's volume up to date. OnCreated has
 * to run before Play, since it builds the pool from which Play rents a player for each sound. Play
 * also remembers the newest playback, the one that StopLastPlayback acts on. Changes of either
 * volume lead to SetChannelVolume, which sets the mixer's number and IsMute together.
 */
using Kelm.Common.Utils;

namespace Kelm.Core.Sound;

/// <summary>One channel: its volume is a number of the mixer, its sounds come out of as many sources as play at once.</summary>
public sealed class AudioPlayer : Component, IAudioPlayer
{
    /// <summary>
    /// Silence is in decibels, MuteVolume is a linear factor. At 0.01 IsMute is already true,
    /// though the mixer still gets -40 dB.
    /// </summary>
    const float Silence = -80, MuteVolume = 0.01f;

    readonly ReactiveValue<float> _userVolume = new(1);
    readonly ReactiveValue<float> _scriptVolume = new(1);
    float _volumeAdjust = 1;
    string _volumeParameterName = "";
    AudioClipPlayer _clipPlayer = null!;
    AudioMixer? _mixer;
    AudioClipPlayerPool _pool = null!;
    AudioPlayback _audioPlayback;

    public bool IsMute { get; private set; }
    public float ScriptVolume { get => _scriptVolume.Value; set => _scriptVolume.Set(value); }
    public float UserSettingVolume { get => _userVolume.Value; set => _userVolume.Set(value); }
    public bool IsInvalid { get; set; }
    [field: Live] public IAudioLoader Loader { get; set; } = null!;

    public AudioPlayback Play(string name, float volume, bool loop, string? groupName, float startTime)
    {
        // Forgets the playback before, so that a later StopLastPlayback does not reach it.
        if (IsInvalid) return _audioPlayback = default;
        var player = _pool.Rent();
        // The first group found is taken. Without a name or a match the source keeps the group it
        // has.
        if (!string.IsNullOrEmpty(groupName) && _mixer?.FindGroups(groupName) is [var group, ..]) player.Source.Group = group;
        player.Object.IsOn = true;
        player.Object.Name = name;
        return _audioPlayback = player.Play(Loader, name, volume, loop, startTime);
    }

    public async Task<bool> PreloadAsync(string name) => await Loader.LoadAsync(name);

    public void StopLastPlayback(float duration)
    {
        if (_audioPlayback.IsPlaying) _audioPlayback.StopAsync(duration).Forget();
    }

    public MixerGroup? GetDefaultMixerGroup() => _clipPlayer.Source.Group;

    protected override void OnCreated()
    {
        _clipPlayer.Source.Group ??= _mixer?.FindGroupOf(_volumeParameterName);
        _pool = new(_clipPlayer);
        _clipPlayer.Object.IsOn = false;
        _userVolume.Subscribe(_ => SetChannelVolume());
        _scriptVolume.Changes.Subscribe(_ => SetChannelVolume());
    }

    void SetChannelVolume()
    {
        // Factors of 0.5, 0.5 and 1 give 0.25, which the mixer gets as about -12 dB.
        var volume = UserSettingVolume * ScriptVolume * _volumeAdjust;
        IsMute = volume <= MuteVolume;
        _mixer?.SetNumber(_volumeParameterName, SoundUtility.ToDecibel(volume, Silence));
    }
}
