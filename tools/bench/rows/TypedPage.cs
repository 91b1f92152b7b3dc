using Kelm.ADV;
using Kelm.UseCase.Scenario;
using Vintrel.ADV;

namespace Bench;

/// <summary>A story while its text is typed, with three figures, over the home screen; beside the home screen alone. Half of all frames are
/// quicker than what is told.</summary>
sealed class TypedPage : IBenchRow, IADVAssetLoader
{
    const int Frames = 100, Lines = 3; // a full page types for longer than that

    public string Name => "a frame of a story that types";

    public Figure Measure() => HomeScreen.AtHome(() =>
    {
        var home = Draw();
        ADVScenarioPlayer.AssetLoaderGetter += () => this;
        ScenarioPlayUseCaseFactory.Create(new ScenarioMaster("bench")).PlayAsync().Forget();
        while (ADVInstanceManager.Current?.Provider.LastCommand is not ADVCommandMessage) HomeScreen.DrawFrame();
        for (var i = 0; i < 60; i++) HomeScreen.DrawFrame(); // the window has come
        return new(Draw(), home, 1.5, "ms");
    });

    static double Draw() => Enumerable.Range(0, Frames).Select(static _ => HomeScreen.DrawFrame()).Order().ElementAt(Frames / 2);

    public Task<T?> LoadAsync<T>(string path) where T : class => path.EndsWith("bench.txt", StringComparison.Ordinal)
        ? Task.FromResult("{ Main\n［背景：市場］\n［話者：カガリ＆ミオ＆ヒナタ］\n" + string.Join('\n', Enumerable.Repeat(new string('あ', 28), Lines)) + "\n}" as T)
        : ADVAssetLoaderWrapper.Instance.LoadAsync<T>(path);
}
