using Kelm.UseCase.Event;
using Kelm.UseCase.Item;
using Kelm.UseCase.UserStatus;

namespace Kelm.Popup;

/// <summary>A way on from what is told.</summary>
public enum ShowExtraButtonView
{
    None = 0,

    /// <summary>Where it can be got.</summary>
    NotEnoughPopup = 1,

    /// <summary>The board of the card whose pieces it is.</summary>
    AbilityBoard = 2,
}

public sealed class LongHoldInfoViewModel
{
    public LongHoldInfoViewModel(RewardData rewardData, ShowExtraButtonView showExtraButtonView)
    {
        (RewardData, ShowExtraButtonView) = (rewardData, showExtraButtonView);
        CurrentItemCount = rewardData.RewardType switch
        {
            RewardType.EventResource => UserEventResourceUseCaseFactory.Create().GetCurrentNumber(rewardData.RewardId),
            RewardType.PaymentDia => UserStatusUseCaseFactory.Create().Get().PaymentCurrency.Value,
            RewardType.FreeDia => UserStatusUseCaseFactory.Create().Get().FreeCurrency.Value,
            _ => UserItemUseCaseFactory.Create().GetNumber(rewardData.RewardId),
        };
    }

    public LongHoldInfoViewModel(ISkillMaster skillMaster, uint level) => (SkillMaster, SkillLevel) = (skillMaster, level);

    public RewardData? RewardData { get; }

    /// <summary>How much of the reward the player has.</summary>
    public ulong CurrentItemCount { get; }
    public ISkillMaster? SkillMaster { get; }

    /// <summary>0 for none.</summary>
    public uint SkillLevel { get; }
    public ShowExtraButtonView ShowExtraButtonView { get; }
}
