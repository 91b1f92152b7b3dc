using System.Runtime.CompilerServices;

namespace Tests;

static class BuiltContent
{
    /// <summary>Before any test: the game's lettering is read once, by whichever test writes first.</summary>
    [ModuleInitializer]
    internal static void Find()
    {
        var top = AppContext.BaseDirectory;
        while (!Directory.Exists(Path.Combine(top, "built"))) top = Path.GetDirectoryName(top)!;
        Folders.Content = Path.Combine(top, "built");
    }
}
