/*
 * Runs the album scene, where stories and cards already seen can be opened again. OnLoadAsync
 * fetches the event stages, fills the three story views while they wait to be shown, and wires the
 * buttons. Show lays a view over the present one with a global UI scope of its own, and the back
 * button takes both away. The load model may name a chapter, character or event, whose playbook is
 * then opened at once, and it is cleared afterwards.
 */
using Kelm.Presentation;
using Kelm.Scene.SelectCard;
using Kelm.UIParts.Button;

namespace Kelm.Scene.Album;

/// <summary>The shelf of playbooks: what the player has lived through can be read again.</summary>
public sealed class AlbumPresenter : OutGameScenePresenterBase<AlbumPresenter, AlbumPresenterLoadModel>, IGlobalUIHolder
{
    readonly ButtonView _storyButtonView = null!, _cardButtonView = null!;
    readonly AlbumStorySelectView _storySelectView = null!;
    readonly AlbumMainStoryView _mainStoryView = null!;
    readonly AlbumCharaStoryView _charaStoryView = null!;
    readonly AlbumEventStoryView _eventStoryView = null!;

    public void SetupGlobalUI(GlobalUISettingModel setting)
    {
        setting.EnableSceneName(AlbumStrings.SceneNameAlbum);
        setting.EnableBackButton();
        setting.EnableGlobalMenu(withHome: true);
    }

    protected override async Task OnLoadAsync(AlbumPresenterLoadModel model)
    {
        GlobalUI.CurrentScope.SetDefaultBackButton().RegisterTo(DestroyToken);
        // The server's word on event stages, which AlbumStageListViewModel prefers to the player's
        // own records. No list counts as an empty one.
        var stages = (await new Api.Album.Top.Request().ConnectAsync()).EventStageList ?? [];
        var events = new AlbumEventStoryViewModel(stages, model.EventStoryEventMaster);
        // The three view models take their focus from the load model here, so this has to come
        // before ResetFocusSettings.
        _mainStoryView.Initialize(new(model.MainStoryQuestChapter));
        _charaStoryView.Initialize(new(model.CharaStoryKingMaster));
        _eventStoryView.Initialize(events);

        // The story menu opens without the global menu and player status; the playbooks reached
        // from it have both.
        _storyButtonView.OnClick().Subscribe(_ => Show(_storySelectView, AlbumStrings.SceneNameAlbum, withMenu: false)).RegisterTo(DestroyToken);
        _storySelectView.OnClickMain.Subscribe(_ => ShowMainStory()).RegisterTo(DestroyToken);
        _storySelectView.OnClickEvent.Subscribe(_ => ShowEventStory()).RegisterTo(DestroyToken);
        _storySelectView.OnClickChara.Subscribe(_ => ShowCharaStory()).RegisterTo(DestroyToken);
        // Without an ended event AlbumEventStoryView sets nothing up, so its button is locked too.
        _storySelectView.SetEventButtonLock(events.IsEmpty);
        _cardButtonView.OnClick().Subscribe(static _ => SelectCardPresenter.ShowModuleAsync(new(FromSceneName.Album, null))).RegisterTo(DestroyToken);

        // Coming back from a story, the player lands in its playbook. The story menu isn't opened
        // beneath it, so one press of back leads to the album's front.
        if (model.MainStoryQuestChapter != null) ShowMainStory();
        if (model.CharaStoryKingMaster != null) ShowCharaStory();
        if (model.EventStoryEventMaster != null) ShowEventStory();
        // The model can be used again when the scene is loaded anew. Cleared, it then opens no
        // playbook by itself.
        model.ResetFocusSettings();
    }

    void ShowMainStory() => Show(_mainStoryView, AlbumStrings.SceneNameMainStory, withMenu: true);
    void ShowCharaStory() => Show(_charaStoryView, AlbumStrings.SceneNameCharaStory, withMenu: true);
    void ShowEventStory() => Show(_eventStoryView, AlbumStrings.SceneNameEventStory, withMenu: true);

