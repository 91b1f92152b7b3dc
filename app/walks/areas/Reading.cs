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
    const int FramesPerTap = 9;

    /// <summary><c>story main/1001</c> plays a story over the present screen, and goes on when it can be read.</summary>
    [WalkCommand("story")]
    static Task Play(WalkLine line)
    {
        var file = line.Word(0);
        ScenarioPlayUseCaseFactory.Create(ScenarioMaster.Table.All.FirstOrDefault(story => story.FileName == file) ?? new ScenarioMaster(file)).PlayAsync().Forget();
        return Expectation.Until(static () => ADVInstanceManager.Current != null && !InputBlockController.IsBlocking, $"the story {file} to begin");
    }

    /// <summary>
    /// <c>read</c> taps on until a choice stands there or the story is over; <c>read 31</c> until line 31 of its file has begun, which
    /// must take some time.
    /// </summary>
    [WalkCommand("read")]
    static async Task Read(WalkLine line)
    {
        int? until = line.Words.Count > 0 ? (int)line.Whole(0) : null;
        var start = Time.Now;
        for (var frame = 1; until is { } wanted ? LastLine != wanted : !IsAtRest(); frame++)
        {
            if (Time.Now - start > Patience || until != null && IsAtRest()) throw line.Wrong($"the story stands still at {ADVInstanceManager.Current?.Provider.LastCommand?.Place}");
            if (frame % FramesPerTap == 0) Touches.Press(Place);
            else if (frame % FramesPerTap == 2) Touches.Release(Place);
            await Wait.NextFrame();
        }
        Touches.Release(Place);
    }

    static Vector2 Place => new(Screen.Width / 2f, Screen.Height * 0.8f);
    static int? LastLine => ADVInstanceManager.Current?.Provider.LastCommand?.Place.Line;
    static bool IsAtRest() => ADVInstanceManager.IsReady || ADVInstanceManager.Current?.Provider.LastCommand is ADVCommandSetSelect;
}
