using Vintrel.Input;

namespace Vintrel;

/// <summary>
/// An open screen is shown anew, though the player has asked for nothing: its lists stay where they are, their rows don't come in once more,
/// and a refused call is no news to him.
/// </summary>
public static class Renewal
{
    static readonly EnableCounter s_counter = new();

    public static bool IsUnderWay => s_counter.Enabled;
    public static IDisposable BeginWithUsing() => s_counter.EnableWithUsing();
}
