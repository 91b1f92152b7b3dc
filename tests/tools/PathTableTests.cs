/*
 * Reads small tables of paths from a temporary folder with PathTable.Read and checks the rows they
 * give, or the error. The constructor lays out the pictures and the cast, Read writes paths.txt
 * beside them, and Dispose removes the folder. xUnit makes a new object for each case, so no case
 * sees another's files.
 */
using Pack;

namespace Tests;

public sealed class PathTableTests : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory("paths").FullName;

    public PathTableTests()
    {
        foreach (var file in new[] { "item-key.svg", "item-cake.svg", "red.svg" }) File.WriteAllText(Path.Combine(_folder, file), "");
        // Only "red" has a card, so "each … with card" gives it a row and leaves out "nobody".
        // {number:0000} turns its 7 into 0007.
        File.WriteAllText(Path.Combine(_folder, "cast.json"), """{"cast": [{"id": "red", "number": 7, "card": {"x": 1.5}}, {"id": "nobody", "number": 8}]}""");
    }

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    /// <summary>
    /// Flattens each row into one string, with the source cut to its file name because the folder
    /// differs in each run.
    /// </summary>
    string[] Read(string text)
    {
        File.WriteAllText(Path.Combine(_folder, "paths.txt"), text);
        return [.. PathTable.Read(Path.Combine(_folder, "paths.txt"))
            .Select(l => string.Join(' ', [$"{l.Delivery}", l.Path, Path.GetFileName(l.Source), .. l.Recipe]))];
    }

    [Fact]
    public void Stars_and_braces_are_filled_in() => Assert.Equal(
        [
            "Packages Icons/cake item-cake.svg over cake.png",
            "Packages Icons/key item-key.svg over key.png",
            "PackagesOneByOne Card/red_0007 red.svg cut 1.5 0",
            "Resources UI/red red.svg",
        ],
        Read("""
            # icons
            Icons/*  item-*.svg  over *.png
            in packages one by one
            each cast.json cast with card
                Card/{id}_{number:0000}  {id}.svg  cut {card.x} 0
            in resources
            UI/red   red.svg
            """));

    [Theory]
    [InlineData("in cellar", "\"in cellar\"")]
    [InlineData("UI/x", "needs a source")]
    [InlineData("UI/x none.svg", "none.svg")]
    [InlineData("UI/* none-*.svg", "none-*.svg")]
    [InlineData("each cast.json cast\n  {size} red.svg", "\"size\"")]
    public void A_mistake_is_told_with_its_line(string line, string message)
    {
        var error = Assert.Throws<FormatException>(() => Read("\n" + line)).Message;
        Assert.Contains(message, error);
        Assert.Matches(@"paths\.txt:[23]: ", error);
    }
}
