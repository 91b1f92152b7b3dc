using Kelm.Core.Reboot;
using Kelm.Network;
using Kelm.Scene.Boot;
using Tests.Frame;

namespace Tests.Boot;

public sealed class BootSceneTests : IExtraConnection, IDisposable
{
    readonly FrameStage _stage = new();
    readonly ILogHandler _log = Log.Handler;
    readonly List<string> _reboots = [];

    public BootSceneTests()
    {
        Request.Core.ExtraConnection = this;
        RebootApplicationHandler.Initialize(exception =>
        {
            _reboots.Add(exception.Message);
            return Task.CompletedTask;
        });
    }

    public void Dispose()
    {
        Request.Core.ExtraConnection = null;
        RebootApplicationHandler.Initialize(static _ => Task.CompletedTask);
        Log.Handler = _log;
        _stage.Dispose();
    }

    /// <summary>As a call ends that the server has told to give up.</summary>
    Task<TResponse> IExtraConnection.ConnectAsync<TRequest, TResponse>(string apiName, TRequest request) =>
        Task.FromException<TResponse>(new OperationCanceledException());

    void IExtraConnection.OverrideResponse<TResponse>(TResponse response) { }

    [Fact]
    public void A_start_that_fails_tells_the_player_and_begins_anew()
    {
        Scenes.LoadAsync("Boot").Forget();
        FrameStage.Run(6);
        Assert.Equal([ProjectInitializerStrings.NetworkErrorMsg], _reboots);
    }
}