    /// <summary>Over what is seen now, until the back button takes it away again.</summary>
    void Show(Component view, string sceneName, bool withMenu)
    {
        var setting = new GlobalUISettingModel();
        setting.EnableSceneName(sceneName);
        setting.EnableBackButton();
        if (withMenu)
        {
            setting.EnableGlobalMenu(withHome: true);
            setting.EnablePlayerStatus();
        }
        view.Object.IsOn = true;
        var scope = GlobalUI.CreateScope(setting);
        // Ties the scope to the scene as well, so it also goes when the scene is destroyed with
        // the view still open.
        scope.RegisterTo(DestroyToken);
        // One press closes one view. Take(1) ends the subscription with it, and the next Show
        // makes a new scope and a new subscription.
        scope.OnClickBackButton().Take(1).Subscribe(_ =>
        {
            view.Object.IsOn = false;
            scope.Dispose();
        }).RegisterTo(DestroyToken);
    }
}

/// <summary>Where the album opens.</summary>
public sealed class AlbumPresenterLoadModel : IPresenterLoadModelStackable
{
    public AlbumPresenterLoadModel() { }

    /// <summary>Where this stage's stories stand.</summary>
    public AlbumPresenterLoadModel(IQuestStageMaster stage)
    {
        // A cast that doesn't fit gives null, and null means that this playbook isn't opened. An
        // event stage, for one, sets EventStoryEventMaster and leaves CharaStoryKingMaster null.
        MainStoryQuestChapter = stage.GetChapter() as MainQuestChapterMaster;
        CharaStoryKingMaster = stage is KingQuestStageMaster ofKing ? KingMaster.Get(ofKing.KingId) : null;
        EventStoryEventMaster = (stage as EventQuestStageMaster)?.EventMaster;
    }

    /// <summary>
    /// Set by the constructor and by ResetFocusSettings alone. Besides opening the playbook, it
    /// tells the view model where the carousel starts.
    /// </summary>
    public MainQuestChapterMaster? MainStoryQuestChapter { get; private set; }
    public KingMaster? CharaStoryKingMaster { get; private set; }
    public EventMaster? EventStoryEventMaster { get; private set; }

    public void ResetFocusSettings() => (MainStoryQuestChapter, CharaStoryKingMaster, EventStoryEventMaster) = (null, null, null);
}

public sealed class AlbumDebugStarter : PresenterDebugStarterBase
{
    protected override Task LoadAsync() => AlbumPresenter.LoadAsync();
}

[MasterStringHolder]
public static class AlbumStrings
{
    public static readonly MasterString SceneNameAlbum = "アルバム";
    public static readonly MasterString SceneNameMainStory = "メインストーリー";
    public static readonly MasterString SceneNameEventStory = "イベントストーリー";
    public static readonly MasterString SceneNameCharaStory = "キャラクターストーリー";
    public static readonly MasterString StageStoryNumber = "{0}話";
    /// <summary>
    /// Shown by AlbumStageListItemViewModel in place of a locked story's title, so the list doesn't
    /// give it away.
    /// </summary>
    public static readonly MasterString StageNameLocked = "？？？？？";
    public static readonly MasterString LatestStageNum = "{0}話";
    /// <summary>
    /// Start and end of an event without padding zeros: 5 March 2024 reads 2024/3/5.
    /// </summary>
    public static readonly MasterString EventTermText = "{0:yyyy/M/d}〜{1:yyyy/M/d}";
    public static readonly MasterString Prologue = "序章　<size=80%>{1}";
    public static readonly MasterString ChapterNameText = "{0}章　<size=80%>{1}";
    public static readonly MasterString PrologueWithHalfSpace = "序章 <size=80%>{1}";
    public static readonly MasterString ChapterNameTextWithHalfSpace = "{0}章 <size=80%>{1}";
}
