/*
 * Checks that a request derives its API path from its namespace, without the leading Api, in lower
 * case and joined by slashes. The test class installs itself as the extra connection of the shared
 * Request.Core, so ConnectAsync ends in its stub, which records the path and returns an empty
 * response.
 */
using Kelm.Network;

namespace Tests;

public sealed class RequestTests : IExtraConnection, IDisposable
{
    readonly List<string> _paths = [];

    public RequestTests() => Request.Core.ExtraConnection = this;

    /// <summary>
    /// Request.Core is shared, so a connection left behind would also catch requests of later
    /// tests.
    /// </summary>
    public void Dispose() => Request.Core.ExtraConnection = null;

    Task<TResponse> IExtraConnection.ConnectAsync<TRequest, TResponse>(string apiName, TRequest request)
    {
        _paths.Add(apiName);
        return Task.FromResult(Activator.CreateInstance<TResponse>());
    }

    void IExtraConnection.OverrideResponse<TResponse>(TResponse response) { }

    [Fact]
    public async Task A_request_goes_to_the_path_that_its_namespace_tells()
    {
        Api.Quest.MockBattle.Start.Response start = await new Api.Quest.MockBattle.Start.Request().ConnectAsync();
        Assert.Null(start.Waves);
        await new Api.Mypage.Request().ConnectAsync();
        Assert.Equal(["quest/mockbattle/start", "mypage"], _paths);
    }
}
