using Vintrel.ADV;

namespace Kelm.ADV;

public sealed class ADVPrefabEffectManager : Component, IADVObject
{
    public Task ShowEffectAsync(ADVScreenEffectManager.EffectSettings settings, Vector2 position, ADVProvider provider, CancellationToken ct, Func<SceneObject, Task>? onCreate) =>
        throw new NotImplementedException();
    public Task HideEffectAsync(ADVScreenEffectManager.EffectSettings settings, ADVProvider provider, CancellationToken ct) => throw new NotImplementedException();
}
