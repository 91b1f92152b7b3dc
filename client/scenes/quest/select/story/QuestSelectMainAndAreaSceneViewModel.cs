/*
 * Holds the state of the story part of quest selection: two stage lists, the chapters of the
 * selected part and the chapter on show. The chapter list is derived: CreateChapters joins the
 * chapter master data with the stages of both lists, filtered by SelectedParts. Changing the part
 * therefore takes two calls, SetSelectedParts and then UpdateStageList, since nothing here
 * subscribes to SelectedParts.
 */
namespace Kelm.Scene.QuestSelect.ViewModel;

/// <summary>The main story and its hard stages, chapter by chapter.</summary>
public sealed class QuestSelectMainAndAreaSceneViewModel : IQuestSelectViewModel
{
    readonly MainQuestChapterMaster[] _baseChapterMasterList = [.. MainQuestChapterMaster.Table.All];

    public QuestSelectMainAndAreaSceneViewModel(QuestStageData[] mainDataList, QuestStageData[] areaDataList,
        ReadOnlyReactiveValue<QuestStageType> questStageTypeProperty, MainQuestChapterMaster? playClearAnimationChapter, uint selectedParts)
    {
        // The part and both stage lists have to be set before ChapterList, because CreateChapters
        // reads them.
        SelectedParts.Set(selectedParts);
        MainStageList = new(mainDataList, MainQuestStageMaster.Table.All);
        AreaStageList = new(areaDataList, AreaQuestStageMaster.Table.All);
        ChapterList = new(CreateChapters());
        QuestStageTypeProperty = questStageTypeProperty;
        PlayClearAnimationChapter = playClearAnimationChapter;
        IsShowChapterList.Set(playClearAnimationChapter != null);
    }

    public QuestSelectChapterListViewModel ChapterList { get; }
    public QuestSelectStageListViewModel MainStageList { get; }
    public QuestSelectStageListViewModel AreaStageList { get; }
    public ReactiveValue<uint> SelectedParts { get; } = new();

    /// <summary>The chapter whose map is shown.</summary>
    public ReactiveValue<QuestSelectChapterListItemViewModel?> SelectedChapter { get; } = new();
    public ReactiveValue<bool> IsShowChapterList { get; } = new();
    public ReadOnlyReactiveValue<QuestStageType> QuestStageTypeProperty { get; }

    /// <summary>The chapter whose end is to be celebrated.</summary>
    public MainQuestChapterMaster? PlayClearAnimationChapter { get; }

    /// <summary>Whether the player can turn from part to part.</summary>
    public bool IsOpenPart { get; } = CommonValueType.OpenQuestSelectPart.GetBoolean();

    public bool IsSetBadge() => MainStageList.IsSetBadge || AreaStageList.IsSetBadge;
    public bool HasOpenStage() => MainStageList.HasOpenStage || AreaStageList.HasOpenStage;
    /// <summary>
    /// Asks the master data, not ChapterList, so it can answer for a part that isn't selected.
    /// </summary>
    public bool HasChapter(uint partId) => Array.Exists(_baseChapterMasterList, chapter => chapter.Part.Id == partId);

    public void SetSelectedParts(uint part) => SelectedParts.Set(part);

    /// <summary>After another part was chosen.</summary>
    public void UpdateStageList() => ChapterList.UpdateChapterList(CreateChapters());

    public void SetFirstDisplayChapterId(uint chapterId)
    {
        // An id that isn't among the listed chapters gives null, which clears SelectedChapter and
        // skips the lock. With 3 as the chapter to celebrate, opening on 4 locks 4 for the time
        // being, while opening on 3 locks nothing.
        var chapter = Array.Find(ChapterList.ChapterList, chapter => chapter.Master.Id == chapterId);
        SelectedChapter.Set(chapter);
        if (chapter != null && PlayClearAnimationChapter != null && PlayClearAnimationChapter != chapter.Master) chapter.IsTemporaryLock.Set(true);
    }

    /// <summary>
    /// The part is filtered on the master data, so view models are built just for its chapters.
    /// IsShowComingSoon belongs to the view model and can't be asked before that.
    /// </summary>
    QuestSelectChapterListItemViewModel[] CreateChapters() =>
    [
        .. _baseChapterMasterList.Where(chapter => chapter.Part.Id == SelectedParts.Value)
            .Select(chapter => new QuestSelectChapterListItemViewModel(
                chapter, MainStageList.FilterByChapterId(chapter.Id), AreaStageList.FilterByChapterId(chapter.Id)))
            .Where(static chapter => chapter.IsShowComingSoon),
    ];
}
