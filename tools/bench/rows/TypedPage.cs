using Kelm.ADV;
using Kelm.UseCase.Scenario;
using Vintrel.ADV;

namespace Bench;

/// <summary>A story while its text is typed, with three figures, over the home screen; beside the home screen alone. Half of all frames are
/// quicker than what is told.</summary>
sealed class TypedPage : IBenchRow, IADVAssetLoader
{
    const int Frames = 100;

    public string Name => "a frame of a story that types";

    public Figure Measure() => HomeScreen.AtHome(() =>
    {
        ADVScenarioPlayer.AssetLoaderGetter += () => this;
        ScenarioPlayUseCaseFactory.Create(new ScenarioMaster("bench")).PlayAsync().Forget();
        while (ADVInstanceManager.Current?.Provider.LastCommand is not ADVCommandMessage) HomeScreen.DrawFrame();
        for (var i = 0; i < 60; i++) HomeScreen.DrawFrame(); // the window has come
        var status = ADVInstanceManager.Current.Provider.Status;
        var seen = ADVInstanceManager.Current.Object.GetComponentBelow<CanvasGroup>()!;
        var (story, home) = (new double[Frames], new double[Frames]);
        for (var i = 0; i < Frames; i++)
        {
            home[i] = Draw(0);
            story[i] = Draw(1);
        }
        status.SkipMode.Set(true);
        while (!ADVInstanceManager.IsReady) HomeScreen.DrawFrame();
        return new(story.Order().ElementAt(Frames / 2), home.Order().ElementAt(Frames / 2), 1.5, "ms");

        double Draw(float alpha)
        {
            seen.Alpha = alpha;
            for (var i = 0; i < 3; i++) HomeScreen.DrawFrame(); // what it covers goes, or comes back
            return HomeScreen.DrawFrame();
        }
    });

    public Task<T?> LoadAsync<T>(string path) where T : class => path.EndsWith("bench.txt", StringComparison.Ordinal)
        ? Task.FromResult("{ Main\n［背景：市場］\n［話者：カガリ＆ミオ＆ヒナタ］\n" + string.Join('\n', Enumerable.Repeat(new string('あ', 28), 12)) + "\n}" as T)
        : ADVAssetLoaderWrapper.Instance.LoadAsync<T>(path);
}
