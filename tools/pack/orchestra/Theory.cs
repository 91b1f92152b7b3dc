/*
 * Turns the text of scores into numbers: pitches in semitones, keys and chord tones as classes
 * within an octave. Value and Chord both rest on Class, and InKey uses AtOrAbove to bring a pitch
 * into one octave.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Pack.Orchestra;

/// <summary>Numbers, notes and chords as the scores write them.</summary>
public static class Theory
{
    static readonly Dictionary<string, int[]> s_kinds = new()
    {
        [""] = [0, 4, 7], ["m"] = [0, 3, 7], ["7"] = [0, 4, 7, 10], ["M7"] = [0, 4, 7, 11], ["m7"] = [0, 3, 7, 10], ["6"] = [0, 4, 7, 9],
        ["m6"] = [0, 3, 7, 9], ["sus"] = [0, 5, 7], ["7sus"] = [0, 5, 7, 10], ["dim"] = [0, 3, 6], ["dim7"] = [0, 3, 6, 9], ["aug"] = [0, 4, 8],
    };

    /// <summary>A number; a note (c4 is 60); or a key, given as its major keynote (C and Am are 0).</summary>
    public static double Value(string text) =>
        !char.IsLetter(text[0]) ? double.Parse(text, CultureInfo.InvariantCulture)
        : char.IsDigit(text[^1]) ? Class(text[..^1]) + 12 * (text[^1] - '0' + 1)
        : Class(text.TrimEnd('m')) + (text[^1] == 'm' ? 3 : 0);

    /// <summary>
    /// The position in the text is the semitone, so the blanks matter: e is 4, f is 5. Flats can
    /// lead below 0.
    /// </summary>
    static int Class(string name) => "c d ef g a b".IndexOf(char.ToLower(name[0])) + name.Skip(1).Sum(c => c == '#' ? 1 : -1);
    /// <summary>
    /// The second remainder is for negative differences: from 60 up to class 9, -51 becomes -3,
    /// then 9, which gives 69.
    /// </summary>
    public static int AtOrAbove(int low, int pitchClass) => low + ((pitchClass - low) % 12 + 12) % 12;
    public static bool InKey(int pitch, int key) => "101011010101"[AtOrAbove(0, pitch - key)] == '1';

    public static Chord Chord(string name, int up)
    {
        var m = Regex.Match(name, "^([A-G][#b]?)([^/]*)/?(.*)$");
        // The 24 keeps sums positive when up is negative, as % keeps the sign. "Am7/G" gives 9, 0,
        // 4, 7 over bass 7.
        int root = Class(m.Groups[1].Value) + up + 24, bass = m.Groups[3].Length > 0 ? Class(m.Groups[3].Value) + up + 24 : root;
        return new(name, bass % 12, [.. s_kinds[m.Groups[2].Value].Select(t => (root + t) % 12)]);
    }
}
