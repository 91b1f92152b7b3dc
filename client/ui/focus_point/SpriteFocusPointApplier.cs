/*
 * Fits a picture into its frame by moving and scaling its object. Apply takes the extra setting if
 * the picture has one, and otherwise blends two targets by weight; both ways end in ApplySetting,
 * which writes the transform. The helper sets a renderer's sprite first and then runs the applier
 * on the same object, if there is one.
 */
namespace Kelm.Presentation.UIParts;

/// <summary>Moves and enlarges the object of a picture so that its focus point comes to lie where the object was.</summary>
public sealed class SpriteFocusPointApplier : Component
{
    public static readonly Vector2 SpritePivot = new(0.5f);

    readonly SpriteFocusPoint _focusTarget1, _focusTarget2;

    /// <summary>How far the second target counts, for each direction.</summary>
    readonly Vector2 _pointWeight;
    readonly float _scaleWeight;

    /// <summary>Taken instead of the targets if the picture has it.</summary>
    readonly SpriteFocusExtraSettingType _extraSettingType;
    readonly Vector3 _offsetPoint;
    /// <summary>
    /// The scale before the first change. Without it each call would multiply the result of the
    /// last one.
    /// </summary>
    Vector3? _defaultScale;

    /// <summary>
    /// Points are shares of the picture, with (0, 0) at the lower left. None, and FocusPoint1
    /// without a setting, give the centre.
    /// </summary>
    public static Vector2 GetPoint(SpriteFocusPointSettings? settings, SpriteFocusPoint point) => point switch
    {
        SpriteFocusPoint.FocusPoint1 => settings?.FocusPoint1?.Point ?? SpritePivot,
        SpriteFocusPoint.UpperLeft => new(0, 1),
        SpriteFocusPoint.UpperCenter => new(0.5f, 1),
        SpriteFocusPoint.UpperRight => new(1, 1),
        SpriteFocusPoint.MiddleLeft => new(0, 0.5f),
        SpriteFocusPoint.MiddleCenter => new(0.5f, 0.5f),
        SpriteFocusPoint.MiddleRight => new(1, 0.5f),
        SpriteFocusPoint.LowerLeft => new(0, 0),
        SpriteFocusPoint.LowerCenter => new(0.5f, 0),
        SpriteFocusPoint.LowerRight => new(1, 0),
        _ => SpritePivot,
    };

    /// <summary>
    /// Only FocusPoint1 can bring a scale of its own; the fixed points count as 1.
    /// </summary>
    public static float GetScale(SpriteFocusPointSettings? settings, SpriteFocusPoint point) =>
        point == SpriteFocusPoint.FocusPoint1 ? settings?.FocusPoint1?.Scale ?? 1 : 1;

    public void Apply(Sprite? sprite, SpriteFocusPointSettings? settings)
    {
        if (!sprite) return;
        if (settings?.GetExtraSetting(_extraSettingType) is { } extra)
        {
            ApplySetting(sprite, extra.Point, extra.Scale);
            return;
        }
        var (point1, point2) = (GetPoint(settings, _focusTarget1), GetPoint(settings, _focusTarget2));
        var (scale1, scale2) = (GetScale(settings, _focusTarget1), GetScale(settings, _focusTarget2));
        // Weight 0 gives the first target and weight 1 the second: scales 1 and 2 with weight 0.25
        // give 1.25. The point is weighted apart for X and Y.
        ApplySetting(sprite, point1 + (point2 - point1) * _pointWeight, scale1 + (scale2 - scale1) * _scaleWeight);
    }

    public void ApplySetting(Sprite sprite, Vector2 point, float scale)
    {
        var size = (_defaultScale ??= Transform.LocalScale) * scale;
        // Uses the new scale, as the focus point moves away from the pivot when the picture grows.
        // With point Y 0.75, scale 1, height 400 and 100 pixels per unit, (0.5 - 0.75) * 400 / 100
        // moves the object by -1.
        var way = (SpritePivot - point) * new Vector2(size.X, size.Y) * sprite.Size / Sprite.PixelsPerUnit;
        // Set anew from the offset and not added to the present position, so that a second call
        // does not shift it further.
        Transform.LocalPosition = new Vector3(way, 0) + _offsetPoint;
        Transform.LocalScale = size;
    }
}

public static class SpriteFocusPointApplierHelper
{
    public static void Apply(SpriteRenderer renderer, SpriteAndFocusPoint data) => Apply(renderer, data.Sprite, data.FocusPoint);

    public static void Apply(SpriteRenderer renderer, Sprite? sprite, SpriteFocusPointSettings? settings)
    {
        // A null sprite still clears the renderer; Apply then returns early and leaves the
        // transform as it was.
        renderer.Sprite = sprite;
        renderer.GetComponent<SpriteFocusPointApplier>()?.Apply(sprite, settings);
    }
}
