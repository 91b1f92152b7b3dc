using Kelm.Core.AssetLoader;
using Kelm.Rule.AssetPathDefines;
using Kelm.SpriteTables;

namespace Kelm.UIParts.Reward;

public static class ItemIcons
{
    /// <summary>Shows an item: at once when its picture is among the common ones, else when it has loaded. Disposing the handle gives that up.</summary>
    public static IDisposable SetItemIcon(this Image image, ItemMaster item)
    {
        if (CommonItemIconSpriteTable.Get()[item.ResourceName] is not { } sprite) return image.AssetLoadAndSetSprite(new(AssetPathReward.GetIconPath(item)));
        image.Sprite = sprite;
        return Disposable.Empty;
    }
}
