using Pack;
using Pack.Orchestra;

namespace Tests;

public class SongTests
{
    static readonly Dictionary<string, string> s_sources;
    static readonly Dictionary<string, Piece> s_pieces;

    static SongTests()
    {
        GameRules.Load();
        var sound = Path.Combine(GameRules.ContentFolder, "sound");
        s_sources = PathTable.Read(Path.Combine(sound, "paths.txt")).GroupBy(l => l.Path).ToDictionary(g => g.Key, g => Path.GetFileNameWithoutExtension(g.First().Source));
        s_pieces = Reader.Read([.. Directory.GetFiles(Path.Combine(sound, "scores")).Order(StringComparer.Ordinal)]).ToDictionary(p => p.Name);
    }

    public static TheoryData<uint> Songs() => [.. MusicMaster.Table.All.Select(song => song.Id)];

    [Theory, MemberData(nameof(Songs))]
    public void A_songs_row_its_words_and_its_battle_version_keep_the_time_of_the_score(uint id)
    {
        var song = MusicMaster.Get(id);
        var whole = s_pieces[s_sources["Sound/BGM/" + song.Resources]];
        var battle = s_pieces[s_sources["Sound/BGM/" + song.GetBattleBgmName()]];
        Assert.Equal(whole.Name, s_sources[$"MusicLyrics/MusicLyricsData_M{id}"]);
        Assert.Equal(song.MusicSeconds, Math.Round(whole.Seconds));
        Assert.InRange(battle.Seconds, 25, 35);

        var (words, chorus) = (whole.Lyrics().ToList(), song.BattleMusicStartTime / 1000.0);
        Assert.True(words.Count >= 12);
        var sung = words.Where(line => Math.Round(line.Second, 3) >= chorus).ToList();
        Assert.Equal(battle.Lyrics().Select(line => line.Text), sung.Select(line => line.Text));
        Assert.All(battle.Lyrics().Zip(sung), pair => Assert.Equal(pair.First.Second, pair.Second.Second - chorus, 0.002));
        Assert.True(sung[0].Chorus && battle.Lyrics().First().Second < 1);
    }
}
