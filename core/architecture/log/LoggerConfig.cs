/// <summary>What the developers want to read.</summary>
public static class LoggerConfig
{
    public static bool ShowVerboseLog { get; set; }
}
