namespace Engine;

/// <summary>Tasks that were started and are awaited by nobody.</summary>
public static class Forgotten
{
    /// <summary>Hears the failure of such a task at once, on the main thread. Without a listener it goes to the log.</summary>
    public static event Action<Exception>? Failed;

    /// <summary>Lets the task run on. A cancellation is silent.</summary>
    public static void Forget(this Task task) => _ = Watch(task);

    static async Task Watch(Task task)
    {
        try { await task; }
        catch (OperationCanceledException) { }
        catch (Exception e) { Report(e); }
    }

    static void Report(Exception failure)
    {
        if (Failed == null)
        {
            Log.Exception(failure);
            return;
        }
        foreach (var listener in Failed.GetInvocationList())
            try { ((Action<Exception>)listener)(failure); }
            catch (Exception e) { Log.Exception(e); }
    }

    internal static void Reset() => Failed = null;
}
