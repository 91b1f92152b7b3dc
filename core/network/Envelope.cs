#nullable disable

namespace Kelm.Network;

/// <summary>Stands first in every request.</summary>
[MessagePackObject]
public sealed class CommonRequest
{
    /// <summary>0 until the login.</summary>
    [Key(0)] public ulong UserId { get; set; }
    [Key(1)] public string ApplicationVersion { get; set; }
    [Key(2)] public uint MasterDataVersion { get; set; }
    [Key(3)] public long UnixTime { get; set; }
    [Key(4)] public OS OS { get; set; }
    /// <summary>Nothing sets it.</summary>
    [Key(5)] public int ClientFlags { get; set; }
}

/// <summary>Stands first in every response.</summary>
[MessagePackObject]
public sealed class CommonResponse
{
    [Key(0)] public long UnixTime { get; set; }
    [Key(1)] public uint MasterDataVersion { get; set; }
    [Key(2)] public uint AssetBundleVersion { get; set; }
    [Key(3)] public uint ExtraResourceVersion { get; set; }
    [Key(4)] public UserGameStatus CommonGameStatus { get; set; }
}

/// <summary>What the server answers instead when a call fails.</summary>
[MessagePackObject]
public sealed class ErrorResponse
{
    /// <summary>An <see cref="ErrorCode"/>.</summary>
    [Key(0)] public uint Code { get; set; }
    [Key(1)] public string Message { get; set; }
    [Key(2)] public CommonResponse Common { get; set; }
    [Key(3)] public string ToUrl { get; set; }
    /// <summary>The text for the player.</summary>
    [Key(4)] public string DisplayMessage { get; set; }
}
