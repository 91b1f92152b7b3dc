using Kelm.Presentation.UIParts.Quest;
using Kelm.UIParts.Campaign;
using Kelm.UIParts.Enemy;
using Kelm.UIParts.Reward;

namespace Kelm.Scene.QuestSelect.ViewModel;

/// <summary>A stage as every screen shows it that lets the player choose one: what it is, and how far he has come in it.</summary>
public sealed class QuestSelectStageListItemViewModel
{
    readonly ReactiveValue<bool> _selected = new();

    /// <param name="master">The stage.</param>
    /// <param name="data">What the player has done in it. Without a record it counts as closed.</param>
    public QuestSelectStageListItemViewModel(IQuestStageMaster master, QuestStageData? data)
    {
        StageInfoViewModel = new(master);
        StageData = data;
        IsOpen = data?.IsOpen ?? false;
        IsClear = data?.IsClear ?? false;
        IsNew = data?.IsNew(master, hasTimes: false) ?? false;
        ClearStars = data?.ClearStars ?? [];
        StarConditionRewards = HasClearStar
            ? [.. master.StarCondition.GetConditions().Select((condition, i) =>
                new RewardInfoViewModel(condition.ToRewardData(), isReceived: ClearStars.ElementAtOrDefault(i)))]
            : [];
        NeedStaminaWithCampaign = master.GetNeedStaminaWithCampaign();
    }

    public QuestStageInfoViewModel StageInfoViewModel { get; }
    public QuestStageData? StageData { get; }

    public IQuestStageMaster Master => StageInfoViewModel.Master;
    public CountryMaster? CountryMaster => StageInfoViewModel.CountryMaster;
    public string PartName => StageInfoViewModel.PartName;
    public string StageName => StageInfoViewModel.StageName;
    public uint ChapterNumber => StageInfoViewModel.ChapterNumber;
    public uint StageNumber => StageInfoViewModel.StageNumber;
    public uint ChapterId => StageInfoViewModel.ChapterId;
    public EventQuestGroupType EventQuestGroupType => (Master as EventQuestStageMaster)?.EventQuestGroupType ?? EventQuestGroupType.None;
    public bool HasClearStar => StageInfoViewModel.HasClearStar;
    public bool HasBattle => StageInfoViewModel.HasBattle;
    public QuestType QuestType => StageInfoViewModel.QuestType;
    public uint FloorNumber => StageInfoViewModel.FloorNumber;
    public ShieldMaster? TargetShield => StageInfoViewModel.TargetShield;
    public EnemyData[] Enemies => StageInfoViewModel.Enemies;
    public string ThumbnailPath => StageInfoViewModel.ThumbnailPath;
    public float PositionX => StageInfoViewModel.PositionX;
    public float PositionY => StageInfoViewModel.PositionY;
    public KingMaster? KingMaster => StageInfoViewModel.KingMaster;
    public string VignetteIconPath => Master is EventQuestStageMaster ofEvent ? ofEvent.VignetteIconPath ?? "" : StageInfoViewModel.GetVignetteIconPath();

    public bool IsOpen { get; }
    public bool IsClear { get; }
    public bool IsNew { get; }

    /// <summary>One for each star; none without a record.</summary>
    public bool[] ClearStars { get; }

    public RewardInfoViewModel[] StarConditionRewards { get; }

    // Only the stage that the player opens tells of these.
    public RewardInfoViewModel[] ClearRewards => OneOfEach(Master.GetClearRewards().Select(reward =>
        new RewardInfoViewModel(reward.ToRewardData(), isReceived: IsClear, isFirst: true, forceShowOnlyNum: true)));
    public RewardInfoViewModel[] DropRewards => OneOfEach(Master.GetDropRewards().Select(static drop =>
        new RewardInfoViewModel(drop.ToRewardData(), forceShowOnlyNum: true, valuablesFlag: drop.ValuablesFlag)));
    public RewardInfoViewModel[] ChallengeRewards { get; private set; } = [];
    public uint NeedStaminaWithCampaign { get; }
    public bool HasCampaign => NeedStaminaWithCampaign != Master.NeedStamina;

    /// <summary>Whoever has won every star may let the unit fight by itself.</summary>
    public bool IsEnableAutoBattle => Array.TrueForAll(StarConditionRewards, static reward => reward.IsReceived);
    public bool IsAllReceivedChallengeRewards => Array.TrueForAll(ChallengeRewards, static reward => reward.IsReceived);

    /// <summary>Whether it is the one in the middle of its carousel.</summary>
    public ReadOnlyReactiveValue<bool> Selected => _selected;

    public void SetSelected(bool isSelected) => _selected.Set(isSelected);
    public void SetChallengeRewards(RewardInfoViewModel[] challengeRewards) => ChallengeRewards = challengeRewards;

    static RewardInfoViewModel[] OneOfEach(IEnumerable<RewardInfoViewModel> rewards) =>
        [.. rewards.DistinctBy(static line => (line.Reward.RewardType, line.Reward.RewardId))];
}
