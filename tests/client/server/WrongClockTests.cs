/*
 * Sets the device's clock ahead and back and checks which daily things can be had again. The
 * constructor makes a player on s_today, the small helpers send one request each, and the tests
 * differ in whether something was already had today before the clock ran ahead. After most moves
 * of the clock they log in again, as a player would, before they ask for anything.
 */
using MockServer.Database;
using Vintrel.Network;

namespace Tests;

/// <summary>What somebody finds whose device's clock has run ahead, by the game's own rules.</summary>
public sealed class WrongClockTests : IDisposable
{
    const uint Visit = 101, FreeRecovery = 1, FreeDraw = 11;
    static readonly DateTime s_today = new(2027, 4, 7, 12, 0, 0);

    readonly ServedDevice _device = new();

    public WrongClockTests()
    {
        // The clock is set before the first login, so that the player's first day is s_today.
        _device.Clock.Set(s_today);
        _device.FetchRules();
        LogIn();
        _device.Ask(new Api.Purchase.Register.Request { Birthday = "1990-1-1" });
    }

    public void Dispose() => _device.Dispose();

    Api.User.Login.Response LogIn() => _device.Ask(new Api.User.Login.Request());
    int ReceiveBonuses() => _device.Ask(new Api.LoginBonus.Receive.Request()).LoginBonusList.Length;
    void ReceiveVisit() => _device.Ask(new Api.Mission.Reward.Receipt.Request { MissionIds = [Visit] });
    /// <summary>
    /// Asks for all three free recoveries in one request; another call on the same day is expected
    /// to throw.
    /// </summary>
    void Recover() => _device.Ask(new Api.User.Recovery.Stamina.Request { RecoveryMasterId = FreeRecovery, RecoveryCount = 3 });
    bool RenewCode() => _device.Ask(new Api.Inherit.Reissue.Request()).IsSuccess;
    uint DaysOfPack() => _device.Ask(new Api.Purchase.List.Request()).PurchaseItems.Single(static item => item.ProductId == "kelm.pack.week").DaysRemain;
    uint FreeDraws() => _device.Ask(new Api.Gacha.Top.Request()).GachaTopList.Single(static gacha => gacha.GachaId == FreeDraw).TimesLimitRest;

    [Fact]
    public void A_day_that_is_yet_to_come_takes_nothing_from_this_one()
    {
        // Nothing but the login has been used up on s_today yet, so all that is taken here belongs
        // to a day a year ahead.
        _device.Clock.Set(s_today.AddYears(1));
        LogIn();
        Assert.Equal(1, ReceiveBonuses());
        ReceiveVisit();
        Recover();
        Assert.Equal(1u, FreeDraws());
        _device.Ask(new Api.Gacha.Execute.Request { GachaId = FreeDraw });
        Assert.Equal(0u, FreeDraws());
        Assert.True(RenewCode());
        // A second renewal on the same day answers with false instead of throwing.
        Assert.False(RenewCode());
        _device.Ask(new Api.Purchase.Receipt.Request { Receipt = "kelm.pack.week/1" });
        Assert.Equal(6u, DaysOfPack());

        _device.Clock.Set(s_today.AddHours(1));
        Assert.Equal(0u, LogIn().RecoveryCounts[FreeRecovery]);
        Assert.Equal(1, ReceiveBonuses());
        Assert.Equal(0, ReceiveBonuses());
        ReceiveVisit();
        Recover();
        Assert.Equal(1u, FreeDraws());
        Assert.True(RenewCode());
        Assert.False(RenewCode());
        // The pack was bought a year ahead, yet its days run from the day to which the clock
        // returned: six are left now and five tomorrow.
        Assert.Equal(6u, DaysOfPack());
        _device.Clock.Set(s_today.AddDays(1));
        LogIn();
        Assert.Equal(5u, DaysOfPack());
    }

    /// <summary>A day, a week and a month ahead, and far beyond.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(8)]
    [InlineData(35)]
    [InlineData(400)]
    public void What_was_had_today_is_not_had_again_when_the_clock_is_right_again(int days)
    {
        // Unlike in the test above, everything is had today first, so the way back must not offer
        // it a second time.
        HaveAll();
        _device.Clock.Set(s_today.AddDays(days));
        var loggedIn = LogIn().UserData.TotalLoginDays;
        HaveAll();
        _device.Clock.Set(s_today.AddHours(1));
        // The day to which the clock returns has been counted already, so the total must not grow.
        Assert.Equal(loggedIn, LogIn().UserData.TotalLoginDays);
        Assert.Equal((0, 0u), (ReceiveBonuses(), FreeDraws()));
        Assert.Throws<RequestException>(ReceiveVisit);
        Assert.Throws<RequestException>(Recover);
        // One day beyond the furthest day reached is new by any count, and everything is to be had
        // again.
        _device.Clock.Set(s_today.AddDays(days + 1));
        LogIn();
        HaveAll();

        void HaveAll()
        {
            Assert.Equal(1, ReceiveBonuses());
            ReceiveVisit();
            Recover();
            _device.Ask(new Api.Gacha.Execute.Request { GachaId = FreeDraw });
        }
    }

    [Fact]
    public void A_victory_after_midnight_takes_a_play_of_the_day_on_which_its_battle_began()
    {
        QuestStageId stage = new() { Type = QuestStageType.Material, Id = 101 };
        // The stage is entered as open directly, so that no other stage has to be won first.
        MockDatabaseQuestStage.Instance.Insert(new() { QuestType = stage.Type, QuestId = stage.Id, IsOpened = true });
        uint WinAt(DateTime end)
        {
            var battle = _device.Ask(new Api.Quest.Battle.Start.Request { QuestStageId = stage, UnitId = 1 }).LogBattleId;
            _device.Clock.Set(end);
            return _device.Ask(new Api.Quest.Battle.Result.Request { LogBattleId = battle, IsWin = true }).ResultQuestStage.TimesRemain;
        }
        Assert.Equal(9u, WinAt(s_today));
        // Begun on the first day and won on the next, the battle costs the next day nothing: all
        // 10 plays are left. The battle after it begins and ends on that day and leaves 9.
        Assert.Equal(10u, WinAt(s_today.AddDays(1)));
        Assert.Equal(9u, WinAt(s_today.AddDays(1)));
    }
}
