/*
 * Checks which voice line, home message or talk is chosen for a character at a given moment. The
 * voice test loads groups and lines, plays through SystemVoiceHelper and reads the name of the
 * chosen clip. SoundRoot stands behind the playback, and its Clips decide which names have no
 * sound, so later steps of that test build on the clips taken away before.
 */
using Tests.Audio;
using static Tests.Master.MasterRows;

namespace Tests.Master;

public sealed class VoiceMasterTests : IDisposable
{
    static readonly DateTime s_now = new(2030, 5, 1, 12, 0, 0); // a Wednesday

    readonly TestClock _clock = new(s_now);
    /// <summary>
    /// A finished task without a clip; put into Clips, it makes a name count as having no sound.
    /// </summary>
    static readonly Task<AudioClip?> NoClip = Task.FromResult<AudioClip?>(null);
    readonly SoundRoot _sound = new();

    public void Dispose()
    {
        _sound.Dispose();
        _clock.Dispose();
    }

    [Fact]
    public void AKingSaysWhatSuitsHimAndTheMoment()
    {
        Load(Group(1, priority: 5, folder: "low"), Group(2, priority: 10, folder: "high"),
            Group(3, priority: 20, folder: "tyrant", SystemVoiceCharaCondition.TyrantModeOn), Group(4, priority: 30, folder: "state2", state: 2),
            Line(1, group: 1), Line(2, group: 2), Line(3, group: 3), Line(4, group: 4), Line(5, group: 4, condition: 1),
            Line(6, group: 2, timing: SystemVoiceTiming.BattleLose));

        Assert.Equal("high/2_2", Play());
        Assert.Equal("tyrant/3_3", Play(SystemVoiceCharaCondition.TyrantModeOn));
        Assert.Equal("state2/4_4", Play(state: 2));
        _sound.Clips["high/2_2"] = _sound.Clips["state2/4_4"] = NoClip;
        Assert.Equal("low/1_1", Play());
        Assert.Equal("low/1_1", Play(state: 2));
        Assert.Equal("state2/5_5", Play(state: 2, condition: 1));
        _sound.Clips["low/1_1"] = NoClip;
        Assert.Null(Play());
        Assert.Null(SystemVoiceHelper.Play(SystemVoiceTiming.BattleWin, null, 0, default).AudioName);

        static string? Play(SystemVoiceCharaCondition chara = default, uint state = 1, uint condition = 0) =>
            SystemVoiceHelper.Play(SystemVoiceTiming.BattleWin, Row<KingMaster>(new { Id = 7 }), state, new(chara, condition)).AudioName;

        static SystemVoiceCharaMaster Group(uint id, uint priority, string folder, SystemVoiceCharaCondition condition = default, uint state = 0) =>
            new(id, CharaId: 7, GroupId: id, folder, "{VoiceId}_{VoiceId}", condition, state, priority);

        static SystemVoiceMaster Line(uint id, uint group, uint condition = 0, SystemVoiceTiming timing = SystemVoiceTiming.BattleWin) =>
            new(id, group, timing, $"{id}", condition);
    }

    [Fact]
    public void AHomeMessageIsMeantForSomeCardsAndDays()
    {
        var card = Row<CardMaster>(new { Id = 5, CharaState = 3 });

        // Columns left empty set no limit, so this message suits any card on any day.
        Assert.True(Row<HomeMessageMaster>(new { }).IsValid(card, skipPeriodCheck: false));
        Assert.True(Row<HomeMessageMaster>(new { CardId = 5, CharaState = 3, WeekDayFlag = "0001000" }).IsValid(card, false));
        Assert.False(Row<HomeMessageMaster>(new { CardId = 6 }).IsValid(card, true));
        Assert.False(Row<HomeMessageMaster>(new { CharaState = 2 }).IsValid(card, true));
        var onSundays = Row<HomeMessageMaster>(new { CardId = 5, WeekDayFlag = "1000000" });
        // Today is Wednesday, so the Sunday message fits only when the day is not checked; a wrong
        // card or state fails even then.
        Assert.Equal((false, true), (onSundays.IsValid(card, false), onSundays.IsValid(card, true)));
    }

    [Fact]
    public void ATalkNeedsAllItsSpeakers()
    {
        // The 0 in talk 1 is an empty place and is passed over. Talk 2 lacks king 8, talk 3 names
        // nobody and so fits even an empty unit, and talk 4 has ended.
        Load(Serif(1, 3, 0, 7), Serif(2, 3, 8), Serif(3), Row<UnitKingSerifMaster>(new { Id = 4, KingIds = new uint[] { 3 }, EndAt = s_now.AddSeconds(-1) }));

        Assert.Equal([1u, 3], UnitKingSerifMasterHelper.GetMatchList([3, 3, 7, 9]).Select(serif => serif.Id));
        Assert.Equal([3u], UnitKingSerifMasterHelper.GetMatchList([]).Select(serif => serif.Id));

        static UnitKingSerifMaster Serif(uint id, params uint[] kings) => Row<UnitKingSerifMaster>(new { Id = id, KingIds = kings });
    }
}
