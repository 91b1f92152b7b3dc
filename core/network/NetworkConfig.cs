using Kelm.Core.Property;

namespace Kelm.Network;

/// <summary>How the client talks to the game server.</summary>
public sealed class NetworkConfig
{
    /// <summary>The header with the signature of a message.</summary>
    public readonly string HmacName = "Check-Hash";
    public readonly string HmacKey = BuildSettings.SignatureKey;
    public readonly string CryptoKey = BuildSettings.MessageKey;

    /// <summary>Seconds until a call counts as unanswered.</summary>
    public readonly int Timeout = 30;
    public readonly string BaseURL = BuildSettings.ServerUrl;
}
