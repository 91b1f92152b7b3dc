namespace Kelm.Core.Sound;

/// <summary>Plays sound effects, any number at once.</summary>
public interface ISEPlayer
{
    /// <summary>Seconds in which the same effect is not played again.</summary>
    const float SEInterval = 0.01f;

    IAudioPlayer AudioPlayer { get; }

    /// <summary>The playback is none when the same effect has just been played.</summary>
    AudioPlayback Play(string name, float volume, bool loop, float interval);
}

public sealed class SEPlayer : Component, ISEPlayer
{
    readonly Dictionary<string, double> _sePlayDict = [];
    AudioPlayer _player = null!;

    public IAudioPlayer AudioPlayer => _player;

    public AudioPlayback Play(string name, float volume, bool loop, float interval)
    {
        var now = Time.UnscaledNow;
        if (_sePlayDict.TryGetValue(name, out var last) && now <= last + interval) return default;
        _sePlayDict[name] = now;
        return _player.Play(name, volume, loop, null, 0);
    }
}
