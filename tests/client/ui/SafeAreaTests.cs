/*
 * Checks how the screen is fitted to the safe area, how alternatives fade in turn, and which
 * button the back or escape key presses. The layout test passes screen and safe sizes in directly,
 * while the others step the game loop. Both key tests collect the pressed buttons' names in a
 * string, so its letters show the order and also which presses had no effect. Press sends a whole
 * key stroke.
 */
using Kelm.Core.UI;

namespace Tests;

public class SafeAreaTests
{
    readonly Stage _stage = new();

    /// <summary>
    /// In the first row the area runs from 132 to 132 + 2172 = 2304. In the second, 7:3 of a height
    /// of 1080 is 2520, so (3200 - 2520) / 2 = 340 is left free on both sides.
    /// </summary>
    [Theory]
    [InlineData(2436, 1125, 132, 63, 2172, 1062, 132, 2304)]
    [InlineData(3200, 1080, 0, 0, 3200, 1080, 340, 2860)] // wider than 7:3
    public void The_design_fills_the_safe_area(int width, int height, int x, int y, int safeWidth, int safeHeight, float left, float right)
    {
        var root = _stage.Show<UIRootAdjuster>("""
            <Object><Canvas/><CanvasScaler/><UIRootAdjuster _canvasRoot="." _targetTransforms="Screen"/>
              <Object Name="Screen"/>
              <Object Name="Header"><UIRootSafeArea _direction="Horizontal"/></Object>
            </Object>
            """);
        root.Apply(new(x, y, safeWidth, safeHeight), new(width, height));
        var reference = root.GetComponent<CanvasScaler>()!.Reference;
        // The reference grows by the ratio of whole screen to safe area, so that 1334 by 750 units
        // cover just the safe part. For the first row that is about 1496 by 794.
        Assert.Equal((1334f * width / safeWidth, 750f * height / safeHeight), (reference.X, reference.Y));
        var screen = (UiRect)root.Transform.Find("Screen")!;
        Assert.Equal((left, right), (MathF.Round(screen.AnchorMin.X * width), MathF.Round(screen.AnchorMax.X * width)));
        Assert.Equal(((float)y / height, (y + safeHeight) / (float)height), (screen.AnchorMin.Y, screen.AnchorMax.Y));
        var header = (UiRect)root.Transform.Find("Header")!;
        // A horizontal safe area takes over the left and right edges only; from top to bottom the
        // header keeps the full screen.
        Assert.Equal((screen.AnchorMin.X, 0, screen.AnchorMax.X, 1), (header.AnchorMin.X, header.AnchorMin.Y, header.AnchorMax.X, header.AnchorMax.Y));
    }

    [Fact]
    public void Alternatives_are_shown_in_turn_and_hidden_ones_are_left_out()
    {
        var view = _stage.Show<FadeView>("""
            <Object><FadeView/><Object Name="Targets"><Object Name="A"/><Object Name="B" On="false"/><Object Name="C"/></Object></Object>
            """);
        var seen = new List<string>();
        for (var i = 0; i < 40; i++)
        {
            GameLoop.Step(0.25f);
            // Only a group at exactly full alpha counts, so frames in the middle of a fade give an
            // empty string and are passed over.
            var now = string.Concat(view.GetComponentsBelow<CanvasGroup>().Where(g => g.Alpha == 1).Select(g => g.Object.Name));
            if (now != "" && seen.LastOrDefault() != now) seen.Add(now);
        }
        // Either start is accepted, but then A and C must alternate. B would break the pattern if
        // it ever came up.
        Assert.True(seen is ["A", "C", "A", "C", ..] or ["C", "A", "C", "A", ..], string.Join(' ', seen));
    }

    [Fact]
    public void The_back_key_presses_the_newest_button_that_still_exists()
    {
        var key = _stage.Show<AndroidBackButton>("<Object><AndroidBackButton/></Object>");
        var pressed = "";
        foreach (var name in new[] { "old", "new", "gone" })
        {
            var button = new SceneObject(name, _stage.Canvas, ui: true).AddComponent<ClickButton>();
            button.Clicked.Subscribe(_ => pressed += name);
            key.ButtonList.Add(button);
            // The destroyed button stays in the list as its newest entry, so the first press has
            // to step over it.
            if (name == "gone") button.Object.Destroy();
        }
        Press();
        using (BackKeyBlocker.BlockWithUsing())
        using (BackKeyBlocker.BlockWithUsing()) Press();
        // The last entry is "new" by now, since the destroyed one has been dropped. Disabled, it
        // must not let the key through to "old", so this press adds nothing.
        key.ButtonList[^1].IsInteractable = false;
        Press();
        Assert.Equal("new", pressed);
    }

    [Fact]
    public void Escape_taps_what_a_finger_could_reach()
    {
        // The key is only heard after this call, so it comes before the first press.
        EscapeButton.Listen();
        var screen = _stage.Show("""
            <Object Size="1334 750">
              <Object Name="Menu" Anchor="1 1"><Image/><ClickButton/><EscapeButton IsLast="true"/></Object>
              <Object Name="Back" Anchor="0 1"><Image/><ClickButton/><EscapeButton/></Object>
              <Object Name="Over" Fill="-400" On="false"><Image/><ClickButton/><EscapeButton/></Object>
              <Object Name="Window" Size="600 400" On="false"><Image/></Object>
            </Object>
            """);
        var tapped = "";
        foreach (var button in screen.GetComponentsBelow<ClickButton>(inactiveToo: true)) button.Clicked.Subscribe(_ => tapped += button.Object.Name[0]);
        SceneObject Part(string name) => screen.Transform.Find(name)!.Object;

        Press(); // back rather than the menu
        // Over now lies above the back button, and Window stands after Over in turn, yet it is
        // Over that answers.
        Part("Over").IsOn = Part("Window").IsOn = true;
        Press();
        // A disabled button in front still holds the key back: neither Back nor Menu may answer in
        // its place.
        Part("Over").GetComponent<ClickButton>()!.IsInteractable = false;
        Press(); // it has to be answered
        Part("Over").IsOn = Part("Back").IsOn = false;
        // Menu is the only button left, but blocked input swallows this press. The next one gets
        // through and adds the M.
        using (Vintrel.Input.InputBlockController.BlockWithUsing()) Press();
        Press();
        Assert.Equal("BOM", tapped);
    }

    static void Press()
    {
        Keys.Press(Key.Escape);
        // A frame after pressing and another after releasing let the loop see both changes, so the
        // next call counts as a new stroke.
        GameLoop.Step(0.02f);
        Keys.Release(Key.Escape);
        GameLoop.Step(0.02f);
    }
}
