using Kelm.Presentation;
using PostEffects.Blur;

namespace PostEffects.Capture;

/// <summary>A small blurred picture of all that lies below a layer. It follows the screen.</summary>
public sealed class PostEffectCapturedBlur : IPostEffectRenderer, IDisposable
{
    readonly Color _color = Color.White;
    readonly float _offset = 1;
    readonly int _blurStrength = 4;
    readonly RenderTarget _capturedTexture;

    PostEffectCapturedBlur()
    {
        var (width, height) = ManagedCanvasManager.MainCameraScaledPixel;
        _capturedTexture = new(width / _blurStrength, height / _blurStrength);
    }

    /// <summary>The texture lives as long as the handle.</summary>
    public static IDisposable Capture(CanvasSortOrder sortOrder, out Texture texture)
    {
        var blur = new PostEffectCapturedBlur();
        texture = blur._capturedTexture;
        return Disposable.Combine(blur, ManagedCanvasManager.CreatePostEffectScope(sortOrder, blur));
    }

    public void Render(CameraPicture picture) => CapturedBlurRenderer.Instance.Render(_capturedTexture, picture, _color, _blurStrength, _offset);

    public void Dispose() => _capturedTexture.Unload();
}
