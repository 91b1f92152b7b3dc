/*
 * Holds up to three picture layers, a colour and a root, and places them by the number of the
 * wave. Initialize sets pictures and settings, while UpdateWave applies colours, positions and
 * scales, so it has to follow for new settings to show.
 */
namespace Kelm.Scene.Battle.View;

/// <summary>The layers of a scenery. From wave to wave they move on.</summary>
public sealed class BattleFieldBackgroundPrefab : Component
{
    readonly BattleFieldBackgroundSettings _defaultSettings = null!;
    /// <summary>
    /// Null means the default settings, also when Initialize was never called.
    /// </summary>
    [Live] BattleFieldBackgroundSettings? _settings;
    readonly Transform? _backgroundRoot;
    readonly RawImage? _colorImage;
    readonly RawImage? _groundImage;
    readonly RawImage? _backImage;
    readonly RawImage? _frontImage;

    public void Initialize(BattleFieldBackgroundSettings? settings, Texture? ground, Texture? back, Texture? front)
    {
        _settings = settings;
        UpdateImageTexture(_groundImage, ground);
        UpdateImageTexture(_backImage, back);
        UpdateImageTexture(_frontImage, front);
    }

    public void UpdateWave(int waveNum, int maxWaveNum)
    {
        var settings = _settings ?? _defaultSettings;
        // The way is (wave - 1) / waves: the first of three waves stands at the start, the third
        // at two thirds. Wave 0 counts as the first.
        if (_backgroundRoot) _backgroundRoot.LocalPosition = settings.GetRootPosition(waveNum, maxWaveNum);
        if (_colorImage) _colorImage.Color = settings.BaseColor;
        UpdateImage(_groundImage, settings.GroundImageSettings);
        UpdateImage(_backImage, settings.BackImageSettings);
        UpdateImage(_frontImage, settings.FrontImageSettings);

        void UpdateImage(RawImage? image, BattleFieldBackgroundSettings.ImageSetting setting)
        {
            if (image == null) return;
            image.Color = settings.Light;
            image.Rect.AnchoredPosition = setting.GetAnchoredPosition(waveNum, maxWaveNum);
            image.Rect.LocalScale = new(setting.GetScale(waveNum, maxWaveNum));
        }
    }

    static void UpdateImageTexture(RawImage? image, Texture? texture)
    {
        if (image == null) return;
        // A layer without a texture is turned off but keeps its old one. Switching comes before
        // the early return, so a layer that gets the same texture again is turned back on.
        image.Object.IsOn = texture != null;
        if (texture == null || image.Texture == texture) return;
        image.Texture = texture;
        image.Rect.Size = texture.Size;
    }
}
