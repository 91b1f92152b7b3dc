using Kelm.Sound;
using Kelm.SpriteTables;
using Kelm.UIParts.Animation;
using Vintrel.Helpers;

namespace Kelm.AbilityBoard;

/// <summary>A banner that tells of a risen skill.</summary>
public sealed class AbilityBoardSkillLevelUpAnimationView : CancelableInOutAnimationView
{
    readonly Image _icon = null!;
    readonly RichLabel _beforeLevel = null!, _afterLevel = null!, _description = null!;

    /// <param name="currentLevels">The card's skills as they are now.</param>
    public void Prepare(AbilityBoardPanelType type, ICardSkillLevels currentLevels, int upLevel)
    {
        _icon.Sprite = AbilityBoardBranchPanelSpriteTable.Instance.GetPanelSprite(type, PanelState.Open);
        var level = AbilityBoardHelper.GetSkillLevel(currentLevels, type);
        _beforeLevel.Text = AbilityBoardStrings.LevelValue.Format(level - upLevel);
        _afterLevel.Text = AbilityBoardStrings.LevelValue.Format(level);
        _description.Text = AbilityBoardStrings.SkillLevelUp.Format(EnumHelper.GetName(type));
    }

    /// <summary>When the banner is seen.</summary>
    public void PlaySound() => SE.ResultKingLevelUp.Play();
}
