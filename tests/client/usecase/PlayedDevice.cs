using Kelm.Core.Downloader;
using Kelm.Core.Reboot;
using Kelm.Core.UI.Popup;
using Kelm.Initializer;
using Kelm.MockServer;
using Kelm.Network;
using Kelm.UseCase;
using Kelm.UseCase.Badge;
using Kelm.UseCase.Login;
using Kelm.UseCase.Mission;

namespace Tests.UseCases;

/// <summary>The game without its screens, on a fresh device with the server on it.</summary>
sealed class PlayedDevice : IDisposable, IExtraConnection
{
    readonly MockServers.Device _device = new();
    readonly ILogHandler _log = Log.Handler;

    public PlayedDevice()
    {
        _ = new PopupStage();
        RebootApplicationHandler.Initialize(static _ => Task.CompletedTask);
        RepositoryBinder.UnbindAll();
        RepositoryInitializer.Initialize();
        Request.Core.ExtraConnection = this;
        Request.Core.ResponseHandler = static response =>
        {
            BadgeHelper.UpdateBadge(response!);
            if (response!.CommonResponse?.CommonGameStatus?.MissionUpdates is { Length: > 0 } updates) MissionUpdateDataUseCaseFactory.Create().UpdateRepository(updates);
            return Task.CompletedTask;
        };
    }

    public TestClock Clock => _device.Clock;

    /// <summary>What was asked of the server.</summary>
    public List<Request> Calls { get; } = [];

    /// <summary>Answers in the server's place, or fails as a lost connection does. Null leaves the call to the server.</summary>
    public Func<Request, Response?> Answer { get; set; } = static _ => null;

    /// <summary>The program ends and begins anew. Nothing stays but what is stored.</summary>
    public void Restart()
    {
        ReturnToTitle();
        _device.Restart();
    }

    public static void LogIn() => GameLoop.Run(UserLoginUseCaseFactory.Create().LoginAsync());

    /// <summary>As the game does it when it can't go on.</summary>
    public static void ReturnToTitle()
    {
        RepositoryBinder.Reset();
        RebootApplicationHandler.Reboot();
    }

    public Task<TResponse>? ConnectAsync<TRequest, TResponse>(string apiName, TRequest request) where TRequest : Request where TResponse : Response
    {
        Calls.Add(request);
        return Answer(request) is { } answer ? Task.FromResult((TResponse)answer) : _device.Server.ConnectAsync<TRequest, TResponse>(apiName, request);
    }

    public void OverrideResponse<TResponse>(TResponse response) where TResponse : Response { }

    public void Dispose()
    {
        ReturnToTitle();
        MasterDataDownloader.Destroy();
        ExtraAssetDownloader.Destroy();
        GameLoop.Run(AssetBundleDownloader.DestroyAsync());
        Request.Core.ExtraConnection = null;
        Request.Core.ResponseHandler = null;
        Request.Core.ResetHmacKey();
        RepositoryBinder.UnbindAll();
        PopupCreator.OnShowTask = null;
        Log.Handler = _log;
        _device.Dispose();
    }
}
