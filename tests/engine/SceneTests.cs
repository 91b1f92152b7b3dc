/*
 * Checks how scene objects live, load, are found and are placed. xUnit builds a new instance for
 * each test, so the constructor restarts the game loop and the list of heard callbacks begins
 * empty. The lifecycle and loading tests put a Teller on their objects; it writes its callbacks
 * into that shared list, which is then compared in order. The other tests build small trees and
 * compare lookups, transforms and rectangles with numbers worked out by hand.
 */
namespace Tests;

public class SceneTests
{
    readonly List<string> _heard = [];

    public SceneTests() => GameLoop.Start();

    sealed class Teller : Component
    {
        /// <summary>
        /// Has to be set before the component is added to an object that is on, since the first
        /// callbacks would otherwise write to null.
        /// </summary>
        public List<string> To = null!;
        void Say(string what) => To.Add($"{Object.Name} {what}");
        protected override void OnCreated() => Say("created");
        protected override void OnEnabled() => Say("enabled");
        protected override void OnStart() => Say("start");
        protected override void OnUpdate() => Say("update");
        protected override void OnLateUpdate() => Say("late");
        protected override void OnDisabled() => Say("disabled");
        /// <summary>
        /// At this moment the component already compares equal to null, though its code still runs
        /// and Object.Name can still be read.
        /// </summary>
        protected override void OnDestroyed() => Say(this == null ? "destroyed" : "still there");
    }

    SceneObject Make(string name, SceneObject? parent = null, bool on = true)
    {
        // IsOn is set before the Teller is added, so a component on an object made with on: false
        // has heard nothing yet.
        var made = new SceneObject(name, parent?.Transform) { IsOn = on };
        made.AddComponent(new Teller { To = _heard });
        return made;
    }

    [Fact]
    public void Callbacks_come_in_the_stated_order_and_inside_the_statement_that_causes_them()
    {
        var parent = Make("parent", on: false);
        // The child itself is on; the parent that is off is enough to keep its callbacks back,
        // even through a whole step.
        var child = Make("child", parent);
        GameLoop.Step(0.1f);
        Assert.Empty(_heard);

        // No step lies between this line and the check, so the callbacks must run inside the
        // setter. The parent gets both of its calls before the child gets its first.
        parent.IsOn = true;
        Assert.Equal(["parent created", "parent enabled", "child created", "child enabled"], _heard);
        _heard.Clear();
        GameLoop.Step(0.1f);
        Assert.Equal(["parent start", "child start", "parent update", "child update", "parent late", "child late"], _heard);
        _heard.Clear();

        parent.Destroy();
        Assert.Equal(["parent disabled", "parent destroyed", "child disabled", "child destroyed"], _heard);
        // The variable still holds a reference; the comparison is what reports the destroyed
        // object as null. OrNull turns it into a real null, which Assert.Null needs.
        Assert.True(child == null);
        Assert.Null(child.OrNull());

        _heard.Clear();
        Make("who was never on", on: false).Destroy();
        Assert.Equal(["who was never on destroyed"], _heard);
    }

    [Fact]
    public void A_scene_is_listed_at_once_and_its_objects_are_created_before_the_wait_ends()
    {
        Scenes.Source = name => [Detached(name)];
        var load = Scenes.LoadAsync("Title");
        Assert.Equal(("Title", true, false), (Scenes.All[^1].Name, Scenes.All[^1].IsValid, Scenes.All[^1].IsLoaded));
        var heardWhenLoaded = 0;
        // Running synchronously takes the count at the moment the task completes. A continuation
        // queued elsewhere could run after the same frame had added "start".
        load.ContinueWith(_ => heardWhenLoaded = _heard.Count, TaskContinuationOptions.ExecuteSynchronously);
        GameLoop.Run(load);
        Assert.Equal(2, heardWhenLoaded); // created, enabled; not yet start

        new SceneObject("kept").KeepForever();
        // Loading alone drops "Title", while the kept object survives in the persistent scene,
        // which Scenes.All does not list.
        GameLoop.Run(Scenes.LoadAsync("Home", alone: true));
        Assert.Equal(["Home"], Scenes.All.Select(s => s.Name));
        Assert.Equal("kept", Assert.Single(Scenes.Persistent.Roots).Name);

        SceneObject Detached(string name)
        {
            var made = SceneObject.Detached(name, ui: false);
            made.Attach(new Teller { To = _heard });
            return made;
        }
    }

