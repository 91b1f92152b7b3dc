using Kelm.MockServer;

namespace Kelm.Network;

/// <summary>The dungeon is played on the device even when a real server answers everything else.</summary>
public abstract class MockApiDungeonBase<TRequest, TResponse> : MockApiBase<TRequest, TResponse>
    where TRequest : Request where TResponse : Response
{
    public override MockServerType TargetServerType => MockServerType.Develop;
}
