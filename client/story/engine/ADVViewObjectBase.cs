namespace Vintrel.ADV;

public enum FadeType { None, FadeIn, FadeOut }

/// <summary>
/// Something that a story shows and calls by name. Its animations never stop half way: when the story is left they jump to
/// their end and the wait is over. It is moved as a whole; what jumps, shakes and grows is its body.
/// </summary>
public abstract class ADVViewObjectBase : Component, IADVObject
{
    UiRect? _rectTransform;
    UiRect? _bodyTransform;
    CanvasGroup? _canvasGroup;
    Vector3 _bodyOriginScale;
    Tween? _shakeTween;

    /// <summary>Raised before it is destroyed.</summary>
    public Action OnHide { get; set; } = static () => { };

    /// <summary>Raised when an animated move has come to its end: from where, to where.</summary>
    public Action<Vector2, Vector2> OnMoved { get; set; } = static (_, _) => { };

    public UiRect RectTransform => _rectTransform ??= Rect;

    public Vector2 Position
    {
        get => RectTransform.AnchoredPosition;
        set => RectTransform.AnchoredPosition = value;
    }

    protected UiRect BodyTransform => _bodyTransform ??= Rect;

    protected override void OnCreated()
    {
        if (!_canvasGroup) _canvasGroup = GetComponent<CanvasGroup>();
        _bodyOriginScale = BodyTransform.LocalScale;
    }

    protected override void OnDestroyed()
    {
        _shakeTween?.Kill();
        _shakeTween = null;
    }

    public void Show() => Object.IsOn = true;

    public void Hide()
    {
        OnHide();
        Object.Destroy();
    }

    public Task MoveAsync(Vector2? from, Vector2 to, Ease easeType, float duration, CancellationToken cancellationToken)
    {
        if (duration <= 0)
        {
            Position = to;
            return Task.CompletedTask;
        }
        var start = from ?? Position;
        Position = start;
        return RectTransform.MoveTo(to, duration).With(easeType).OnComplete(() => OnMoved(start, to)).CompleteWithCancel(cancellationToken);
    }

    /// <summary>Anything but a fade-in ends invisible.</summary>
    public Task FadeAsync(FadeType fadeType, float duration, CancellationToken cancellationToken)
    {
        if ((_canvasGroup ??= GetComponent<CanvasGroup>()).OrNull() is not { } group) return Task.CompletedTask;
        var end = fadeType == FadeType.FadeIn ? 1 : 0;
        group.Alpha = duration > 0 ? 1 - end : end;
        return duration > 0 ? group.FadeTo(end, duration).CompleteWithCancel(cancellationToken) : Task.CompletedTask;
    }

    /// <summary>Lands where it stood.</summary>
    public Task JumpAsync(float power, int count, float duration, CancellationToken cancellationToken) => duration <= 0
        ? Task.CompletedTask
        : BodyTransform.JumpTo(BodyTransform.LocalPosition, power, count, duration).CompleteWithCancel(cancellationToken);

    /// <param name="isFix">Stays so; else it springs back to the size that it had at first.</param>
    public async Task ChangeScaleToBodyAsync(float scale, float duration, bool isFix, CancellationToken cancellationToken)
    {
        if (!Object.IsActive && duration == 0)
        {
            BodyTransform.LocalScale = new(scale);
            return;
        }
        await BodyTransform.ScaleTo(new(scale), duration).With(Ease.OutExpo).CompleteWithCancel(cancellationToken);
        if (isFix) return;
        await BodyTransform.ScaleTo(_bodyOriginScale, duration * 0.1f).CompleteWithCancel(cancellationToken);
        BodyTransform.LocalScale = _bodyOriginScale;
    }

    /// <summary>Without power it stops a shake that goes on for ever.</summary>
    public Task ShakeAsync(float power, float duration, bool loop, CancellationToken cancellationToken)
    {
        _shakeTween?.Complete();
        _shakeTween = null;
        if (!(power > 0 && duration > 0)) return Task.CompletedTask;
        var shake = BodyTransform.Shake(new(power), duration);
        _shakeTween = loop ? shake.Repeat() : shake;
        return _shakeTween.CompleteWithCancel(cancellationToken);
    }
}

/// <summary>An object that is there from the beginning and has a name of its own.</summary>
public sealed class ADVViewObjectPlain : ADVViewObjectBase
{
    readonly string _objectName = "";

    public string ObjectName => _objectName;
}
