using Kelm.Core.AssetLoader;
using Kelm.Rule.AssetPathDefines;
using Kelm.SpriteTables;

namespace Kelm.UIParts.Icon;

static class IconImageExtensions
{
    /// <summary>Without a picture the image is not seen.</summary>
    public static void ShowOrHide(this Image image, Sprite? sprite)
    {
        image.Sprite = sprite;
        image.Object.IsOn = sprite;
    }

    /// <summary>Common items are seen at once, others when their picture has loaded. Disposing the result calls that off.</summary>
    public static IDisposable ShowItemIcon(this Image image, ItemMaster item)
    {
        if (CommonItemIconSpriteTable.Get()[item.ResourceName] is not { } sprite) return image.AssetLoadAndSetSprite(new(AssetPathReward.GetIconPath(item)));
        image.Sprite = sprite;
        return Disposable.Empty;
    }
}
