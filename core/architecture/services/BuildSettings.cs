namespace Kelm.Core.Property;

/// <summary>
/// Where this build finds its servers, and the keys it shares with them. This is their one place: the client, the packing tool
/// and the tests read them here. Whoever holds the program holds the keys too; they keep what travels from being read or
/// changed by chance. Never log them.
/// </summary>
public static class BuildSettings
{
    /// <summary>Answers the first call, which names the server for all others.</summary>
    public const string ServerUrl = "https://api.kelm.example/api";

    /// <summary>Where a message to friends is begun, by service; the text is added as "?text=". Without a page it is copied.</summary>
    public static readonly string TwitterShareUrl = "", LineShareUrl = "";

    /// <summary>Encrypts what is sent to the game server and what it answers. Base64 of 32 bytes.</summary>
    public const string MessageKey = "ReFn2wLNhx0rW2vPVkbuDRh0k6rJtCtWeopin330p9I=";

    /// <summary>Signs messages until the account has a key of its own. Base64 of 32 bytes.</summary>
    public const string SignatureKey = "agNQkdgtkY9XkfPAspFc9AcgR5TC01MJOdHcGVZkEEM=";

    /// <summary>Encrypts what the player's device keeps. Base64 of 16 bytes. With another one stored data can't be read any more.</summary>
    public const string SaveDataKey = "0uXo8w8c7sK4AtllnPMbKQ==";

    // What the resource server serves, one key for each download region: 32 characters of Base64, so AES-192. Changing one
    // packs its region anew.
    public const string AssetPackageKey = "+heCyPADOEiluXqYjFFcvN7QvYOZcgXM";
    public const string MasterDataKey = "3psNabOMoOImW85GioJo3rnWkBjxe6Ya";
    public const string ExtraAssetKey = "ZCJ7lLKH4ClZ7unIo5wqclytKcXvZnGY";

    // The game's names at the services that a build for phones brings along.
    public const string PushApplicationId = "efa6d541-ed32-4c81-9d0e-d59aa26031c6";
    public const string AttributionAppToken = "m3z9xuxgm86y";
}
