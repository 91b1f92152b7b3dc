using Kelm.Core.Downloader;
using Kelm.UseCase.Scenario;
using Vintrel.ADV;

namespace Kelm.ADV;

/// <summary>Plays the stories of the game. Until it can, every story is over as soon as it begins.</summary>
public sealed class ADVScenarioPlayer : IScenarioPlayer
{
    public bool IsPlaying => false;

    public Task<ADVPlayResult> PlayAsync(ScenarioPlayArgs args) => Task.FromResult(ADVPlayResult.Finish);

    [StartHook]
    static void RuntimeInitialize()
    {
        ScenarioPlayerSettings.Player = new ADVScenarioPlayer();
        ADVGlobalInitializer.InitializeFunctions += ADVCharacterResourceLoader.InitializeAsync;
        ExtraAssetDownloader.SetUpStories = static () =>
        {
            ADVAssetLoader.SetLoader(ADVAssetLoaderWrapper.Instance);
            return ADVGlobalInitializer.InitializeAsync();
        };
    }
}
