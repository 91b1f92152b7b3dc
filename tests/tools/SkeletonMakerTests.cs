/*
 * Builds a small figure called Doll from a drawing, shared moves and a JSON description, and
 * checks the atlas, the sprites and the skeleton that come out. Both tests go through Make, which
 * writes the three inputs anew into the object's own folder and returns the finished files by
 * path. One test follows a good figure through, the other breaks one spot at a time and expects
 * the error to name its line.
 */
using Pack;
using SkiaSharp;

namespace Tests;

public sealed class SkeletonMakerTests : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory("figure").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    /// <summary>
    /// The order counts: ToArray runs the maker to its end, so that it has asked for its pictures;
    /// DrawMissing then draws them, and only after that does each file make its bytes.
    /// </summary>
    Dictionary<string, byte[]> Make(string json)
    {
        File.WriteAllText(Path.Combine(_folder, "doll.svg"), """
            <svg xmlns="http://www.w3.org/2000/svg" viewBox="-20 -40 40 40"><defs><linearGradient id="g"><stop stop-color="#FF0000"/></linearGradient></defs>
            <g id="body"><rect x="-10" y="-20" width="20" height="20" fill="url(#g)"/></g>
            <g id="hat" display="none"><rect x="-5" y="-45" width="10" height="20" fill="#00FF00"/></g></svg>
            """);
        // The doll has no bone "tail", so this part of the shared animation must be missing from
        // its skeleton.
        File.WriteAllText(Path.Combine(_folder, "moves.json"),
            """{"animations":{"idle":{"length":1,"bones":{"body":{"rotate":[[0,5]]},"tail":{"rotate":[[0,9]]}}}}}""");
        File.WriteAllText(Path.Combine(_folder, "doll.json"), json);
        var drawn = new DrawnPictures(_folder);
        var files = new SkeletonMaker(drawn).Make(new("Doll", Path.Combine(_folder, "doll.svg"), ["skeleton"], Delivery.Resources, _folder, "")).ToArray();
        drawn.DrawMissing(_ => { });
        return files.ToDictionary(f => f.Path, f => f.Make());
    }

    [Fact]
    public void A_figure_is_its_parts_its_shared_animations_and_its_skins()
    {
        // The hat bone has no group of its own, so its picture comes from the skin alone.
        var files = Make("""
            {"moves":["moves.json"],"bones":[{"name":"body","pivot":[0,0],"group":"body"},{"name":"hat","pivot":[0,0]}],
             "skins":{"blue":{"#FF0000":"#0000FF","hat":"hat"}},
             "animations":{"idle":{"bones":{"hat":{"move":[[0,1,2]]}}}}}
            """);
        using var atlas = SKBitmap.Decode(files["Doll.png"]);
        var sprites = SpriteEntry.ReadAll(System.Text.Encoding.UTF8.GetString(files["Doll.sprites"])).ToDictionary(s => s.Name,
            s => (Color: atlas.GetPixel((int)s.Rect!.Value.X + 5, (int)s.Rect.Value.Y + 5), s.Rect.Value.Z, s.Trim));
        Assert.Equal(["body", "body@blue", "hat"], sprites.Keys.Order(StringComparer.Ordinal));
        // Trim counts from 100 outside the drawing's top left corner, which is (-20, -40). The
        // body starts at (-10, -20), so 10 + 100 and 20 + 100 give (110, 120); the hat starts at
        // (-5, -45), which gives (115, 95).
        Assert.Equal((SKColors.Blue, 20f, new Vector2(110, 120)), sprites["body@blue"]);
        Assert.Equal((new SKColor(0, 255, 0), 10f, new Vector2(115, 95)), sprites["hat"]); // sticks out of the drawing
        var figure = System.Text.Encoding.UTF8.GetString(files["Doll.skeleton"]);
        Assert.Contains("""{"idle":{"length":1,"bones":{"body":{"rotate":[[0,5]]},"hat":{"move":[[0,1,2]]}}}}""", figure);
        // The body gets a blue copy because its gradient holds the replaced red. The green hat has
        // none of it and keeps its one picture.
        Assert.Contains("""{"blue":{"hat":"hat","body":"body@blue"}}""", figure);
    }

    [Theory]
    [InlineData("\"pivot\":[0,0]", "\"pivot\":[0]", ":2: \"body\" needs a pivot of two numbers")]
    [InlineData("\"group\":\"body\"", "\"group\":\"bod\"", ":3: the drawing has no group \"bod\"")]
    [InlineData("[0.5,1,\"out\"]", "[0.5,1,\"oot\"]", ":6: there is no ease \"oot\"")]
    [InlineData("[0.5,1,\"out\"]", "[0,1]", ":6: a key comes after the one before")]
    [InlineData("\"length\":1", "\"length\":\"1\"", ":5: this should be a number")]
    [InlineData("\"alpha\"", "\"opacity\"", ":6: \"opacity\" is nothing that a bone can do")]
    public void A_slip_is_told_with_its_line(string right, string wrong, string told)
    {
        // The expected line numbers count from the first line of this text, so a line added here
        // shifts them.
        const string Good = """
            {"bones":[
              {"name":"body","pivot":[0,0],
               "group":"body"}],
             "animations":{
              "idle":{"length":1,"bones":{"body":{
                "alpha":[[0,0],[0.5,1,"out"]]}}}}}
            """;
        // The unbroken text has to pass first, which leaves the replaced spot as the only cause of
        // the error.
        Make(Good);
        Assert.EndsWith("doll.json" + told, Assert.Throws<FormatException>(() => Make(Good.Replace(right, wrong))).Message);
    }
}
