namespace Vintrel.Helpers;

public static class Storage
{
    /// <summary>What the player may still fill of the disk that holds a folder.</summary>
    public static long GetFreeBytes(string rootPath) => new DriveInfo(rootPath).AvailableFreeSpace;
}
