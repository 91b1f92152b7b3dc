/*
 * Gathers what the popup shows: for each lacking item, how many the player owns and which stages
 * drop it. The lists are built once, on construction, by searching the five stage tables and
 * pairing each match with the player's data for that stage. The item's OnSelect carries the chosen
 * stage from the rows back to the popup.
 */
using Kelm.UseCase.Item;
using Kelm.UseCase.Quest;
using Kelm.UseCase.UserStatus;

namespace Kelm.Popup;

/// <param name="needItems">What is lacking; the first is shown first.</param>
public sealed class NotEnoughPopupLogic(IEnumerable<RewardData> needItems)
{
    /// <summary>
    /// Built once and kept, because the popup subscribes to OnSelect on these same instances that
    /// the carousel later shows.
    /// </summary>
    public NotEnoughPopupCarouselItemViewModel[] CarouselItemViewModels { get; } =
        [.. needItems.Select(static item => new NotEnoughPopupCarouselItemViewModel(item))];
    public ReactiveUserStatusModel UserStatusModel { get; } = UserStatusUseCaseFactory.Create().Get();
}

/// <summary>An item, and the stages where it can drop.</summary>
public sealed class NotEnoughPopupCarouselItemViewModel(RewardData item)
{
    public RewardData RewardData { get; } = item;
    /// <summary>
    /// Null when the player has no entry for the item; the carousel cell then shows 0.
    /// </summary>
    public UserItem? UserItem { get; } = UserItemUseCaseFactory.Create().GetOrDefault(item.RewardId);
    public NotEnoughPopupStageListItemViewModel[] MainStageMasters { get; } = FindStages(MainQuestStageMaster.Table.All, item);
    public NotEnoughPopupStageListItemViewModel[] AreaStageMasters { get; } = FindStages(AreaQuestStageMaster.Table.All, item);
    public NotEnoughPopupStageListItemViewModel[] MaterialStageMasters { get; } = FindStages(MaterialQuestStageMaster.Table.All, item);
    public NotEnoughPopupStageListItemViewModel[] KingStageMasters { get; } = FindStages(KingQuestStageMaster.Table.All, item);
    public NotEnoughPopupStageListItemViewModel[] RuinsStageMasters { get; } = FindStages(RuinsQuestStageMaster.Table.All, item);

    /// <summary>The player wants to go to this stage.</summary>
    public Subject<NotEnoughPopupStageListItemViewModel> OnSelect { get; } = new();

    /// <summary>
    /// A stage counts as soon as one of its drops is of type Item and has the same id. A drop of
    /// another reward type with an equal id doesn't match, and a stage that drops the item twice is
    /// still listed once.
    /// </summary>
    static NotEnoughPopupStageListItemViewModel[] FindStages(IEnumerable<IQuestStageMaster> stages, RewardData item) =>
    [
        .. from stage in stages
           where stage.GetDropRewards().Any(drop => drop.RewardType == RewardType.Item && drop.RewardId == item.RewardId)
           select new NotEnoughPopupStageListItemViewModel(stage, QuestStageDataUseCaseFactory.Create().Get(stage)),
    ];
}

/// <param name="stageData">None while the player doesn't know the stage: he sees it locked.</param>
public sealed class NotEnoughPopupStageListItemViewModel(IQuestStageMaster stageMaster, QuestStageData? stageData)
{
    public IQuestStageMaster StageMaster { get; } = stageMaster;
    public QuestStageData? StageData { get; } = stageData;
    /// <summary>
    /// False both for a stage without player data and for one whose data says it is closed.
    /// </summary>
    public bool IsOpen => StageData?.IsOpen == true;

    public string GetStageName() => IsOpen ? StageMaster.GetStageName() : NotEnoughPopupStrings.QuestNameLocked;
}
