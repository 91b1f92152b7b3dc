/*
 * Holds what the pages of a story event bind to. The common view model follows the player's
 * points, records the visit, and builds the episode list and the boss from data handed to it.
 * Which page opens next is not decided here: the OnShow subjects and SelectingStage pass the
 * player's choices on to the presenter. The shop's view model fetches its rows when they are first
 * asked for, and the boss's view model turns an end time into a countdown and an open flag.
 * Disposing the common view model stops the points subscription and the boss.
 */
using Kelm.Core.Utils;
using Kelm.Scene.QuestSelect.ViewModel;
using Kelm.Scene.StoryEvent.ViewModel;
using Kelm.UseCase.Badge;
using Kelm.UseCase.Event;
using Vintrel.Extensions;

namespace Kelm.Scene.StoryEvent.ViewModel
{
    /// <summary>What all pages of a story event know: its points, its episodes, its boss, and the stage that is chosen.</summary>
    public sealed class StoryEventCommonViewModel : IDisposable
    {
        readonly ReactiveValue<EventRewardMaster?> _nextRewardMaster = new();
        readonly IDisposable _subscription;

        public StoryEventCommonViewModel(EventMaster eventMaster, QuestStageData[] stories, EventBossQuestStageOpenData? boss, uint lastPlayedStageId)
        {
            (EventMaster, LastPlayedStageId) = (eventMaster, lastPlayedStageId);
            var resources = UserEventResourceUseCaseFactory.Create();
            // Rewards go by this resource's cumulative number, whereas the shop goes by the
            // current number of the trade resource.
            RewardPointEventResource = resources.GetReactiveData(eventMaster.GetOrDefaultRewardPointEventResource().Id);
            TradeEventResource = resources.GetReactiveData(eventMaster.GetOrDefaultTradeEventResource().Id);
            // Looks the next reward up again at each change of the points, so that
            // NextRewardMaster follows them.
            _subscription = RewardPt.Subscribe(points => _nextRewardMaster.Set(EventRewardMaster.GetOrDefaultNextReward(eventMaster.Id, points)));
            LastRewardMaster = EventRewardMaster.GetOrDefaultLastReward(eventMaster.Id);
            EventSaveData.Instance.SetLastAccessAt(eventMaster.Id, TimeUtility.UnixTimeNow);
            EventSaveData.Instance.Save();
            StoryEventStoryListViewModel = new(eventMaster, stories);
            StoryEventBossViewModel = new(boss);
        }

        public EventMaster EventMaster { get; }
        public ReactiveUserEventResourceModel RewardPointEventResource { get; }
        public ReactiveUserEventResourceModel TradeEventResource { get; }
        public ReadOnlyReactiveValue<ulong> RewardPt => RewardPointEventResource.CumulativeNumber;
        public ReadOnlyReactiveValue<ulong> TradePt => TradeEventResource.CurrentNumber;

        /// <summary>Null when the player has them all.</summary>
        public ReadOnlyReactiveValue<EventRewardMaster?> NextRewardMaster => _nextRewardMaster;
        public EventRewardMaster LastRewardMaster { get; }
        /// <summary>
        /// Null when nothing is chosen. The presenter clears it again after use, since choosing the
        /// stage it already holds would change nothing.
        /// </summary>
        public ReactiveValue<QuestSelectStageListItemViewModel?> SelectingStage { get; } = new();
        public StoryEventStoryListViewModel StoryEventStoryListViewModel { get; }
        public StoryEventBossViewModel StoryEventBossViewModel { get; }
        /// <summary>
        /// Read from the save data once, when the event was loaded; a stage chosen since then
        /// doesn't change it.
        /// </summary>
        public uint LastPlayedStageId { get; }

        /// <summary>The episode with which the event begins, and the one that follows its play.</summary>
        public QuestSelectStageListItemViewModel? FirstAccessStoryStageModel => StoryEventStoryListViewModel.Find(EventMaster.StartEventQuestStageId);
        public QuestSelectStageListItemViewModel? FirstAccessAfterEndStoryStageModel => StoryEventStoryListViewModel.Find(EventMaster.EndEventQuestStageId);
        public ReactiveBadgeModel BadgeModel { get; } = BadgeUseCaseFactory.Create().BadgeModel;
        public string TipsKeyName => EventMaster.TipsKeyName;

        public Subject<Unit> OnShowRewardList { get; } = new();
        public Subject<Unit> OnShowTrade { get; } = new();
        public Subject<Unit> OnShowMission { get; } = new();
        public Subject<Unit> OnShowBoss { get; } = new();
        public Subject<Unit> OnShowStory { get; } = new();

        public void Dispose()
        {
            _subscription.Dispose();
            StoryEventBossViewModel.Dispose();
        }
    }

