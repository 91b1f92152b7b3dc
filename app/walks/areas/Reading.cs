using System.Numerics;
using Kelm.ADV;
using Kelm.UseCase.Scenario;
using Vintrel.ADV;
using Vintrel.Input;
using Walking;

namespace App;

static class Reading
{
    const double Patience = 600; // seconds of game time for a whole story

    /// <summary><c>story main/1001</c> plays a story over the present screen, and goes on when it can be read.</summary>
    [WalkCommand("story")]
    static Task Play(WalkLine line)
    {
        var file = line.Word(0);
        ScenarioPlayUseCaseFactory.Create(ScenarioMaster.Table.All.FirstOrDefault(story => story.FileName == file) ?? new ScenarioMaster(file)).PlayAsync().Forget();
        return Expectation.Until(static () => ADVInstanceManager.Current != null && !InputBlockController.IsBlocking, $"the story {file} to begin");
    }

    /// <summary><c>read</c> taps on until a choice stands there or the story is over.</summary>
    [WalkCommand("read")]
    static async Task Read(WalkLine line)
    {
        var end = Time.Now + Patience;
        while (!IsAtRest())
        {
            if (Time.Now > end) throw line.Wrong($"the story does not come to an end: {ADVInstanceManager.Current?.Provider.LastCommand?.Place}");
            var place = new Vector2(Screen.Width / 2f, Screen.Height * 0.8f);
            Touches.Press(place);
            await Wait.Seconds(0.05, unscaled: true);
            Touches.Release(place);
            await Wait.Seconds(0.1, unscaled: true);
        }
    }

    static bool IsAtRest() => ADVInstanceManager.IsReady || ADVInstanceManager.Current?.Provider.LastCommand is ADVCommandSetSelect;
}
