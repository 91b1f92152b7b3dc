namespace Tests;

/// <summary>What somebody finds who has played with his device's clock a year ahead, by the game's own rules.</summary>
public sealed class WrongClockTests : IDisposable
{
    const uint Visit = 101, FreeRecovery = 1, FreeDraw = 11;
    static readonly DateTime s_today = new(2027, 4, 7, 12, 0, 0);

    readonly ServedDevice _device = new();

    public WrongClockTests()
    {
        _device.Clock.Set(s_today);
        _device.FetchRules();
        LogIn();
        _device.Ask(new Api.Purchase.Register.Request { Birthday = "1990-1-1" });
    }

    public void Dispose() => _device.Dispose();

    Api.User.Login.Response LogIn() => _device.Ask(new Api.User.Login.Request());
    int ReceiveBonuses() => _device.Ask(new Api.LoginBonus.Receive.Request()).LoginBonusList.Length;
    void ReceiveVisit() => _device.Ask(new Api.Mission.Reward.Receipt.Request { MissionIds = [Visit] });
    void Recover() => _device.Ask(new Api.User.Recovery.Stamina.Request { RecoveryMasterId = FreeRecovery, RecoveryCount = 3 });
    bool RenewCode() => _device.Ask(new Api.Inherit.Reissue.Request()).IsSuccess;
    uint DaysOfPack() => _device.Ask(new Api.Purchase.List.Request()).PurchaseItems.Single(static item => item.ProductId == "kelm.pack.week").DaysRemain;
    uint FreeDraws() => _device.Ask(new Api.Gacha.Top.Request()).GachaTopList.Single(static gacha => gacha.GachaId == FreeDraw).TimesLimitRest;

    [Fact]
    public void A_day_that_is_yet_to_come_takes_nothing_from_this_one()
    {
        _device.Clock.Set(s_today.AddYears(1));
        LogIn();
        Assert.Equal(1, ReceiveBonuses());
        ReceiveVisit();
        Recover();
        Assert.Equal(1u, FreeDraws());
        _device.Ask(new Api.Gacha.Execute.Request { GachaId = FreeDraw });
        Assert.Equal(0u, FreeDraws());
        Assert.True(RenewCode());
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
        Assert.Equal(5u, DaysOfPack());
        _device.Clock.Set(s_today.AddDays(1));
        LogIn();
        Assert.Equal(4u, DaysOfPack());
    }
}
