/*
 * Reports finished play guides by id; the answer adds no fields of its own.
 */
#nullable disable

namespace Api.PlayGuide.Update;

[MessagePackObject]
public sealed class Request : Kelm.Network.Request<Request, Response>
{
    [Key(1)] public uint[] FinishedPlayGuideIds { get; set; }
}

[MessagePackObject] public sealed class Response : Kelm.Network.Response;
