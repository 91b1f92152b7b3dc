namespace Pack;

/// <summary>
/// The repository holds no font: the built content gets one that this machine has, so that the game always has its own.
/// <c>fonts/main</c> is the game's lettering and <c>fonts/fallback</c> has the signs that it lacks.
/// </summary>
static class Fonts
{
    static readonly string[] s_main =
    [
        "/usr/share/fonts/opentype/noto/NotoSansCJK-Bold.ttc",          // Debian, Ubuntu: fonts-noto-cjk
        "/usr/share/fonts/noto-cjk/NotoSansCJK-Bold.ttc",               // Arch
        "/usr/share/fonts/google-noto-sans-cjk-fonts/NotoSansCJK-Bold.ttc", // Fedora
        "/System/Library/Fonts/ヒラギノ角ゴシック W6.ttc",
        @"C:\Windows\Fonts\YuGothB.ttc",
        @"C:\Windows\Fonts\meiryob.ttc",
    ];

    static readonly string[] s_fallback =
    [
        "/usr/share/fonts/truetype/dejavu/DejaVuSans-Bold.ttf",         // Debian, Ubuntu: fonts-dejavu-core
        "/usr/share/fonts/TTF/DejaVuSans-Bold.ttf",
        "/usr/share/fonts/dejavu-sans-fonts/DejaVuSans-Bold.ttf",
        "/System/Library/Fonts/Apple Symbols.ttf",
        @"C:\Windows\Fonts\seguisym.ttf",
    ];

    public static IEnumerable<ContentFile> Find()
    {
        var main = Array.Find(s_main, File.Exists) ?? throw new FormatException("No Japanese font is installed. On Debian and Ubuntu: apt-get install fonts-noto-cjk");
        yield return Copy("main", main);
        yield return Copy("fallback", Array.Find(s_fallback, File.Exists) ?? main);
    }

    static ContentFile Copy(string name, string file) =>
        new(name, Fingerprints.Of(file, $"{new FileInfo(file).Length}"), () => File.ReadAllBytes(file));
}
