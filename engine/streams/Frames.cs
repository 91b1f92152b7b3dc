/*
 * Drives R3's frame and time based streams from the game loop. Two lists of work items serve the
 * update and the late update, and a clock keeps timers that count in unscaled seconds. Install
 * makes the update list and the clock R3's defaults when the module loads; RunUpdate and
 * RunLateUpdate then do the work, and Reset empties all three. A callback that throws is logged
 * and does not stop the others.
 */
using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;
using System.Runtime.ExceptionServices;

namespace Engine;

/// <summary>The frame loop as the source of every-frame streams, timers and intervals.</summary>
public static class Frames
{
    /// <summary>Runs at the start of the update step, before the components' updates. R3's operators use it unasked.</summary>
    public static readonly FrameProvider Update = new Steps();

    /// <summary>Runs at the start of the late update step, before the components' late updates.</summary>
    public static readonly FrameProvider LateUpdate = new Steps();

    /// <summary>Unscaled game time. Timers and intervals on it fire at the start of the update step.</summary>
    public static readonly TimeProvider Clock = new LoopClock();

    [ModuleInitializer]
    [SuppressMessage("Usage", "CA2255", Justification = "Streams must run on the loop before anybody touches them.")]
    internal static void Install()
    {
        ObservableSystem.DefaultFrameProvider = Update;
        ObservableSystem.DefaultTimeProvider = Clock;
        // A subscriber's failure belongs to whoever made the change, as if he had called the subscriber himself.
        ObservableSystem.RegisterUnhandledExceptionHandler(static e => ExceptionDispatchInfo.Throw(e));
    }

    /// <summary>
    /// Timers go first, so a work item that a timer's callback registers with Update still runs in
    /// this same call.
    /// </summary>
    internal static void RunUpdate()
    {
        ((LoopClock)Clock).Run();
        ((Steps)Update).Run();
    }

    internal static void RunLateUpdate() => ((Steps)LateUpdate).Run();

    internal static void Reset()
    {
        ((LoopClock)Clock).Clear();
        ((Steps)Update).Clear();
        ((Steps)LateUpdate).Clear();
    }

    sealed class Steps : FrameProvider
    {
        readonly List<IFrameRunnerWorkItem?> _items = [];

        public override long GetFrameCount() => Time.Frame;

        public override void Register(IFrameRunnerWorkItem callback) => _items.Add(callback);

        /// <summary>
        /// Moves the items that go on to the front and cuts off the rest. With A, B, C where B
        /// ends, C moves to place 1, kept is 2 and one entry is removed. Items registered meanwhile
        /// lie behind count and slide down in order.
        /// </summary>
        public void Run()
        {
            var count = _items.Count; // what is added now waits for the next frame
            var kept = 0;
            for (var i = 0; i < count; i++)
            {
                var item = _items[i];
                // Stays false when MoveNext throws, so a failed item is dropped and not asked
                // again.
                var goesOn = false;
                if (item != null)
                    try { goesOn = item.MoveNext(Time.Frame); }
                    catch (Exception e) { Log.Exception(e); }
                if (goesOn) _items[kept++] = item;
            }
            if (kept < count) _items.RemoveRange(kept, count - kept);
        }

        public void Clear() => _items.Clear();
    }

    sealed class LoopClock : TimeProvider
    {
        static readonly DateTimeOffset s_start = DateTimeOffset.UnixEpoch;
        readonly List<LoopTimer> _timers = [];

        public override long TimestampFrequency => TimeSpan.TicksPerSecond;
        public override long GetTimestamp() => (long)(Time.UnscaledNow * TimeSpan.TicksPerSecond);
        public override DateTimeOffset GetUtcNow() => s_start.AddTicks(GetTimestamp());

        public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
        {
            var timer = new LoopTimer(this, callback, state);
            timer.Change(dueTime, period);
            return timer;
        }

        public void Run()
        {
            var count = _timers.Count;
            // Callbacks may create or dispose timers: new ones lie behind count, and disposed ones
            // stay listed until RemoveAll, so the indices hold.
            for (var i = 0; i < count; i++) _timers[i].Tick(Time.UnscaledNow);
            _timers.RemoveAll(static t => !t.StaysListed());
        }

        public void Clear() => _timers.Clear();

        sealed class LoopTimer(LoopClock clock, TimerCallback callback, object? state) : ITimer
        {
            double _due = double.PositiveInfinity;
            double _period = double.PositiveInfinity;
            bool _listed;

            /// <summary>
            /// Also records the answer in _listed, so that a later Change knows whether to add the
            /// timer again.
            /// </summary>
            public bool StaysListed() => _listed = !double.IsInfinity(_due);

            public bool Change(TimeSpan dueTime, TimeSpan period)
            {
                // A negative due time, such as Timeout.InfiniteTimeSpan, means never.
                _due = dueTime < TimeSpan.Zero ? double.PositiveInfinity : Time.UnscaledNow + dueTime.TotalSeconds;
                // Without a positive period the timer fires once, because Tick then adds infinity
                // to _due.
                _period = period <= TimeSpan.Zero ? double.PositiveInfinity : period.TotalSeconds;
                if (_listed || double.IsInfinity(_due)) return true;
                clock._timers.Add(this);
                return _listed = true;
            }

            public void Tick(double now)
            {
                // Catches up on missed periods: due at 1.0 with period 0.1, a tick at 1.25 calls
                // back three times and leaves _due at 1.3, given a tolerance below 0.05.
                while (_due <= now + Time.Tolerance)
                {
                    // Moved on before the callback, so that a Change or Dispose inside it has the
                    // last word.
                    _due += _period;
                    try { callback(state); }
                    catch (Exception e) { Log.Exception(e); }
                }
            }

            public void Dispose() => _due = double.PositiveInfinity;

            public ValueTask DisposeAsync()
            {
                Dispose();
                return default;
            }
        }
    }
}
