using Kelm.ADV;
using Kelm.Core.Downloader;
using Kelm.Core.Reboot;
using Kelm.Initializer;
using Kelm.Network;
using Kelm.Presentation;
using Kelm.Scene.MyPage;
using Kelm.Scene.News;
using Kelm.UseCase;
using Kelm.UseCase.Badge;
using Kelm.UseCase.Boot;
using Kelm.UseCase.Login;
using Vintrel.ADV;
using Vintrel.Input;

namespace Tests.Home;

/// <summary>The whole game with its real content after the login of a new player, on a device of its own.</summary>
sealed class HomeStage : IDisposable
{
    readonly MockServers.Device _device = new();

    public HomeStage()
    {
        Screen.Resize(1334, 750);
        RebootApplicationHandler.Initialize(static _ => Task.CompletedTask);
        RepositoryBinder.UnbindAll();
        RepositoryInitializer.Initialize();
        PresenterLoader.Initialize();
        Request.Core.ExtraConnection = _device.Server;
        Request.Core.ResponseHandler = static async response =>
        {
            await DownloadAsync(response!);
            BadgeHelper.UpdateBadge(response!);
        };
        ADVAssetLoader.SetLoader(ADVAssetLoaderWrapper.Instance);
        ApplicationBootUseCaseFactory.Create().BootAsync().RunToEnd().Wait();
        ADVCharacterResourceLoader.InitializeAsync().RunToEnd().Wait();
        PresenterLoader.GetOrAddModuleAsync<GlobalModulesPresenter>().RunToEnd().Wait();
        UserAccountUseCaseFactory.Create().CreateAsync().RunToEnd().Wait();
        UserLoginUseCaseFactory.Create().LoginAsync().RunToEnd().Wait();
    }

    public TestClock Clock => _device.Clock;

    /// <summary>Comes home, and closes the news that a new player sees first.</summary>
    public static void GoHome()
    {
        MyPagePresenter.LoadAsync().RunToEnd().Wait();
        Until(static () => Scenes.Find("News") != null && !InputBlockController.IsBlocking);
        Stage.Tap(Find<NewsSceneView>().Object.GetComponentsBelow<ClickButton>().First(static x => x.Object.Name == "BackButton"));
        Until(static () => Scenes.Find("News") == null);
    }

    public static void Run(float seconds)
    {
        for (var i = 0; i < seconds * 60; i++) GameLoop.Step(1 / 60f);
    }

    public static T Find<T>() where T : Component =>
        Scenes.All.SelectMany(static scene => scene.Roots).Select(static root => root.GetComponentBelow<T>(inactiveToo: true)).First(static found => found != null)!;

    /// <summary>Files are read beside the frames, which takes real time.</summary>
    public static void Until(Func<bool> condition) => Wait.Until(condition).RunToEnd().Wait();

    public void Dispose()
    {
        Until(static () => !InputBlockController.IsBlocking);
        RepositoryBinder.Reset();
        RebootApplicationHandler.Reboot();
        PresenterLoader.Initialize();
        GameLoop.Start();
        Request.Core.ExtraConnection = null;
        Request.Core.ResponseHandler = null;
        Request.Core.ResetHmacKey();
        RepositoryBinder.UnbindAll();
        ExtraAssetDownloader.Destroy();
        MasterDataDownloader.Destroy();
        AssetBundleDownloader.DestroyAsync().RunToEnd();
        _device.Dispose();
    }

    static async Task DownloadAsync(Response response)
    {
        if (response is Api.User.Connect.Response connect) RevisionManagedDataDownloader.ResourceUrl = connect.ResourceUrl;
        var common = response.CommonResponse;
        var batch = await BatchDownloader.CreateAsync(
        [
            new() { Downloader = MasterDataDownloader.Instance!, Revision = common.MasterDataVersion },
            new() { Downloader = ExtraAssetDownloader.Instance!, Revision = common.ExtraResourceVersion },
            new() { Downloader = AssetBundleDownloader.Instance!, Revision = common.AssetBundleVersion },
        ]);
        if (batch != null) await batch.DownloadAsync();
    }
}
