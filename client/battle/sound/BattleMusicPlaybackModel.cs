using Kelm.Core.Sound;
using Kelm.Scene.AutoBattle.Data;

namespace Kelm.Scene.Battle.Sound;

/// <summary>Follows a song while it is played, and tells the line that is being sung.</summary>
public sealed class BattleMusicPlaybackModel
{
    readonly ReactiveValue<LyricsData?> _lyricsData = new();
    int _lyricsDataIndex = -1;
    float _lastTime;

    BattleMusicPlaybackModel(MusicMaster? master, AudioPlayback playback, LyricsData[] lines)
    {
        (Master, Playback, LyricsDataArray) = (master, playback, lines);
        while (IsNextLineDue()) _lyricsDataIndex++;
        if (_lyricsDataIndex >= 0) _lyricsData.Set(lines[_lyricsDataIndex]);
    }

    public MusicMaster? Master { get; }
    public AudioPlayback Playback { get; }
    public LyricsData[] LyricsDataArray { get; }

    /// <summary>None before the first line.</summary>
    public ReadOnlyReactiveValue<LyricsData?> LyricsData => _lyricsData;
    public bool IsFinished { get; private set; }

    /// <param name="isBattle">The battle's version of the song begins later, and with silence.</param>
    public static async Task<BattleMusicPlaybackModel> CreateAsync(MusicMaster? master, bool isBattle, AudioPlayback playback)
    {
        var lines = master == null ? [] : await LyricsDataLoader.Load(master);
        return new(master, playback, isBattle ? [.. FromBattleStart(lines, master?.BattleMusicStartTime ?? 0)] : [.. lines]);
    }

    /// <summary>Once for each frame in which the song is shown. Lines that are due come one by one.</summary>
    public void Update()
    {
        if (!Playback.IsPlaying)
        {
            IsFinished = true;
            return;
        }
        var time = Playback.Time;
        if (time < _lastTime)
        {
            _lyricsDataIndex = -1;
            _lyricsData.Set(null);
        }
        _lastTime = time;
        if (IsNextLineDue()) _lyricsData.Set(LyricsDataArray[++_lyricsDataIndex]);
    }

    public void ForceFinished() => IsFinished = true;

    static IEnumerable<LyricsData> FromBattleStart(IEnumerable<LyricsData> lines, uint start) =>
        lines.Where(line => line.LyricMilliSecond >= start)
            .Select((line, i) => line with { Index = i + 1, LyricMilliSecond = line.LyricMilliSecond - start })
            .Prepend(new(0, "", 0, false));

    bool IsNextLineDue() => _lyricsDataIndex + 1 < LyricsDataArray.Length && Playback.Time >= LyricsDataArray[_lyricsDataIndex + 1].StartTime;
}
