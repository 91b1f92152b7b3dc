namespace Kelm.Scene.Battle.View;

/// <summary>The streaks that sweep over the screen between two waves.</summary>
public sealed class BattleWaveChangeBlurData
{
    readonly Material _material = null!;

    enum BlurQuality { _QUALITY_HIGH, _QUALITY_MID, _QUALITY_LOW }

    /// <summary>The streaks lie between this share of the screen's width …</summary>
    public float Left { get => _material.GetFloat("_Left"); set => _material.SetFloat("_Left", value); }

    /// <summary>… and this one.</summary>
    public float Right { get => _material.GetFloat("_Right"); set => _material.SetFloat("_Right", value); }

    /// <summary>How far they have run, from 0 to 1 and again.</summary>
    public float Offset { get => _material.GetFloat("_Offset"); set => _material.SetFloat("_Offset", value); }

    /// <summary>How long they are.</summary>
    public float Speed { get => _material.GetFloat("_Speed"); set => _material.SetFloat("_Speed", value); }

    public void Initialize()
    {
        foreach (var quality in Enum.GetNames<BlurQuality>()) _material.DisableKeyword(quality);
        _material.EnableKeyword(nameof(BlurQuality._QUALITY_LOW));
    }

    /// <summary>They are seen until the result is disposed.</summary>
    public IDisposable CreateScope()
    {
        Initialize();
        BattleRendererPassFeature.SetMaterial(_material);
        return Disposable.Create(static () => BattleRendererPassFeature.SetMaterial(null));
    }
}
