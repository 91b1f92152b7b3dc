namespace Pack;

/// <summary>The fonts of this machine that the game can be written in.</summary>
static class InstalledFonts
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

    public static string Main =>
        Array.Find(s_main, File.Exists) ?? throw new FormatException("No Japanese font is installed. On Debian and Ubuntu: apt-get install fonts-noto-cjk");

    /// <summary>Has signs that the main font lacks.</summary>
    public static string Fallback => Array.Find(s_fallback, File.Exists) ?? Main;
}
