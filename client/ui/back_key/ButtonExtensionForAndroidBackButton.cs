using Kelm.UIParts.Button;

/// <summary>Where screens say which button the back key should press. At present it presses none of them.</summary>
public static class ButtonExtensionForAndroidBackButton
{
    public static void SetAndroidBackButton(this ButtonView button) { }
    public static void UnsetAndroidBackButton(this ButtonView button) { }
}
