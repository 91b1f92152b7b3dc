namespace Vintrel.Extensions;

public static class TimelinePlayerExtensions
{
    /// <summary>Ends when the player next stops.</summary>
    public static Task WaitFinishedAsync(this TimelinePlayer director, CancellationToken cancellationToken = default)
    {
        var hasStopped = false;
        director.Stopped += OnStopped;
        return Wait.Until(() => hasStopped, cancellationToken);

        void OnStopped(TimelinePlayer _)
        {
            hasStopped = true;
            director.Stopped -= OnStopped;
        }
    }

    public static Task PlayAndWaitFinishedAsync(this TimelinePlayer director, CancellationToken cancellationToken = default)
    {
        director.Play();
        return director.WaitFinishedAsync(cancellationToken);
    }

    public static void Skip(this TimelinePlayer director) => director.Time = director.Duration;
}
