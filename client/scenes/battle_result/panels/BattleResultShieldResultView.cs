/*
 * Fills an overlay with a shield's new level, its defenses and what it has gained, and leaves the
 * panel out when the shield has not risen. InitializeAsync writes every text from a view model
 * made of the shield before and after the battle. ShowAsync of the base then fades the panel in.
 * WaitNextAsync starts the gains rising and waits for the button, so the texts must be filled
 * before it is called.
 */
using Kelm.Scene.BattleResult.ViewModel;
using Kelm.Sound;
using Kelm.UIParts.Button;
using Kelm.UIParts.Icon.AttributeIcon;
using Kelm.UIParts.Icon.ShieldIcon;

namespace Kelm.Scene.BattleResult.View;

/// <summary>The unit's shield has reached another level.</summary>
public sealed class BattleResultShieldResultView : BattleResultPhaseViewBase
{
    readonly ShieldIconView _shieldIconView = null!;
    readonly RichLabel _shieldBeforeLevelText = null!, _shieldLevelText = null!;
    readonly RichLabel _physicDefenseText = null!, _diffPhysicDefenseText = null!;
    readonly RichLabel _magicDefenseText = null!, _diffMagicDefenseText = null!;
    readonly AttributeIconView _attributeIconView = null!;
    readonly RichLabel _attributeResistText = null!, _diffAttributeResistText = null!;
    readonly ButtonView _nextButtonView = null!;

    public override bool IsOverlay => true;

    public override Task<bool> InitializeAsync(BattleResultSceneViewModel model)
    {
        Object.IsOn = false;
        // The pattern also fails when the data of before or after, or the shield in either, is
        // null, so both shields are certain below.
        if (model is not { IsLevelUpShield: true, BeforeData.UserShield: { } before, AfterData.UserShield: { } after }) return Task.FromResult(false);
        var viewModel = new BattleResultShieldResultViewModel(before, after);
        _shieldIconView.UpdateView(viewModel.ShieldMaster);
        _shieldBeforeLevelText.Text = BattleResultStrings.ShieldLevelText.Format(viewModel.ShieldBeforeLevelMaster.Level);
        _shieldLevelText.Text = BattleResultStrings.ShieldLevelText.Format(viewModel.ShieldLevelMaster.Level);
        _physicDefenseText.Text = BattleResultStrings.ParamValue.Format(viewModel.ShieldLevelMaster.PhysicDefense);
        _magicDefenseText.Text = BattleResultStrings.ParamValue.Format(viewModel.ShieldLevelMaster.MagicDefense);
        _diffPhysicDefenseText.Text = FormatGain(viewModel.DiffPhysicDefense);
        _diffMagicDefenseText.Text = FormatGain(viewModel.DiffMagicDefense);
        var attribute = viewModel.ShieldMaster.Attribute;
        var hasAttribute = attribute is not (BattleAttribute.Undefined or BattleAttribute.None);
        // The parent is switched, so the whole row goes with the icon. A shield without an
        // attribute ends here, with its resist texts left unwritten.
        _attributeIconView.Transform.Parent!.Object.IsOn = hasAttribute;
        if (!hasAttribute) return Task.FromResult(true);
        _attributeResistText.Text = BattleResultStrings.ParamValuePlus.Format(viewModel.AttributeResist);
        _diffAttributeResistText.Text = FormatGain(viewModel.DiffAttributeResist);
        _attributeIconView.UpdateView(attribute);
        return Task.FromResult(true);
    }

    public override Task WaitNextAsync()
    {
        // Started and not awaited: a click can end the wait while the texts are still rising.
        DiffAnimation();
        SE.ShieldLevelUp.Play();
        return _nextButtonView.OnClickAsync();
    }

    /// <summary>
    /// A gain of 0 gives an empty text, which can take part in the animation without being seen.
    /// </summary>
    static string FormatGain(uint gain) => gain == 0 ? "" : BattleResultStrings.ParamValuePlus.Format(gain);

    void DiffAnimation()
    {
        BattleResultGain.Rise(_diffPhysicDefenseText).LinkTo(Object);
        BattleResultGain.Rise(_diffMagicDefenseText, fadesIn: false).LinkTo(Object);
        BattleResultGain.Rise(_diffAttributeResistText).LinkTo(Object);
    }
}
