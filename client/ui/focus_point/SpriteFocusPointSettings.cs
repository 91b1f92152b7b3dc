namespace Kelm.Presentation.UIParts;

public enum SpriteFocusPoint
{
    None = 0,
    FocusPoint1 = 1,
    UpperLeft = 11, UpperCenter = 12, UpperRight = 13,
    MiddleLeft = 14, MiddleCenter = 15, MiddleRight = 16,
    LowerLeft = 17, LowerCenter = 18, LowerRight = 19,
}

public enum SpriteFocusExtraSettingType { None, ExtraSetting1, ExtraSetting2, ExtraSetting3 }

/// <summary>Lies beside a picture and tells what frames should show of it.</summary>
public sealed class SpriteFocusPointSettings : DataAsset
{
    readonly FocusSetting? _focusPoint1;
    readonly Dictionary<SpriteFocusExtraSettingType, FocusSetting>? _extraSettings;

    public FocusSetting? FocusPoint1 => _focusPoint1;

    /// <summary>For frames that need something else.</summary>
    public FocusSetting? GetExtraSetting(SpriteFocusExtraSettingType type) => _extraSettings?.GetValueOrDefault(type);

    public sealed class FocusSetting
    {
        Vector2 _point = new(0.5f);
        float _scale = 1;

        /// <summary>A share of the picture, from its lower left corner.</summary>
        public Vector2 Point => _point;
        public float Scale => _scale;

        public void SetPointX(float x) => _point.X = x;
        public void SetPointY(float y) => _point.Y = y;
        public void SetScale(float scale) => _scale = scale;
    }
}

public readonly struct SpriteAndFocusPoint(Sprite? sprite, SpriteFocusPointSettings? focusPoint)
{
    public readonly Sprite? Sprite = sprite;
    public readonly SpriteFocusPointSettings? FocusPoint = focusPoint;
}
