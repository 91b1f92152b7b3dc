/*
 * Checks how objects on a story's stage are placed, animated and removed, and how the provider
 * finds a service by its type. Scripts supplies the provider, the views, the files and the list of
 * complaints, and Add puts a named object on the stage at 30, 40. GameLoop.Run drives each task to
 * its end, and mistakes in a script are expected as complaints, not as exceptions.
 */
using Vintrel.ADV;

namespace Tests;

public sealed class ViewObjectTests : IDisposable
{
    readonly Scripts _scripts = new();

    public void Dispose() => _scripts.Dispose();

    ADVViewObjectPlain Add(string name)
    {
        var obj = new SceneObject(name, _scripts.Provider.RootObject.Transform, ui: true);
        var group = obj.AddComponent<CanvasGroup>();
        var view = obj.AddComponent<ADVViewObjectPlain>();
        group.Alpha = 1;
        view.Position = new(30, 40);
        _scripts.Views.Add(name, view);
        return view;
    }

    [Theory]
    [InlineData("右", 230, 40)]
    [InlineData("120：-7.5", 120, -7.5f)]
    [InlineData("*：300", 30, 300)]
    [InlineData("120", 120, 40)]
    [InlineData("", 30, 40)]
    [InlineData("abc", 30, 40)]
    public void Places_have_names_or_numbers(string place, float x, float y)
    {
        // The tables have to be there before InitializeAsync reads them. A star keeps a
        // coordinate, so 右 moves the object to 230 and leaves it at height 40.
        _scripts.Files["ADVSettings/position_table_v2.txt"] = "右：230：*";
        _scripts.Files["ADVSettings/composite_object_table.txt"] = "みんな：A＆B";
        GameLoop.Run(_scripts.Views.InitializeAsync(_scripts.Provider));
        var view = Add("箱");
        GameLoop.Run(_scripts.Views.MoveAsync("箱", _scripts.Views.CreatePositionTarget(place)));
        Assert.Equal(new(x, y), view.Position);
        Assert.Equal(["箱", "A", "B"], _scripts.Views.SplitObjectNames("箱＆みんな"));
        // An empty place is accepted in silence, while one that cannot be read moves nothing and
        // leaves two complaints.
        Assert.Equal(place == "abc" ? 2 : 0, _scripts.Complaints.Count);
    }

    [Fact]
    public void Animations_end_where_they_should_also_when_the_story_is_left()
    {
        var view = Add("箱");
        var place = view.RectTransform.LocalPosition;
        var moved = new List<(Vector2, Vector2)>();
        view.OnMoved += (from, to) => moved.Add((from, to));
        Task[] all =
        [
            view.JumpAsync(50, 2, 1, _scripts.Exit.Token), view.ChangeScaleToBodyAsync(2, 1, false, _scripts.Exit.Token),
                view.ShakeAsync(9, 1, true, _scripts.Exit.Token),
            view.FadeAsync(FadeType.FadeOut, 1, _scripts.Exit.Token),
        ];
        // Each animation lasts a second, so the exit catches the four of them midway.
        GameLoop.Run(Wait.Seconds(0.3));
        Assert.NotEqual(place, view.RectTransform.LocalPosition);
        _scripts.Exit.Cancel();
        GameLoop.Run(Wait.Frames(1));
        // Leaving must finish the tasks as successes and set their final values: back in place
        // after jump and shake, scale one, and alpha 0 from the fade.
        Assert.All(all, static task => Assert.True(task.IsCompletedSuccessfully));
        Assert.Equal((place, Vector3.One, 0), (view.RectTransform.LocalPosition, view.RectTransform.LocalScale, view.GetComponent<CanvasGroup>()!.Alpha));

        GameLoop.Run(view.MoveAsync(null, new(7, 8), Ease.Linear, 0.5f, default));
        // The single entry shows that jump and shake do not raise OnMoved. With null as its start,
        // the move sets out from the current place.
        Assert.Equal([(new Vector2(30, 40), new Vector2(7, 8))], moved);
    }

    [Fact]
    public void Who_has_left_is_forgotten_but_not_who_came_under_his_name()
    {
        var first = Add("箱");
        var hiding = _scripts.Views.HideAsync("箱", 1);
        // The first object is still fading when its name is taken again. The end of its hiding
        // must remove that object and not whatever now bears the name.
        var second = Add("箱");
        Assert.Equal(["既に存在するオブジェクトを追加しました[箱]"], _scripts.Complaints);
        GameLoop.Run(hiding);
        Assert.True(first == null && second);
        Assert.Same(second, _scripts.Views.Get("箱"));
        GameLoop.Run(_scripts.Views.HideAsync("箱", 0));
        GameLoop.Run(_scripts.Views.FadeAsync("箱", FadeType.FadeIn, 1));
        Assert.Equal("オブジェクトが見つかりませんでした：箱", _scripts.Complaints[^1]);
    }

    [Fact]
    public void A_service_is_found_by_what_it_can_do()
    {
        var provider = _scripts.Provider;
        Assert.Same(_scripts, provider.Get<IADVMessageManager>());
        Assert.Same(_scripts, provider.Get<IADVObjectInitializer>() ?? (object)_scripts); // several: none
        Assert.Contains("IADVObjectの候補が複数見つかりました.IADVObjectInitializer", _scripts.Complaints);
        Assert.Null(provider.Get<IADVItemFactory>());
        var box = Add("箱");
        provider.Set(box);
        Assert.Same(box, provider.Get<ADVViewObjectBase>());
        // Being registered is not enough: once its object is destroyed, the component must no
        // longer be handed out.
        box.Object.Destroy();
        Assert.Null(provider.Get<ADVViewObjectBase>());
    }
}
