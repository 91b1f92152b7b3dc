/*
 * Writes a byte count in the largest binary unit it reaches, with at most two decimals: 1536
 * becomes 1.5kB.
 */
namespace Kelm.Core.Utils;

public static class ByteUtility
{
    const float Kilo = 1 << 10, Mega = 1 << 20, Giga = 1 << 30;

    public static string BytesToReadableString(long bytes) => FormattableString.Invariant(bytes switch
    {
        < 1 << 10 => $"{bytes}B",
        < 1 << 20 => $"{bytes / Kilo:0.##}kB",
        < 1 << 30 => $"{bytes / Mega:0.##}MB",
        _ => $"{bytes / Giga:0.##}GB",
    });
}
