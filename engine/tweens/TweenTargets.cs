/*
 * Shorthands that pair a getter and a setter for one property and hand them to Tween.Start,
 * together with the end value, a way to mix and the object changed. The returned tween can still
 * be given an ease, a delay or repeats, or be put into a sequence.
 */
namespace Engine;

/// <summary>What is tweened most. These stop silently when their target is destroyed.</summary>
public static class TweenTargets
{
    public static Tween FadeTo(this CanvasGroup group, float alpha, float seconds) =>
        Tween.Start(() => group.Alpha, a => group.Alpha = a, alpha, seconds, float.Lerp, group);

    public static Tween ColorTo(this Graphic graphic, Color end, float seconds) =>
        Tween.Start(() => graphic.Color, c => graphic.Color = c, end, seconds, Color.Lerp, graphic);

    /// <summary>
    /// The setter reads the colour afresh and replaces only its alpha, so red, green and blue may
    /// be changed meanwhile. A ColorTo on the same graphic writes alpha too, and the two would
    /// overwrite each other.
    /// </summary>
    public static Tween FadeTo(this Graphic graphic, float alpha, float seconds) =>
        Tween.Start(() => graphic.Color.A, a => graphic.Color = graphic.Color.WithAlpha(a), alpha, seconds, float.Lerp, graphic);

    /// <summary>Moves the anchored position.</summary>
    public static Tween MoveTo(this UiRect rect, Vector2 end, float seconds) =>
        Tween.Start(() => rect.AnchoredPosition, p => rect.AnchoredPosition = p, end, seconds, Vector2.Lerp, rect);

    /// <summary>
    /// Keeps whatever Y is at the moment of writing, so this can run beside MoveYTo with another
    /// length or ease.
    /// </summary>
    public static Tween MoveXTo(this UiRect rect, float x, float seconds) =>
        Tween.Start(() => rect.AnchoredPosition.X, v => rect.AnchoredPosition = rect.AnchoredPosition with { X = v }, x, seconds, float.Lerp, rect);

    public static Tween MoveYTo(this UiRect rect, float y, float seconds) =>
        Tween.Start(() => rect.AnchoredPosition.Y, v => rect.AnchoredPosition = rect.AnchoredPosition with { Y = v }, y, seconds, float.Lerp, rect);

    public static Tween SizeTo(this UiRect rect, Vector2 end, float seconds) =>
        Tween.Start(() => rect.SizeDelta, s => rect.SizeDelta = s, end, seconds, Vector2.Lerp, rect);

    public static Tween LocalMoveTo(this Transform transform, Vector3 end, float seconds) =>
        Tween.Start(() => transform.LocalPosition, p => transform.LocalPosition = p, end, seconds, Vector3.Lerp, transform);

    public static Tween ScaleTo(this Transform transform, Vector3 end, float seconds) =>
        Tween.Start(() => transform.LocalScale, s => transform.LocalScale = s, end, seconds, Vector3.Lerp, transform);

    /// <summary>Turns to these angles the short way round.</summary>
    public static Tween TurnTo(this Transform transform, Vector3 angles, float seconds) =>
        Tween.Start(() => transform.LocalAngles, a => transform.LocalAngles = a, angles, seconds, TurnShort, transform);

    static Vector3 TurnShort(Vector3 from, Vector3 to, float t)
    {
        // Each axis takes its own short way, independent of the others.
        return new(Angle(from.X, to.X), Angle(from.Y, to.Y), Angle(from.Z, to.Z));

        // The remainder brings the difference into -180 to 180. From 350 to 10 it turns -340 into
        // 20, so the angle passes 360 halfway and ends at 370, the same direction as 10.
        float Angle(float a, float b) => a + MathF.IEEERemainder(b - a, 360) * t;
    }
}
