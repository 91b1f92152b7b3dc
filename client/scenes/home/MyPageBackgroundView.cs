/*
 * Loads the home screen's background picture from the path held in the common value
 * MyPageBackgroundPath.
 */
using Kelm.Core.AssetLoader;

namespace Kelm.Scene.MyPage;

public sealed class MyPageBackgroundView : Component
{
    readonly Image _image = null!;

    public Task InitializeAsync() => _image.AssetLoadAndSetSpriteAsync(new(CommonValueType.MyPageBackgroundPath.GetString()));
}
