using Kelm.Core;
using Kelm.UIParts.Campaign;
using MockServer.Logic;
using Model.Level;

namespace MockServer.Local;

/// <summary>What it costs today that something grows: exactly what the player was shown.</summary>
static class GrowthPrice
{
    /// <summary>What goes beyond the last level costs nothing.</summary>
    public static uint OfExp(LevelDataModel level, uint exp, CampaignCategory campaign)
    {
        var room = Math.Max(level.MaxLevelNeedTotalExp, level.TotalExp) - level.TotalExp;
        return Of(TrainingTargetType.LevelUp, Math.Min(exp, room) * CommonValueType.KingTrainingCost.GetUInt(0), campaign);
    }

    /// <summary>Refused before the last level, and when there is no next grade.</summary>
    public static ConsumeItem[] OfGrade(LevelDataModel level, List<ConsumeItem>? items, uint money, CampaignCategory campaign)
    {
        if (!level.IsLevelMax || items == null) throw Refusal.Because("まだグレードアップできません");
        return [.. items, new() { ItemMasterId = (uint)ItemId.Money, Number = Of(TrainingTargetType.GradeUp, money, campaign) }];
    }

    public static uint Of(TrainingTargetType target, uint usual, CampaignCategory campaign) =>
        CampaignModel.Apply(new CampaignModel(campaign).GetMoneyRate(target), usual);
}
