using Kelm.Core.Utils;
using Kelm.Scene.QuestSelect.Model;

namespace Kelm.Scene.QuestSelect.ViewModel;

/// <summary>The chapters of a part.</summary>
public sealed class QuestSelectChapterListViewModel(QuestSelectChapterListItemViewModel[] chapterList)
{
    public QuestSelectChapterListItemViewModel[] ChapterList { get; private set; } = chapterList;

    /// <summary>The player has tapped a chapter.</summary>
    public Subject<QuestSelectChapterListItemViewModel> OnSelect { get; } = new();

    public void UpdateChapterList(QuestSelectChapterListItemViewModel[] chapterList) => ChapterList = chapterList;
    public QuestSelectChapterListItemViewModel[] GetAll() => ChapterList;
}

/// <summary>A chapter, and how far the player has come in it.</summary>
public sealed class QuestSelectChapterListItemViewModel(
    MainQuestChapterMaster master, QuestSelectStageListItemViewModel[] mainStages, QuestSelectStageListItemViewModel[] areaStages)
{
    public const string ComingSoonImgPath = "QuestSelect/Chapter/quest_img_p99_c99";

    /// <summary>There are no star conditions.</summary>
    const float NoRate = -1;

    public MainQuestChapterMaster Master => master;
    public QuestSelectStageListItemViewModel[] MainStages => mainStages;
    public QuestSelectStageListItemViewModel[] AreaStages => areaStages;

    /// <summary>The player may go there.</summary>
    public bool IsOpen { get; } = Array.Exists(mainStages, static stage => stage.IsOpen);

    /// <summary>The chapter is out. Before that it can be announced.</summary>
    public bool IsRelease { get; } = HasCome(master.OpenAt);
    public bool IsShowComingSoon { get; } = HasCome(master.ComingSoonStartAt);
    public bool IsSetBadge { get; } = HasCome(master.OpenAt) && mainStages.Concat(areaStages).Any(static stage => stage.StageData?.IsSetBadge() == true);
    public string ChapterImgPath { get; } = HasCome(master.OpenAt) ? master.ChapterImgPath : ComingSoonImgPath;

    /// <summary>The share of stars that the player has; less than 0 when there are none to be had.</summary>
    public float MainStarRate { get; } = StarRateOf(mainStages);
    public float AreaStarRate { get; } = StarRateOf(areaStages);

    /// <summary>What opens the hard stages of this chapter; without any, the first chapter that has some.</summary>
    public string AreaOpenCondition => areaStages.Length > 0
        ? QuestSelectStrings.AreaStageOpenCondition.Format(string.Join("・", areaStages[0].Master.GetOpenConditions()
            .Select(static condition => QuestSelectSceneLoadModel.FindStage(condition.RequiredQuestStageType, condition.RequiredQuestStageId))
            .Select(static stage => $"{(stage is AreaQuestStageMaster ? QuestSelectStrings.QuestStageTypeNameArea : "")}"
                + $"{stage?.GetChapter()?.ChapterNumber}-{stage?.GetStageNumber()}")))
        : QuestSelectStrings.AreaFirstChapter.Format(AreaQuestStageMaster.Table.All.Min(static stage => stage.GetChapter()?.ChapterNumber));

    /// <summary>It looks locked until the end of the chapter before has been celebrated.</summary>
    public ReactiveValue<bool> IsTemporaryLock { get; } = new();

    static bool HasCome(DateTime time) => TimeUtility.IsNowBetween(time, IQuestStageMaster.Never);

    static float StarRateOf(QuestSelectStageListItemViewModel[] stages)
    {
        var stars = stages.SelectMany(static stage => stage.StarConditionRewards).ToArray();
        return stars.Length > 0 ? stars.Count(static star => star.IsReceived) / (float)stars.Length : NoRate;
    }
}
