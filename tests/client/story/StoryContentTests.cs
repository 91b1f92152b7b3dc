using Kelm.ADV;
using Kelm.UseCase.Quest;
using Kelm.UseCase.Scenario;
using Vintrel;
using Vintrel.ADV;

namespace Tests;

/// <summary>The stories themselves, as they stand in the content folder.</summary>
public sealed class StoryContentTests
{
    /// <summary>Takes whatever a story asks of other screens, and does nothing.</summary>
    sealed class Elsewhere : IADVExternalScriptManager
    {
        public Task ExecuteAsync(ADVProvider provider, string scriptName, string? scriptData, CancellationToken token) => Task.CompletedTask;
    }

    /// <summary>Has stories go as in their stages, and no longer as in the album.</summary>
    sealed class StageScripts : IADVAssetLoader, IDisposable
    {
        const string Question = "GetCurrentScene()=\"QuestMain\"";

        public StageScripts() => ADVScenarioPlayer.AssetLoaderGetter += Get;
        public void Dispose() => ADVScenarioPlayer.AssetLoaderGetter -= Get;
        IADVAssetLoader Get() => this;

        public static bool Concerns(string story) =>
            ADVAssetLoaderWrapper.Instance.LoadAsync<string>($"{ADVFolderPath.ScenarioDataFolderPath}{story}.txt").RunToEnd().Result!.Contains(Question);

        public async Task<T?> LoadAsync<T>(string path) where T : class
        {
            var asset = await ADVAssetLoaderWrapper.Instance.LoadAsync<T>(path);
            return asset is string text ? text.Replace(Question, Question.Replace("=", "!=")) as T : asset;
        }
    }

    [Fact]
    public void Whatever_a_story_names_is_there()
    {
        using var game = new HomeStage();
        game.Allow(""); // all errors are told below, with their places
        var finding = StorySlips.FindAsync();
        finding.RunToEnd().Wait();
        Assert.True(finding.Result.Count == 0, string.Join('\n', finding.Result));
    }

    /// <summary>A life before the story, and every choice in it; another life for pages that nobody has read in the first.</summary>
    [Fact]
    public void Every_page_of_every_story_can_be_read()
    {
        using var game = new HomeStage();
        QuestStageDataUseCaseFactory.Create().UpdateQuestDataRepositoryAsync(isEmptyCheck: false).RunToEnd().Wait();
        game.Allow(""); // all errors are told below, with their places
        var slips = new List<string>();
        Log.Written += Hear;
        foreach (var story in StorySlips.Stories)
        {
            var unread = FindPages(story);
            for (var answer = 0; answer == 0 || answer <= LastAnswer && unread.Count > 0; answer++)
            {
                if (answer == 1) Win(3);
                var taken = new HashSet<((string?, int), int)>();
                while (Play(story, answer, taken, unread, slips)) { }
            }
            slips.AddRange(unread.Select(static page => $"{page}: nobody can ever read this"));
        }
        Log.Written -= Hear;
        Assert.True(slips.Count == 0, string.Join('\n', slips.Distinct()));

        void Hear(LogEntry entry)
        {
            if (entry.Level != LogLevel.Info) slips.Add($"{ADVInstanceManager.Current?.Provider.LastCommand?.Place}: {entry.Message}");
        }
    }

    /// <summary>Where the album stays on the stage, a battle was seen: the pages behind it need their Kings again.</summary>
    [Fact]
    public void Whom_the_storyteller_shows_is_seen_also_after_a_battle()
    {
        using var game = new HomeStage();
        QuestStageDataUseCaseFactory.Create().UpdateQuestDataRepositoryAsync(isEmptyCheck: false).RunToEnd().Wait();
        game.Allow("");
        var stories = StorySlips.Stories.Where(StageScripts.Concerns).ToArray();
        Assert.NotEmpty(stories);
        var slips = new List<string>();
        using var scripts = new StageScripts();
        foreach (var story in stories)
        {
            var taken = new HashSet<((string?, int), int)>();
            while (Play(story, 0, taken, [], slips)) { }
        }
        Assert.True(slips.Count == 0, string.Join('\n', slips.Distinct()));
    }

