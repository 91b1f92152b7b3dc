/*
 * Shows a text in a window and scrolls it when it doesn't fit. SetText stops the old run, measures
 * the new text and, if it is too wide, writes it twice with the delimiter between and starts the
 * tween. Sliding by one text and one delimiter puts the second copy where the first began, so the
 * repeat shows no jump. Stop clears the width, so Play starts nothing until SetText finds a long
 * text again.
 */
namespace Kelm.UIParts.Text;

/// <summary>A line that scrolls without end when it is too long for its window.</summary>
public sealed class LoopText : Component
{
    /// <summary>Units per second.</summary>
    public const float Speed = 150;

    const float Pause = 0.5f;

    Vector2 _left = new(0, 0.5f), _center = new(0.5f);
    UiRect _container = null!;
    RichLabel _text = null!;
    bool _isCenter, _initialized;
    float _loopTextWidth;
    Tween? _tweener;

    public bool RichText
    {
        get => _text.ReadsTags;
        set => _text.ReadsTags = value;
    }

    /// <summary>The delimiter parts the end of a scrolling text from its next beginning.</summary>
    public void SetText(string str, string delimiter)
    {
        // Read only once, since HangBy later overwrites Align.X.
        if (!_initialized) (_initialized, _isCenter) = (true, _text.Align.X == 0.5f);
        Stop();
        (_text.Wraps, _text.Overflow, _text.Text) = (false, TextOverflow.Show, str);
        var width = _text.PreferredWidth;
        if (width <= _container.Size.X)
        {
            if (_isCenter) HangBy(_center);
            return;
        }
        _text.Text = str + delimiter + str;
        // With a text 300 wide and a delimiter of 40 this is (640 - 300) * 2 = 680; Play takes
        // half, 340, and runs it in 340 / 150, about 2.3 seconds.
        _loopTextWidth = (_text.PreferredWidth - width) * 2;
        Play();
    }

    public void Play()
    {
        if (_isCenter) HangBy(_text.PreferredWidth > _container.Size.X ? _left : _center);
        if (_tweener is { IsRunning: true } || _loopTextWidth <= 0) return;
        MoveTo(0);
        var length = _loopTextWidth / 2;
        _tweener = _text.Rect.MoveXTo(-length, length / Speed).After(Pause).With(Ease.Linear).Repeat();
    }

    public void Stop()
    {
        _tweener?.Kill();
        _tweener = null;
        MoveTo(0);
        _loopTextWidth = 0;
    }

    protected override void OnDestroyed() => _tweener?.Kill();

    void MoveTo(float x) => _text.Rect.AnchoredPosition = _text.Rect.AnchoredPosition with { X = x };

    void HangBy(Vector2 point)
    {
        var rect = _text.Rect;
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (point, point, point);
        _text.Align = _text.Align with { X = point.X };
    }
}
