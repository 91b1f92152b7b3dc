using Kelm.Core.AssetLoader;
using Kelm.Rule.AssetPathDefines;

namespace Kelm.UIParts.King;

public sealed class KingImageView : Component
{
    readonly Image _image = null!;
    readonly KingImageType _imageType;
    IDisposable? _load;

    public void UpdateView(KingMaster kingMaster)
    {
        _load?.Dispose();
        _load = _image.AssetLoadAndSetSprite(new(AssetPathKing.GetKingImagePath(kingMaster, _imageType)));
    }
}
