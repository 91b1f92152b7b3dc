namespace Kelm.UIParts.Icon;

static class IconImageExtensions
{
    /// <summary>Without a picture the image is not seen.</summary>
    public static void ShowOrHide(this Image image, Sprite? sprite)
    {
        image.Sprite = sprite;
        image.Object.IsOn = sprite;
    }
}
