using System.Runtime.CompilerServices;

namespace Tests;

static class BuiltContent
{
    /// <summary>Before any test: the game's lettering is read once, by whichever test writes first.</summary>
    [ModuleInitializer]
    internal static void Find()
    {
        Folders.Content = Folders.FindAbove("built")!;
        Asset.StayPacked = true;
    }
}
