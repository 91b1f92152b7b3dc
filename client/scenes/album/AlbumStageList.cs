using Kelm.ADV;
using Kelm.Presentation;
using Kelm.Presentation.ADV;
using Kelm.Scene.BattleResult;
using Kelm.Scene.QuestMain;
using Kelm.UIParts.Button;
using Kelm.UIParts.Scroll;
using Kelm.UseCase.Quest;
using Kelm.UseCase.Scenario;
using Vintrel.ADV;
using Vintrel.List;

namespace Kelm.Scene.Album;

/// <summary>The stories of one playbook.</summary>
public sealed class AlbumStageListView : VerticalGridListManager<AlbumStageListItemView, AlbumStageListItemViewModel>
{
    /// <summary>What opens a story.</summary>
    readonly SceneObject _lockHint = null!;

    /// <summary>Down the left page, then down the right one, if there are two. None is a book without stories.</summary>
    public void Show(AlbumStageListViewModel? stories)
    {
        var rows = stories?.DataList ?? [];
        var perPage = ViewPort.Size.X < 2 * ItemSize.X ? rows.Length : (rows.Length + 1) / 2;
        SetList([.. rows.Index().OrderBy(story => story.Index % perPage).Select(static story => story.Item)]);
        _lockHint.IsOn = Array.Exists(rows, static story => story.IsLocked);
    }
}

public sealed class AlbumStageListItemView : ListItemViewAnimation<AlbumStageListItemViewModel>
{
    readonly RichLabel _numberText = null!, _titleText = null!;
    readonly SceneObject _lock = null!;
    readonly ButtonView _buttonView = null!;
    readonly SerialDisposable _click = new();

    public override void UpdateData(AlbumStageListItemViewModel story)
    {
        _numberText.Text = story.StoryNumber == 0 ? "" : AlbumStrings.StageStoryNumber.Format(story.StoryNumber);
        _titleText.Text = story.StageName;
        _lock.IsOn = story.IsLocked;
        _buttonView.Interactable = !story.IsLocked;
        _click.Disposable = _buttonView.OnClick().Subscribe(_ => story.Play());
    }

    protected override void OnDestroyed()
    {
        _click.Dispose();
        base.OnDestroyed();
    }
}

public sealed class AlbumStageListViewModel
{
    /// <param name="stages">In their order. Those without a story are left out.</param>
    /// <param name="states">What is known of these stages, where the player's own records may not tell it.</param>
    public AlbumStageListViewModel(IEnumerable<IQuestStageMaster> stages, QuestStageData[]? states = null)
    {
        var records = QuestStageDataUseCaseFactory.Create();
        DataList =
            [.. stages.Where(static stage => stage.HasStory()).Select(stage => new AlbumStageListItemViewModel(stage, IsLockedStage(stage)))];

        bool IsLockedStage(IQuestStageMaster stage)
        {
            var id = stage.ToQuestStageId();
            var state = (states == null ? null : Array.Find(states, state => id.Equals(state.QuestStageId))) ?? records.Get(id);
            return state == null || !(stage is EventQuestStageMaster ? state.IsOpen : state.IsClear);
        }
    }

    public AlbumStageListItemViewModel[] DataList { get; }

    /// <summary>Nothing here can be read yet.</summary>
    public bool IsLocked => Array.TrueForAll(DataList, static story => story.IsLocked);
}

/// <summary>The stories of one stage. While they are read again, whatever they ask of the battle is left out.</summary>
public sealed class AlbumStageListItemViewModel(IQuestStageMaster master, bool isLocked) : IADVExternalScriptManager
{
    /// <summary>As on the map; what only introduces a chapter has 0.</summary>
    public int StoryNumber => (int)master.GetStoryNumber();

    public IQuestStageMaster Master => master;
    public bool IsLocked => isLocked;
    public string StageName => isLocked ? AlbumStrings.StageNameLocked : master.GetStageName();

    public void Play() => PlayAsync().Forget();

    public async Task PlayAsync()
    {
        ADVScenarioPlayer.InitializeLoader();
        if (!await ScenarioReadyUseCaseFactory.Create().ReadyAsync(master, isAlbum: true)) return;
        uint[] ids = [master.BeforeScenarioId, master.AfterScenarioId];
        ScenarioMaster[] stories = [.. ids.Select(static id => ScenarioMaster.GetOrDefault(id)).OfType<ScenarioMaster>()];
        ADVScenarioPlayer.Failed.ExceptWith(stories.Select(static story => story.FileName)); // whoever opens a book wants to read, or to hear why not
        if (Array.Exists(stories, static story => story.IsNeedQuestMain != 0)) PlayOnQuestMain();
        else PlayHereAsync(stories).Forget();
    }

    /// <summary>A story with a battle of its own is played as on its first night. The way back leads to its playbook.</summary>
    public void PlayOnQuestMain()
    {
        var wayBack = new AlbumPresenterLoadModel(master);
        QuestMainPresenter.LoadAsync(new()
        {
            QuestStageMaster = master,
            NextSceneWrapper = _ =>
            {
                PresenterHelper.LeaveAsync(() => AlbumPresenter.LoadAsync(wayBack)).Forget();
                return NextSceneName.None;
            },
        }).Forget();
    }

    public Task ExecuteAsync(ADVProvider provider, string scriptName, string? scriptData, CancellationToken token) => Task.CompletedTask;

    async Task PlayHereAsync(ScenarioMaster[] stories)
    {
        foreach (var story in stories)
        {
            var controller = new ADVController(this, story);
            controller.PlayStart();
            await controller.WaitUntilFinished();
        }
    }
}
