/*
 * Holds the game's music and voice tables against the scores and sounds in its content folder. The
 * static constructor loads the rules once and fills three lookups that the tests share. A song is
 * followed from its row to a path, from the path to the name of its source, and from there to the
 * piece. Voices are checked by path alone, against the sounds that the scores would make.
 */
using Kelm.Core.Sound;
using Kelm.Shared.Master;
using Pack;
using Pack.Orchestra;

namespace Tests;

public class SongTests
{
    static readonly Dictionary<string, Piece> s_pieces;
    static readonly HashSet<string> s_sounds;
    static readonly Dictionary<string, string> s_sources;

    static SongTests()
    {
        // The rules come first, as the tables are read from them. This constructor also runs
        // before Songs is called, so the rows are there when xUnit asks for the cases.
        GameRules.Load();
        var (scores, folder) = (new Scores(GameRules.ContentFolder), Path.Combine(GameRules.ContentFolder, "sound"));
        var lines = PathTable.Read(Path.Combine(folder, "paths.txt")).ToList();
        s_sources = lines.ToDictionary(l => l.Path, l => Path.GetFileNameWithoutExtension(l.Source));
        s_sounds = [.. lines.SelectMany(l => scores.Make(l.Path, l.Source, l.Where)).Select(f => f.Path)];
        s_pieces = Reader.Read([.. Directory.GetFiles(Path.Combine(folder, "scores")).Order(StringComparer.Ordinal)]).ToDictionary(p => p.Name);
    }

    public static TheoryData<uint> Songs() => [.. MusicMaster.Table.All.Select(song => song.Id)];

    [Theory, MemberData(nameof(Songs))]
    public void A_songs_row_its_words_and_its_battle_version_keep_the_time_of_the_score(uint id)
    {
        var song = MusicMaster.Get(id);
        var whole = s_pieces[s_sources["Sound/BGM/" + song.Resources]];
        var battle = s_pieces[s_sources["Sound/BGM/" + song.GetBattleBgmName()]];
        // The words must come from the same score as the music.
        Assert.Equal(whole.Name, s_sources[$"MusicLyrics/MusicLyricsData_M{id}"]);
        Assert.Equal(song.MusicSeconds, Math.Round(whole.Seconds));
        Assert.InRange(battle.Seconds, 25, 35);

        var (words, chorus) = (whole.Lyrics().ToList(), song.BattleMusicStartTime / 1000.0);
        Assert.True(words.Count >= 12);
        // The start is kept in milliseconds, so the score's finer time is rounded likewise. A line
        // at 61.2338 s would otherwise fall out of a chorus that starts at 61.234.
        var sung = words.Where(line => Math.Round(line.Second, 3) >= chorus).ToList();
        Assert.Equal(battle.Lyrics().Select(line => line.Text), sung.Select(line => line.Text));
        // Zip stops at the shorter list, but the comparison of texts above has already shown that
        // both are equally long. Line for line, the battle version runs as the whole song does
        // from the chorus on.
        Assert.All(battle.Lyrics().Zip(sung), pair => Assert.Equal(pair.First.Second, pair.Second.Second - chorus, 0.002));
        Assert.True(sung[0].Chorus && battle.Lyrics().First().Second < 1);
    }

    /// <summary>Both are heard for as long as the rewards are read.</summary>
    [Fact]
    public void What_follows_a_battle_is_music_that_goes_on_and_no_fanfare_again_and_again()
    {
        foreach (var name in new[] { BgmNames.BattleJingleWin, BgmNames.BattleJingleLose })
        {
            var piece = s_pieces[s_sources["Sound/BGM/" + name]];
            Assert.False(piece.Set.Has("once"));
            Assert.InRange(piece.Seconds, 40, 120);
        }
    }

    [Fact]
    public void Every_King_has_a_voice_for_every_moment_and_for_every_line_at_home()
    {
        // This query is lazy and runs again each time it is used below. A moment for which a King
        // has no line gives no row here.
        var wanted =
            from king in KingMaster.Table.All
            from @group in SystemVoiceCharaMaster.Table.FindByCharaId(king.Id, ascendant: true)
            from timing in Enum.GetValues<SystemVoiceTiming>()
            from line in SystemVoiceMaster.Table.FindByTimingAndGroupId(timing, @group.GroupId)
            select (King: king.Id, Timing: timing, Path: SystemVoiceHelper.GetVoicePath(@group, line));
        // Such gaps are therefore looked for separately, since the check of the files below can't
        // notice them.
        Assert.Empty(from king in KingMaster.Table.All
                     from timing in Enum.GetValues<SystemVoiceTiming>()
                     where timing != SystemVoiceTiming.Undefined && !wanted.Any(voice => voice.King == king.Id && voice.Timing == timing)
                     select (king.Id, timing));
        // Except leaves the paths that no sound is made for, so a failure lists what is missing.
        // Home messages without a voice are passed over.
        Assert.Empty(wanted.Select(voice => voice.Path).Concat(HomeMessageMaster.Table.All.Select(message => message.VoiceFileName).Where(voice => voice != ""))
            .Select(path => $"Sound/Voice/{path}.sound").Except(s_sounds));
    }
}
