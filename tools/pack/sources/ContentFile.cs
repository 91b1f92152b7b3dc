using System.Reflection;
using System.Security.Cryptography;
using System.Text;

namespace Pack;

/// <summary>
/// A file that the game finds under a path. <paramref name="Fingerprint"/> stands for everything it is made from;
/// <paramref name="Make"/> runs only when no file of that fingerprint is there yet.
/// </summary>
public sealed record ContentFile(string Path, string Fingerprint, Func<byte[]> Make)
{
    /// <summary>A file that is cheap to make: its fingerprint is that of its bytes.</summary>
    public static ContentFile Of(string path, byte[] bytes) => new(path, Fingerprints.Of(bytes), () => bytes);
}

public static class Fingerprints
{
    /// <summary>Changes with every change of this tool, so that nothing made by an older one stays.</summary>
    public static string Tool { get; } = Of(typeof(Fingerprints).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>()
        .First(a => a.Key == "Makers").Value!);

    public static string Of(ReadOnlySpan<byte> bytes) => Convert.ToHexStringLower(SHA256.HashData(bytes))[..24];
    public static string Of(params IEnumerable<string> texts) => Of(Encoding.UTF8.GetBytes(string.Join('\n', texts)));

    /// <summary>The fingerprint as a revision: the client fetches what has another number than its own copy. Never 0,
    /// which means "nothing there". A counter would begin again in a fresh build folder, and a player's older copy with
    /// the same number would be taken for the new one.</summary>
    public static int ToRevision(string fingerprint) => Math.Max(1, Convert.ToInt32(fingerprint[..8], 16) & int.MaxValue);
}
