namespace Vintrel;

/// <summary>The game server's clock in whole seconds since 1970. The device's own clock until the server's first answer.</summary>
public static class UnixTime
{
    static DateTime savedLocalTime = DateTime.UnixEpoch;
    static long savedUnixTime;

    public static long Now
    {
        get => savedUnixTime + (long)(DateTime.UtcNow - savedLocalTime).TotalSeconds;
        set
        {
            if (value == savedUnixTime)
                return;
            savedLocalTime = DateTime.UtcNow;
            savedUnixTime = value;
        }
    }
}
