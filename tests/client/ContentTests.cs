using System.Reflection;

namespace Tests;

public class ContentTests
{
    [Fact]
    public void Every_scene_template_and_table_is_sound()
    {
        GameLoop.Start();
        Folders.Content = Folders.FindAbove("built")!;
        Assembly.Load("client"); // its classes are named in the files
        var slips = SceneFiles.Check(Folders.FindAbove("content")!).ToArray();
        Assert.True(slips.Length == 0, string.Join('\n', slips));

        var resources = Path.Combine(Folders.Content, "resources");
        foreach (var figure in Directory.EnumerateFiles(resources, "*.skeleton", SearchOption.AllDirectories))
            Assert.NotEmpty(Resources.Load<SkeletonData>(Path.GetRelativePath(resources, figure))!.Motions);
    }
}
