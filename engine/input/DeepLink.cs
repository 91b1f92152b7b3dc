namespace Engine;

/// <summary>An address that the system opened with this game. On a desktop it comes as an argument.</summary>
public static class DeepLink
{
    public static readonly Subject<string> Opened = new();
}
