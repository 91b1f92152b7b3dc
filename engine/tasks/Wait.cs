namespace Engine;

/// <summary>
/// Everything a task can wait for. A call runs at once up to its first unfinished wait; what is over already costs no frame.
/// Cancelling a token runs the waiter's clean-up before <c>Cancel()</c> returns.
/// </summary>
public static class Wait
{
    internal static readonly FramePoint Update = new(sameFrame: false);
    internal static readonly FramePoint AfterLate = new(sameFrame: true);
    internal static readonly FramePoint End = new(sameFrame: true);

    /// <summary>Goes on in the update step of the next frame.</summary>
    public static FrameAwaitable NextFrame() => new(Update);

    /// <summary>Goes on after the last late update of this frame, or of the next one when that has run.</summary>
    public static FrameAwaitable AfterLateUpdate() => new(AfterLate);

    /// <summary>Goes on when the frame has been drawn.</summary>
    public static FrameAwaitable EndOfFrame() => new(End);

    public static Task NextFrame(CancellationToken token) => Frames(1, token);

    /// <summary>Goes on after this many whole frames.</summary>
    public static Task Frames(int count, CancellationToken token = default)
    {
        if (token.IsCancellationRequested) return Task.FromCanceled(token);
        return count <= 0 ? Task.CompletedTask : Start(new FrameCount(count, token));
    }

    /// <summary>Asks at once, then once a frame.</summary>
    public static Task Until(Func<bool> condition, CancellationToken token = default)
    {
        if (token.IsCancellationRequested) return Task.FromCanceled(token);
        return condition() ? Task.CompletedTask : Start(new Condition(condition, true, token));
    }

    /// <summary>Asks at once, then once a frame.</summary>
    public static Task While(Func<bool> condition, CancellationToken token = default)
    {
        if (token.IsCancellationRequested) return Task.FromCanceled(token);
        return condition() ? Start(new Condition(condition, false, token)) : Task.CompletedTask;
    }

    /// <summary>Whole milliseconds of game time, summed from the frames' times; 0 ends in the next update.</summary>
    public static Task Delay(int milliseconds, CancellationToken token = default, bool unscaled = false) =>
        token.IsCancellationRequested ? Task.FromCanceled(token) : Start(new Pause(milliseconds / 1000.0, unscaled, token));

    /// <summary>The fraction of a millisecond is cut off.</summary>
    public static Task Seconds(double seconds, CancellationToken token = default, bool unscaled = false) =>
        Delay((int)(seconds * 1000), token, unscaled);

    /// <summary>
    /// Long work that touches no object of a scene. While somebody watches it is done beside the frames; else at once, so that
    /// walks and tests take the same frames each time.
    /// </summary>
    public static async Task<T> Work<T>(Func<T> work)
    {
        if (!Window.IsWatched) return work();
        Working++;
        try { return await Task.Run(work); }
        finally { Working--; }
    }

    /// <summary>So many wait for work that is done beside the frames.</summary>
    internal static int Working { get; private set; }

    /// <summary>Ends when all have ended, or fails with the first that fails. An empty list is done.</summary>
    public static Task All(params IEnumerable<Task> tasks)
    {
        var all = tasks as IReadOnlyCollection<Task> ?? [.. tasks];
        if (all.Count == 0) return Task.CompletedTask;
        var join = new Join(all.Count);
        foreach (var task in all) _ = join.Watch(task);
        return join.Task;
    }

    /// <summary>The results in the order of the tasks.</summary>
    public static async Task<T[]> All<T>(params IEnumerable<Task<T>> tasks)
    {
        var all = tasks.ToArray();
        await All((IEnumerable<Task>)all);
        return Array.ConvertAll(all, static t => t.Result);
    }

    /// <summary>Index of the first task to end; of several that have ended, the one listed first. The others run on.</summary>
    public static async Task<int> First(params Task[] tasks)
    {
        var ended = Array.FindIndex(tasks, static t => t.IsCompleted);
        if (ended < 0)
        {
            var first = new TaskCompletionSource<int>();
            for (var i = 0; i < tasks.Length; i++) _ = Watch(tasks[i], i, first);
            ended = await first.Task;
        }
        await tasks[ended];
        return ended;

        static async Task Watch(Task task, int index, TaskCompletionSource<int> first)
        {
            await task.ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing | ConfigureAwaitOptions.ContinueOnCapturedContext);
            first.TrySetResult(index);
        }
    }

    internal static void Reset()
    {
        Update.Clear();
        AfterLate.Clear();
        End.Clear();
        Working = 0;
    }

    static Task Start(Waiter waiter)
    {
        if (!waiter.Task.IsCompleted) Update.Add(waiter);
        return waiter.Task;
    }

    sealed class Condition(Func<bool> condition, bool wanted, CancellationToken token) : Waiter(token)
    {
        protected override bool IsOver() => condition() == wanted;
    }

    sealed class FrameCount(int count, CancellationToken token) : Waiter(token)
    {
        int _left = count;
        protected override bool IsOver() => --_left <= 0;
    }

    sealed class Pause(double seconds, bool unscaled, CancellationToken token) : Waiter(token)
    {
        readonly double _end = (unscaled ? Time.UnscaledNow : Time.Now) + seconds;

        protected override bool IsOver() => (unscaled ? Time.UnscaledNow : Time.Now) >= _end - Time.Tolerance;
    }

    sealed class Join(int count) : TaskCompletionSource
    {
        int _left = count;

        public async Task Watch(Task task)
        {
            try
            {
                await task;
                if (--_left == 0) TrySetResult();
            }
            catch (OperationCanceledException e) { TrySetCanceled(e.CancellationToken); }
            catch (Exception e) { TrySetException(e); }
        }
    }
}
