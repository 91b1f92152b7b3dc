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
        var problems = string.Join('\n', SceneFiles.Check(Path.Combine(top, "content")));
        Assert.True(problems.Length == 0, problems);
    }
}
