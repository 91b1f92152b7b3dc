/*
 * Checks texts that have a default in code and can be replaced by a function from category and
 * name to text. For a holder class these two are the class name and the field name. The function
 * is given to the one MasterStringManager that the tests share, so Dispose takes it away again.
 */
namespace Tests;

[MasterStringHolder]
public static class HarbourStrings
{
    public static readonly MasterString Greeting = "ようこそ、{0}";
}

public sealed class MasterStringTests : IDisposable
{
    public void Dispose() => MasterStringManager.Instance.Initialize(null);

    [Fact]
    public void The_master_data_replaces_a_text_until_it_is_taken_away()
    {
        Assert.Equal("ようこそ、カガリ", HarbourStrings.Greeting.Format("カガリ"));

        MasterStringManager.Instance.Initialize((category, name) => (category, name) == ("HarbourStrings", "Greeting") ? "おかえり、{0}" : null);
        Assert.Equal("おかえり、カガリ", HarbourStrings.Greeting.Format("カガリ"));
        // The function answers null for this name, and null leaves the default in place.
        Assert.Equal("赤属性", MasterExtensionsStrings.BattleAttributeRed);

        MasterStringManager.Instance.Initialize(null);
        Assert.Equal("ようこそ、{0}", HarbourStrings.Greeting);
    }

    [Fact]
    public void Only_a_text_of_a_holder_can_be_replaced()
    {
        var fix = "そのまま".ToMasterString();
        MasterString stray = "迷子";
        // This function would replace anything, but neither text is a field of a holder, so both
        // keep their words. Three insertions make two log entries.
        MasterStringManager.Instance.Initialize((_, _) => "別の文");
        var errors = 0;
        void Count(LogEntry _) => errors++;
        Log.Written += Count;
        Assert.Equal("そのまま 迷子 迷子", $"{fix} {stray} {stray}");
        Log.Written -= Count;
        Assert.Equal(2, errors);
        Assert.Contains(("HarbourStrings", "Greeting", "ようこそ、{0}"), MasterStringManager.Instance.GetAll());
    }

    [Fact]
    public void A_label_keeps_the_scenes_text_where_the_master_data_has_none()
    {
        GameLoop.Start();
        MasterStringManager.Instance.Initialize((category, name) => (category, name) == ("TitleStrings", "Start") ? "はじめる" : null);
        // Reads a scene of one label, clones it and returns what the clone shows. The scene's own
        // text remains where the function gives null, as for "End".
        string Shown(string name) => Assert.Single(SceneFiles.Read("title.xml",
            $"""<Object Name="Label"><MasterStringText Text="タップ" _masterStringCategory="TitleStrings" _masterStringVarName="{name}"/></Object>"""))
                .Clone().GetComponent<MasterStringText>()!.Text;
        Assert.Equal("はじめる", Shown("Start"));
        Assert.Equal("タップ", Shown("End"));
    }
}
