/*
 * Checks the server clock and the message of a request error. The test class is itself the device
 * clock: UnixTime reads the time from it, and the test moves that time by hand.
 */
using Vintrel;
using Vintrel.Network;

namespace Tests;

public sealed class UnixTimeTests : TimeProvider, IDisposable
{
    DateTimeOffset _now = DateTimeOffset.UnixEpoch.AddDays(1);

    public override DateTimeOffset GetUtcNow() => _now;

    public UnixTimeTests() => UnixTime.Device = this;

    public void Dispose()
    {
        UnixTime.Device = System;
        // Set after the device clock is back, so that later tests count on from the real time.
        UnixTime.Now = System.GetUtcNow().ToUnixTimeSeconds();
    }

    [Fact]
    public void The_servers_clock_goes_on_in_whole_seconds_and_the_same_answer_does_not_hold_it_back()
    {
        UnixTime.Now = 1000;
        _now += TimeSpan.FromSeconds(4.9);
        Assert.Equal(1004, UnixTime.Now);
        _now += TimeSpan.FromSeconds(0.1);
        // Repeating 1000 does not restart the count, so all 5.0 seconds since the first answer
        // show. The different value 1001 below does restart it.
        UnixTime.Now = 1000;
        Assert.Equal(1005, UnixTime.Now);
        UnixTime.Now = 1001;
        Assert.Equal(1001, UnixTime.Now);
        _now -= TimeSpan.FromMinutes(10);
        Assert.Equal(401, UnixTime.Now);
    }

    [Fact]
    public void A_request_error_tells_its_code_the_players_text_and_the_technical_one() =>
        Assert.Equal("[7] Please retry\ndetail", new RequestException(7, "detail", "Please retry").Message);
}
