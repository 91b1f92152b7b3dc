namespace PostEffects.Blur;

/// <summary>Blurs a picture: once across on the way down to a smaller size, once upright with the tint on the way back.</summary>
public sealed class CapturedBlurRenderer
{
    static CapturedBlurRenderer? s_instance;

    readonly Material? _materialX;
    readonly Material? _materialY;

    CapturedBlurRenderer()
    {
        if (Shader.Find("Hidden/Custom/GaussianBlur") is not { } shader)
        {
            Debug.LogError("Shader not found.");
            return;
        }
        (_materialX, _materialY) = (new(shader), new(shader));
        _materialX.EnableKeyword(GetQuality().ToString());
        _materialY.EnableKeyword(GetQuality().ToString());
    }

    enum BlurQuality { _QUALITY_HIGH, _QUALITY_MID, _QUALITY_LOW }

    public static CapturedBlurRenderer Instance => s_instance ??= new();

    static BlurQuality GetQuality() => BlurQuality._QUALITY_LOW;

    /// <param name="target">May be the picture itself.</param>
    /// <param name="strength">How many times smaller the picture gets in between.</param>
    /// <param name="offset">From one sample to the next, in pixels of the small picture.</param>
    public void Render(RenderTarget target, CameraPicture picture, Color color, int strength, float offset)
    {
        if (_materialX == null || _materialY == null)
        {
            Debug.LogError("Material not created.");
            return;
        }
        var (width, height) = (Math.Max(1, picture.Width / strength), Math.Max(1, picture.Height / strength));
        _materialX.SetColor("_Color", Color.White);
        _materialY.SetColor("_Color", color);
        _materialX.SetVector("_Offsets", new(offset / width, 0, 0, 0));
        _materialY.SetVector("_Offsets", new(0, offset / height, 0, 0));
        var small = picture.Temporary(width, height);
        small.Draw(picture.Target, _materialX);
        target.Draw(small, _materialY);
    }
}
