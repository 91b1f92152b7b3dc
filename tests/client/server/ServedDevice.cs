using Kelm.Core.Downloader;
using Kelm.Network;

namespace Tests;

/// <summary>A fresh device with the server on it, at noon of a day in spring.</summary>
sealed class ServedDevice : IDisposable
{
    readonly SaveStore _store = new();

    public ServedDevice()
    {
        GameLoop.Start();
        Rules.Load();
        MockServer.Logic.MockDungeonCache.Reset(); // it lasts as long as the process
        MockServer.Local.NewPlayer.Make = MockServer.Logic.MockLogicUserLogin.OnLogin; // who owns all that these few rules have
        Server = new Kelm.MockServer.LocalServer(Mock, null);
    }

    public TestClock Clock { get; } = new(new(2024, 4, 10, 12, 0, 0));
    public Kelm.MockServer.MockServer Mock { get; } = new(Kelm.MockServer.MockServerType.Standalone, null);
    public IExtraConnection Server { get; set; }

    /// <summary>From now on the game's own rules hold, fetched as the game fetches them.</summary>
    public void FetchRules()
    {
        var revision = Ask(new Api.User.Connect.Request()).CommonResponse.MasterDataVersion;
        MasterDataDownloader.Initialize();
        BatchDownloader.CreateAsync([new() { Downloader = MasterDataDownloader.Instance!, Revision = revision }]).RunToEnd().Result!.DownloadAsync().RunToEnd();
    }

    /// <summary>Nothing stays but what is stored.</summary>
    public void Restart() => _store.Restart();

    /// <summary>What the server answers; fails as the call fails.</summary>
    public TResponse Ask<TRequest, TResponse>(Request<TRequest, TResponse> request) where TRequest : Request where TResponse : Response =>
        Server.ConnectAsync<TRequest, TResponse>("", (TRequest)(Request)request)!.RunToEnd().GetAwaiter().GetResult();

    public void Dispose()
    {
        MasterDataDownloader.Destroy();
        Clock.Dispose();
        _store.Dispose();
    }
}
