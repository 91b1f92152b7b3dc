namespace Kelm.UIParts.Campaign;

/// <summary>The campaign of a kind that ran when the model was made or updated.</summary>
public sealed class CampaignModel
{
    readonly CampaignCategory _category;

    public CampaignModel(CampaignCategory category)
    {
        _category = category;
        UpdateCampaign();
    }

    public CampaignMaster? Campaign { get; private set; }
    public bool HasCampaign => Campaign != null;
    public bool HasLevelUpCampaign => Covers(TrainingTargetType.LevelUp);
    public bool HasGradeUpCampaign => Covers(TrainingTargetType.GradeUp);
    public bool HasLotteryCampaign => Covers(TrainingTargetType.Lottery);

    /// <summary>What is paid of the usual price of such a training: 1 without a campaign for it.</summary>
    public float GetMoneyRate(TrainingTargetType target) => Covers(target) ? Campaign!.DecreaseConsumeMoneyValue / 100f : 1;

    /// <summary>How much of its usual experience an item gives, whatever the campaign names as its targets.</summary>
    public float ExpRate => Campaign == null ? 1 : Campaign.IncreaseExpValue / 100f;

    /// <summary>An amount under a rate, always in single precision and rounded up: what is shown, asked for and charged must agree.</summary>
    public static uint Apply(float rate, uint amount) => (uint)MathF.Ceiling(rate * amount);

    public void UpdateCampaign() => Campaign = CampaignMaster.GetCurrent(_category);

    public bool IsTargetQuestType(IQuestStageMaster? stage) => stage != null && Campaign != null
        && CampaignQuestGroupMaster.FindRangeByGroupId(Campaign.QuestGroupId)
            .Any(x => x.QuestStageType == stage.ToQuestStageType() && x.QuestType == stage.ToQuestType());

    bool Covers(TrainingTargetType type) => Campaign?.TrainingTargets?.Contains(type) == true;
}

public static class CampaignExtensions
{
    /// <summary>What playing the stage costs today.</summary>
    public static uint GetNeedStaminaWithCampaign(this IQuestStageMaster stage)
    {
        var campaign = new CampaignModel(CampaignCategory.QuestStamina);
        var rate = campaign.IsTargetQuestType(stage) ? campaign.Campaign!.DecreaseConsumeStaminaValue / 100f : 1;
        return CampaignModel.Apply(rate, stage.NeedStamina);
    }
}
