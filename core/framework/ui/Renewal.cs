using Vintrel.Input;

namespace Vintrel;

/// <summary>
/// The game sees to something by itself, such as an open screen on a new day. The player has asked for nothing: lists stay where they are,
/// their rows don't come in once more, and a refused call is no news to him.
/// </summary>
public static class Renewal
{
    static readonly EnableCounter s_counter = new();

    public static bool IsUnderWay => s_counter.Enabled;
    public static IDisposable BeginWithUsing() => s_counter.EnableWithUsing();
}
