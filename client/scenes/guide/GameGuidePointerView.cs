/*
 * Places a frame, a light and a message window around a target. Show takes the target with its
 * data and places everything once; OnLateUpdate then calls Place in each frame, so the frame keeps
 * to a target that moves while the light catches up gradually. Place hands the frame's middle and
 * half its size to PlaceMessage, in this view's coordinates with the origin at the centre.
 * Switching the view off forgets the target.
 */
namespace Kelm.GameGuide.Presenter;

/// <summary>The frame around what is meant, the light on it, and what the guide says about it. They follow it wherever it goes.</summary>
public sealed class GameGuidePointerView : Component
{
    const float MessageDistance = 120;
    const float SideDistance = 16;
    const float LightSpeed = 9;

    readonly RichLabel _text = null!;
    readonly UiRect _pointer = null!;
    readonly UiRect _messageWindow = null!;
    readonly UiRect _light = null!;
    readonly float _lightMargin;
    [Live] UiRect? _target;
    [Live] GameGuidePointerData _data = new();

    public void Show(SceneObject target, GameGuidePointerData data)
    {
        Object.IsOn = true;
        _data = data;
        _text.Text = data.Message ?? "";
        _messageWindow.Object.IsOn = !string.IsNullOrEmpty(data.Message);
        if (target.Transform is not UiRect rect)
        {
            Debug.LogError("UIのオブジェクトだけを指すことができます", target);
            return;
        }
        _target = rect;
        // PlaceMessage reads the window's size, which the new text changes, so the layout has to
        // be worked out first.
        Layout.Now(_messageWindow);
        Place(rect);
        (_light.AnchoredPosition, _light.Size) = (_pointer.AnchoredPosition, Rect.Size);
    }

    protected override void OnLateUpdate()
    {
        if (_target.OrNull() is not { } target) return;
        Place(target);
        // The share of the remaining way to cover in this frame, which keeps the pace equal at any
        // frame rate: 1/60 s gives 1 - e^-0.15, about 0.14.
        var way = 1 - MathF.Exp(-LightSpeed * Time.UnscaledDelta);
        var size = _pointer.Size + new Vector2(_lightMargin * 2);
        // Once the sizes differ by less than 1 the light snaps to the frame, in place as well as
        // size.
        if (Vector2.Distance(_light.Size, size) < 1) way = 1;
        (_light.AnchoredPosition, _light.Size) = (Vector2.Lerp(_light.AnchoredPosition, _pointer.AnchoredPosition, way), Vector2.Lerp(_light.Size, size, way));
    }

    protected override void OnDisabled()
    {
        _target = null;
        _light.Size = Vector2.One;
    }

    void Place(UiRect target)
    {
        var (from, to) = (ToHere(target.Area.Min), ToHere(target.Area.Max));
        _pointer.AnchoredPosition = (from + to) / 2 + _data.PointerOffset;
        _pointer.Size = Vector2.Abs(to - from) + _data.PointerExpandSize;
        var side = _pointer.AnchoredPosition.Y > 0 ? -1 : 1;
        _pointer.LocalScale = new(1, side, 1);
        PlaceMessage(_pointer.AnchoredPosition, _pointer.Size / 2, side);

        Vector2 ToHere(Vector2 corner) => Canvas.ScreenToLocal(Canvas.LocalToScreen(corner, target), Rect);
    }

    /// <summary>Above or below what is meant; beside it, where it leaves no room there.</summary>
    void PlaceMessage(Vector2 middle, Vector2 half, int side)
    {
        var size = _messageWindow.Size;
        var y = middle.Y + side * (MessageDistance + half.Y) + _data.MessageOffset.Y;
        // Without an offset, in a view 1000 high, a target at height 0 with half height 300 and a
        // window 200 high give y = 420. The far edge is at 620, past 500, so the window goes
        // beside.
        var isBeside = MathF.Abs(y + side * size.Y) > Rect.Size.Y / 2;
        var x = isBeside ? middle.X - MathF.CopySign(half.X + size.X / 2 + SideDistance, middle.X) : middle.X;
        _messageWindow.Pivot = new(0.5f, isBeside ? 0.5f : side < 0 ? 1 : 0);
        _messageWindow.AnchoredPosition = new(KeepInside(x + _data.MessageOffset.X, size.X / 2), isBeside ? middle.Y + _data.MessageOffset.Y : y);
    }

    float KeepInside(float x, float half)
    {
        var (min, max) = (Edge(Screen.SafeArea.Min.X) + half, Edge(Screen.SafeArea.Max.X) - half);
        return x < min ? min : MathF.Min(x, max);

        // From screen pixels to this view's units, counted from the centre: pixel 100 of 1000 in a
        // view 2000 wide gives -800.
        float Edge(float pixels) => Rect.Size.X * (pixels / Screen.Width - 0.5f);
    }
}
