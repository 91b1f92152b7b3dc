namespace Walking;

/// <summary>What a player's hand does.</summary>
public static class Finger
{
    const double Tap = 0.05; // seconds

    /// <summary>Comes down on a point of the screen and lets go again.</summary>
    public static async Task TapAsync(Vector2 at, double seconds = Tap)
    {
        Touches.Move(at);
        Touches.Press(at);
        await Wait.Seconds(Math.Max(seconds, Tap), unscaled: true);
        Touches.Release(at);
    }
}
