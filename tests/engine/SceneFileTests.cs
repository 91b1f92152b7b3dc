/*
 * Reads scene markup from strings and checks the objects, fields, references and rectangles that
 * come of it, as well as cloning and the reporting of slips. The private component types here,
 * such as Panel and Lamp, are found by name in the markup just like those of the engine. Read
 * expects one top object, and Find looks up a component along a path below it. Most slips go to
 * the static Log.Written and not to the caller, so tests that care listen there and stop listening
 * afterwards.
 */
namespace Tests;

public class SceneFileTests
{
    public SceneFileTests() => GameLoop.Start();

    enum Mood { Calm, Glad }

    interface ILook { }
    /// <summary>
    /// Strength starts at 1 so that the 0.5 of the file is distinguishable from an unset field.
    /// </summary>
    sealed class Glow : ILook { public float Strength = 1; public Lamp Target = null!; }
    sealed class Shade : ILook { public Color Color; }

    class Lamp : Component
    {
        public readonly Subject<int> Switched = new();
        public string Label = "";
        Lamp _next = null!;
        public Lamp Next => _next;
    }

    /// <summary>
    /// Derived from Lamp, and placed on the top object of Room, where no object bears the name
    /// Bulb.
    /// </summary>
    sealed class Bulb : Lamp;

    /// <summary>
    /// Holds one field for each kind of value the reader handles. The fields are private and are
    /// reached by name alone; References and Values only let the tests look at them.
    /// </summary>
    sealed class Panel : Component
    {
        Lamp _lamp = null!;
        SceneObject _title = null!;
        Lamp[] _row = null!;
        Bulb? _bulb;
        List<Lamp> _picked = [];
        Mood? _mood;
        Vector2 _step = new(1);
        int[] _numbers = [];
        public IReadOnlyList<string> Lines => _lines;
        List<string> _lines = [];
        ILook[] _looks = [];
        Dictionary<Mood, string> _words = [];
        public Lamp OnlyForReading { get; } = null!;

        public (Lamp Lamp, SceneObject Title, Lamp[] Row, Bulb? Bulb, List<Lamp> Picked) References => (_lamp, _title, _row, _bulb, _picked);
        public (Mood? Mood, Vector2 Step, int[] Numbers, ILook[] Looks, Dictionary<Mood, string> Words) Values => (_mood, _step, _numbers, _looks, _words);
        public int Count;
    }

    static SceneObject Read(string text) => Assert.Single(SceneFiles.Read("test.xml", text));
    static T Find<T>(SceneObject top, string path) where T : class => top.Transform.Find(path)!.Object.GetComponent<T>()!;

    /// <summary>
    /// Panel sets some fields by attribute and some by nested element, and leaves _lamp, _title,
    /// _row, _bulb and OnlyForReading unmentioned, so that the reader must find those by itself.
    /// Paths such as Row/Second begin at any depth, here inside Inner.
    /// </summary>
    const string Room = """
        <Object Name="Room">
          <Panel _picked="Row/Second, Lamp" _mood="Glad" _step="2 3" _numbers="1, 2">
            <_looks>
              <Glow Strength="0.5" Target="Row/Second"/>
              <Shade Color="#f00"/>
            </_looks>
            <_words Calm="しずか" Glad="うれしい"/>
            <_lines>
              one, and more
              two
            </_lines>
          </Panel>
          <Bulb/>
          <Object Name="Title"/>
          <Object Name="Inner">
            <Object Name="Lamp"><Lamp Label="first\nsecond" _next="Second"/></Object>
            <Object Name="OnlyForReading"><Lamp/></Object>
            <Object Name="Row">
              <Object Name="First"><Lamp/></Object>
              <Object Name="Second"><Lamp/></Object>
            </Object>
          </Object>
        </Object>
        """;

