using Vintrel.Helpers;

namespace Tests.Framework;

public class HelperTests
{
    sealed class Conductor : SingletonComponent<Conductor>
    {
        public string Piece = "waltz";
        static readonly int s_beats = 3;
    }

    [Fact]
    public void A_gauge_hears_each_frame_and_always_its_end()
    {
        GameLoop.Start();
        var told = new List<float>();
        GameLoop.Run(TaskHelper.SetIntervalAsync(0.5f, told.Add, default), frame: 0.2f);
        Assert.Equal([0, 0.4f, 0.8f, 1], told);

        told.Clear();
        var stop = new AutoCancellationTokenSource();
        var first = stop.Token;
        var gauge = TaskHelper.SetIntervalAsync(10, told.Add, stop.Token);
        Assert.True(first.IsCancellationRequested);
        GameLoop.Step(1);
        stop.Cancel();
        GameLoop.Run(gauge);
        Assert.Equal([0, 0.1f, 1], told);
    }

    [Fact]
    public void What_exists_once_outlives_its_scene_but_not_its_end()
    {
        GameLoop.Start();
        var conductor = Conductor.Instance;
        GameLoop.Run(Scenes.UnloadAsync(Scenes.Active));
        Assert.Same(conductor, Conductor.Instance);
        conductor.Object.Destroy();
        Assert.True(Conductor.Instance);

        var kept = new SceneObject("kept");
        kept.AddComponent<DontDestroySetter>();
        GameLoop.Run(Scenes.UnloadAsync(Scenes.Active));
        Assert.True(kept);
        Assert.Null(kept.GetComponent<DontDestroySetter>());
    }

    [Fact]
    public void Members_are_found_by_their_written_names()
    {
        var name = typeof(Conductor).FullName;
        Assert.Equal("A waltz in 3", Reflection.ReplaceValues($"A {{{name}.Piece}} in {{{name}.s_beats}}", "", new Conductor()));
        Assert.Null(Reflection.GetValue("nothing"));
        Assert.Throws<ArgumentException>(() => Reflection.ReplaceValues($"{{{name}.Tempo}}"));
    }

    [Fact]
    public void Small_things()
    {
        var lists = new AutoInitializeDictionary<string, List<int>>();
        lists["a"].Add(1);
        lists["a"].Add(2);
        Assert.Equal([1, 2], lists["a"]);
        Assert.Equal("a/b/c", FilePathUtility.ReplaceSeparatorToSlash(@"a\b¥¥c"));
        Assert.True(Storage.GetFreeBytes(Path.GetTempPath()) > 0);
    }
}
