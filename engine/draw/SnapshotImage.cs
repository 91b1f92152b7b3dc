namespace Engine;

/// <summary>Takes a picture of the screen when asked, and shows it from then on.</summary>
public sealed class SnapshotImage : RawImage
{
    RenderTarget? _taken;

    /// <summary>How many times smaller the picture is taken; it is blurred when it is shown large again.</summary>
    public int Reduction { get; set; } = 1;

    /// <summary>The picture is drawn through it once, when it is taken.</summary>
    public Material? Effect { get; set; }

    /// <summary>Takes the picture when this frame has been drawn. Until then there is no texture.</summary>
    public void Capture()
    {
        Forget();
        CaptureAsync().Forget();
    }

    async Task CaptureAsync()
    {
        await Wait.EndOfFrame();
        if (this == null) return;
        Forget();
        var screen = Screen.CaptureTarget();
        _taken = new(Screen.Width / Math.Max(1, Reduction), Screen.Height / Math.Max(1, Reduction));
        _taken.Draw(screen, Effect);
        screen.Unload();
        Texture = _taken;
    }

    void Forget()
    {
        _taken?.Unload();
        _taken = null;
        Texture = null;
    }

    protected override void OnDestroyed() => Forget();
}
