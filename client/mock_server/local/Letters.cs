/*
 * Refuses text that is longer than the limit for its kind by throwing a refusal.
 */
using MockServer.Logic;

namespace MockServer.Local;

/// <summary>What a player may write. The game's own screens allow less.</summary>
static class Letters
{
    const int LongestName = 40, LongestMessage = 200, LongestRules = 20_000;

    public static void CheckName(string? name) => Check(name, LongestName);
    public static void CheckMessage(string? message) => Check(message, LongestMessage);
    public static void CheckRules(string? json) => Check(json, LongestRules);

    static void Check(string? text, int longest)
    {
        // Null compares as false and so passes, as does a name of exactly 40 UTF-16 units.
        if (text?.Length > longest) throw Refusal.Because("文字数が多すぎます");
    }
}
