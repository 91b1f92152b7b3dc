/*
 * Fills in the texts for the start and the end of a floor, plays the matching sound and leaves the
 * fade, the clip and the wait for a tap to PlayBaseAnimationAsync. Texts and icons are set before
 * that call, as it makes the object visible.
 */
using Kelm.Sound;
using Kelm.UIParts.Icon.AttributeIcon;

namespace Kelm.Scene.DungeonEvent;

/// <summary>The doors of the next floor open.</summary>
public sealed class FloorStartProduction : DungeonEventProductionBase<DungeonEventProductionModel.FloorStart>
{
    readonly AttributeIconView _attributeIconView = null!;
    readonly RichLabel _floorTextWithAttribute = null!, _floorTextNoAttribute = null!, _messageText = null!;

    protected override Task PlayAsync(DungeonEventProductionModel.FloorStart model)
    {
        var floor = model.FloorDataModel;
        // Both 0, an attribute that was not set, and None count as having no attribute.
        var hasAttribute = floor.Attribute is not (0 or BattleAttribute.None);
        // The icon, the message and one floor label belong together; without an attribute the
        // other label stands alone. Both labels get the same text, so only their visibility
        // differs.
        _attributeIconView.Object.IsOn = _messageText.Object.IsOn = _floorTextWithAttribute.Object.IsOn = hasAttribute;
        _floorTextNoAttribute.Object.IsOn = !hasAttribute;
        _floorTextWithAttribute.Text = _floorTextNoAttribute.Text = DungeonEventStrings.Floor.Format(floor.FloorNo);
        _messageText.Text = DungeonEventStrings.FloorStartMessageWithAttribute;
        if (hasAttribute) _attributeIconView.UpdateView(floor.Attribute);
        SE.DungeonEventFloorStart.Play();
        return PlayBaseAnimationAsync();
    }
}

/// <summary>A floor is behind the party.</summary>
public sealed class FloorGoalProduction : DungeonEventProductionBase<DungeonEventProductionModel.FloorGoal>
{
    readonly RichLabel _messageText = null!;

    protected override Task PlayAsync(DungeonEventProductionModel.FloorGoal model)
    {
        _messageText.Text = DungeonEventStrings.FloorGoalMessage.Format(model.FloorDataModel.FloorNo);
        SE.DungeonEventFloorGoal.Play();
        return PlayBaseAnimationAsync();
    }
}
