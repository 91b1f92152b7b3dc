using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>A place in the frame that tasks can wait for. <paramref name="sameFrame"/>: what comes before it in a frame still goes on in this frame.</summary>
sealed class FramePoint(bool sameFrame)
{
    readonly List<Entry> _entries = [];
    readonly List<Entry> _running = [];

    /// <summary>Either a task that goes on now, or a condition that is asked once a frame.</summary>
    readonly record struct Entry(int Frame, Action? GoOn, Waiter? Waiter);

    public void Add(Action goOn) => _entries.Add(new(Time.Frame, goOn, null));

    public void Add(Waiter waiter) => _entries.Add(new(Time.Frame, null, waiter));

    public void Run()
    {
        if (_entries.Count == 0) return;
        _running.AddRange(_entries);
        _entries.Clear();
        foreach (var entry in _running)
            try
            {
                if (entry.Frame == Time.Frame && !sameFrame) _entries.Add(entry);
                else if (entry.GoOn != null) entry.GoOn();
                else if (!entry.Waiter!.Ask()) _entries.Add(entry with { Frame = Time.Frame });
            }
            catch (Exception e) { Log.Exception(e); }
        _running.Clear();
    }

    public void Clear() => _entries.Clear();
}

/// <summary>What <c>await Wait.NextFrame()</c> and its sisters wait on. Allocates nothing of its own.</summary>
public readonly struct FrameAwaitable : INotifyCompletion
{
    readonly FramePoint _point;

    internal FrameAwaitable(FramePoint point) => _point = point;

    public FrameAwaitable GetAwaiter() => this;
    public bool IsCompleted => false;
    public void OnCompleted(Action continuation) => _point.Add(continuation);
    public void GetResult() { }
}

/// <summary>A wait that can be cancelled: the clean-up of whoever waits runs inside <c>Cancel()</c>.</summary>
abstract class Waiter : TaskCompletionSource
{
    readonly CancellationTokenRegistration _cancelled;

    protected Waiter(CancellationToken token)
    {
        if (token.CanBeCanceled) _cancelled = token.Register(static (state, t) => ((Waiter)state!).TrySetCanceled(t), this);
    }

    protected abstract bool IsOver();

    /// <summary>True when nobody need ask any more.</summary>
    public bool Ask()
    {
        if (Task.IsCompleted) return true;
        Exception? failure = null;
        try
        {
            if (!IsOver()) return false;
        }
        catch (Exception e) { failure = e; }
        _cancelled.Dispose();
        if (failure != null) TrySetException(failure);
        else TrySetResult();
        return true;
    }
}
