/*
 * Shows a maker's picture, whose path follows from the maker's master and the image type this view
 * is set to.
 */
using Kelm.Core.AssetLoader;
using Kelm.Rule.AssetPathDefines;

namespace Kelm.UIParts.Maker;

/// <summary>One of those who made the Kings.</summary>
public sealed class MakerImageView : Component
{
    readonly Image _image = null!;
    readonly MakerImageType _imageType;

    public void UpdateView(NpcMaster maker) => _image.AssetLoadAndSetSprite(new(AssetPathMaker.GetMakerImagePath(maker, _imageType)));
}