    [Fact]
    public void Active_objects_are_found_in_all_scenes()
    {
        var title = new SceneObject("Title").Transform;
        new SceneObject("Start", title).IsOn = false;
        var start = new SceneObject("Start", new SceneObject("Menu", title).Transform);
        // New objects go to the active scene, so the second "Menu" becomes a root of "Over".
        Scenes.Active = Scenes.Create("Over");
        var over = new SceneObject("Menu");

        // The "Start" directly below "Title" is off. The one found is a grandchild, so names in a
        // path may skip levels between them.
        Assert.Same(start, Scenes.FindObject("Title/Start"));
        Assert.Same(over, Scenes.FindObject("Menu"));
        Assert.Null(Scenes.FindObject("Menu/Title"));
        Assert.Equal(["Title", "Menu", "Start", "Menu"], Scenes.GetComponents<Transform>().Select(t => t.Object.Name));
    }

    [Fact]
    public void Changing_the_parent_keeps_the_place_in_the_world_or_the_local_values()
    {
        var parent = new SceneObject("parent").Transform;
        (parent.LocalPosition, parent.LocalAngles, parent.LocalScale) = (new(10, 0, 0), new(0, 0, 90), new(2));
        var child = new SceneObject("child").Transform;
        child.LocalPosition = new(10, 4, 0);

        // The child is (0, 4) away from the parent. Turned back by 90° that is (4, 0), and halved
        // by the scale (2, 0); the angle becomes 0 − 90, which is 270.
        child.SetParent(parent);
        Near(new(10, 4, 0), child.Position);
        Near(new(2, 0, 0), child.LocalPosition);
        Near(new(0, 0, 270), child.LocalAngles);
        child.SetParent(null, keepWorld: false);
        Near(new(2, 0, 0), child.Position);
    }

    /// <summary>
    /// Size is the parent's size times the anchor span plus the delta: 200 × 1 − 20 = 180 in the
    /// second row. In the third the anchor 0, 1 lies at −100, 50 from the parent's middle, and
    /// adding 5, −5 gives −95, 45.
    /// </summary>
    [Theory]
    // anchors min, max; pivot; size delta; anchored position -> size; local position in a parent of 200 × 100 with its pivot in the middle
    [InlineData(.5, .5, .5, .5, .5, .5, 40, 20, 3, 4, 40, 20, 3, 4)]
    [InlineData(0, 0, 1, 1, .5, .5, -20, -10, 0, 0, 180, 90, 0, 0)]
    [InlineData(0, 1, 0, 1, 0, 1, 50, 30, 5, -5, 50, 30, -95, 45)]
    [InlineData(0, 1, 1, 1, .5, 1, 0, 10, 0, 0, 200, 10, 0, 50)]
    public void A_rectangle_hangs_on_its_anchors(float minX, float minY, float maxX, float maxY, float pivotX, float pivotY,
        float deltaX, float deltaY, float x, float y, float width, float height, float localX, float localY)
    {
        var parent = new SceneObject("parent", ui: true).Rect;
        parent.SizeDelta = new(200, 100);
        var rect = new SceneObject("rect", parent, ui: true).Rect;
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (new(minX, minY), new(maxX, maxY), new(pivotX, pivotY));
        (rect.SizeDelta, rect.AnchoredPosition) = (new(deltaX, deltaY), new(x, y));

        Assert.Equal(new(width, height), rect.Size);
        Near(new(localX, localY, 0), rect.LocalPosition);
        parent.SizeDelta = new(400, 100);
        // The rows have anchors that either coincide in x or span the whole width, so the 200
        // added to the parent goes to the rectangle entirely or not at all.
        Assert.Equal(minX == maxX ? width : width + 200, rect.Size.X);
        // Both corners are read back after both are set, which shows that moving the upper one
        // leaves the lower one in place.
        rect.OffsetMin = new(1, 2);
        rect.OffsetMax = new(30, 40);
        Assert.Equal((new Vector2(1, 2), new Vector2(30, 40)), (rect.OffsetMin, rect.OffsetMax));
    }

    static void Near(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 1e-3f, $"expected {expected}, got {actual}");
}
