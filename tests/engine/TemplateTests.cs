/*
 * Checks how XML scenes, templates and tables become objects, and what the checker reports when
 * they can't. Each test writes its files into a ContentFolder, reads them through Scenes,
 * SceneFiles, Template or Resources, and compares the outcome; the folder is disposed when the
 * test ends. Door, Sign and Prices are the classes the XML names, so renaming them or their fields
 * breaks the markup and the expected messages. The constructor starts the loop before each test,
 * since xunit makes a new instance for each.
 */
namespace Tests;

public class TemplateTests
{
    public TemplateTests() => GameLoop.Start();

    sealed class Sign : Component
    {
        public string Text = "";
        public int Size = 10;
        protected override void OnCreated() => Created++;
        public int Created;
    }

    sealed class Door : Component
    {
        /// <summary>
        /// Filled by the reader with the Sign on the object called "Sign" below, which is the
        /// field's name without its underscore. It stays null if there is none.
        /// </summary>
        Sign _sign = null!;
        public Sign Sign => _sign;
        /// <summary>
        /// Passes straight through to _sign, so Text="closed" can be applied only once _sign is
        /// linked, although the Door element stands before the Sign in s_door.
        /// </summary>
        public string Text { set => _sign.Text = value; get => _sign.Text; }
        public Sign? Spare { get; private set; }
    }

    sealed class Prices : DataAsset
    {
        readonly Dictionary<int, int> _values = [];
        /// <summary>
        /// A key missing from the table gives 0 and no exception.
        /// </summary>
        public int this[int key] => _values.GetValueOrDefault(key);
        public string Currency = "gold";
    }

    static readonly (string, string) s_door = ("templates/House/Door.xml", """
        <Object Name="Door" Size="40 80">
          <Door Text="closed"/>
          <Object Name="Frame"><Object Name="Sign" Size="20 10"><Sign/></Object></Object>
        </Object>
        """);

    /// <summary>
    /// Left reaches the sign as "Sign" and as "Frame.Sign", so a path may skip levels. The Door
    /// element in Right changes the Door that came with the template and adds no second one, and
    /// its Spare names a Lamp that is added further down.
    /// </summary>
    [Fact]
    public void A_scene_uses_a_template_and_changes_what_is_in_it()
    {
        using var content = new ContentFolder(s_door, ("scenes/town/Street.xml", """
            <Scene>
              <Use Template="House/Door" Name="Left" Position="-50 0" Sign.Text="open" Frame.Sign.Position="0 5"/>
              <Object Name="Wall"><Door/><Use Template="House/Door"/></Object>
              <Use Template="House/Door" Name="Right">
                <Door Spare="Lamp"/>
                <In Path="Frame">
                  <Object Name="Lamp"><Sign Size="3"/></Object>
                </In>
              </Use>
            </Scene>
            """));
        GameLoop.Run(Scenes.LoadAsync("Street"));

        var (left, right) = (Scenes.Find("Street")!.Roots[0], Scenes.Find("Street")!.Roots[2]);
        var sign = left.GetComponent<Door>()!.Sign;
        Assert.Equal(("open", new Vector2(0, 5), new Vector2(20, 10)), (sign.Text, sign.Rect.AnchoredPosition, sign.Rect.Size));
        Assert.Equal((new Vector2(-50, 0), new Vector2(40, 80)), (left.Rect.AnchoredPosition, left.Rect.Size));
        Assert.Equal("closed", right.GetComponent<Door>()!.Sign.Text);
        Assert.Equal(3, right.GetComponent<Door>()!.Spare!.Size);
        Assert.Single(right.GetComponents<Door>());
        Assert.Null(Scenes.Find("Street")!.Roots[1].GetComponent<Door>()!.Sign); // the sign inside belongs to the other door
    }

    [Fact]
    public void On_the_field_a_size_is_a_component_s()
    {
        // An object of the world has no rectangle to give a size to, so Plate.Size ends in the
        // field Sign.Size, while Plate.Position still moves the transform.
        using var content = new ContentFolder(("templates/House/Post.xml", """<Object World="true"><Object Name="Plate"><Sign/></Object></Object>"""));
        var post = SceneFiles.Read("test.xml", """<Use Template="House/Post" Plate.Size="3" Plate.Position="1 2 3"/>""")[0];
        var sign = post.GetComponentBelow<Sign>(inactiveToo: true)!;
        Assert.Equal((3, new Vector3(1, 2, 3)), (sign.Size, sign.Transform.LocalPosition));
    }

    [Fact]
    public void A_template_is_cloned_with_its_created_callbacks_done()
    {
        using var content = new ContentFolder(s_door);
        var parent = new SceneObject("parent", ui: true).Transform;
        var template = Template.Load("House/Door")!;
        Assert.Same(template, Resources.Load<Door>("House/Door")!.Object);

        var clone = template.Clone(parent);
        Assert.Same(parent, clone.Transform.Parent);
        // OnCreated has run once for the clone and not at all for the template it was made from.
        Assert.Equal(1, clone.GetComponent<Door>()!.Sign.Created);
        Assert.Equal(0, template.GetComponent<Door>()!.Sign.Created);
        Assert.Null(Template.Load("House/Window"));
    }

    [Fact]
    public void A_table_is_a_file_that_names_its_class()
    {
        // An XML name can't begin with a digit, hence _1 and _20 for the keys 1 and 20. Key 3
        // isn't given and reads 0, and Currency keeps its default.
        using var content = new ContentFolder(("resources/Tables/Prices.xml", """<Prices><_values _1="100" _20="7"/></Prices>"""));
        var prices = Resources.Load<Prices>("Tables/Prices")!;
        Assert.Equal((100, 7, 0, "gold", "Prices"), (prices[1], prices[20], prices[3], prices.Currency, prices.Name));
    }

    [Fact]
    public void The_check_names_file_and_line_of_everything_wrong()
    {
        using var content = new ContentFolder(
            ("scenes/Broken.xml", "<Object>\n<Sign>\n</Object>"),
            ("scenes/copy/Broken.xml", "<Object/>"),
            ("scenes/Empty.xml", "<Object>\n<Door/></Object>"),
            ("templates/Loop.xml", "<Object>\n<Use Template='Loop'/></Object>"),
            ("tables/Costs.xml", "<Costs/>"),
            ("tables/Prices.xml", "<Prices Currency='silver' _values='1'/>"),
            s_door);
        // The findings come sorted by path, with "Empty" before "copy" because capitals sort
        // first. A template that uses itself is reported as not there, and s_door adds nothing to
        // the six.
        var found = SceneFiles.Check(content.Path).Select(p => p.ToString()).ToArray();
        Assert.Equal(6, found.Length);
        Assert.StartsWith("scenes/Broken.xml:3: ", found[0]);
        Assert.Equal("scenes/Empty.xml:2: Door._sign is empty, and nothing below is called \"Sign\".", found[1]);
        Assert.Equal("scenes/copy/Broken.xml:1: scenes/Broken.xml is a scene of the same name.", found[2]);
        Assert.StartsWith("tables/Costs.xml:1: There is no DataAsset \"Costs\".", found[3]);
        Assert.StartsWith("tables/Prices.xml:1: ", found[4]);
        Assert.Equal("templates/Loop.xml:2: There is no template \"Loop\".", found[5]);
    }
}
