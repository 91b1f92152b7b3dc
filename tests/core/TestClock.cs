using Kelm.Core.Utils;
using Vintrel;

namespace Tests;

/// <summary>The server's clock, standing still at a Japan time until disposed.</summary>
sealed class TestClock : TimeProvider, IDisposable
{
    static readonly DateTimeOffset s_now = DateTimeOffset.UnixEpoch;

    public TestClock(DateTime time)
    {
        UnixTime.Device = this;
        Set(time);
    }

    public override DateTimeOffset GetUtcNow() => s_now;

    public void Set(DateTime time)
    {
        UnixTime.Now = 0; // so that the same time counts anew
        UnixTime.Now = TimeUtility.ToUnixTime(time);
    }

    public void Dispose()
    {
        UnixTime.Device = System;
        UnixTime.Now = System.GetUtcNow().ToUnixTimeSeconds();
    }
}
