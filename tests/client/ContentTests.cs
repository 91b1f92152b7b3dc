using System.Reflection;

namespace Tests;

public class ContentTests
{
    [Fact]
    public void Every_scene_template_and_table_is_sound()
    {
        var top = AppContext.BaseDirectory;
        while (!Directory.Exists(Path.Combine(top, "content"))) top = Path.GetDirectoryName(top)!;
        GameLoop.Start();
        Folders.Content = Path.Combine(top, "built");
        Assembly.Load("client"); // its classes are named in the files
        var slips = SceneFiles.Check(Path.Combine(top, "content")).ToArray();
        Assert.True(slips.Length == 0, string.Join('\n', slips));

        var resources = Path.Combine(Folders.Content, "resources");
        foreach (var figure in Directory.EnumerateFiles(resources, "*.skeleton", SearchOption.AllDirectories))
            Assert.NotEmpty(Resources.Load<SkeletonData>(Path.GetRelativePath(resources, figure))!.Motions);
    }
}
