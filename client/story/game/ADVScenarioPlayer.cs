using Kelm.Core.Downloader;
using Vintrel.ADV;

namespace Kelm.ADV;

/// <summary>Plays the stories of the game.</summary>
public sealed class ADVScenarioPlayer
{
    [StartHook]
    static void RuntimeInitialize()
    {
        ADVGlobalInitializer.InitializeFunctions += ADVCharacterResourceLoader.InitializeAsync;
        ExtraAssetDownloader.SetUpStories = static () =>
        {
            ADVAssetLoader.SetLoader(ADVAssetLoaderWrapper.Instance);
            return ADVGlobalInitializer.InitializeAsync();
        };
    }
}
