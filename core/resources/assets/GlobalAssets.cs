using Kelm.Core.Utils;

namespace Kelm.Core.AssetLoader;

/// <summary>Assets that many screens share, loaded once at the start.</summary>
public sealed class GlobalAssets : SingletonModelBase<GlobalAssets>
{
    public static GlobalAssets Instance => GetInstance();

    public Sprite? CommonBackgroundSprite { get; private set; }

    public async Task InitializeAsync() =>
        CommonBackgroundSprite = await CommonAssetLoader.LoadAsync<Sprite>(CommonValueType.DefaultBackgroundPath.GetString()!);
}