    /// <summary>The episodes that the player can read, and the one that comes next.</summary>
    public sealed class StoryEventStoryListViewModel
    {
        public StoryEventStoryListViewModel(EventMaster eventMaster, QuestStageData[] stories)
        {
            EventMaster = eventMaster;
            // Ordered by stage number, which the cut below relies on.
            QuestSelectStageListItemViewModel[] all =
            [
                .. stories.Select(static data => new QuestSelectStageListItemViewModel(EventQuestStageMaster.Get(data.QuestStageId.Id), data))
                    .OrderBy(static story => story.StageNumber),
            ];
            AllStageList = all;
            // Shows the episodes up to and including the first locked one: open, open, locked,
            // locked gives three rows. When none is locked FindIndex gives -1 and the whole list
            // is shown, an empty one included.
            ViewStageList = Array.FindIndex(all, static story => !story.IsOpen) is >= 0 and var firstLocked ? all[..(firstLocked + 1)] : all;
        }

        public EventMaster EventMaster { get; }
        public IReadOnlyList<QuestSelectStageListItemViewModel> AllStageList { get; }
        public IReadOnlyList<QuestSelectStageListItemViewModel> ViewStageList { get; }
        public Subject<QuestSelectStageListItemViewModel> OnSelect { get; } = new();
        public bool HasNewStory => ViewStageList.Any(IsNew);

        /// <summary>The newest one but for the opening.</summary>
        public QuestSelectStageListItemViewModel? NewStoryModel =>
            ViewStageList.LastOrDefault(story => IsNew(story) && story.Master.Id != EventMaster.StartEventQuestStageId);

        /// <summary>
        /// Searches the locked episodes that ViewStageList leaves out as well; null when the id
        /// isn't among them.
        /// </summary>
        public QuestSelectStageListItemViewModel? Find(uint stageId) => AllStageList.FirstOrDefault(story => story.Master.Id == stageId);

        /// <summary>
        /// The constructor builds each row from its stage data, hence the null-forgiving mark.
        /// </summary>
        static bool IsNew(QuestSelectStageListItemViewModel story) => story.StageData!.IsSetBadge();
    }

    /// <summary>The shop of an event and its keeper.</summary>
    public sealed class StoryEventTradeViewModel(EventMaster eventMaster, Func<Task<StoryEventTradeListItemViewModel[]>> fetch)
    {
        /// <summary>
        /// Keeps the task and not its result, so that callers who come while it runs share one
        /// fetch, and later ones get the same rows with their reduced stock.
        /// </summary>
        Task<StoryEventTradeListItemViewModel[]>? _itemList;

        public EventMaster EventMaster => eventMaster;

        /// <summary>Its last day is over. It can still be looked at.</summary>
        public bool IsClosed => eventMaster.IsFinishedReceiveTerm();
        public Subject<StoryEventTradeListItemViewModel> OnSelect { get; } = new();

        /// <summary>Fetched once; only a failure is tried again.</summary>
        public Task<StoryEventTradeListItemViewModel[]> ItemList =>
            _itemList is null or { IsFaulted: true } or { IsCanceled: true } ? _itemList = fetch() : _itemList;

        /// <summary>
        /// Picks one of the event's lines at random, or an empty text when it has none.
        /// </summary>
        public string GetRandomCharaComment() => EventTradeCommentMaster.Table.FindByEventId(eventMaster.Id).ToArray().RandomOrDefault()?.Comment ?? "";
    }
}

namespace Kelm.Scene.StoryEvent
{
    /// <summary>The boss whom a victory has called, for as long as he waits.</summary>
    public sealed class StoryEventBossViewModel : IDisposable
    {
        readonly ReactiveValue<bool> _isBossStageOpen = new();
        readonly DueDateTimer? _bossStageOpenTimer;
        readonly IDisposable? _timerDisposable;

        public StoryEventBossViewModel(EventBossQuestStageOpenData? openData)
        {
            BossQuestStageOpenData = openData;
            // With no boss, or one whose time is up, no timer is made: the remaining seconds stay
            // at 0 and the boss stays closed. An end equal to now counts as over.
            if (openData == null || openData.EndAt <= TimeUtility.UnixTimeNow) return;
            _bossStageOpenTimer = new(openData.EndAt);
            // Replaces the constant 0 of the initializer, and must come before the subscription,
            // which reads this property.
            BossStageOpenTimer = _bossStageOpenTimer.RemainSeconds;
            _timerDisposable = BossStageOpenTimer.Subscribe(seconds => _isBossStageOpen.Set(seconds > 0));
        }

        /// <summary>Null when nobody has come.</summary>
        public EventBossQuestStageOpenData? BossQuestStageOpenData { get; }
        public ReadOnlyReactiveValue<long> BossStageOpenTimer { get; } = new ReactiveValue<long>();
        public ReadOnlyReactiveValue<bool> IsBossStageOpen => _isBossStageOpen;

        public void OnBossGiveUp()
        {
            // Stopped first, or the next tick with seconds left would open the boss again.
            StopTimer();
            _isBossStageOpen.Set(false);
        }

        public void Dispose()
        {
            StopTimer();
            _isBossStageOpen.Dispose();
        }

        /// <summary>
        /// Both are null when no timer was made. After a give-up this runs a second time from
        /// Dispose.
        /// </summary>
        void StopTimer()
        {
            _timerDisposable?.Dispose();
            _bossStageOpenTimer?.Dispose();
        }
    }
}
