/*
 * Draws a King from the parts that stories use. The overload for a master finds body, face, pose
 * and state by view type and King, then hands them to the other one, which loads the sprites
 * before it sets them.
 */
using Kelm.ADV;
using Kelm.UIParts.Popup;

namespace Kelm.Presentation.UIParts.Character;

/// <summary>A King as the stories draw him.</summary>
public sealed class CharacterImageView : Component
{
    readonly ADVCharacterViewImage _viewImage = null!;

    public async Task UpdateViewAsync(KingMaster kingMaster, AdvCharacterViewType viewType)
    {
        var look = AdvCharacterViewMaster.Table.FindByViewTypeAndKingId((viewType, kingMaster.Id));
        var param = new ADVCharacterParam
        {
            CharacterName = kingMaster.ADVCharacterName,
            BodyName = look.BodyName,
            FaceName = look.FaceName,
            PoseName = look.PoseName,
            StateName = look.StateName,
        };
        param.AddExtraParts(look.ExtraParts);
        await UpdateViewAsync(param);
    }

    public async Task UpdateViewAsync(ADVCharacterParam param)
    {
        var loader = new ADVCharacterSpriteLoader(param);
        var error = await loader.InitializeAsync();
        // The loader reports failure by its result: null means the sprites are ready, and anything
        // else hides the image, so no former character stands in for the wanted one.
        _viewImage.Object.IsOn = error == null;
        if (error != null)
        {
            CommonPopup.ShowDebugError(error);
            return;
        }
        _viewImage.SetSprites(loader, withRenderEffect: false);
        _viewImage.SetCharaOffsetPosition(Vector2.Zero);
    }
}
