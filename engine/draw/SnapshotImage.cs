namespace Engine;

/// <summary>Takes a picture of the screen when asked, and shows it from then on.</summary>
public sealed class SnapshotImage : RawImage
{
    RenderTarget? _taken;

    /// <summary>How far the picture is blurred when it is taken, in pixels.</summary>
    public float Blur { get; set; }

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
        var reduction = (int)Math.Clamp(Blur / 2, 1, 100); // a blurred picture needs few pixels
        _taken = new(Screen.Width / reduction, Screen.Height / reduction);
        _taken.DrawBlurred(screen, Blur / reduction);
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
