/*
 * Covers the two ends of a boot: a start whose requests fail, and a reset to the title while old
 * objects still run. The class is the connection for requests itself and makes each call fail as
 * cancelled.
 */
using Kelm.Network;
using Kelm.Scene.Boot;
using Kelm.Shared.Master;
using Tests.Master;

namespace Tests;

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
        // Exactly one reboot with the network message is expected; a second report of the same
        // failure would break this.
        Assert.Equal([ProjectInitializerStrings.NetworkErrorMsg], _stage.Reboots);
    }

    sealed class Restless : Component
    {
        /// <summary>
        /// Reads the master data in each frame, so a reset that drops it before the old objects are
        /// gone is caught in the act.
        /// </summary>
        protected override void OnUpdate() => _ = MasterDatabase.Loaded;
    }

    [Fact]
    public void The_rules_stay_as_long_as_the_old_screens_move()
    {
        MasterRows.Load(MasterRows.Row<CardMaster>(new { Id = 1 }));
        new SceneObject("old").AddComponent<Restless>();
        // Scenes load empty, which leaves only the reset itself under test.
        Scenes.Source = static _ => [];
        GameLoop.Run(ProjectInitializer.ResetToTitleAsync(new("")));
        Assert.Null(MasterDatabase.Current);
    }
}
