/*
 * Fixed table of development servers, filled by the static initializer; since the constructor is
 * private, other code picks an entry from the table and cannot build one, apart from
 * default(ServerInfo), whose strings are null.
 */
namespace Kelm.Network;

/// <summary>A server for development.</summary>
public readonly struct ServerInfo
{
    public static readonly ServerInfo[] Array =
    [
        new("DEV001", "開発環境", "https://dev001.kelm.example"),
        new("STG001", "Stage環境", "https://stg001.kelm.example"),
        new("INSP001", "申請環境", "https://insp001.kelm.example"),
        new("REP001", "レプリカ環境", "https://rep001.kelm.example"),
    ];

    ServerInfo(string serverId, string displayName, string initUrl) =>
        (ServerId, DisplayName, InitUrl) = (serverId, displayName, initUrl);

    public string ServerId { get; }
    public string DisplayName { get; }
    public string InitUrl { get; }
}
