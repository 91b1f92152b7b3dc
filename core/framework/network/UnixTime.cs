namespace Vintrel;

/// <summary>The server's clock in Unix seconds. Between two answers of the server the device's clock carries it on.</summary>
public static class UnixTime
{
    static DateTimeOffset s_savedLocalTime = DateTimeOffset.UnixEpoch;
    static long s_savedUnixTime;

    /// <summary>The device's clock.</summary>
    public static TimeProvider Device { get; set; } = TimeProvider.System;

    public static long Now
    {
        get => s_savedUnixTime + (long)(Device.GetUtcNow() - s_savedLocalTime).TotalSeconds;
        set
        {
            // Answers within one second repeat the same time; taking each anew would hold the clock back.
            if (value == s_savedUnixTime) return;
            s_savedLocalTime = Device.GetUtcNow();
            s_savedUnixTime = value;
        }
    }
}
