/*
 * Decides which chapters the album's playbooks hold, in what order, and where their carousels
 * start. Main chapters are split by part, character chapters come from grouping stages by KingId,
 * and event chapters are the events that have ended. Each chapter builds an
 * AlbumStageListViewModel, which settles what is locked as it is made, so a later change in the
 * records needs new view models. The views read ChapterList and InitIndex; for the main story
 * ChapterList changes with SelectedPart.
 */
using Kelm.Core.Utils;

namespace Kelm.Scene.Album;

public sealed class AlbumMainStoryViewModel
{
    const uint FirstPart = 1;

    /// <summary>Beyond all time: a chapter opens by its date alone.</summary>
    public static readonly DateTime MaxTime = new(9999, 1, 1, 1, 1, 1);

    readonly AlbumMainStoryChapterViewModel[] _chapters;

    public AlbumMainStoryViewModel(MainQuestChapterMaster? focus)
    {
        var now = TimeUtility.Now;
        _chapters =
        [
            .. MainQuestChapterMaster.Table.All.Where(chapter => chapter.OpenAt <= now && now <= MaxTime)
                .Select(static chapter => new AlbumMainStoryChapterViewModel(chapter)),
        ];
        // With no open chapter Max would throw on the empty sequence; DefaultIfEmpty makes the
        // answer 1.
        MaxPart = _chapters.Select(static chapter => chapter.Chapter.Part.Id).DefaultIfEmpty(FirstPart).Max();
        SelectedPart = new(focus?.Part.Id ?? FirstPart);
        // Registered before the view subscribes to the same value, since the view's handler reads
        // ChapterList and must find the new part's chapters there.
        SelectedPart.Subscribe(_ => SetChapterList());
        // The place within the chosen part, not among all chapters: the third chapter of part 2
        // gives 2. Without a focus, or if it isn't found, FindIndex gives -1 and Max turns that
        // into 0.
        InitIndex = Math.Max(0, Array.FindIndex(ChapterList, chapter => chapter.Chapter.Id == focus?.Id));
    }

    public AlbumMainStoryChapterViewModel[] ChapterList { get; private set; } = [];
    public int InitIndex { get; }
    public uint MaxPart { get; }
    public ReactiveValue<uint> SelectedPart { get; }
    public MainQuestPartMaster? PartMaster => MainQuestPartMaster.GetOrDefault(SelectedPart.Value);

    void SetChapterList() => ChapterList = Array.FindAll(_chapters, chapter => chapter.Chapter.Part.Id == SelectedPart.Value);
}

public sealed class AlbumMainStoryChapterViewModel
{
    public AlbumMainStoryChapterViewModel(MainQuestChapterMaster chapter)
    {
        Chapter = chapter;
        IEnumerable<IQuestStageMaster> stages = MainQuestStageMaster.Table.FindByChapterId(chapter.Id).OrderBy(static stage => stage.Id);
        // An introduction belongs to the chapter and not to a stage, so a chapter without one
        // needs just its own stages.
        if (ScenarioMaster.GetOrDefault(chapter.IntroductionScenarioId) is not { } introduction)
        {
            StageList = new(stages);
            return;
        }
        var first = new TempQuestStageMaster { BeforeScenarioId = introduction.ScenarioId, StageName = introduction.ScenarioName, Chapter = chapter };
        // The made-up stage brings its own state, and IsClear is what unlocks a stage that isn't
        // an event's. The real stages aren't in this array, so their locks come from the player's
        // records.
        StageList = new(stages.Prepend(first), [new() { QuestStageId = first.ToQuestStageId(), IsOpen = true, IsClear = true }]);
    }

    public MainQuestChapterMaster Chapter { get; }
    public AlbumStageListViewModel StageList { get; }
}

public sealed class AlbumCharaStoryViewModel
{
    public AlbumCharaStoryViewModel(KingMaster? focus)
    {
        // GroupBy keeps the order in which each KingId first appears in the table, and the stages
        // within a group keep theirs.
        ChapterList =
        [
            .. KingQuestStageMaster.Table.All.GroupBy(static stage => stage.KingId)
                .Select(static stages => new AlbumCharaStoryChapterViewModel(KingMaster.Get(stages.Key), stages)),
        ];
        InitIndex = Math.Max(0, Array.FindIndex(ChapterList, chapter => chapter.KingMaster.Id == focus?.Id));
    }

    public AlbumCharaStoryChapterViewModel[] ChapterList { get; }
    public int InitIndex { get; }
}

public sealed class AlbumCharaStoryChapterViewModel(KingMaster king, IEnumerable<KingQuestStageMaster> stages)
{
    public KingMaster KingMaster => king;
    /// <summary>
    /// No states are passed, so the player's records alone decide, and a stage opens once it is
    /// cleared.
    /// </summary>
    public AlbumStageListViewModel StageList { get; } = new(stages);
}

public sealed class AlbumEventStoryViewModel
{
    public AlbumEventStoryViewModel(QuestStageData[] stages, EventMaster? focus)
    {
        // Oldest event first. All chapters get the whole list of stages; each looks up its own by
        // id.
        ChapterList =
        [
            .. EventMaster.Table.AllWithEnded.Where(static ofEvent => ofEvent.IsEndTerm()).OrderBy(static ofEvent => ofEvent.StartAt)
                .Select(ofEvent => new AlbumEventStoryChapterViewModel(ofEvent, stages)),
        ];
        InitIndex = Math.Max(0, Array.FindIndex(ChapterList, chapter => chapter.EventMaster.Id == focus?.Id));
    }

    public AlbumEventStoryChapterViewModel[] ChapterList { get; }
    public int InitIndex { get; }

    /// <summary>No event has ended yet.</summary>
    public bool IsEmpty => ChapterList.Length == 0;
}

public sealed class AlbumEventStoryChapterViewModel(EventMaster ofEvent, QuestStageData[] stages)
{
    public EventMaster EventMaster => ofEvent;
    /// <summary>
    /// For event stages IsOpen counts, not IsClear, so a story can be read without its stage having
    /// been cleared. A stage missing from the states is looked up in the records.
    /// </summary>
    public AlbumStageListViewModel StageList { get; } = new(EventQuestStageMaster.Table.FindByEventId(ofEvent.Id).OrderBy(static stage => stage.Id), stages);
}