    [Fact]
    public void Too_many_objects_in_each_other_are_a_slip()
    {
        // A thousand levels must end in an ordinary FormatException and not exhaust the stack.
        var nested = string.Concat(Enumerable.Repeat("<Object>", 1000)) + string.Concat(Enumerable.Repeat("</Object>", 1000));
        Assert.StartsWith("test.xml:1: More than", Assert.Throws<FormatException>(() => Read(nested)).Message);
        // 1003 objects but only three levels: the limit concerns depth, not number.
        Read(string.Concat(Enumerable.Repeat("<Object><Object/></Object>", 1).Prepend("<Object>"))
            + string.Concat(Enumerable.Repeat("<Object><Object/></Object>", 500)) + "</Object>");
    }

    [Fact]
    public void Colours_and_text_sizes_have_the_names_of_the_style()
    {
        const string Names =
            """{"palette":{"ink":"#112233","dark":{"teal":"#445566"},"veil":{"colour":"#000000","opacity":0.5}},"kings":{},"type":{"sizes":{"row":20}}}""";
        using var content = new ContentFolder(("resources/style.json", Names));
        string Of(string color) => Read($"""<Object><RichLabel Color="{color}" Size="row"/></Object>""").GetComponent<RichLabel>()!.Color.ToHex();
        // A number after the name sets the opacity: 0.2 of 255 is 51, hex 33. An entry may bring
        // its own, 0.5 giving 80. A name the style lacks, such as red, still works as a common
        // colour.
        Assert.Equal(["#112233FF", "#44556633", "#00000080", "#FF0000FF"], [Of("ink"), Of("dark.teal 0.2"), Of("veil"), Of("red")]);
        Assert.Equal(20, Read("""<Object><RichLabel Size="row"/></Object>""").GetComponent<RichLabel>()!.Size);
    }

    [Fact]
    public void Fields_are_set_by_name_and_references_found_by_the_name_of_their_field()
    {
        var room = Read(Room);
        var panel = room.GetComponent<Panel>()!;
        var second = Find<Lamp>(room, "Row/Second");

        var references = panel.References;
        // Neither is mentioned in the file: _lamp leads to the object Lamp and _title to the
        // object Title.
        Assert.Equal(("Lamp", "Title"), (references.Lamp.Object.Name, references.Title.Name));
        // An array left unmentioned takes the components from the children of the object with its
        // name, in their order.
        Assert.Equal(["First", "Second"], references.Row.Select(l => l.Object.Name));
        // No object is called Bulb, so the component on the panel's own object is taken.
        Assert.Same(room, references.Bulb!.Object);
        // A written list keeps its own order, not the order of the objects in the file.
        Assert.Equal([second, references.Lamp], references.Picked);
        Assert.Same(second, references.Lamp.Next);
        Assert.NotNull(panel.OnlyForReading);

        var values = panel.Values;
        Assert.Equal((Mood.Glad, new Vector2(2, 3)), (values.Mood, values.Step));
        Assert.Equal([1, 2], values.Numbers);
        Assert.Equal((0.5f, second), (((Glow)values.Looks[0]).Strength, ((Glow)values.Looks[0]).Target));
        Assert.Equal(new Color(1, 0, 0), ((Shade)values.Looks[1]).Color);
        Assert.Equal("うれしい", values.Words[Mood.Glad]);
        // Text lists are divided at line ends, so the comma stays within its entry, while the
        // numbers above are divided at commas.
        Assert.Equal(["one, and more", "two"], panel.Lines);
        // The file holds a backslash and an n, which the reader turns into a real line break.
        Assert.Equal("first\nsecond", references.Lamp.Label);
    }

    [Fact]
    public void A_clone_refers_to_its_own_parts_and_hears_nothing_of_the_originals_listeners()
    {
        var room = Read(Room);
        Scenes.Create("scene").Add(room);
        var original = room.GetComponent<Panel>()!;
        original.Count = 5; // set by code, not by the file
        original.References.Lamp.Label = "changed";
        original.Enabled = false;
        var heard = 0;
        original.References.Lamp.Switched.Subscribe(_ => heard++);

        var copy = original.Clone();

        Assert.Same(room.Scene!.Roots[1], copy.Object);
        // Count appears nowhere in the file, so the copy starts with the field's default. Label
        // does appear there and is copied with its present value, not the one written in the file.
        Assert.Equal((0, false), (copy.Count, copy.Enabled));
        Assert.Equal("changed", copy.References.Lamp.Label);
        // A reference to something within the cloned object must lead to its counterpart in the
        // copy. One that still pointed into the original would have another root.
        foreach (var lamp in (Lamp[])[copy.References.Lamp, copy.References.Lamp.Next, .. copy.References.Row, copy.References.Bulb!,
            .. copy.References.Picked, ((Glow)copy.Values.Looks[0]).Target])
            Assert.Same(copy.Transform, lamp.Transform.Root);
        copy.References.Lamp.Switched.OnNext(1);
        Assert.Equal(0, heard);
        // Collections must be copied too: emptying or changing the copy's leaves the original's
        // two words and its first number as they were.
        copy.Values.Words.Clear();
        copy.Values.Numbers[0] = 7;
        Assert.Equal((2, 1), (original.Values.Words.Count, original.Values.Numbers[0]));
    }

