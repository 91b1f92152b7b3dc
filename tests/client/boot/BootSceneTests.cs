using Kelm.Network;
using Kelm.Scene.Boot;
using Tests.Frame;

namespace Tests.Boot;

public sealed class BootSceneTests : IExtraConnection, IDisposable
{
    readonly FrameStage _stage = new();

    public BootSceneTests() => Request.Core.ExtraConnection = this;

    public void Dispose() => _stage.Dispose();

    /// <summary>As a call ends that the server has told to give up.</summary>
    Task<TResponse> IExtraConnection.ConnectAsync<TRequest, TResponse>(string apiName, TRequest request) =>
        Task.FromException<TResponse>(new OperationCanceledException());

    void IExtraConnection.OverrideResponse<TResponse>(TResponse response) { }

    [Fact]
    public void A_start_that_fails_tells_the_player_and_begins_anew()
    {
        _stage.Allow("TaskCanceledException");
        Scenes.LoadAsync("Boot").Forget();
        StartedGame.Run(6);
        Assert.Equal([ProjectInitializerStrings.NetworkErrorMsg], _stage.Reboots);
    }
}
