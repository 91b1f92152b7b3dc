/*
 * Checks how a quality from 0 to 100 becomes a render scale for a given screen size, with Dispose
 * restoring the size and setting the scale to 1.
 */
using Kelm.Core.UI;

namespace Tests.Architecture;

public class ResolutionSettingTests : IDisposable
{
    readonly (int Width, int Height) _before = (Screen.Width, Screen.Height);

    public void Dispose()
    {
        Screen.Resize(_before.Width, _before.Height);
        Screen.RenderScale = 1;
    }

    [Theory]
    [InlineData(2400, 1080, 38, 0.75f, 0.59375f)]
    [InlineData(1334, 750, 100, 1, 0.84375f)]
    [InlineData(1136, 640, 0, 1, 1)] // the smallest picture is the whole screen
    public void The_quality_lies_between_the_smallest_picture_and_the_whole_screen(int width, int height, uint standard, float scale, float smallest)
    {
        Screen.Resize(width, height);
        Assert.Equal(standard, ResolutionSetting.GetDefaultResolution());
        ResolutionSetting.SetResolution(standard);
        // For 2400 x 1080 the range runs from 0.59375 to 1; 38 hundredths of the way is about
        // 0.748, expected as 0.75, or 24/32.
        Assert.Equal(scale, Screen.RenderScale);
        ResolutionSetting.SetResolution(0);
        Assert.Equal(smallest, Screen.RenderScale);
        // A quality above 100 stops at the whole screen.
        ResolutionSetting.SetResolution(200);
        Assert.Equal(1, Screen.RenderScale);
    }
}