    [Fact]
    public void Sides_without_a_length_follow_the_content_and_texts_hold_their_tags_as_they_are()
    {
        // Standard XML forbids the opening bracket within an attribute and turns a line break
        // there into a space. The reader keeps both, and the apostrophe in the comment must not be
        // taken for the start of a value.
        var top = Read("""
            <Object Size='400 300'>
              <Canvas/> <!-- it's <one> -->
              <Object Name='Label' Anchor='0 1' Size='100 -'><RichLabel Text='<size=40>大きな文字が
            ここに' Size='20'/></Object>
              <Object Name='Rows' Fill='0 0 0 -'>
                <VerticalLayout Spacing='10'/>
                <Object><LayoutElement PreferredHeight='30'/></Object>
                <Object Size='10 50'/>
              </Object>
            </Object>
            """);
        Scenes.Active.Add(top);
        GameLoop.Step(0.1f);
        var label = Find<RichLabel>(top, "Label");
        // The source may be checked out with either kind of line ending, so they are made equal
        // before comparing.
        Assert.Equal("大きな文字が\nここに", label.ShownText.ReplaceLineEndings("\n"));
        Assert.Equal((100, label.PreferredHeight), (label.Rect.Size.X, label.Rect.Size.Y));
        // 30 preferred, a gap of 10 and 50 fixed.
        Assert.Equal(90, ((UiRect)top.Transform.Find("Rows")!).Size.Y);
    }

    /// <summary>
    /// Collected by reflection, so a new component of the engine is tested without being listed
    /// here. Transforms are left out, as an object has its own already.
    /// </summary>
    public static TheoryData<string> EngineComponents =>
        [.. typeof(Component).Assembly.GetTypes()
            .Where(t => t.IsSubclassOf(typeof(Component)) && !t.IsAbstract && !t.IsAssignableTo(typeof(Transform))).Select(t => t.Name)];

    [Theory]
    [MemberData(nameof(EngineComponents))]
    public void Every_component_of_the_engine_can_stand_in_a_file_and_be_cloned(string name)
    {
        List<string> log = [];
        void Listen(LogEntry entry) => log.Add(entry.Message);
        Log.Written += Listen;
        var top = Read($"<Object><Canvas/><Object Name='It'><{name}/></Object></Object>");
        Scenes.Active.Add(top);
        var copy = top.Transform.Find("It")!.Object.Clone();
        GameLoop.Step(0.1f);
        Log.Written -= Listen;
        // Slips in a file are logged and not thrown, so an empty log is what proves that reading,
        // cloning and one frame went well.
        Assert.Empty(log);
        // The component from the file stands at index 1, behind the one that the object has by
        // itself.
        Assert.Equal(name, copy.Components[1].GetType().Name);
    }

