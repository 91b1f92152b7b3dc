/*
 * Checks button, toggle and slider through taps, drags and changes by code. Each test puts its
 * widget on a white image at the stage's corner and counts or lists what the widget tells. Frames
 * matter because a button's pressed look takes time to come and go. Piece supplies linked sprites,
 * so that a widget can switch pictures by name.
 */
namespace Tests;

public class WidgetTests
{
    const float Frame = 1 / 60f;
    readonly Stage _stage = new(750, 750);

    static void Frames(int count)
    {
        for (var i = 0; i < count; i++) GameLoop.Step(Frame);
    }

    static void Tap(float x, float y)
    {
        Touches.Press(new(x, y));
        Touches.Release(new(x, y));
        Frames(1);
    }

    Image Field(float width = 100, SceneObject? parent = null) => Stage.Field(parent ?? _stage.Root, "white", 0, 0, width, 100);

    /// <summary>A piece in all its states; pressed ones stand 5 deeper.</summary>
    static Sprite Piece(string name, params string[] states)
    {
        // Pressed sprites have 5 of their padding on another side than the rest, though the sum is
        // 6 for all; the label's sinking by 5 is checked against this.
        var sprites = states.Select(state =>
            new Sprite(new Texture(4, 4), new SpriteEntry($"{name}-{state}-large") { Padding = state == "pressed" ? new(0, 5, 0, 1) : new(0, 0, 0, 6) }))
                .ToArray();
        // The sprites share one lookup, so each can reach the others; a state that wasn't made
        // gives null.
        foreach (var sprite in sprites) sprite.Neighbour = wanted => Array.Find(sprites, s => s.Name == wanted);
        return sprites[0];
    }

    [Fact]
    public void A_button_clicks_when_it_may()
    {
        var button = Field().Object.AddComponent<ClickButton>();
        var clicks = 0;
        button.Clicked.Subscribe(_ => clicks++);
        Tap(50, 50);
        button.IsInteractable = false;
        Tap(50, 50);
        button.IsInteractable = true;
        var group = _stage.Root.AddComponent<CanvasGroup>();
        group.IsInteractable = false;
        Tap(50, 50);
        Assert.Equal(1, clicks);
        // A click by code counts even while the group blocks taps.
        button.Click();
        Assert.Equal(2, clicks);

        group.IsInteractable = true;
        button.RemoveListeners();
        // Adds 10 instead of 1, so 12 proves that the first listener is gone; with both it would
        // be 13.
        button.Clicked.Subscribe(_ => clicks += 10);
        Tap(50, 50);
        Assert.Equal(12, clicks);
    }

    [Fact]
    public void A_pressed_button_shows_it_and_its_label_sinks_and_rises()
    {
        var picture = Field();
        picture.Sprite = Piece("button", "normal", "pressed", "selected");
        var label = Field(20, picture.Object).Rect;
        var button = picture.Object.AddComponent<ClickButton>();
        Tap(50, 50);
        // The finger left in the tap's own frame, yet the pressed picture stays a moment so that a
        // quick tap can be seen.
        Frames(3);
        Assert.Equal("button-pressed-large", picture.Sprite!.Name);
        Frames(20);
        Assert.Equal(("button-normal-large", 0), (picture.Sprite!.Name, label.AnchoredPosition.Y));

        Touches.Press(new(50, 50));
        Frames(6);
        Assert.Equal(("button-pressed-large", -5), (picture.Sprite!.Name, label.AnchoredPosition.Y));
        // Sliding off with the finger still down raises button and label again.
        Touches.Move(new(500, 50));
        Frames(10);
        Assert.Equal(("button-normal-large", 0), (picture.Sprite!.Name, label.AnchoredPosition.Y));
        Touches.Move(new(50, 50));
        Frames(10);
        // Switching the object off restores picture and label at once, with no frame in between.
        button.Object.IsOn = false;
        Assert.Equal(("button-normal-large", 0), (picture.Sprite!.Name, label.AnchoredPosition.Y));
        button.IsSelected = true;
        Assert.Equal("button-selected-large", picture.Sprite!.Name);
        button.IsInteractable = false; // there is no picture for it
        Assert.Equal("button-selected-large", picture.Sprite!.Name);
    }

    [Fact]
    public void A_toggle_tells_of_changes_unless_set_silently()
    {
        var picture = Field();
        picture.Sprite = Piece("checkbox", "off", "on");
        var toggle = picture.Object.AddComponent<Toggle>();
        List<bool> told = [];
        toggle.Changed.Subscribe(told.Add);
        Tap(50, 50);
        Assert.Equal("checkbox-on-large", picture.Sprite!.Name);
        // Silent, so not told; the next line sets the value it already has and isn't told either.
        // Only the tap and the last change remain.
        toggle.SetSilently(false);
        toggle.IsOn = false;
        toggle.IsOn = true;
        Assert.Equal([true, true], told);
    }

    [Fact]
    public void A_slider_follows_taps_and_drags()
    {
        var slider = (Slider)Field(200).Object.AddComponent(new Slider { Value = 7, MaxValue = 10, IsWhole = true });
        slider.Knob = Field(20, slider.Object).Rect;
        List<float> told = [];
        var releases = 0;
        slider.Changed.Subscribe(told.Add);
        slider.Object.PointerUps().Subscribe(_ => releases++);
        // 62 of 200 is 3.1 of 10, rounded to 3. The press at the same place changes nothing and
        // isn't told again, 99 gives 4.95 and so 5, and 900 is held at 10.
        Tap(62, 50);
        Touches.Press(new(62, 50));
        Touches.Move(new(99, 50));
        Frames(1);
        Touches.Move(new(900, 50));
        Touches.Release(new(900, 50));
        Frames(1);
        slider.SetSilently(4);
        Assert.Equal([3, 5, 10], told);
        // Setting 4 silently still moves the knob, to 0.4 of the width; the two releases are the
        // tap's and the drag's.
        Assert.Equal((2, 4, 0.4f), (releases, slider.Value, slider.Knob.AnchorMin.X));
    }
}
