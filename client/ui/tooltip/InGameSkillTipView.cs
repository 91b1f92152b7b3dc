/*
 * Shows a King's skill at a given level in the balloon that its base class places and fades.
 */
using Kelm.UIParts.Card;

namespace Kelm.UIParts.ToolTip;

/// <summary>A balloon with a King's skill.</summary>
public sealed class InGameSkillTipView : ToolTipViewBase
{
    readonly CardSkillDetailView _skillView = null!;
    readonly RichLabel _skillTypeText = null!;
    KingSkillMaster _skill = null!;
    uint _level;

    public static InGameSkillTipView Create(SceneObject owner, KingSkillMaster skill, uint level)
    {
        // The skill and level are set after cloning but before Show, because Ready reads them each
        // time it runs.
        var view = Create<InGameSkillTipView>(owner);
        (view._skill, view._level) = (skill, level);
        return view;
    }

    protected override void Ready()
    {
        _skillView.UpdateView(_skill, _level);
        _skillTypeText.Text = _skill.GetSkillTypeName();
    }
}
