/*
 * Builds widgets from scene XML and checks that they find their parts by themselves and work after
 * layout. Each test reads its markup with SceneFiles.Read, adds the result to the active scene and
 * steps the loop before looking at sizes or touching anything. The first compares an object with
 * its clone, the second opens and closes a drop-down by taps.
 */
namespace Tests;

public class WidgetFileTests
{
    /// <summary>
    /// ScrollView and Slider name no parts here, so they must find Content, Thumb and Knob among
    /// the objects below them. The content's height comes from its layout: two rows of 150, 10
    /// between them and 5 at either end make 320.
    /// </summary>
    const string Popup = """
        <Object Name="Popup">
          <Canvas/>
          <Object Name="List" Size="300 200"><Image Color="#0000"/><ScrollView Movement="Clamped"/>
            <Object Name="Viewport" Fill="0"><Mask/>
              <Object Name="Content" Fill="0 0 0 -">
                <VerticalLayout Spacing="10" Padding="5" Stretches="true"/>
                <Object Name="Row" Size="0 150"><Image/><ClickButton/></Object>
                <Object Name="Line" Size="0 150"><Image/><Slider MaxValue="10" Value="7"/><Object Name="Knob" Anchor="0 0.5" Size="40 40"/></Object>
              </Object>
            </Object>
            <Object Name="Track" Fill="- 0 0 0" Size="8 -"><Object Name="Thumb" Fill="0"><Image/></Object></Object>
          </Object>
        </Object>
        """;

    [Fact]
    public void Widgets_from_a_file_know_their_parts_and_so_do_their_clones()
    {
        _ = new Stage(1334, 750);
        var file = SceneFiles.Read("test.xml", Popup)[0];
        Scenes.Active.Add(file);
        // Cloned before the first step, so the copy has to settle its own layout.
        var copy = file.Clone();
        foreach (var popup in new[] { file, copy })
        {
            GameLoop.Step(0.1f);
            GameLoop.Step(0.1f);
            var list = popup.GetComponentBelow<ScrollView>()!;
            // Searched below this very popup: a clone still holding the first one's content would
            // fail.
            Assert.Same(popup.Transform.Find("Content"), list.Content);
            Assert.Equal(new(300, 320), list.Content!.Size);
            // 200 of 320 are in sight, which is 0.625 of the track; at the list's beginning the
            // thumb fills the upper part, so its lower edge is at 0.375.
            Assert.Equal(0.375f, list.Thumb!.AnchorMin.Y, 3);
            Assert.Same(popup.Transform.Find("Knob"), popup.GetComponentBelow<Slider>()!.Knob);
            Assert.Equal((0.7f, 7), (popup.GetComponentBelow<Slider>()!.Knob!.AnchorMin.X, popup.GetComponentBelow<Slider>()!.Value));
        }
    }

    /// <summary>
    /// The list is set to hang below the field, which stands only 10 above the lower edge of the
    /// stage. The single Item serves as pattern for all three options.
    /// </summary>
    const string Choice = """
        <Object Name="Page">
          <Canvas/>
          <Object Name="Choice" Anchor="0 0" Position="10 10" Size="200 40">
            <Image/><DropDown Options="ほし, つき, はな"/>
            <Object Name="Label" Fill="0"><RichLabel/></Object>
            <Object Name="List" On="false" Anchor="0 0 1 0" Pivot="0.5 1" Size="0 0">
              <Image/><VerticalLayout Stretches="true"/><FitContent/>
              <Object Name="Item" Size="0 40"><Image/><ClickButton/><Object Name="Text" Fill="0"><RichLabel/></Object></Object>
            </Object>
          </Object>
          <Object Name="Above" Anchor="0 0" Position="10 60" Size="200 300"><Image/></Object>
        </Object>
        """;

    [Fact]
    public void A_drop_down_opens_where_there_is_room_and_closes_with_a_choice()
    {
        _ = new Stage(1334, 750);
        var page = SceneFiles.Read("test.xml", Choice)[0];
        Scenes.Active.Add(page);
        var choice = page.GetComponentBelow<DropDown>()!;
        List<int> told = [];
        choice.Changed.Subscribe(told.Add);
        GameLoop.Step(0.1f);
        Assert.Equal("ほし", choice.Label!.Text);

        Tap(50, 30);
        // Without room below, the list opens upwards from 50. Three rows of 40 put はな, the last,
        // at 50 to 90, in front of Above.
        Assert.Equal("はな", Hits.At(new(50, 70))!.GetComponentBelow<RichLabel>()!.Text);
        Tap(50, 70);
        Assert.Equal("はな", choice.Label.Text);
        Tap(50, 30);
        // A tap elsewhere closes the list without a choice, so Above is met again and nothing is
        // told.
        Tap(900, 600);
        Assert.Equal("Above", Hits.At(new(50, 70))!.Name);
        choice.SetSilently(1);
        Assert.Equal([2], told);

        static void Tap(float x, float y)
        {
            Touches.Press(new(x, y));
            Touches.Release(new(x, y));
            GameLoop.Step(0.1f);
        }
    }
}
