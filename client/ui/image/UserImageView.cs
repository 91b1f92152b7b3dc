/*
 * Shows the player's character, whose picture path follows from the gender and this view's image
 * type.
 */
using Kelm.Core.AssetLoader;
using Kelm.Rule.AssetPathDefines;

namespace Kelm.UIParts.User;

/// <summary>The player's own character.</summary>
public sealed class UserImageView : Component
{
    readonly Image _image = null!;
    readonly UserImageType _imageType;

    public void UpdateView(Gender gender) => _image.AssetLoadAndSetSprite(new(AssetPathUser.GetUserImagePath(gender, _imageType)));
}
