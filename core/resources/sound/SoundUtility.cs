/*
 * Converts linear volume to decibels and back: 0.5 is about -6 dB, and zero or less gives dbMin.
 */
namespace Kelm.Common.Utils;

public static class SoundUtility
{
    public static float ToDecibel(float volume, float dbMin) => volume > 0 ? Math.Max(dbMin, 20 * MathF.Log10(volume)) : dbMin;
    public static float FromDecibel(float decibel) => MathF.Pow(10, decibel / 20);
}
