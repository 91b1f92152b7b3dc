using Kelm.UIParts.CameraScreenCapture;

namespace Kelm.UIParts.Utils;

public static class Texture2DUtils
{
    /// <summary>The picture as it is seen with the device held upright: turned by a quarter, with the clock.</summary>
    public static Texture ConvertDirection(Texture texture, CaptureDirection captureDirection, int angle)
    {
        if ((captureDirection, angle) != (CaptureDirection.Vertical, 0)) throw new NotSupportedException("Only pictures for the upright device are turned.");
        var (width, height) = (texture.Height, texture.Width);
        var source = texture.GetPixels();
        var turned = new Color[source.Length];
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++)
                turned[y * width + x] = source[x * height + height - 1 - y];
        var result = new Texture(width, height);
        result.SetPixels(width, height, turned);
        return result;
    }
}
