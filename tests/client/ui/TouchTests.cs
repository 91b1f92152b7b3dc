/*
 * Checks the effect thrown by a touch, and zooming a page with two fingers or the wheel. Touches
 * are fed in by hand, and a frame is stepped after them so that the components notice. Several
 * touches have to be allowed first, or a second finger could not be tested. Scale and position are
 * then read from the objects themselves.
 */
using Framework.View.Utility;
using Kelm.Core.Effect;

namespace Tests;

public class TouchTests
{
    readonly Stage _stage = new();

    [Fact]
    public void Each_touch_throws_paper_once_and_nothing_is_left_when_it_is_switched_off()
    {
        var effect = _stage.Show<ScreenTapEffect>("<Use Template='UI/TapEffect'/>");
        effect.On();
        Touches.AreSeveralAllowed = true;
        Assert.Equal(0, Seen());
        Touches.Press(new(300, 200));
        GameLoop.Step(0.01f);
        Assert.Equal((1, new Vector3(300, 200, 0)), (Seen(), effect.Transform.Children[^1].Position));
        // The first finger is still down, so a second one throws nothing.
        Touches.Press(new(500, 200), id: 2);
        GameLoop.Step(0.01f);
        Assert.Equal(1, Seen());
        Touches.Release(new(500, 200), id: 2);
        Touches.Release(new(300, 200));
        for (var i = 0; i < 3; i++) GameLoop.Step(0.01f);
        Touches.Press(new(10, 10));
        GameLoop.Step(0.01f);
        // The first effect is still there, so the new touch makes two.
        Assert.Equal(2, Seen());
        effect.Off();
        Assert.Equal(0, Seen());

        // Only systems directly below the effect are counted, because one throw may contain nested
        // ones.
        int Seen() => effect.GetComponentsBelow<ParticleSystem>().Count(p => p.Transform.Parent == effect.Transform);
    }

    [Fact]
    public void Two_fingers_scale_a_page_within_its_limits_and_do_not_scroll_it()
    {
        var page = _stage.Show("""
            <Object Name="Page" Size="400 400"><Image/><ScrollView IsHorizontal="true"/><PinchInOut _scrollRect="." _minScale="0.5" _maxScale="1.5"/>
              <Object Name="Content" Size="900 900"/>
            </Object>
            """);
        var content = page.Transform.Children[0].Object.Rect;
        Touches.AreSeveralAllowed = true;
        Touches.Press(new(600, 300));
        Touches.Press(new(700, 300), id: 2);
        GameLoop.Step(0.01f);
        // Scrolling is switched off while two fingers are down, or the page would slide as it is
        // scaled.
        Assert.False(page.GetComponent<ScrollView>()!.Enabled);
        // The fingers start 100 apart, and 100 more add 0.2. The next 300 would lead to 1.8 but
        // stop at 1.5. Coming back by 50 takes off 0.1 at once, so the change is measured from
        // frame to frame and not from the start.
        Move(800, 1.2f);
        Move(1100, 1.5f);
        Move(1050, 1.4f);

        // The wheel zooms about the pointer, and the page still covers its window.
        Touches.Release(new(1050, 300), id: 2);
        Touches.Release(new(600, 300));
        GameLoop.Step(0.01f);
        content.LocalScale = Vector3.One;
        var pointer = Canvas.LocalToScreen(new(100, 50), page.Rect);
        // Remembers which point of the page lies under the pointer, to compare it after the zoom.
        var before = Canvas.ScreenToLocal(pointer, content);
        Touches.Wheel(pointer, new(0, 2));
        // The wheel's zoom is spread over time, so the frames let it settle. Two notches add 0.2.
        for (var i = 0; i < 60; i++) GameLoop.Step(0.01f);
        Assert.Equal(1.2f, content.LocalScale.X, 4);
        Assert.True(Vector2.Distance(before, Canvas.ScreenToLocal(pointer, content)) < 0.01f);
        Touches.Wheel(pointer, new(0, -20));
        for (var i = 0; i < 60; i++) GameLoop.Step(0.01f);
        Assert.Equal(0.5f, content.LocalScale.X);
        // At 0.5 the page is 450 wide in a window of 400, so it can be at most 25 off centre
        // without baring an edge. It ends exactly at that limit in both directions.
        Assert.True(Vector2.Distance(new(25), Vector2.Abs(content.AnchoredPosition)) < 0.01f);

        void Move(float x, float scale)
        {
            Touches.Move(new(x, 300), id: 2);
            GameLoop.Step(0.01f);
            Assert.Equal(scale, content.LocalScale.X, 4);
        }
    }
}
