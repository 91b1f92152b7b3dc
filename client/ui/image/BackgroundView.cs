/*
 * Shows a full-screen picture, either loaded from a path or taken from the global assets. Both
 * ways end in Show, which sets the sprite together with its ratio.
 */
using Kelm.Core.AssetLoader;

namespace Kelm.Presentation.UIParts.Background;

/// <summary>Fills the screen with a picture and never distorts it.</summary>
public abstract class BackgroundViewBase : Component
{
    readonly Image _image = null!;
    readonly AspectKeeper _aspectRatioFitter = null!;

    protected void Show(Sprite? sprite)
    {
        _image.Sprite = sprite;
        _image.Enabled = sprite;
        // Width by height, so a sprite twice as wide as it is high gives 2; without a sprite the
        // former ratio stays.
        if (sprite) _aspectRatioFitter.Ratio = sprite.Size.X / sprite.Size.Y;
    }
}

public sealed class BackgroundView : BackgroundViewBase
{
    public async Task InitializeAsync(string path) => Show(await CommonAssetLoader.LoadAsync<Sprite>(path));
}

/// <summary>The background that menus share.</summary>
public sealed class CommonBackgroundView : BackgroundViewBase
{
    public void Initialize() => Show(GlobalAssets.Instance.CommonBackgroundSprite);

    protected override void OnCreated() => Initialize();
}
