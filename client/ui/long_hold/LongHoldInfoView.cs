/*
 * Fills the details window from a LongHoldInfoViewModel, which carries either a reward or a skill.
 * InitializeAsync first sets which parts are seen, then takes the branch for the one or the other.
 * Both branches write their texts through Show, and whether the level or count is seen is decided
 * by the level or by the reward's type.
 */
using Kelm.Core.AssetLoader;
using Kelm.UIParts.Reward;
using Kelm.UseCase.King;
using Vintrel.Helpers;

namespace Kelm.Popup;

public sealed class LongHoldInfoView : Component
{
    readonly RichLabel _nameText = null!, _descriptionText = null!;

    /// <summary>How much there is of it, or how good the player is at it. What it stands on goes with it.</summary>
    readonly RichLabel _skillLevelOrItemCountText = null!;

    readonly RewardIconView _itemInfoView = null!;
    readonly SceneObject _skillIcon = null!, _havingMark = null!;
    readonly Image _skillIconView = null!;

    SceneObject Count => _skillLevelOrItemCountText.Transform.Parent!.Object;

    public Task InitializeAsync(LongHoldInfoViewModel viewModel)
    {
        _itemInfoView.Object.IsOn = viewModel.RewardData != null;
        // Stays off until ShowSkillAsync has its picture, so an earlier icon is not seen
        // meanwhile.
        _skillIcon.IsOn = false;
        // Off for a quirk and also for a skill, since a missing reward does not match the pattern.
        _havingMark.IsOn = viewModel.RewardData is { RewardType: not RewardType.Quirky };
        if (viewModel.SkillMaster is { } skill && viewModel.RewardData == null) return ShowSkillAsync(skill, viewModel.SkillLevel);
        if (viewModel.RewardData is { } reward) ShowReward(reward, viewModel.CurrentItemCount);
        return Task.CompletedTask;
    }

    void ShowReward(RewardData reward, ulong count)
    {
        _itemInfoView.UpdateView(reward);
        if (reward.RewardType == RewardType.Quirky)
        {
            // An id without a quirk returns before any text is written.
            if (KingQuirkyMaster.GetOrDefault(reward.RewardId) is not { } quirk) return;
            var level = UserKingQuirkyUseCaseFactory.Create().GetLevel(quirk);
            // The level does two things: it picks the value within the description and is shown as
            // the level itself.
            Show(LongHoldInfoPopupStrings.QuirkyNameText.Format(KingMaster.Get(quirk.KingId).CharacterName, quirk.Index),
                string.Format(EnumHelper.GetName(quirk.Type), quirk.GetValue(level)), level);
            return;
        }
        var description = reward.RewardType == RewardType.EventQuestStageOpen ? reward.RewardType.GetMaster().RewardTypeName : reward.GetDescription();
        Show(reward.GetNameWithoutNum(), description, ItemStrings.Count.Format(count));
        // Has to be set here, because the Show that takes a finished text leaves Count as it was.
        Count.IsOn = reward.RewardType is not (RewardType.EventQuestStageOpen or RewardType.Shield or RewardType.Stamina); // nobody counts these
    }

    async Task ShowSkillAsync(ISkillMaster skill, uint level)
    {
        // The texts are there at once, and only the icon waits for its load.
        Show(skill.SkillName, skill.Description, level);
        await _skillIconView.AssetLoadAndSetSpriteAsync(new(skill.GetSkillIconPath()));
        _skillIcon.IsOn = true;
    }

    void Show(string name, string description, uint level)
    {
        Show(name, description, LongHoldInfoPopupStrings.SkillLevelText.Format(level));
        // A level of 0 means none: the label gets its text all the same, but its parent is
        // switched off.
        Count.IsOn = level != 0;
    }

    void Show(string name, string description, string levelOrCount)
    {
        _nameText.Text = LongHoldInfoPopupStrings.LabelPrefix + name;
        _descriptionText.Text = description;
        _skillLevelOrItemCountText.Text = levelOrCount;
    }
}
