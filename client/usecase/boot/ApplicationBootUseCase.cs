/*
 * Runs the start of the game in a fixed order: first the watchers of the use cases, then the
 * downloaders and the asset loader, then the server's addresses, and last the global assets.
 */
using Kelm.Core.AssetLoader;
using Kelm.Core.Downloader;
using Kelm.Core.Reboot;
using Kelm.UseCase.Login;

namespace Kelm.UseCase.Boot;

/// <summary>Makes the game ready for its title.</summary>
public interface IApplicationBootUseCase
{
    Task BootAsync();
}

public static class ApplicationBootUseCaseFactory
{
    public static IApplicationBootUseCase Create() => new ApplicationBootInteractor();
}

sealed class ApplicationBootInteractor : UseCaseBase, IApplicationBootUseCase
{
    public async Task BootAsync()
    {
        // Initialize runs right here; only the Dispose of its result waits for the reboot, which
        // ends the watchers.
        RebootApplicationHandler.OnReboot += UseCaseInitializer.Initialize().Dispose;

        MasterDataDownloader.Initialize();
        AssetBundleDownloader.Initialize();
        ExtraAssetDownloader.Initialize();
        DefaultAssetLoader.Initialize();
        await UserConnectUseCaseFactory.Create().ConnectAsync();
        // Comes after ConnectAsync, when the server's addresses are known.
        await GlobalAssets.Instance.InitializeAsync();
    }
}
