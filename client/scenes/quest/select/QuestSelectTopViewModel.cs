/*
 * Builds the state behind the quest selection screen. The constructor sorts the stages by type
 * into family view models, then settles which family and which stage the screen opens on.
 * SelectedQuestStageType is shared with the main and area view model, so both work on one value.
 * SearchStage leads from a stage's master data back to its list item.
 */
using Kelm.Scene.QuestSelect.Model;
using Kelm.UseCase.Badge;
using Kelm.UseCase.Quest;

namespace Kelm.Scene.QuestSelect.ViewModel;

/// <summary>A family of quests that the player can go into.</summary>
public interface IQuestSelectViewModel
{
    /// <summary>Whether there is a stage that the player has not seen.</summary>
    bool IsSetBadge();
    bool HasOpenStage();
}

/// <summary>A family that is one list of stages.</summary>
public abstract class QuestSelectViewModelBase(QuestSelectStageListViewModel stageList) : IQuestSelectViewModel
{
    public QuestSelectStageListViewModel StageList => stageList;
    public bool IsSetBadge() => stageList.IsSetBadge;
    public bool HasOpenStage() => stageList.HasOpenStage;
}

/// <summary>Everything that can be played, and where the player is looking.</summary>
public sealed class QuestSelectTopViewModel
{
    public QuestSelectTopViewModel(QuestSelectSceneLoadModel loadModel)
    {
        var target = loadModel.TargetStage;
        var stages = QuestStageDataUseCaseFactory.Create();
        // Property initializers run before the constructor body, so BadgeModel is ready for the
        // banners. The highest Id comes first.
        EventBanners =
        [
            .. EventMaster.Table.All.OrderByDescending(static ofEvent => ofEvent.Id)
                .Select(ofEvent => new QuestSelectEventBannerViewModel(ofEvent, BadgeModel)),
        ];
        RuinsQuest = new(stages.GetList(QuestStageType.Ruins));
        CharaQuest = new(stages.GetList(QuestStageType.King));
        MaterialQuest = new(stages.GetList(QuestStageType.Material));
        SubQuest = new(stages.GetList(QuestStageType.Sub));
        // The last argument falls back to 1 when there is no target or the target has no part.
        MainAndAreaQuest = new([.. stages.GetList(QuestStageType.Main)], [.. stages.GetList(QuestStageType.Area)], SelectedQuestStageType,
            loadModel.PlayClearAnimationChapter, target?.GetPart()?.Id ?? 1);
        FirstViewType = loadModel.FirstViewType;
        // A first view other than Top needs a TargetStage, since its type decides the family. For
        // Top the value stays as it started.
        if (FirstViewType != QuestSelectFirstViewType.Top) SelectedQuestStageType.Set(target!.ToQuestStageType());
        // Must come after the families are built, because SearchStage reads their lists. Family
        // opens without a stage in focus.
        FocusStage = FirstViewType == QuestSelectFirstViewType.Family ? null : SearchStage(target);
        if (FocusStage?.Master is MainQuestStageMaster or AreaQuestStageMaster) MainAndAreaQuest.SetFirstDisplayChapterId(FocusStage.ChapterId);
    }

    /// <summary>The family that is shown; None is the top view.</summary>
    public ReactiveValue<QuestStageType> SelectedQuestStageType { get; } = new();
    public ReactiveValue<QuestSelectStageListItemViewModel?> SelectedStage { get; } = new();
    public IReadOnlyCollection<QuestSelectEventBannerViewModel> EventBanners { get; }
    public QuestSelectMainAndAreaSceneViewModel MainAndAreaQuest { get; }
    public QuestSelectMaterialQuestViewModel MaterialQuest { get; }
    public QuestSelectSubQuestViewModel SubQuest { get; }
    public QuestSelectCharaQuestViewModel CharaQuest { get; }
    public QuestSelectRuinsQuestViewModel RuinsQuest { get; }

    /// <summary>The stage for which the screen was opened, if it is still to be had.</summary>
    public QuestSelectStageListItemViewModel? FocusStage { get; }
    public QuestSelectFirstViewType FirstViewType { get; }
    public ReactiveBadgeModel BadgeModel { get; } = BadgeUseCaseFactory.Create().BadgeModel;

    /// <summary>
    /// The master's class picks the list. Null or another class falls to the last arm, and ?. then
    /// skips Find, so the result is null.
    /// </summary>
    public QuestSelectStageListItemViewModel? SearchStage(IQuestStageMaster? master) => (master switch
    {
        MainQuestStageMaster => MainAndAreaQuest.MainStageList,
        AreaQuestStageMaster => MainAndAreaQuest.AreaStageList,
        KingQuestStageMaster => CharaQuest.StageList,
        MaterialQuestStageMaster => MaterialQuest.StageList,
        RuinsQuestStageMaster => RuinsQuest.StageList,
        SubQuestStageMaster => SubQuest.StageList,
        _ => null,
    })?.Find(master!);
}
