namespace Tests;

public class ContentTests
{
    [Fact]
    public void Scenes_templates_and_tables_have_no_slips()
    {
        _ = new Stage();
        System.Reflection.Assembly.Load("client");
        Assert.Empty(SceneFiles.Check(Path.Combine(Stage.Repository, "content")));
    }
}
