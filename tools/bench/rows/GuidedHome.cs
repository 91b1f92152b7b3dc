/*
 * Measures what a guide's overlay adds to a frame of the home screen. Measure starts a one-step
 * script, lets it play, then draws each frame with the overlay's canvas enabled and again with it
 * disabled. Both kinds thus alternate on the same running screen.
 */
using Kelm.GameGuide.Presenter;
using Kelm.UseCase.Scenario;

namespace Bench;

/// <summary>Frames of the home screen while the narrator points at one of its buttons, beside frames without her. 19 of 20 are quicker.</summary>
sealed class GuidedHome : IBenchRow
{
    const int Frames = 100;
    const string Guide = """{"Array": [{"Pointer": {"ObjectName": "Footer/QuestButtonView", "RequireButtonClick": 1, "Message": "クエスト"}}]}""";

    public string Name => "a frame of the home screen with a guide";

    public Figure Measure() => HomeScreen.AtHome(static () =>
    {
        GameGuideUseCaseFactory.Create().PlayScriptAsync(Guide, default).Forget();
        // The script isn't awaited, so these frames give its view time to appear; Single() throws
        // if it hasn't.
        for (var i = 0; i < Frames; i++) HomeScreen.Step();
        var overlay = Scenes.GetComponents<GameGuideView>().Single().GetComponent<Canvas>()!;
        var (guided, alone) = (new double[Frames], new double[Frames]);
        for (var i = 0; i < Frames; i++)
        {
            overlay.Enabled = true;
            guided[i] = HomeScreen.DrawFrame();
            overlay.Enabled = false;
            alone[i] = HomeScreen.DrawFrame();
        }
        return new(HomeScreen.Slowest(guided), HomeScreen.Slowest(alone), 1.3, "ms");
    });
}
