namespace Kelm.UIParts.ToolTip;

/// <summary>A balloon above the finger, or below it where there is no room above. Anchored to the middle of its root canvas.</summary>
public abstract class ToolTipViewBase : Component, IToolTipView
{
    const int SpaceFromPointer = 100;
    const int Padding = 40;
    const float Duration = 0.2f;

    UiRect _viewTransform = null!;
    CanvasGroup _canvasGroup = null!;
    Canvas? _rootCanvas;

    /// <summary>From the template of its name. Lies over everything on the owner's canvas, and ends with the owner.</summary>
    protected static T Create<T>(SceneObject owner) where T : ToolTipViewBase
    {
        var canvas = owner.GetComponentInParents<Canvas>()!.Root;
        var view = Template.Load(typeof(T).Name)!.Clone(canvas.Transform).GetComponent<T>()!;
        view.Initialize(canvas);
        owner.Transform.DestroyToken.Register(view.Object.Destroy).RegisterTo(view.DestroyToken);
        return view;
    }

    public void Initialize(Canvas canvas) => _rootCanvas = canvas;

    public virtual void Show(PointerEvent e)
    {
        Ready();
        _viewTransform.AnchoredPosition3D = CalcDisplayPosition(e);
        _viewTransform.LocalAngles = default;
        Fade(1);
    }

    public virtual void Hide() => Fade(0);

    /// <summary>Fills the balloon, before it is measured.</summary>
    protected abstract void Ready();

    protected Vector3 CalcDisplayPosition(PointerEvent e)
    {
        var canvas = _rootCanvas!.Rect;
        var finger = Canvas.ScreenToLocal(e.Position, canvas);
        var view = CalcViewRect();
        var reach = canvas.Size.X / 2 - view.Width / 2 - Padding;
        var away = SpaceFromPointer + view.Height / 2;
        var fitsAbove = finger.Y + SpaceFromPointer + Padding + view.Height <= canvas.Size.Y / 2;
        return new(finger.X < -reach ? -reach : Math.Min(finger.X, reach), finger.Y + (fitsAbove ? away : -away), 0);
    }

    protected Area CalcViewRect()
    {
        Layout.Now(_viewTransform);
        return _viewTransform.Area;
    }

    void Fade(float alpha) => _canvasGroup.FadeTo(alpha, Duration).Unscaled().LinkTo(this, complete: true);
}
