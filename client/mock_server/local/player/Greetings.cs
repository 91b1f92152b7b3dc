using Api.User.Login;
using Kelm.Core.Utils;

namespace MockServer.Local;

/// <summary>
/// A picture that fills the screen at the first login of a day: at first the whole troupe, then the letters. A day that brings two
/// bonuses has enough to look at.
/// </summary>
public static class Greetings
{
    static readonly FullScreenAppeal s_troupe = new() { Id = 1, ImagePath = "Appeal/first-night" };
    static readonly FullScreenAppeal s_letters = new() { Id = 2, ImagePath = "Appeal/letters" };

    /// <summary>Stands in place of the last time, for a player who wants none.</summary>
    public const long Never = long.MaxValue;

    public static FullScreenAppeal[] Take()
    {
        var last = Player.Row.GreetedAt;
        if (last == Never || Counts.IsNow(last, Period.Day) || Player.IsNewcomer || LoginBonuses.OfToday.Count() > 1) return [];
        Player.Change(static row => row.GreetedAt = TimeUtility.UnixTimeNow);
        return [last == 0 ? s_troupe : s_letters];
    }
}
