/*
 * Checks what the local server gives a player for coming: login bonuses, the daily visit mission
 * and the number of waiting presents. The constructor sets the clock before it fetches the rules
 * and logs in, so s_first is the player's first day. ComeHome reads the status that the home
 * screen gets, while Receive collects all waiting bonuses and so changes what later calls return.
 */
using MockServer.Database;

namespace Tests;

/// <summary>What the server gives for coming, by the game's own rules.</summary>
public sealed class LoginBonusTests : IDisposable
{
    static readonly DateTime s_first = new(2027, 4, 7, 12, 0, 0);

    readonly ServedDevice _device = new();

    public LoginBonusTests()
    {
        _device.Clock.Set(s_first);
        _device.FetchRules();
        _device.Ask(new Api.User.Login.Request());
    }

    public void Dispose() => _device.Dispose();

    UserGameStatus ComeHome() => _device.Ask(new Api.Mypage.Request()).CommonResponse.CommonGameStatus;

    /// <summary>The day that each bonus has reached.</summary>
    string Receive() =>
        string.Join(' ', _device.Ask(new Api.LoginBonus.Receive.Request()).LoginBonusList.Select(static bonus => $"{bonus.Title}{bonus.CurrentDay}"));

    [Fact]
    public void Each_day_on_which_the_player_comes_brings_the_next_reward()
    {
        Assert.True(ComeHome().IsExistsLoginBonus);
        Assert.Equal("ログインボーナス1", Receive());
        Assert.False(ComeHome().IsExistsLoginBonus);
        // Clearing the first main stage brings a second bonus on the same day, although the first
        // has already been received.
        MockDatabaseQuestStage.Instance.Update(new() { QuestType = QuestStageType.Main, QuestId = 1, IsOpened = true, IsCleared = true });
        Assert.True(ComeHome().IsExistsLoginBonus);
        Assert.Equal("初日祝い1", Receive());
        // With nothing left to collect the list is empty, and joining it gives an empty text.
        Assert.Equal("", Receive());
        Assert.Equal(["ログインボーナス 1日目", "初日祝い 1日目"], _device.Ask(new Api.Present.Top.Request()).PresentRewards.Select(static present => present.Message));

        string[] later = ["ログインボーナス2 初日祝い2", "ログインボーナス3 初日祝い3", "ログインボーナス4", "ログインボーナス5", "ログインボーナス6", "ログインボーナス7", "ログインボーナス1"];
        // The visits fall on days 3, 6, 9 and so on up to 21 after the first. One bonus runs
        // through seven days and starts again at 1, the other ends after its third. The lambda
        // moves the clock and collects, so the order of the visits matters.
        Assert.Equal(later, later.Select((_, i) =>
        {
            _device.Clock.Set(s_first.AddDays(3 * i + 3)); // days of absence count for nothing
            return Receive();
        }));
    }

    [Fact]
    public void The_home_screen_tells_how_all_missions_stand_and_notices_a_new_day()
    {
        const uint visit = 101;
        // Each call is a new request. Single also demands that the mission is reported every time
        // and not only when it has changed.
        MissionUpdateData Visit() =>
            ComeHome().MissionUpdates.Single(static update => update is { MissionMasterId: visit, MissionType: MissionType.DailyMission });
        // The two values come from two requests: the progress is that of the second, which has
        // nothing new to add.
        Assert.Equal((MissionStatus.ClearNotReceived, 0u), (Visit().MissionStatus, Visit().AddProgress));
        _device.Restart();
        Assert.Equal(MissionStatus.ClearNotReceived, Visit().MissionStatus);
        _device.Ask(new Api.Mission.Reward.Receipt.Request { MissionIds = [visit] });
        Assert.Equal(MissionStatus.ClearReceived, Visit().MissionStatus);

        _device.Clock.Set(s_first.AddDays(1));
        // One reply is kept here, because asking again would no longer report the progress of 1.
        var anew = Visit();
        Assert.Equal((MissionStatus.ClearNotReceived, 1u), (anew.MissionStatus, anew.AddProgress));
    }

    [Fact]
    public void Who_receives_presents_lowers_their_number_himself()
    {
        Receive();
        var presents = _device.Ask(new Api.Present.Top.Request());
        Assert.Equal(1, presents.CommonResponse.CommonGameStatus.Notifications[NotificationType.Present]);
        var received = _device.Ask(new Api.Present.Result.Request { PresentIds = [presents.PresentRewards[0].PresentId] });
        // The key is missing altogether; the reply does not send a zero.
        Assert.DoesNotContain(NotificationType.Present, received.CommonResponse.CommonGameStatus.Notifications.Keys);
    }
}
