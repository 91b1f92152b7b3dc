namespace Vintrel.Extensions;

public static class LayoutRectExtensions
{
    public static void SetAnchoredPositionX(this UiRect rect, float x) => rect.AnchoredPosition = rect.AnchoredPosition with { X = x };
    public static void AddAnchoredPositionX(this UiRect rect, float x) => rect.AnchoredPosition += new Vector2(x, 0);
    public static void SetAnchoredPositionY(this UiRect rect, float y) => rect.AnchoredPosition = rect.AnchoredPosition with { Y = y };
    public static void AddAnchoredPositionY(this UiRect rect, float y) => rect.AnchoredPosition += new Vector2(0, y);
    public static void SetSizeDeltaX(this UiRect rect, float x) => rect.SizeDelta = rect.SizeDelta with { X = x };
    public static void AddSizeDeltaX(this UiRect rect, float x) => rect.SizeDelta += new Vector2(x, 0);
    public static void SetSizeDeltaY(this UiRect rect, float y) => rect.SizeDelta = rect.SizeDelta with { Y = y };
    public static void AddSizeDeltaY(this UiRect rect, float y) => rect.SizeDelta += new Vector2(0, y);
}
