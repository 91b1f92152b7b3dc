using Kelm.Presentation;

namespace Kelm.Popup;

public enum ShowExtraButtonView { None, NotEnoughPopup, AbilityBoard }

/// <summary>What an item, another reward or a skill is.</summary>
public static class LongHoldInfoPopup
{
    public static Task ShowAsync(LongHoldInfoViewModel viewModel) => UnfinishedScreen.ShowNoticeAsync();
}

public sealed class LongHoldInfoViewModel
{
    public LongHoldInfoViewModel(RewardData rewardData, ShowExtraButtonView showExtraButtonView) => (RewardData, ShowExtraButtonView) = (rewardData, showExtraButtonView);
    public LongHoldInfoViewModel(ISkillMaster skillMaster, uint level) => (SkillMaster, SkillLevel) = (skillMaster, level);

    public RewardData? RewardData { get; }
    public ISkillMaster? SkillMaster { get; }
    public uint SkillLevel { get; }
    public ShowExtraButtonView ShowExtraButtonView { get; }
}
