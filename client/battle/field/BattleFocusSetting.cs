namespace Kelm.Scene.Battle.View;

/// <summary>How the camera looks at somebody: beside what point of him, after how many seconds, and how near.</summary>
public sealed class BattleFocusSetting(Vector3 focusOffset, float focusTime, float focusScale)
{
    public static readonly BattleFocusSetting Default = new(Vector3.Zero, 0.5f, 1.5f);
    public static readonly BattleFocusSetting ShieldBreak = new(new(0, -120, 0), 0.5f, 1.5f);

    /// <summary>On a screen that is wide enough for it.</summary>
    public static readonly BattleFocusSetting TyrantCutIn = new(new(-340, 40, 0), 0.5f, 1.8f);

    public Vector3 FocusOffset => focusOffset;
    public float FocusTime => focusTime;
    public float FocusScale => focusScale;
}
