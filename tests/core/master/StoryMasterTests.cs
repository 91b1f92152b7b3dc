/*
 * Checks how story data changes with time: costumes and resources that give way to others, and
 * credits that hide who is not yet known. Each test loads its rows as the whole master data and
 * asks the master classes. The costume and resource lookups are handed a Unix time, while the
 * credits take the time from the clock, so both are derived from s_now.
 */
using Kelm.Core.Utils;
using static Tests.Master.MasterRows;

namespace Tests.Master;

public sealed class StoryMasterTests : IDisposable
{
    static readonly DateTime s_now = new(2030, 5, 1, 12, 0, 0); // a Wednesday
    static readonly long s_unixNow = TimeUtility.ToUnixTime(s_now);

    readonly TestClock _clock = new(s_now);

    public void Dispose() => _clock.Dispose();

    [Fact]
    public void ACostumeStandsInAsItsScheduleSays()
    {
        Load(Costume(1, "通常", "水着", priority: 1), Costume(2, "通常", "浴衣", priority: 1), Costume(3, "通常", "正月", priority: 2, weekDays: "1000000"),
            Costume(4, "水着", "水着2", priority: 0));

        Assert.Equal(["水着", "水着2"], AdvCostumeScheduleMaster.GetReplacedBodyNameList(s_unixNow, "アオ", "通常"));
        // Three days of 86400 seconds earlier it is Sunday, when row 3 applies and wins by its
        // higher priority.
        Assert.Equal("正月", AdvCostumeScheduleMaster.ReplaceBodyName(s_unixNow - 3 * 86400, "アオ", "通常"));
        Assert.Equal("通常", AdvCostumeScheduleMaster.ReplaceBodyName(s_unixNow, "アカ", "通常"));
        Assert.Equal([true, false], new[] { "水着2", "通常" }.Select(to => AdvCostumeScheduleMaster.IsReplaceTo(s_unixNow, "アオ", "通常", to)));
    }

    [Fact]
    public void TenStandInsInARowAreEnough()
    {
        // Eleven rows lead from "0" to "11", one step each. From "1" that takes ten steps, which
        // is allowed; from "0" it takes eleven, and the error names the body reached last.
        Load([.. Enumerable.Range(0, 11).Select(i => Costume(i, $"{i}", $"{i + 1}", priority: 0))]);

        Assert.Equal("11", AdvCostumeScheduleMaster.ReplaceBodyName(s_unixNow, "アオ", "1"));
        Assert.Equal("ReplaceBodyNameImpl:InfiniteLoop.Key:アオ_11",
            Assert.ThrowsAny<Exception>(() => AdvCostumeScheduleMaster.ReplaceBodyName(s_unixNow, "アオ", "0")).Message);
    }

    [Fact]
    public void AConverterFollowsTheCurrentMasterData()
    {
        // Fetched before any rows are loaded here, so Convert has to look into the current data
        // each time it is called. The second load has a row for the same name but of another type,
        // and the name stays as it is.
        var music = AdvResourceScheduleMaster.GetConverterSoundBgm();
        Load(Resource(AdvResourceScheduleMaster.TargetTypeSoundBgm, "雪"));
        Assert.Equal("雪", music.Convert("街", s_unixNow));
        Load(Resource(AdvResourceScheduleMaster.TargetTypeImageBg, "花"));
        Assert.Equal("街", music.Convert("街", s_unixNow));

        static AdvResourceScheduleMaster Resource(uint type, string standIn) => new(1, 0, type, "街", standIn, "", "", "");
    }

    [Fact]
    public void ACreditNamesWhoIsKnown()
    {
        // King 2 is known but his singer is not until tomorrow: the plain credit shows ???, the
        // end roll leaves the singer out. King 3 has not started at all.
        Load(Row<KingMaster>(new { Id = 1, CharacterName = "アオ", CharacterVoice = "声A", Singer = "歌A" }),
            Row<KingMaster>(new { Id = 2, CharacterName = "アカ", CharacterVoice = "声B", Singer = "歌B", SingerStartAt = s_now.AddDays(1) }),
            Row<KingMaster>(new { Id = 3, CharacterName = "キ", StartAt = s_now.AddDays(1) }),
            Row<NpcMaster>(new { Id = 9000, CharacterVoice = "声N" }),
            Row<MusicMaster>(new
            {
                Id = 5, Lyricist = "詞", Composer = "曲", Arrange = "編", SingerCharacterIds = new uint[] { 2, 1, 3, 1 }, Resources = "M5_Short",
            }));

        Assert.Equal(("CV：声A　Singer：歌A", "CV：声A　Singer：歌A"), Messages(CreditCategory.Cast, 1));
        Assert.Equal(("CV：声B　Singer：???", "CV：声B"), Messages(CreditCategory.Cast, 2));
        Assert.Equal(("CV：声N", "CV：声N"), Messages(CreditCategory.Cast, 9000));
        Assert.Equal(("<color=#da2963>取得に失敗しました", "<color=#da2963>取得に失敗しました"), Messages(CreditCategory.Cast, 8999));
        // Of the singers 2, 1, 3, 1 the hidden 2 and 3 drop out, and the repeated 1 stays twice.
        // Below, the character names keep 2, as only his singer is hidden.
        Assert.Equal(("作詞：詞　作曲：曲　編曲：編\n歌唱：歌A / 歌A", "作詞：詞　作曲：曲\n編曲：編\n歌唱：歌A / 歌A"), Messages(CreditCategory.Music, 5));
        Assert.Equal(("本文", "本文"), Messages(CreditCategory.Staff, 0));
        Assert.Equal(("", ""), Messages(CreditCategory.None, 0));
        Assert.Equal(("アカ/アオ/アオ", "M5_Battle"), (MusicMaster.Get(5).GetCharacterName(), MusicMaster.Get(5).GetBattleBgmName()));

        static (string, string) Messages(CreditCategory category, uint id)
        {
            var credit = Row<CreditMaster>(new { Message = "本文", CreditCategory = category, ReferenceId = id });
            return (credit.GetMessage(isEndroll: false), credit.GetMessage(isEndroll: true));
        }
    }

    /// <summary>
    /// The days are seven digits beginning with Sunday; an empty text sets no limit.
    /// </summary>
    static AdvCostumeScheduleMaster Costume(int id, string body, string standIn, uint priority, string weekDays = "") =>
        new((uint)id, "アオ", priority, body, standIn, weekDays, "", "");
}
