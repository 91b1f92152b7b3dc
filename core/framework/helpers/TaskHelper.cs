namespace Vintrel.Helpers;

public static class TaskHelper
{
    /// <summary>Tells once a frame how much of the time has passed, from 0 to 1. A cancellation goes straight to the end.</summary>
    public static async Task SetIntervalAsync(float totalTime, Action<float> callback, CancellationToken cancellationToken)
    {
        for (var elapsed = 0f; elapsed <= totalTime && !cancellationToken.IsCancellationRequested; elapsed += Time.Delta)
        {
            callback(elapsed / totalTime);
            await Wait.NextFrame();
        }
        callback(1);
    }

    public static Task DelaySeconds(float seconds, CancellationToken cancellationToken) => Wait.Seconds(seconds, cancellationToken);
}
