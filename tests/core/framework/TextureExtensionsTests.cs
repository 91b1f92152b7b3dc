/*
 * Checks which source pixels a texture takes when it is halved. Red rises with x and green with y,
 * so a pixel's color tells where it came from.
 */
using Vintrel.Extensions;

namespace Tests;

public class TextureExtensionsTests
{
    [Fact]
    public void A_picture_made_smaller_keeps_its_lower_left_pixel_and_mixes_the_others()
    {
        var texture = new Texture(4, 4);
        texture.SetPixels(4, 4, [.. Enumerable.Range(0, 16).Select(i => new Color(i % 4 / 3f, i / 4 / 3f, 0))]);
        texture.Resize(0.5f);
        Assert.Equal((2, 2), (texture.Width, texture.Height));
        var pixels = texture.GetPixels();
        Assert.Equal(new(0, 0, 0), pixels[0]);
        // 0.5 lies between the columns 1/3 and 2/3, so this pixel is a mix and no copy.
        Assert.InRange(pixels[3].R, 0.49f, 0.51f);
        Assert.InRange(pixels[3].G, 0.49f, 0.51f);
    }
}
