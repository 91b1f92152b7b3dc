namespace Walking;

/// <summary>What a player's hand does.</summary>
public static class Finger
{
    const double Tap = 0.05; // seconds

    /// <summary>Keeps a picture of what the player saw before each tap, if he is asked to.</summary>
    public static Action? Diary { get; set; }

    /// <summary>Comes down on a point of the screen and lets go again.</summary>
    public static async Task TapAsync(Vector2 at, double seconds = Tap)
    {
        Diary?.Invoke();
        Touches.Move(at);
        Touches.Press(at);
        await Wait.Seconds(Math.Max(seconds, Tap), unscaled: true);
        Touches.Release(at);
    }
}
