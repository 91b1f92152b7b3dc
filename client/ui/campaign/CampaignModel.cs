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

    public void UpdateCampaign() => Campaign = CampaignMaster.GetCurrent(_category);

    public bool IsTargetQuestType(IQuestStageMaster? stage) => stage != null && Campaign != null
        && CampaignQuestGroupMaster.FindRangeByGroupId(Campaign.QuestGroupId).Any(x => x.QuestStageType == stage.ToQuestStageType() && x.QuestType == stage.ToQuestType());

    bool Covers(TrainingTargetType type) => Campaign?.TrainingTargets?.Contains(type) == true;
}

public static class CampaignExtensions
{
    /// <summary>What playing the stage costs today.</summary>
    public static uint GetNeedStaminaWithCampaign(this IQuestStageMaster stage)
    {
        var campaign = new CampaignModel(CampaignCategory.QuestStamina);
        var rate = campaign.IsTargetQuestType(stage) ? campaign.Campaign!.DecreaseConsumeStaminaValue / 100f : 1;
        return (uint)MathF.Ceiling(rate * stage.NeedStamina);
    }
}
