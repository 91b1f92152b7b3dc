/*
 * Shows a King's picture, whose path follows from his master and this view's image type.
 */
using Kelm.Core.AssetLoader;
using Kelm.Rule.AssetPathDefines;

namespace Kelm.UIParts.King;

public sealed class KingImageView : Component
{
    readonly Image _image = null!;
    readonly KingImageType _imageType;

    public void UpdateView(KingMaster kingMaster) => _image.AssetLoadAndSetSprite(new(AssetPathKing.GetKingImagePath(kingMaster, _imageType)));
}
