/*
 * Reads the C# files in the folders beside game.slnx and lists the lines that are too long.
 */
namespace Tests;

public sealed class LineTests
{
    /// <summary>The same as in .editorconfig, which only editors heed.</summary>
    const int Most = 160;

    [Fact]
    public void No_line_of_code_is_longer_than_a_reader_takes_in()
    {
        var top = Path.GetDirectoryName(Folders.FindAbove("game.slnx"))!;
        // Files directly in the top folder aren't read, nor what a build leaves in obj and bin.
        // Index counts from 0, so 1 is added for the reader.
        var written = from folder in Directory.GetDirectories(top)
                      from file in Directory.EnumerateFiles(folder, "*.cs", SearchOption.AllDirectories)
                      let path = Path.GetRelativePath(top, file).Replace('\\', '/')
                      where !path.Contains("/obj/") && !path.Contains("/bin/")
                      from line in File.ReadLines(file).Index()
                      where line.Item.Length > Most
                      select $"{path}:{line.Index + 1}";
        Assert.Empty(written);
    }
}
