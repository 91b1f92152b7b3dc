using Kelm.UIParts.Campaign;
using Kelm.UseCase.Quest;

namespace Kelm.Scene.UnitEditPopup.ViewModel;

/// <summary>Whose unit is edited.</summary>
public enum UnitType
{
    Own = 0,

    /// <summary>Lent by the stage; the player may change it.</summary>
    NotOwn = 1,

    /// <summary>Prescribed by the stage.</summary>
    Fixed = 2,
}

/// <summary>What a stage asks of the unit that plays it.</summary>
public sealed class UnitEditPopupStageInfoViewModel
{
    readonly IQuestStageMaster _stage;

    public UnitEditPopupStageInfoViewModel(IQuestStageMaster stage, EventMaster? eventMaster, bool isEnableAutoBattle, bool isClear)
    {
        _stage = stage;
        RecommendAttribute = stage.RecommendAttribute;
        IsStrongBossEvent = eventMaster?.EventType == EventType.StrongBoss;
        StageType = stage.ToQuestStageType();
        IsMaterialQuest = StageType == QuestStageType.Material && !IsStrongBossEvent;
        IsEnableAutoBattle = isEnableAutoBattle && !IsStrongBossEvent;
        IsVisibleAutoBattle = stage.StarCondition.Id != 0 && !IsStrongBossEvent;
        IsClear = isClear;
        RecommendPower = stage.RecommendPower;
        LimitEditKing = stage.LimitEditKingId != 0 ? KingMaster.Get(stage.LimitEditKingId) : null;
        LimitEditShield = stage.LimitEditShieldId != 0 ? ShieldMaster.Get(stage.LimitEditShieldId) : null;
        LimitEditAttribute = stage.LimitEditAttribute;
        NeedStaminaWithCampaign = stage.GetNeedStaminaWithCampaign();
        HasCampaign = NeedStaminaWithCampaign != stage.NeedStamina;
        EventId = eventMaster?.Id ?? 0;
        ConditionList = [.. stage.StarCondition.Id != 0 ? stage.StarCondition.GetConditions() : []];
        if (stage is EventQuestStageMaster { ChallengeCondition: { } challenge }) ConditionList.Add(challenge);
    }

    public BattleAttribute RecommendAttribute { get; }
    public bool IsStrongBossEvent { get; }

    /// <summary>Played for a number of times a day instead of stamina.</summary>
    public bool IsMaterialQuest { get; }
    public bool IsEnableAutoBattle { get; }
    public bool IsVisibleAutoBattle { get; }
    public bool IsClear { get; }
    public uint RecommendPower { get; }
    public QuestStageType StageType { get; }
    public uint StageTimesRemain => IsMaterialQuest ? QuestStageDataUseCaseFactory.Create().Get(_stage)?.TimesRemain ?? 0 : 0;

    /// <summary>Who must be there.</summary>
    public KingMaster? LimitEditKing { get; }

    /// <summary>What must be worn.</summary>
    public ShieldMaster? LimitEditShield { get; }

    /// <summary>The only attribute allowed; None allows all.</summary>
    public BattleAttribute LimitEditAttribute { get; }
    public uint NeedStaminaWithCampaign { get; }
    public bool HasCampaign { get; }
    public uint EventId { get; }

    /// <summary>The conditions of its stars, and of its challenge.</summary>
    public List<IConditionMaster> ConditionList { get; }
}
