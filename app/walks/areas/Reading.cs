using System.Numerics;
using Kelm.ADV;
using Kelm.MasterData.Extensions;
using Kelm.UseCase.Scenario;
using Vintrel.ADV;
using Vintrel.Input;
using Walking;

namespace App;

static class Reading
{
    const double Patience = 600; // seconds of game time for a whole story
    const int FramesPerTap = 9;
    const int FramesPerPage = 150; // for whoever reads

    static readonly List<string> s_lost = [];
    static string s_file = "";
    static string[] s_lines = [];

    /// <summary><c>story main/1001</c> plays a story over the present screen, and goes on when it can be read, or has failed.</summary>
    [WalkCommand("story")]
    static Task Play(WalkLine line)
    {
        var file = line.Word(0);
        var play = ScenarioPlayUseCaseFactory.Create(ScenarioMaster.Table.All.FirstOrDefault(story => story.FileName == file) ?? new ScenarioMaster(file))
            .PlayAsync();
        play.Forget();
        return Expectation.Until(() => play.IsFaulted || ADVInstanceManager.Current != null && !InputBlockController.IsBlocking, $"the story {file} to begin");
    }

    /// <summary><c>lose guide/home</c>: from now on nobody can read the file of this story.</summary>
    [WalkCommand("lose")]
    static void Lose(WalkLine line)
    {
        if (s_lost.Count == 0) ADVScenarioPlayer.AssetLoaderGetter += static () => new Remains();
        s_lost.Add(line.Word(0));
    }

    /// <summary><c>ready Main 1001</c> asks what the game asks before the stories of this stage.</summary>
    [WalkCommand("ready")]
    static async Task AskBefore(WalkLine line)
    {
        await Expectation.Until(static () => !InputBlockController.IsBlocking, "what was fetched before to be there");
        ADVScenarioPlayer.InitializeLoader();
        var stage = QuestStages.Read(line);
        ScenarioReadyUseCaseFactory.Create().ReadyAsync(stage.GetMaster(), isAlbum: false).Forget();
    }

    /// <summary>
    /// <c>read</c> taps on until a choice stands there or the story is over; <c>read "海"</c> until a page or command with this text in its
    /// file has begun. That must take some time.
    /// </summary>
    [WalkCommand("read")]
    static async Task Read(WalkLine line)
    {
        var until = line.Words.Count > 0 ? line.Word(0) : null;
        var start = Time.Now;
        for (var frame = 1; until != null ? !await HasBegun(until) : !IsAtRest(); frame++)
        {
            if (Time.Now - start > Patience || until != null && IsAtRest())
                throw line.Wrong($"the story stands still at {ADVInstanceManager.Current?.Provider.LastCommand?.Place}");
            var framesPerTap = Finger.Diary != null ? FramesPerPage : FramesPerTap;
            if (frame % framesPerTap == 0)
            {
                Finger.Diary?.Invoke();
                Touches.Press(Place);
            }
            else if (frame % framesPerTap == 2) Touches.Release(Place);
            await Wait.NextFrame();
        }
        Touches.Release(Place);
    }

    static async Task<bool> HasBegun(string text)
    {
        if (ADVInstanceManager.Current?.Provider.LastCommand is not { Place: { Scene: { } scene, Line: var number } } command) return false;
        var file = scene.Split(':')[0];
        if (file != s_file) (s_file, s_lines) = (file,
            (await ADVAssetLoader.LoadAsync<string>($"{ADVFolderPath.ScenarioDataFolderPath}{file}.txt"))?.Split('\n') ?? []);
        var page = s_lines.Skip(number - 1);
        return (command is ADVCommandMessage ? page.TakeWhile(static line => line.Trim() is not ("" or ['［' or '}', ..])) : page.Take(1))
            .Any(line => line.Contains(text));
    }

    static Vector2 Place => new(Screen.Width / 2f, Screen.Height * 0.8f);
    static bool IsAtRest() => ADVInstanceManager.IsReady || ADVInstanceManager.Current?.Provider.LastCommand is ADVCommandSetSelect;

    /// <summary>Files without those that are lost.</summary>
    sealed class Remains : IADVAssetLoader
    {
        public Task<T?> LoadAsync<T>(string path) where T : class =>
            s_lost.Exists(file => path.EndsWith($"/{file}.txt", StringComparison.Ordinal))
                ? throw new InvalidDataException($"{path} is lost.") : ADVAssetLoaderWrapper.Instance.LoadAsync<T>(path);
    }
}
