using Kelm.Core.Reboot;

namespace Bench;

/// <summary>What the process holds after many rounds from the title to the home screen, beside what it holds after the first two.</summary>
sealed class Rounds : IBenchRow
{
    const int First = 2, Last = 30, Rest = 90, Drawn = 5;

    public string Name => "memory after 30 rounds from title to home";
    public bool IsLong => true;

    public Figure Measure() => OpenGame.At("player ready · scene Title", static () =>
    {
        var (early, late) = (0.0, 0.0);
        HomeScreen.DrawnOf = Drawn;
        for (var round = 1; round <= Last; round++)
        {
            OpenGame.Play("tap \"タップではじめる\" · scene MyPage");
            for (var i = 0; i < Rest; i++) HomeScreen.Step();
            late = Memory.Megabytes;
            if (round == First) early = late;
            RebootApplicationHandler.Reboot();
            OpenGame.Play("scene Title");
        }
        return new Figure(late, early, 1.15, "MB");
    });
}
