namespace Tests;

public class WidgetFileTests
{
    const string Popup = """
        <Object Name="Popup">
          <Canvas/>
          <Object Name="List" Size="300 200">
            <Image/><Mask/><ScrollView Movement="Clamped"/>
            <Object Name="Content" Anchor="0 1 1 1" Pivot="0.5 1" Size="0 0">
              <VerticalLayout Spacing="10" Padding="5" Stretches="true"/><FitContent/>
              <Object Name="Row" Size="0 150"><Image/><ClickButton/></Object>
              <Object Name="Line" Size="0 150"><Image/><Slider MaxValue="10" Value="7"/><Object Name="Knob" Anchor="0 0.5" Size="40 40"/></Object>
            </Object>
            <Object Name="Thumb" Fill="- 0 0 0" Size="8 -"><Image/></Object>
          </Object>
        </Object>
        """;

    [Fact]
    public void Widgets_from_a_file_know_their_parts_and_so_do_their_clones()
    {
        _ = new Stage(1334, 750);
        var file = SceneFiles.Read("test.xml", Popup)[0];
        Scenes.Active.Add(file);
        var copy = file.Clone();
        foreach (var popup in new[] { file, copy })
        {
            GameLoop.Step(0.1f);
            GameLoop.Step(0.1f);
            var list = popup.GetComponentBelow<ScrollView>()!;
            Assert.Same(popup.Transform.Find("Content"), list.Content);
            Assert.Equal(new(300, 320), list.Content!.Size);
            Assert.Equal(0.375f, list.Thumb!.AnchorMin.Y, 3);
            Assert.Same(popup.Transform.Find("Knob"), popup.GetComponentBelow<Slider>()!.Knob);
            Assert.Equal((0.7f, 7), (popup.GetComponentBelow<Slider>()!.Knob!.AnchorMin.X, popup.GetComponentBelow<Slider>()!.Value));
        }
    }
}
