using Kelm.Core;
using Kelm.SpriteTables;
using Kelm.UIParts.Campaign;
using Kelm.UseCase.UserStatus;

namespace Kelm.UIParts.Training;

/// <summary>What the next grade costs, and whether the player can have it.</summary>
public abstract class GradeUpViewModelBase(
    GradeUpItemListViewModel items, uint needMoney, uint grade, uint maxGrade, bool isLevelMax,
    CampaignCategory moneyCampaign, ReactiveUserStatusModel userStatus)
{
    readonly CampaignModel _campaignModel = new(moneyCampaign);

    public GradeUpItemListViewModel GradeUpItemListViewModel { get; } = items;
    public uint CurrentGrade { get; } = grade;
    public bool HasCampaign => _campaignModel.HasGradeUpCampaign;
    public float DecreaseConsumeMoney => _campaignModel.GetMoneyRate(TrainingTargetType.GradeUp);
    public uint ConsumeMoney => CampaignModel.Apply(DecreaseConsumeMoney, needMoney);
    public uint UserMoney => userStatus.Money.Value;
    public bool IsGradeMax => CurrentGrade >= maxGrade;
    public bool IsEnoughMoney => UserMoney >= ConsumeMoney;
    public bool IsEnoughLevel => isLevelMax;
    public bool IsEnoughItem => GradeUpItemListViewModel.NotEnoughItems.Length == 0;
    public bool IsEnableGradeUp => !IsGradeMax && IsEnoughMoney && IsEnoughLevel && IsEnoughItem;

    public Sprite? PrevCurrentGradeSprite => KingGradeSpriteTable.Instance.GetPanelSprite(CurrentGrade - 1);
    public Sprite? CurrentGradeSprite => KingGradeSpriteTable.Instance.GetPanelSprite(CurrentGrade);
    public Sprite? NextGradeSprite => KingGradeSpriteTable.Instance.GetPanelSprite(CurrentGrade + 1);

    /// <summary>The number of the place that the present grade has opened; 0 when it opened none.</summary>
    public uint GetSubPortraitReleaseCount()
    {
        var (before, now) = (GetPlaces(CurrentGrade - 1), GetPlaces(CurrentGrade));
        return before == now ? 0 : now;
    }

    public ConsumeItem[] GetConsumeUserItems() =>
    [
        .. GradeUpItemListViewModel.GetConsumeUserItems(),
        new() { ItemMasterId = (uint)ItemId.Money, Number = ConsumeMoney },
    ];

    /// <summary>The places, for cards or traits, that a grade has; 1 when there is no such grade.</summary>
    protected abstract uint GetPlaces(uint grade);
}
