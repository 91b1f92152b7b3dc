/*
 * Message pair that loads three lists of notices in one call. The request holds an index for each
 * list, in the same key order as the lists in the answer, so each can advance on its own.
 */
#nullable disable

namespace Api.Information.Top;

[MessagePackObject]
public sealed class Request : Kelm.Network.Request<Request, Response>
{
    [Key(1)] public int NormalInformationIndex { get; set; }
    [Key(2)] public int CampaignInformationIndex { get; set; }
    [Key(3)] public int BugInformationIndex { get; set; }
}

[MessagePackObject]
public sealed class Response : Kelm.Network.Response
{
    [Key(1)] public Information[] NormalInformation { get; set; }
    [Key(2)] public Information[] CampaignInformation { get; set; }
    [Key(3)] public Information[] BugInformation { get; set; }
}

/// <summary>
/// Not interchangeable with Api.Mypage.Information: both have the key in slot 0, but slot 2 is a
/// string here and a long there.
/// </summary>
[MessagePackObject]
public sealed class Information
{
    [Key(0)] public string InformationKey { get; set; }
    [Key(1)] public InformationType InformationType { get; set; }
    [Key(2)] public string Title { get; set; }
    [Key(3)] public long PublishAt { get; set; }
    [Key(4)] public bool IsShowOnFaq { get; set; }
}
