/*
 * Weighs cloning a list row from a parsed template against building the same row in code. Measure
 * starts the game loop, reads the template, then hands Figure.Times two actions with a goal of 2.
 * Both go through Fill and differ only in how a row is added.
 */
using System.Numerics;
using Engine;

namespace Bench;

/// <summary>A list of a hundred rows cloned from its template, beside code that makes the same objects by hand.</summary>
sealed class CloneRows : IBenchRow
{
    public string Name => "a list of 100 cloned rows";

    public Figure Measure()
    {
        GameLoop.Start();
        // Read once, ahead of the measured actions, so that parsing the markup isn't counted; [0]
        // is the Row at its root.
        var row = SceneFiles.Read("row", """
            <Object Name="Row" Size="600 80">
              <Image Color="#FFF8"/>
              <Object Name="Icon" Size="60 60"><Image/></Object>
              <Object Name="Title" Size="300 30"><RichLabel Text="メインクエスト"/></Object>
              <Object Name="Count" Size="80 30"><RichLabel Text="1/3"/></Object>
              <Object Name="Get" Size="120 48"><Image/><ClickButton/></Object>
            </Object>
            """)[0];
        return Figure.Times(() => Fill(list => row.Clone(list)), () => Fill(MakeRow), 2);
    }

    /// <summary>
    /// Both sides pay alike for making and destroying the list, so the rows make the difference.
    /// </summary>
    static void Fill(Action<Transform> addRow)
    {
        var list = new SceneObject("List", ui: true);
        for (var i = 0; i < 100; i++) addRow(list.Transform);
        list.Destroy();
    }

    /// <summary>
    /// Has to keep the same objects, sizes and components as the template in Measure: a part added
    /// to one alone would skew the ratio.
    /// </summary>
    static void MakeRow(Transform list)
    {
        var row = Make("Row", list, 600, 80);
        row.AddComponent(new Image { Color = new(1, 1, 1, 0.5f) });
        Make("Icon", row.Transform, 60, 60).AddComponent<Image>();
        Make("Title", row.Transform, 300, 30).AddComponent(new RichLabel { Text = "メインクエスト" });
        Make("Count", row.Transform, 80, 30).AddComponent(new RichLabel { Text = "1/3" });
        var button = Make("Get", row.Transform, 120, 48);
        button.AddComponent<Image>();
        button.AddComponent<ClickButton>();
    }

    static SceneObject Make(string name, Transform parent, float width, float height)
    {
        var made = new SceneObject(name, parent, ui: true);
        made.Rect.Size = new Vector2(width, height);
        return made;
    }
}
