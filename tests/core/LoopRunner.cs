namespace Tests;

static class LoopRunner
{
    /// <summary>Frames until the task has ended, however it ends. Unlike the loop's own it counts real time: servers take some.</summary>
    public static T RunToEnd<T>(this T task) where T : Task
    {
        for (var limit = Environment.TickCount64 + 20_000; !task.IsCompleted && Environment.TickCount64 < limit; Thread.Yield()) GameLoop.Step(1 / 60f);
        Assert.True(task.IsCompleted);
        return task;
    }
}
