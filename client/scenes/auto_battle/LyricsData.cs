using Kelm.Core.AssetLoader;
using Kelm.Core.CsvLoader;

namespace Kelm.Scene.AutoBattle.Data;

/// <summary>A line of a song, and the time from the song's start at which it is sung.</summary>
public sealed record LyricsData(int Index, string Lyrics, uint LyricMilliSecond, bool IsClimaxOfSong)
{
    public float StartTime => LyricMilliSecond / 1000f;
}

public static class LyricsDataLoader
{
    /// <summary>The lines in the order in which they are sung. A song without a file has none.</summary>
    public static async Task<IReadOnlyList<LyricsData>> Load(MusicMaster master)
    {
        if (await CommonAssetLoader.LoadAsync<TextAsset>($"MusicLyrics/MusicLyricsData_M{master.Id}") is { } file)
            return [.. CsvLoader.ReadCsvFile(file).Skip(1)
                .Select(static (row, i) => new LyricsData(i, row[0], uint.Parse(row[1]), row.Length > 2 && int.TryParse(row[2], out var mark) && mark > 0))];
        Debug.Log("歌詞ファイルが見つかりません");
        return [];
    }
}
