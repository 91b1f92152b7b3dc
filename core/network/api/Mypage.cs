/*
 * Message pair that fills the home screen in one call: player status and currency, banners,
 * scenarios to play, notices and events. The request has no arguments, and the lists are
 * independent of one another.
 */
#nullable disable

namespace Api.Mypage;

[MessagePackObject] public sealed class Request : Kelm.Network.Request<Request, Response>;

[MessagePackObject]
public sealed class Response : Kelm.Network.Response
{
    [Key(1)] public UserStatus UserStatus { get; set; }
    [Key(2)] public UserCurrency UserCurrency { get; set; }
    [Key(3)] public MenuBanner[] MenuBannerList { get; set; }
    [Key(4)] public ScenarioForcePlayData[] ForcePlayScenarios { get; set; }
    [Key(5)] public uint[] GachaList { get; set; }
    /// <summary>
    /// Means the class declared below: the enclosing namespace is searched before Api, where
    /// Information is a namespace.
    /// </summary>
    [Key(6)] public Information[] InformationList { get; set; }
    /// <summary>
    /// Still decoded as a string array, whatever its name says. Keep key 7 out of other use, and
    /// leave keys 8 and 9 as they are.
    /// </summary>
    [Key(7)] public string[] __Unused1 { get; set; }
    [Key(8)] public uint[] PanelMissionGroupIds { get; set; }
    [Key(9)] public UserEventInfo[] UserEventInfo { get; set; }
}

[MessagePackObject]
public sealed class Information
{
    [Key(0)] public string InformationKey { get; set; }
    [Key(1)] public ForceInformationTiming __Unused1 { get; set; }
    [Key(2)] public long ShowStartAt { get; set; }
}

/// <summary>
/// Position, category and resource type arrive as plain numbers, so the reader casts them to their
/// enums. A cast does not check that the value is a declared member, so handle unknown numbers. One
/// banner can list several positions.
/// </summary>
[MessagePackObject]
public sealed class MenuBanner
{
    [Key(0)] public uint Id { get; set; }
    /// <summary>BannerPosition values.</summary>
    [Key(1)] public uint[] Positions { get; set; }
    /// <summary>A BannerCategory.</summary>
    [Key(2)] public uint Category { get; set; }
    /// <summary>A BannerResourceType.</summary>
    [Key(3)] public uint ResourceType { get; set; }
    [Key(4)] public string ResourceName { get; set; }
    [Key(5)] public string BannerText { get; set; }
    /// <summary>The inner link behind the banner.</summary>
    [Key(6)] public string Action { get; set; }
    [Key(7)] public uint EventId { get; set; }
}
