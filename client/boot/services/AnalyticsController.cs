/*
 * Starts analytics without making the caller wait, and switches collecting on only if the
 * service's check reports no problem.
 */
namespace Kelm.Scene.Boot;

public static class AnalyticsController
{
    public static void Initialize() => StartAsync().Forget();

    static async Task StartAsync()
    {
        if (OutsideServices.Analytics is not { } analytics) return;
        if (await analytics.CheckAsync() is { } problem) Debug.LogError($"There are no analytics: {problem}");
        else analytics.IsCollecting = true;
    }
}
