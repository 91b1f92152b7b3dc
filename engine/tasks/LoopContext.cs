/*
 * Queues callbacks from any thread until Run calls them in order; the thread that creates the
 * context counts as the main one.
 */
using System.Collections.Concurrent;

namespace Engine;

/// <summary>Brings continuations back to the main thread. The loop runs them between its steps until none is left.</summary>
sealed class LoopContext : SynchronizationContext
{
    readonly ConcurrentQueue<(SendOrPostCallback Callback, object? State)> _queue = new();
    readonly Thread _thread = Thread.CurrentThread;

    public int Waiting => _queue.Count;

    public bool IsHere => Thread.CurrentThread == _thread;

    public override void Post(SendOrPostCallback callback, object? state) => _queue.Enqueue((callback, state));

    public override void Send(SendOrPostCallback callback, object? state)
    {
        // Waiting here would block the very thread that should empty the queue.
        if (IsHere)
        {
            callback(state);
            return;
        }
        using var done = new ManualResetEventSlim();
        // The finally wakes the sender even when the callback throws; the exception ends up in
        // Run's log, not with the sender.
        Post(_ => { try { callback(state); } finally { done.Set(); } }, null);
        done.Wait();
    }

    public override SynchronizationContext CreateCopy() => this;

    public void Run()
    {
        while (_queue.TryDequeue(out var next))
            try { next.Callback(next.State); }
            catch (Exception e) { Log.Exception(e); }
    }
}
