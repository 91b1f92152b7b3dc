/*
 * Sends the tutorial's progress as a number and gets a progress number back.
 */
#nullable disable

namespace Api.Tutorial.Status;

[MessagePackObject]
public sealed class Request : Kelm.Network.Request<Request, Response>
{
    [Key(1)] public uint Progress { get; set; }
}

[MessagePackObject]
public sealed class Response : Kelm.Network.Response
{
    [Key(1)] public uint Progress { get; set; }
}
