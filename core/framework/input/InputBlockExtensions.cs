namespace Vintrel.Input;

/// <summary>Awaits a task that has been started, with touches blocked or let through from the call to its end.</summary>
public static class InputBlockExtensions
{
    public static Task WithInputBlock(this Task task) => Hold(task, InputBlockController.BlockWithUsing());
    public static Task<T> WithInputBlock<T>(this Task<T> task) => Hold(task, InputBlockController.BlockWithUsing());
    public static Task WithInputBlockRelease(this Task task) => Hold(task, InputBlockController.TempReleaseWithUsing());
    public static Task<T> WithInputBlockRelease<T>(this Task<T> task) => Hold(task, InputBlockController.TempReleaseWithUsing());

    static async Task Hold(Task task, IDisposable hold)
    {
        using (hold) await task;
    }

    static async Task<T> Hold<T>(Task<T> task, IDisposable hold)
    {
        using (hold) return await task;
    }
}
