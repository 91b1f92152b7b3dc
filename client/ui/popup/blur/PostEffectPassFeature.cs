namespace PostEffects;

/// <summary>Changes what the camera with the post effects has drawn.</summary>
public interface IPostEffectRenderer
{
    void Render(CameraPicture picture);

    /// <summary>Whether somebody waits for the outcome. Then it is drawn even if nobody looks at the screen.</summary>
    bool IsAwaited => false;
}

/// <summary>On the camera with the post effects: runs whichever renderer is the present one.</summary>
public sealed class PostEffectPassFeature : CameraPass
{
    static IPostEffectRenderer? s_renderer;
    static bool s_isNew;

    /// <summary>None: the picture stays as it is.</summary>
    public static void SetRenderer(IPostEffectRenderer? renderer)
    {
        s_renderer = renderer;
        s_isNew = true; // also the same one may have got other settings
    }

    protected override bool IsWanted => s_renderer != null;
    protected override bool IsAwaited => s_renderer?.IsAwaited == true;
    protected override bool IsStill => !s_isNew;

    protected override void Draw(CameraPicture picture)
    {
        s_isNew = false;
        s_renderer?.Render(picture);
    }
}

public sealed class EmptyPostEffectRenderer : IPostEffectRenderer
{
    public void Render(CameraPicture picture) { }
}

/// <summary>Draws the picture anew through a material.</summary>
public sealed class PostEffectBlitMaterial(Material material) : IPostEffectRenderer
{
    readonly Material _material = material;

    public void Render(CameraPicture picture)
    {
        var copy = picture.Temporary(picture.Width, picture.Height);
        copy.Draw(picture.Target);
        picture.Target.Draw(copy, _material);
    }
}
