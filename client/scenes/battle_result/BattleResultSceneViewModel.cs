/*
 * Turns the outcome of a run into what the panels and buttons show and allow. The constructor
 * copies values, builds the event part and the reward list, then looks up which stages this one
 * has opened. It has two early exits, one for dungeons and one for certain events, and what is not
 * set by then keeps its default of null or false. Its order matters, because several steps read
 * properties set above them. The rules for restarting and for the end of a chapter are worked out
 * on reading.
 */
using Kelm.Popup.RecoveryQuestCountPopup;
using Kelm.Scene.BattleResult.Model;
using Kelm.UIParts.Campaign;
using Kelm.UseCase.Quest;

namespace Kelm.Scene.BattleResult.ViewModel;

/// <summary>What the panels and the buttons of a result are told.</summary>
public sealed class BattleResultSceneViewModel
{
    /// <summary>
    /// Stays null unless the stage is of type Area or Material and has stage data; the recovery
    /// offer hangs on it.
    /// </summary>
    readonly QuestStageData? _countedStage;

    public BattleResultSceneViewModel(BattleResultSceneLoadModel model)
    {
        var result = model.ResultData;
        IsWin = result.IsWin;
        IsFirstWin = model.IsFirstWin;
        BeforeData = model.BeforeData;
        AfterData = model.AfterData;
        StageMaster = model.StageMaster;
        IsAutoBattle = model.IsAutoBattle;
        ResultStarViewModels = model.ResultStarViewModels;
        // For a repeated win with a real unit: the first win, a loss, missing before data or a
        // unit id of 0 turn it off.
        ShowSaveUnitButton = !IsFirstWin && IsWin && BeforeData is { UnitId: not 0 };
        QuirkyMasterList = [.. result.QuirkyInvokeCounts?.Keys.Select(static id => KingQuirkyMaster.Get(id)) ?? []];
        EventQuestResultData = model.EventQuestResultData;
        // Must come after IsWin, AfterData, StageMaster and EventQuestResultData:
        // IsShowEventBossResult, passed here, is computed from the first and the last of them.
        EventResultViewModel = new(AfterData?.UnitId ?? 0, StageMaster, model.RewardResultModel, EventQuestResultData, IsShowEventBossResult);
        // The campaign price of one battle times the battles fought: 10 stamina and 3 battles give
        // 30.
        ConsumedStamina = StageMaster.GetNeedStaminaWithCampaign() * model.BattleReport.BattleCount;
        ClearTime = result.ClearTime;
        IsChallengeClear = model.IsChallengeClear;
        UserKingTensions = model.UserKingTensions;
        Guardian = result.UnitModel?.Guardian;
        // IsListed reads EventResultViewModel and ToViewModel reads QuirkyMasterList, so both have
        // to be set before. The list is filled here at once, not on first use.
        DropRewardList = [.. model.RewardResultModel.TotalDropRewardResults.Where(IsListed).Select(ToViewModel)];
        // A dungeon result ends here: no save button, no recovery offer and no next stage, so
        // CanNextStory and CanNextQuest stay false.
        if (StageMaster is DungeonQuestStageMasterWrapper)
        {
            ShowSaveUnitButton = false;
            return;
        }

        var stages = QuestStageDataUseCaseFactory.Create();
        // The type is tested first, so stage data is looked up here just for these two types.
        if (StageMaster.ToQuestStageType() is QuestStageType.Area or QuestStageType.Material && stages.Get(StageMaster) is { } stageData)
            _countedStage = stageData;
        // Made an array because it is searched twice, once for a story and once for a battle.
        var opened = QuestStageOpenConditionUseCaseFactory.Create().GetOpenStages(StageMaster).ToArray();
        NextStoryStageMaster = Array.Find(opened, static stage => stage.HasStory() && !stage.HasBattle());
        NextQuestStageMaster = Array.Find(opened, static stage => stage.HasBattle());
        // For a next stage in an event of another type, the two stages found above remain
        // readable, but the three flags below stay false, so nothing offers to go there directly.
        // Without a next quest the pattern does not match and the code goes on.
        if (NextQuestStageMaster is EventQuestStageMaster { EventMaster.EventType: not (EventType.StoryEvent or EventType.QuestStarEvent) }) return;

        IsNextStoryStageClear = NextStoryStageMaster != null && IsClear(NextStoryStageMaster);
        CanNextStory = NextStoryStageMaster != null && IsSameChapter(NextStoryStageMaster);
        // Going straight on needs a next battle in the same chapter that is not yet cleared, and a
        // run that was not automatic. This also decides IsChapterOver and blocks a restart.
        CanNextQuest = NextQuestStageMaster != null && !IsAutoBattle && IsSameChapter(NextQuestStageMaster) && !IsClear(NextQuestStageMaster);

        // A stage without data counts as not cleared.
        bool IsClear(IQuestStageMaster stage) => stages.Get(stage)?.IsClear == true;
        // Compares ids that may be null, so two stages without a chapter count as being in the
        // same one.
        bool IsSameChapter(IQuestStageMaster stage) => stage.GetChapter()?.Id == StageMaster.GetChapter()?.Id;
    }

