/*
 * Holds the state behind the pages of a story event. InitializeAsync must finish first, as it
 * loads the event's data, splits the stages into episodes and quests, and builds the three view
 * models that the other methods read. ShowType is the page now shown: setting it moves the player
 * on, and a subscription to it keeps the stack from which GetBackPage picks the way back. Dispose
 * ends that subscription, the shop rows and the common view model.
 */
using Kelm.Scene.Event.ViewModel;
using Kelm.Scene.StoryEvent.ViewModel;
using Kelm.UseCase.Event;
using Kelm.UseCase.Quest;

namespace Kelm.Scene.StoryEvent;

/// <summary>The page that is seen.</summary>
public enum ShowType
{
    Top = 0,
    StoryList = 1,
    SelectStage = 2,
    StageInfo = 3,
    Trade = 4,
}

/// <summary>What the pages of a story event show, and the way back through them.</summary>
public sealed class StoryEventLogic : IDisposable
{
    static readonly EventQuestGroupType[] s_quests = [EventQuestGroupType.QuestNormal, EventQuestGroupType.QuestHard, EventQuestGroupType.QuestExtra];

    /// <summary>
    /// Only Top and SelectStage are pushed, so back skips the other pages. After Top, SelectStage
    /// and StageInfo it holds Top and SelectStage; two steps back give SelectStage, then Top.
    /// </summary>
    readonly Stack<ShowType> _backStack = [];
    readonly CompositeDisposable _disposables = [];

    public ReactiveValue<ShowType> ShowType { get; } = new();
    public StoryEventCommonViewModel CommonViewModel { get; private set; } = null!;
    public EventSelectStageViewModel StageViewModel { get; private set; } = null!;
    public StoryEventTradeViewModel TradeViewModel { get; private set; } = null!;

    public async Task InitializeAsync(uint eventId)
    {
        var master = EventMaster.Get(eventId);
        var top = await StoryEventUseCaseFactory.Create().GetAsync(eventId);
        QuestStageData[] stages = [.. QuestStageDataUseCaseFactory.Create().GetListByEventId(eventId)];
        var saved = EventSaveData.Instance;
        var stories = FilterStageData(stages, [EventQuestGroupType.Story]);
        CommonViewModel = new(master, stories, top.EventBossQuestStageOpenData, saved.GetLastPlayedStageId(eventId));
        StageViewModel = new(eventId, FilterStageData(stages, s_quests), saved.GetLastPlayedQuestStageId(eventId));
        // Nothing is fetched here: the view model gets the method and calls it when its list is
        // first read.
        TradeViewModel = new(master, GetTradeShopListAsync);
        ShowType.Pairwise().Subscribe(pages =>
        {
            if (pages.Previous is StoryEvent.ShowType.Top or StoryEvent.ShowType.SelectStage) _backStack.Push(pages.Previous);
            // This comes after the push, so that the page left for Top is dropped as well;
            // otherwise back on Top would return there instead of leaving the event.
            if (pages.Current == StoryEvent.ShowType.Top) _backStack.Clear();
        }).AddTo(_disposables);
    }

    public async Task<StoryEventTradeListItemViewModel[]> GetTradeShopListAsync()
    {
        var items = await EventTradeShopUseCaseFactory.Create().GetListAsync(CommonViewModel.EventMaster.Id);
        return Array.ConvertAll(items,
            item => new StoryEventTradeListItemViewModel(EventTradeMaster.Get(item.TradeId), item, CommonViewModel.TradeEventResource).AddTo(_disposables));
    }

    /// <summary>The offer loses its stock only after the server has agreed.</summary>
    public static async Task<RewardResultGroup> DoTradeAsync(StoryEventTradeListItemViewModel row, uint count)
    {
        var result = await EventTradeShopUseCaseFactory.Create().DoTradeAsync(row.TradeMaster.TradeId, count);
        row.DecreaseStock(count);
        return result;
    }

    /// <summary>The player comes back to where he went from.</summary>
    public void SaveLastPlayedStageId(uint stageId)
    {
        var (saved, eventId) = (EventSaveData.Instance, CommonViewModel.EventMaster.Id);
        // Only a stage of the quest list changes the quest entry, so reading an episode leaves the
        // last quest stage as it was.
        if (StageViewModel.StageListViewModel.Find(stageId) != null) saved.SetLastPlayedQuestStageId(eventId, stageId);
        saved.SetLastPlayedStageId(eventId, stageId);
        saved.Save();
    }

    /// <summary>Null where "back" leaves the event.</summary>
    public ShowType? GetBackPage() =>
        _backStack.TryPop(out var page) ? page : ShowType.Value == StoryEvent.ShowType.Top ? null : StoryEvent.ShowType.Top;

    public static QuestStageData[] FilterStageData(QuestStageData[] stages, IReadOnlyList<EventQuestGroupType> groups) =>
        Array.FindAll(stages, stage => groups.Contains(EventQuestStageMaster.Get(stage.QuestStageId.Id).EventQuestGroupType));

    public void Dispose()
    {
        _disposables.Dispose();
        CommonViewModel?.Dispose();
    }
}