    /// <summary>Those whom this page names beside the storyteller, and who are not there.</summary>
    static IEnumerable<string> FindUnseen(ADVProvider provider)
    {
        var page = provider.LastCommand!;
        var scene = provider.Player.SceneDataDictionary.Values.Select(static scene => scene.GetCommandListAll()).First(commands => commands.Contains(page));
        return from name in scene.TakeWhile(command => command != page).OfType<ADVCommandSpeaker>().LastOrDefault() is { SpeakerName: "なし" } speaker
                   ? speaker.SpeakerNames.Skip(1) : []
               where provider.Get<ADVCharacterManager>()!.GetHideType(name) == ADVCharacterHideType.None
               where provider.Get<ADVViewObjectManager>()!.Get(name) is not { IsActive: true } figure || figure.GetComponent<CanvasGroup>()!.Alpha < 1
               select $"{page.Place}: {name} is not seen";
    }

    /// <summary>What the flags of all stories hold at most.</summary>
    const int LastAnswer = 2;

    static void Win(uint stage)
    {
        var data = QuestStageDataUseCaseFactory.Create().Get(new QuestStageId { Type = QuestStageType.Main, Id = stage })!;
        (data.IsOpen, data.IsClear) = (true, true);
    }

    /// <summary>Where they stand, without those that are only read in the middle of a battle: a walk does that.</summary>
    static HashSet<(string? Scene, int Line)> FindPages(string story)
    {
        var player = new ADVScenePlayer();
        player.LoadFileAsync(story, readExternalFiles: true).RunToEnd().Wait();
        return [.. from scene in player.SceneDataDictionary.Values
                   from command in scene.GetCommandListAll()
                   where command is ADVCommandMessage && command.Place.Scene?.EndsWith(":戦い", StringComparison.Ordinal) != true
                   select command.Place];
    }

    /// <summary>Takes what was not taken before, wherever it can. False when there was nothing new.</summary>
    static bool Play(string story, int answer, HashSet<((string?, int), int)> taken, HashSet<(string?, int)> unread, List<string> slips)
    {
        var master = ScenarioMaster.Table.All.FirstOrDefault(row => row.FileName == story) ?? new ScenarioMaster(story);
        var flags = ScenarioFlagMaster.Table.All.Select(flag => new ScenarioFlag { FlagId = flag.Id, Value = answer, UpdateAt = UnixTime.Now });
        var playing = new ADVScenarioPlayer().PlayAsync(new(master, [new Elsewhere(), new ScenarioFlagManager(flags)]));
        var (isNew, start) = (false, Time.Now);
        IDisposable? pages = null;
        while (!playing.IsCompleted)
        {
            Assert.True(Time.Now - start < 1200, $"{story} does not come to an end at {ADVInstanceManager.Current?.Provider.LastCommand?.Place}");
            GameLoop.Step(1 / 60f);
            if (ADVInstanceManager.Current?.Provider is not { } provider) continue;
            pages ??= provider.Get<ADVMessageManager>()?.OnStartMessage.Subscribe(_ =>
            {
                unread.Remove(provider.LastCommand!.Place);
                slips.AddRange(FindUnseen(provider));
            });
            if (provider.LastCommand is not ADVCommandSetSelect choice) provider.Status.SkipMode.Set(true);
            else if (((Component)provider.Get<IADVSelectionView>()!).GetComponentsBelow<ClickButton>().ToArray() is { Length: > 0 } buttons)
            {
                var next = Enumerable.Range(0, buttons.Length).FirstOrDefault(i => !taken.Contains((choice.Place, i)));
                isNew |= taken.Add((choice.Place, next));
                buttons[next].Click();
            }
        }
        pages?.Dispose();
        return isNew && playing.IsCompletedSuccessfully;
    }
}
