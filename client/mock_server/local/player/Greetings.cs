using Api.User.Login;
using Kelm.Core.Utils;
using Kelm.UseCase.Tutorial;
using MockServer.Logic;

namespace MockServer.Local;

/// <summary>The pictures that fill the screen at the first login of a day: a welcome on the first one, a good morning on all.</summary>
public static class Greetings
{
    static readonly FullScreenAppeal s_welcome = new() { Id = 1, ImagePath = "Appeal/first-night" };
    static readonly FullScreenAppeal s_letters = new() { Id = 2, ImagePath = "Appeal/letters" };

    /// <summary>Stands in place of the last time, for a player who wants none.</summary>
    public const long Never = long.MaxValue;

    /// <summary>None for somebody who is still being shown around: he gets them afterwards.</summary>
    public static FullScreenAppeal[] Take()
    {
        var last = Player.Row.GreetedAt;
        if (last == Never || Counts.IsNow(last, Period.Day) || MockLogicTutorial.GetProgress() < TutorialProgressInteractor.TutorialFinishedProgress) return [];
        Player.Change(static row => row.GreetedAt = TimeUtility.UnixTimeNow);
        return last == 0 ? [s_welcome, s_letters] : [s_letters];
    }
}
