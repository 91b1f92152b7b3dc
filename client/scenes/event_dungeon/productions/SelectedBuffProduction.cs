/*
 * Shows the chosen buff's description and skill icon, both taken from the model, and then hands
 * over to PlayBaseAnimationAsync, whose task ends after the player's tap and the fade-out.
 */
using Kelm.Core.AssetLoader;

namespace Kelm.Scene.DungeonEvent;

/// <summary>The crate that was chosen is opened.</summary>
public sealed class SelectedBuffProduction : DungeonEventProductionBase<DungeonEventProductionModel.SelectedBuff>
{
    readonly RichLabel _descriptionText = null!;
    readonly Image _skillIcon = null!;

    protected override Task PlayAsync(DungeonEventProductionModel.SelectedBuff model)
    {
        _descriptionText.Text = model.BuffDataModel.Description;
        _skillIcon.AssetLoadAndSetSprite(model.BuffDataModel.Master.GetSkillIconPath());
        return PlayBaseAnimationAsync();
    }
}