    public bool IsWin { get; }
    public bool IsFirstWin { get; }
    public BattleBeforeAfterData? BeforeData { get; }
    public BattleBeforeAfterData? AfterData { get; }
    public IQuestStageMaster StageMaster { get; }
    public bool IsAutoBattle { get; }
    public bool ShowSaveUnitButton { get; }

    /// <summary>The quirks that took effect.</summary>
    public IReadOnlyList<KingQuirkyMaster> QuirkyMasterList { get; }
    public EventQuestResultData? EventQuestResultData { get; }
    public BattleResultEventResultViewModel EventResultViewModel { get; }
    public BattleResultStarViewModel[] ResultStarViewModels { get; }
    public IReadOnlyList<BattleResultRewardInfoViewModel> DropRewardList { get; }

    /// <summary>Of all battles of the run.</summary>
    public uint ConsumedStamina { get; }

    /// <summary>Seconds.</summary>
    public float ClearTime { get; }
    public bool IsChallengeClear { get; }
    public Tension[]? UserKingTensions { get; }
    public BattleGuardianModel? Guardian { get; }

    /// <summary>Today's offer. Only stages whose plays are counted have one.</summary>
    public RecoveryQuestCountPopupViewModel? RecoveryPopupViewModel => _countedStage == null ? null : new(_countedStage);

    /// <summary>The first stage without a battle that this one has opened.</summary>
    public IQuestStageMaster? NextStoryStageMaster { get; }

    /// <summary>The first stage with a battle that this one has opened.</summary>
    public IQuestStageMaster? NextQuestStageMaster { get; }
    public bool CanNextStory { get; }
    public bool CanNextQuest { get; }
    public bool IsNextStoryStageClear { get; }

    /// <summary>The last stage of a chapter was won for the first time: what comes next is chosen on the map.</summary>
    public bool IsChapterOver => IsFirstWin && StageMaster.GetChapter() != null && !CanNextQuest;

    public bool IsShowEventResult => IsWin && EventResultViewModel.IsShowEventResult;
    /// <summary>
    /// Already read in the constructor, so it may depend just on values set before
    /// EventResultViewModel.
    /// </summary>
    public bool IsShowEventBossResult => IsWin && EventQuestResultData?.DefeatBossBattleEnemyData != null;
    /// <summary>
    /// A comparison with a missing level is false, so without before or after data no level-up is
    /// reported.
    /// </summary>
    public bool IsLevelUpShield => AfterData?.UserShield?.Level > BeforeData?.UserShield?.Level;
    public bool CanRestart => IsEnableRestart();

    public bool IsEnableRestart()
    {
        if (IsAutoBattle || !StageMaster.IsPlayTerm() || CanNextQuest || StageMaster is DungeonQuestStageMasterWrapper) return false;
        // When the points of an event are shown, the event part decides, and it refuses boss
        // stages. Otherwise King and ruins quests cannot be restarted from here.
        return IsShowEventResult ? EventResultViewModel.CanRestart : StageMaster is not (KingQuestStageMaster or RuinsQuestStageMaster);
    }

    /// <summary>An event's points have a panel of their own.</summary>
    bool IsListed(RewardResult result) =>
        result.Reward.RewardType != RewardType.EventResource || result.Reward.RewardId != EventResultViewModel.RewardPointEventResourceId;

    /// <summary>
    /// The way a reward was gained picks its mark: QuestClear, QuestStar and ChallengeReward set
    /// one flag each, and any other kind leaves all three false.
    /// </summary>
    BattleResultRewardInfoViewModel ToViewModel(RewardResult result) => new(result, isReceived: false,
        isFirst: result.RewardGetType == RewardGetType.QuestClear, forceShowOnlyNum: true, QuirkyMasterList,
        isStarMission: result.RewardGetType == RewardGetType.QuestStar, isChallengeMission: result.RewardGetType == RewardGetType.ChallengeReward);
}
