namespace Vintrel.Helpers;

/// <summary>The platform that the servers know this client by, on every machine it runs on.</summary>
public static class OperatingSystem
{
    public const string Name = "Android";
    public const uint PlatformID = 2;
}
