/*
 * Checks how a song's lyrics are cut and shifted for its shorter battle version, and when a model
 * without any playback counts as finished.
 */
using Kelm.Core.Sound;
using Kelm.Scene.AutoBattle.Data;
using Kelm.Scene.Battle.Sound;

namespace Tests;

public sealed class BattleMusicTests
{
    [Fact]
    public void The_battle_s_version_of_a_song_begins_with_silence_and_its_own_first_line()
    {
        using var home = new HomeStage();
        var song = MusicMaster.Get(1);
        var lines = LyricsDataLoader.Load(song).RunToEnd().Result;
        Assert.True(lines.Count > 4);
        // The battle version is made to begin at the third line, so the two before it must vanish.
        var start = lines[2].LyricMilliSecond;
        var shorter = new MusicMaster(song.Id, song.MusicName, song.SingerCharacterIds, song.MusicSeconds, song.Resources, song.ImpressionType, song.Lyricist,
            song.Composer, song.StartAt, song.EndAt, start, song.Arrange, song.CanUseAutoBattle);

        var model = BattleMusicPlaybackModel.CreateAsync(shorter, isBattle: true, default).RunToEnd().Result;
        // A silent entry at 0 leads, followed by the first line kept, also at 0. Later lines lose
        // the start time: with a start of 12000, a line at 15000 moves to 3000.
        Assert.Equal([(0, "", 0u), (1, lines[2].Lyrics, 0u), (2, lines[3].Lyrics, lines[3].LyricMilliSecond - start)],
            model.LyricsDataArray.Take(3).Select(line => (line.Index, line.Lyrics, line.LyricMilliSecond)));
        Assert.Equal(lines, BattleMusicPlaybackModel.CreateAsync(shorter, isBattle: false, default).RunToEnd().Result.LyricsDataArray);

        Assert.False(model.IsFinished);
        model.Update(); // nothing plays
        Assert.True(model.IsFinished);
    }
}
