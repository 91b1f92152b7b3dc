/*
 * Checks how ReactiveUserStatusModel lets stamina recover between two answers of the server.
 * Receive plays such an answer, with the next point due a number of seconds from noon. The wall
 * clock and the game loop are separate here, so a test that lets time pass moves both.
 */
using Kelm.Core.Utils;
using Kelm.UseCase.UserStatus;

namespace Tests;

public sealed class StaminaTests : IDisposable
{
    const uint SecondPerRecover = 300;
    static readonly DateTime s_noon = new(2024, 4, 10, 12, 0, 0);

    readonly TestClock _clock = new(s_noon);
    readonly ReactiveUserStatusModel _status = new();
    readonly List<uint?> _seen = [];

    public StaminaTests()
    {
        GameLoop.Start();
        Master.MasterRows.Load(Master.MasterRows.Row<UserLevelMaster>(new { Level = 1 }));
        // Subscribed before the first answer, so the list holds each value from then on.
        _status.Stamina.Changes.Subscribe(stamina => _seen.Add(stamina?.Current));
    }

    public void Dispose() => _clock.Dispose();

    Stamina Receive(uint current, int nextRecoverIn, uint secondPerRecover = SecondPerRecover)
    {
        var stamina = new Stamina
        {
            Current = current, Max = 20, SecondPerRecover = secondPerRecover, NextRecoverAt = TimeUtility.ToUnixTime(s_noon) + nextRecoverIn,
        };
        _status.InternalUpdate(new UserStatus { LevelAndExp = new() { Level = 1 }, Stamina = stamina });
        return stamina;
    }

    [Theory]
    [InlineData(299, 1)]
    [InlineData(450, 2)]
    [InlineData(750, 3)]
    [InlineData(1000, 4)]
    [InlineData(-86400, 0)] // the clock was set back
    [InlineData(1_000_000, 15)]
    public void What_came_back_while_nobody_looked_is_there_at_once(int late, uint points)
    {
        // A point due 450 seconds ago brings that one and one more for the full 300 since, so 2.
        // The last case is capped at 15, because 5 + 15 reaches the maximum of 20.
        var stamina = Receive(5, -late);
        GameLoop.Step(late < 0 ? SecondPerRecover : 0);
        Assert.Equal((5 + points, TimeUtility.ToUnixTime(s_noon) - late + points * SecondPerRecover), (stamina.Current, stamina.NextRecoverAt));
    }

    [Fact]
    public void Stamina_climbs_to_its_maximum_and_stays_there()
    {
        Receive(18, 10);
        GameLoop.Step(9);
        Assert.Equal([18u], _seen);
        for (var seconds = 10; seconds < 2000; seconds += 300)
        {
            _clock.Set(s_noon.AddSeconds(seconds));
            GameLoop.Step(seconds == 10 ? 1 : 300);
        }
        Assert.Equal([18u, 19u, 20u], _seen);
    }

    [Fact]
    public void Only_the_newest_answer_of_the_server_recovers()
    {
        var old = Receive(5, 10);
        Receive(7, 10);
        _clock.Set(s_noon.AddSeconds(11));
        GameLoop.Step(11);
        // The second answer must stop the recovery of the first, whose object stays at 5.
        Assert.Equal((5u, 8u), (old.Current, _status.Stamina.Value!.Current));
        // An interval of 0 means no recovery, even with a point overdue.
        Receive(7, -10, secondPerRecover: 0);
        GameLoop.Step(1000);
        Assert.Equal(7u, _status.Stamina.Value.Current);
    }
}
