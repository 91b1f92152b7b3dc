using Kelm.Core.Utils;
using Vintrel;

namespace Tests;

/// <summary>The clock of the device and of the server, standing still at a Japan time until disposed.</summary>
sealed class TestClock : TimeProvider, IDisposable
{
    DateTimeOffset _now;

    public TestClock(DateTime time)
    {
        UnixTime.Device = this;
        Set(time);
    }

    public override DateTimeOffset GetUtcNow() => _now;

    public void Set(DateTime time)
    {
        _now = DateTimeOffset.FromUnixTimeSeconds(TimeUtility.ToUnixTime(time));
        UnixTime.Now = 0; // so that the same time counts anew
        UnixTime.Now = _now.ToUnixTimeSeconds();
    }

    public void Dispose()
    {
        UnixTime.Device = System;
        UnixTime.Now = System.GetUtcNow().ToUnixTimeSeconds();
    }
}
