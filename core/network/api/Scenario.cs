/*
 * Records a read scenario, changed flags or both in one request; the answer only tells whether it
 * succeeded and returns no flags.
 */
#nullable disable

namespace Api.Scenario.Record.Read;

[MessagePackObject]
public sealed class Request : Kelm.Network.Request<Request, Response>
{
    /// <summary>0 when only flags are saved.</summary>
    [Key(1)] public uint ScenarioId { get; set; }
    [Key(2)] public long ReadTime { get; set; }
    [Key(3)] public ScenarioFlag[] UpdateFlags { get; set; }
}

[MessagePackObject]
public sealed class Response : Kelm.Network.Response
{
    [Key(1)] public bool IsSuccess { get; set; }
}
