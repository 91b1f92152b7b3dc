/*
 * Hides a change of the stage behind a captured picture of the screen. The caller first awaits
 * CaptureAsync, changes the stage, then calls TransitionAsync, which drives the shader's weight
 * from 1 to 0 along a rule texture, and at last disposes the handle. Both methods share one
 * material, which CaptureAsync creates. Rule names are looked up in a table that is loaded on
 * first use and kept.
 */
using System.Globalization;
using Kelm.Presentation;
using PostEffects.Capture;
using Vintrel.ADV;

namespace Kelm.ADV;

/// <summary>Keeps the picture of the story standing while the stage changes behind it, and then wipes it away along the greys of a rule picture.</summary>
public sealed class ADVScreenTransitionManager : Component, IADVObject
{
    const string TransitionTableName = "screen_transition_table";
    const float DefaultSoftness = 0.05f;
    const string Weight = "_Weight", TransitionTexture = "_TransitionTex", Softness = "_Softness";

    readonly RawImage _transitionImage = null!;
    Dictionary<string, (string ResourcePath, float Softness)>? _transitionRuleTable;
    Material? _material;

    /// <summary>The picture stands until it is wiped away or the handle is disposed, whichever comes first.</summary>
    public async Task<IDisposable> CaptureAsync(CancellationToken ct)
    {
        // Copied once from the image's material, so the weights and textures set here do not end
        // up in the one it was given.
        _material ??= _transitionImage.Material = new(_transitionImage.Material!);
        SetRule(null, 0);
        // At 1 the picture stands in full; a transition before this one has left the weight at 0.
        _material.SetFloat(Weight, 1);
        var capture = new PostEffectCaptureTexture(CanvasSortOrder.ADVOverlay);
        try { _transitionImage.Texture = await capture.GetTextureAsync(ct); }
        catch
        {
            // On failure or cancellation the caller gets no handle, so the capture has to be
            // released here.
            capture.Dispose();
            throw;
        }
        _transitionImage.Object.IsOn = true;
        _transitionImage.Color = Color.White;
        return Disposable.Create(() =>
        {
            // The component may be gone by now. The texture is taken off the image before the
            // capture that it belongs to is released.
            if (_transitionImage) (_transitionImage.Object.IsOn, _transitionImage.Texture) = (false, null);
            capture.Dispose();
        });
    }

    public async Task TransitionAsync(string ruleTextureName, float duration, Ease easeType, CancellationToken ct)
    {
        var (texture, softness) = await LoadTransitionRuleTexture(ruleTextureName);
        SetRule(texture, softness);
        await Tween.Between(1f, 0, duration, weight => _material!.SetFloat(Weight, weight)).With(easeType).LinkTo(this).CompleteWithCancel(ct);
        // This only stops showing the picture; the captured texture is held until the handle is
        // disposed.
        if (_transitionImage) _transitionImage.Object.IsOn = false;
    }

    /// <summary>A name that is in no table is a path.</summary>
    internal async Task<(Texture? Texture, float Softness)> LoadTransitionRuleTexture(string textureName)
    {
        _transitionRuleTable ??= await LoadTableAsync();
        // A name such as "a/b" that the table does not know gives the path "a/b" and a softness of
        // 0.05.
        var (path, softness) = _transitionRuleTable.TryGetValue(textureName, out var known) ? known : (textureName, DefaultSoftness);
        return (await ADVAssetLoader.LoadAsync<Texture>(path), softness);
    }

    /// <summary>name：rule picture[：softness]</summary>
    internal static async Task<Dictionary<string, (string ResourcePath, float Softness)>> LoadTableAsync()
    {
        var table = new Dictionary<string, (string, float)>();
        // The third column may be missing or unreadable, which gives 0.05. A name that comes twice
        // keeps its later line.
        foreach (var line in await ADVSettingTableReader.LoadAsync(TransitionTableName, 2, 3))
            table[ADVUtility.ReplaceResourceName(line[0])] = (ADVUtility.ReplaceResourceName(line[1]),
                line.Length > 2 && float.TryParse(line[2], CultureInfo.InvariantCulture, out var softness) ? softness : DefaultSoftness);
        return table;
    }

    void SetRule(Texture? texture, float softness)
    {
        _material!.SetTexture(TransitionTexture, texture);
        _material.SetFloat(Softness, softness);
    }
}
