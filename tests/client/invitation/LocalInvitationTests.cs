/*
 * Checks the friend invitation campaign against the local server through a ServedDevice. The
 * constructor fetches the rules and logs a player in; the tests then look at the campaign,
 * register codes and count what arrives in the present box. A refused code surfaces as a
 * RequestException.
 */
using Kelm.Network;
using Vintrel.Network;

namespace Tests;

public sealed class LocalInvitationTests : IDisposable
{
    readonly ServedDevice _device = new();

    public LocalInvitationTests()
    {
        _device.FetchRules();
        _device.Ask(new Api.User.Login.Request());
    }

    public void Dispose() => _device.Dispose();

    Api.FriendInvitation.Top.Response Look() => _device.Ask(new Api.FriendInvitation.Top.Request { CampaignId = 1 });

    Response Register(string code) => _device.Ask(new Api.FriendInvitation.SerialCode.Register.Request { CampaignId = 1, SerialCode = code });

    /// <summary>
    /// Picks the invitation's presents by the word 招待 in their message and gives their amounts in
    /// the order of the box.
    /// </summary>
    uint[] Crystals() =>
        [.. _device.Ask(new Api.Present.Top.Request()).PresentRewards
            .Where(static present => present.Message.Contains("招待"))
            .Select(static present => present.RewardData.RewardNum)];

    [Fact]
    public void The_narrators_code_works_once_and_its_rewards_lie_in_the_box()
    {
        Assert.True(Look() is { IsAbleToRegistration: true, IsRegister: false, MissionList: [{ ClearUserCount: 0 }, _, _] });
        Assert.Throws<RequestException>(() => Register("MAKUAKE7"));
        Assert.Empty(Crystals());
        // Small letters and a trailing space are accepted, so the code is tidied before it is
        // compared.
        Register("makuake8 ");
        Assert.Equal([300u, 100u], Crystals());
        Assert.True(Look() is { IsAbleToRegistration: false, IsRegister: true, MissionList: [{ ClearUserCount: 1 }, { ClearUserCount: 0 }, _] });
        Assert.Throws<RequestException>(() => Register("MAKUAKE8"));
        // Another visit home must not pay the rewards a second time.
        _device.Ask(new Api.Mypage.Request());
        Assert.Equal([300u, 100u], Crystals());
    }

    [Fact]
    public void A_friends_code_works_as_well_and_the_players_own_does_not()
    {
        var friends = Look().SerialCode;
        // Deleting the account and logging in again makes a second player, to whom the code
        // remembered above belongs to somebody else.
        _device.Ask(new Api.User.Delete.Request());
        _device.Clock.Set(new(2024, 4, 10, 12, 0, 1));
        _device.Ask(new Api.User.Login.Request());
        Assert.Throws<RequestException>(() => Register(Look().SerialCode));
        // Codes of players are plain numbers, and the neighbour of a valid one is refused.
        Assert.Throws<RequestException>(() => Register($"{ulong.Parse(friends) + 1}"));
        Register(friends);
        Assert.Equal([300u, 100u], Crystals());
    }

    [Fact]
    public void Who_has_played_for_more_than_a_year_is_no_newcomer()
    {
        // The limit falls between 11:00 and 13:00 on this day, so it is measured by the hour and
        // not by the date.
        _device.Clock.Set(new(2025, 4, 10, 11, 0, 0));
        Assert.True(Look().IsAbleToRegistration);
        _device.Clock.Set(new(2025, 4, 10, 13, 0, 0));
        Assert.False(Look().IsAbleToRegistration);
        Assert.Throws<RequestException>(() => Register("MAKUAKE8"));
    }
}
