namespace Kelm.Core.Downloader;

/// <summary>
/// The keys of what the resource server serves, one for each download region: 32 characters of Base64, so AES-192.
/// This is their one place. The packing tool encrypts with them and the client decrypts with them, so a change here packs
/// everything anew. They keep the files from being read by chance; whoever holds the program holds them too.
/// </summary>
public static class ContentKeys
{
    public const string AssetPackages = "+heCyPADOEiluXqYjFFcvN7QvYOZcgXM";
    public const string MasterData = "3psNabOMoOImW85GioJo3rnWkBjxe6Ya";
    public const string ExtraAssets = "ZCJ7lLKH4ClZ7unIo5wqclytKcXvZnGY";
}