    /// <summary>
    /// Fill gives the distances left, top, right and bottom: 1 2 3 4 leaves 200 - 1 - 3 = 196 by
    /// 100 - 2 - 4 = 94. A dash frees a side, and Size then decides. Without a Pivot the anchor
    /// serves as one: at the right edge 200 - 5 - 40 = 155, but with Pivot 0 0 the left edge lies
    /// at 195. Between spread anchors Size is added to the distance, so -20 gives 180.
    /// </summary>
    [Theory]
    // a parent of 200 × 100; left, bottom, width and height of the rectangle in it
    [InlineData("", 0, 0, 200, 100)]
    [InlineData("Fill='10'", 10, 10, 180, 80)]
    [InlineData("Fill='1 2 3 4'", 1, 4, 196, 94)]
    [InlineData("Fill='10 0 10 -' Size='- 30'", 10, 70, 180, 30)]
    [InlineData("Fill='- - 5 6' Size='40 20'", 155, 6, 40, 20)]
    [InlineData("Size='40 20'", 80, 40, 40, 20)]
    [InlineData("Anchor='1 0' Position='-5 6' Size='40 20'", 155, 6, 40, 20)]
    [InlineData("Anchor='1 0' Pivot='0 0' Position='-5 6' Size='40 20'", 195, 6, 40, 20)]
    [InlineData("Anchor='0 0 0.5 1'", 0, 0, 100, 100)]
    [InlineData("Anchor='0 1 1 1' Size='-20 30'", 10, 70, 180, 30)]
    public void A_rectangle_is_placed_by_few_words(string attributes, float left, float bottom, float width, float height)
    {
        var parent = Read($"<Object Size='200 100'><Object Name='Rect' {attributes}/></Object>");
        var rect = (UiRect)parent.Transform.Find("Rect")!;
        Assert.Equal(new Vector2(width, height), rect.Size);
        // LocalPosition is where the pivot lies and Area is measured from the pivot, so their sum
        // is the lower left corner, here taken from the parent's.
        Assert.Equal(new Vector2(left, bottom), new Vector2(rect.LocalPosition.X, rect.LocalPosition.Y) + rect.Area.Min - parent.Rect.Area.Min);
    }

    /// <summary>
    /// Each slip stands on the third line of the markup below. Box and Case both contain a Lamp,
    /// which makes the short name ambiguous, and Dark has none.
    /// </summary>
    [Theory]
    [InlineData("<Panel _lmap='Lamp'/>", "Panel has no field \"_lmap\". Did you mean \"_lamp\"?")]
    [InlineData("<Pannel/>", "There is no component \"Pannel\". Did you mean \"Panel\"?")]
    [InlineData("<Panel _lamp='Nowhere'/>", "There is no object \"Nowhere\".")]
    [InlineData("<Panel _lamp='Dark'/>", "\"Dark\" has no Lamp.")]
    [InlineData("<Panel _lamp='Lamp'/>", "There are 2 objects \"Lamp\": write more of the path.")]
    [InlineData("<Panel _mood='Angry'/>", "\"Angry\" is not Calm, Glad.")]
    [InlineData("<Panel _step='1 2 3'/>", "\"1 2 3\" is not two numbers.")]
    [InlineData("<Use Template='No/Such'/>", "There is no template \"No/Such\".")]
    [InlineData("<Object><Image Sprite='UI/strar'/></Object>", "There is no Sprite \"UI/strar\". Did you mean \"UI/star\"?")]
    [InlineData("<Object Sizee='1 2'/>", "An object has no \"Sizee\". Did you mean \"Size\"?")]
    [InlineData("<Object World='true' Size='1 2'/>", "An object has no \"Size\".")]
    public void A_slip_is_reported_with_its_line_and_costs_only_itself(string slip, string problem)
    {
        // Gives the misspelt sprite a neighbour to suggest; the suggestion comes from the names in
        // the resources folder.
        using var content = new ContentFolder(("resources/UI/star.txt", ""));
        List<string> log = [];
        void Listen(LogEntry entry) => log.Add(entry.Message);
        Log.Written += Listen;
        var top = Read($"""
            <Object>
              <Object Name="Dark"/>
              {slip}
              <Object Name="Box"><Object Name="Lamp"><Lamp/></Object></Object>
              <Object Name="Case"><Object Name="Lamp"><Lamp/></Object></Object>
            </Object>
            """);
        Log.Written -= Listen;
        // Only the presence of the message is checked, so others may stand beside it.
        Assert.Contains($"test.xml:3: {problem}", log);
        // Case comes after the slip, so finding its lamp shows that reading went on to the end.
        Assert.NotNull(Find<Lamp>(top, "Case/Lamp"));
    }
}
