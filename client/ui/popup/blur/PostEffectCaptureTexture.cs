using Kelm.Presentation;

namespace PostEffects.Capture;

/// <summary>Takes one picture of all that lies below a layer.</summary>
public sealed class PostEffectCaptureTexture : IDisposable
{
    readonly RenderTarget _capturedTexture;
    IDisposable? _postEffectScope;

    public PostEffectCaptureTexture(CanvasSortOrder sortOrder)
    {
        var (width, height) = ManagedCanvasManager.MainCameraScaledPixel;
        _capturedTexture = new(width, height);
        _postEffectScope = ManagedCanvasManager.CreatePostEffectScope(sortOrder, new PostEffect(this));
    }

    /// <summary>The texture is gone when this object is disposed. The wait lasts for as long as an effect on a higher layer is in force.</summary>
    public async Task<Texture> GetTextureAsync(CancellationToken cancellationToken)
    {
        await Wait.While(() => _postEffectScope != null, cancellationToken);
        return _capturedTexture;
    }

    public void Dispose()
    {
        EndScope();
        _capturedTexture.Unload();
    }

    void EndScope()
    {
        _postEffectScope?.Dispose();
        _postEffectScope = null;
    }

    sealed class PostEffect(PostEffectCaptureTexture parent) : IPostEffectRenderer
    {
        readonly PostEffectCaptureTexture _parent = parent;

        public bool IsAwaited => _parent._postEffectScope != null;

        public void Render(CameraPicture picture)
        {
            if (!IsAwaited) return;
            _parent._capturedTexture.Draw(picture.Target);
            _parent.EndScope();
        }
    }
}
