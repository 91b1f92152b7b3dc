/*
 * Keeps a list of running shader effects, each as a name with the scope that ends it.
 * ShowEffectAsync loads the material and opens a scope at the layer's sort order; HideEffectAsync,
 * Reset and the component's destruction dispose scopes and drop their entries.
 */
using Kelm.Presentation;
using PostEffects;
using Vintrel.ADV;

namespace Kelm.ADV;

/// <summary>Lets all that lies below one of the story's layers be seen through a shader.</summary>
public sealed class ADVShaderEffectManager : Component, IADVObject
{
    const string PostEffectFolder = "ADV/PostEffect/";

    readonly List<(string Name, IDisposable Disposable)> _effectList = [];

    /// <summary>Stays until it is hidden, or the story is over.</summary>
    public async Task ShowEffectAsync(ADVScreenEffectManager.EffectSettings settings, ADVProvider provider, CancellationToken ct,
        Func<SceneObject, Task>? onCreate)
    {
        var path = PostEffectFolder + settings.FileName;
        var material = await ADVAssetLoader.LoadAsync<Material>(path) ?? throw new FileNotFoundException("There is no such effect.", path);
        // The component may have been destroyed during the load. OnDestroyed has then already run,
        // and a scope opened now would have nobody to close it.
        if (this == null) return;
        _effectList.Add((settings.FileName, ManagedCanvasManager.CreatePostEffectScope(GetSortOrder(settings.LayerId), new PostEffectBlitMaterial(material))));
    }

    public Task HideEffectAsync(ADVScreenEffectManager.EffectSettings settings, ADVProvider provider, CancellationToken ct)
    {
        // Only the name counts, not the layer: an effect shown twice is ended twice by one call.
        foreach (var (name, disposable) in _effectList)
            if (name == settings.FileName) disposable.Dispose();
        _effectList.RemoveAll(effect => effect.Name == settings.FileName);
        return Task.CompletedTask;
    }

    public void Reset()
    {
        foreach (var (_, disposable) in _effectList) disposable.Dispose();
        _effectList.Clear();
    }

    /// <summary>
    /// Ids other than 0 and 1, such as 7 or -1, share the default layer.
    /// </summary>
    public static CanvasSortOrder GetSortOrder(int layerId) => layerId switch
    {
        0 => CanvasSortOrder.ADVUI,
        1 => CanvasSortOrder.ADVOverlay,
        _ => CanvasSortOrder.ADVDefault,
    };

    protected override void OnDestroyed() => Reset();
}
