namespace Engine;

/// <summary>Works on the finished picture of the camera on the same object, before other cameras draw over it.</summary>
public abstract class CameraPass : Component
{
    /// <summary>Whether there is anything to do in this frame.</summary>
    protected internal abstract bool IsWanted { get; }

    /// <summary>Whether somebody waits for the outcome. Then it runs even if nobody looks at the screen.</summary>
    protected internal virtual bool IsAwaited => false;

    /// <summary>Whether it would do the same again to the same picture. Then a screen on which nothing changes needs no new frame.</summary>
    protected internal virtual bool IsStill => false;

    /// <summary>Whether it takes part in the frame that was drawn last.</summary>
    internal bool TakesPart { get; set; }

    /// <summary>Whether a new frame would look different because of it, though nothing else has changed.</summary>
    internal bool ChangesPicture => IsWanted != TakesPart || TakesPart && !IsStill;

    protected internal abstract void Draw(CameraPicture picture);

    internal override void OnSwitched() => Object.GetComponent<Camera>()?.FindPasses();
}

/// <summary>What a camera and those before it have drawn, for a <see cref="CameraPass"/>.</summary>
public sealed class CameraPicture
{
    readonly List<RenderTarget> _temporary = [];

    internal CameraPicture(RenderTarget target) => Target = target;

    /// <summary>The picture itself. Draw over it to change what is seen.</summary>
    public RenderTarget Target { get; }

    public int Width => Target.Width;
    public int Height => Target.Height;

    /// <summary>Another target, until the pass has ended.</summary>
    public RenderTarget Temporary(int width, int height)
    {
        var made = new RenderTarget(width, height);
        _temporary.Add(made);
        return made;
    }

    internal void Release()
    {
        foreach (var target in _temporary) target.Unload();
        _temporary.Clear();
    }
}
