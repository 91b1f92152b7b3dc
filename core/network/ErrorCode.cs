namespace Kelm.Network;

public enum ErrorCode
{
    TimeOut = 0,
    InvalidRequestHash = 1,
    CommonServerError = 2,
    RequireReboot = 3,
    /// <summary>The client's clock is off: the call goes out again with the right time.</summary>
    TimeLag = 4,
    Cancel = 5,
    RequireRetry = 6,
    RequireAppUpdate = 7,
    RequireResourceUpdate = 8,
    /// <summary>Also any failure inside the client; its handler serves every code without one.</summary>
    UnknownError = 100,
    InvalidResponseHash = 101,
}
