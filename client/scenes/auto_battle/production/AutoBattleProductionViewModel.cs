namespace Kelm.Scene.AutoBattle.ViewModel;

/// <summary>What everything on the stage of the music show follows.</summary>
public sealed class AutoBattleProductionViewModel
{
    readonly Subject<AutoBattleProductionEvent> _onEvent = new();
    readonly ReactiveValue<AutoBattleMusicViewModel?> _musicData = new();
    readonly List<AutoBattleSoundSpectrumViewModel> _spectrumValues = [];

    public Observable<AutoBattleProductionEvent> OnEvent => _onEvent;
    public ReadOnlyReactiveValue<AutoBattleMusicViewModel?> MusicData => _musicData;

    /// <summary>Whoever asks for the same length shares it.</summary>
    public AutoBattleSoundSpectrumViewModel GetSpectrumViewModel(SampleLength length)
    {
        if (_spectrumValues.Find(spectrum => spectrum.Length == (int)length) is { } known) return known;
        var made = new AutoBattleSoundSpectrumViewModel(length);
        made.SetAudioSource(_musicData.Value?.Playback.AudioSource);
        _spectrumValues.Add(made);
        return made;
    }

    public void SendEvent(AutoBattleProductionEvent e) => _onEvent.OnNext(e);

    public void UpdateMusic(AutoBattleMusicViewModel? viewModel)
    {
        _musicData.Set(viewModel);
        foreach (var spectrum in _spectrumValues) spectrum.SetAudioSource(viewModel?.Playback.AudioSource);
    }

    /// <summary>Once a frame, after everything else.</summary>
    public void Update()
    {
        foreach (var spectrum in _spectrumValues) spectrum.Update();
    }
}

/// <summary>Into how many pitches a sound is split.</summary>
public enum SampleLength
{
    Sample128 = 128,
    Sample256 = 256,
    Sample512 = 512,
    Sample1024 = 1024,
}

/// <summary>How loud each pitch of the song is, anew in every frame. The array is always the same.</summary>
public sealed class AutoBattleSoundSpectrumViewModel(SampleLength length)
{
    readonly float[] _values = new float[(int)length];
    readonly Subject<float[]> _onUpdate = new();
    AudioSource? _audioSource;

    public int Length => _values.Length;
    public Observable<float[]> OnUpdate => _onUpdate;

    public void SetAudioSource(AudioSource? audioSource) => _audioSource = audioSource;

    public void Update()
    {
        if (_audioSource.OrNull() is not { } source) return;
        source.ReadSpectrum(_values);
        _onUpdate.OnNext(_values);
    }
}
