namespace Pack;

/// <summary>
/// The repository holds no font: the built content gets one that this machine has, so that the game always has its own.
/// <c>fonts/main</c> is the game's lettering and <c>fonts/fallback</c> has the signs that it lacks.
/// </summary>
static class Fonts
{
    public static IEnumerable<ContentFile> Find() => [Copy("main", InstalledFonts.Main), Copy("fallback", InstalledFonts.Fallback)];

    static ContentFile Copy(string name, string file) =>
        new(name, Fingerprints.Of(file, $"{new FileInfo(file).Length}"), () => File.ReadAllBytes(file));
}
