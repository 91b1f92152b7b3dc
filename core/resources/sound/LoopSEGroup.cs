using Kelm.Core.Sound;

namespace Kelm.Sound;

/// <summary>A looping effect that is heard for as long as anybody wants it.</summary>
public sealed class LoopSEGroup(SE se) : IDisposable
{
    readonly HashSet<int> _playingIds = [];
    AudioPlayback _playback;
    int _index;

    public IDisposable Play()
    {
        if (_playingIds.Count == 0) _playback = se.Play(loop: true);
        var id = ++_index;
        _playingIds.Add(id);
        return Disposable.Create(() =>
        {
            if (_playingIds.Remove(id) && _playingIds.Count == 0) _playback.Stop();
        });
    }

    /// <summary>Silence, whoever still wants it.</summary>
    public void Dispose()
    {
        _playingIds.Clear();
        _playback.Stop();
    }
}
