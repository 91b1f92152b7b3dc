namespace Engine;

/// <summary>What becomes of a tween when the token of its awaiter is cancelled.</summary>
public enum WhenCancelled
{
    /// <summary>It jumps to its end, and the wait ends as if nothing had happened.</summary>
    Complete,
    /// <summary>It stops where it is, and the wait ends normally; as cancelled only when the token was so beforehand.</summary>
    Kill,
    /// <summary>It stops where it is, and the wait ends as cancelled.</summary>
    KillAndThrow,
}

/// <summary>
/// A change over time. It starts by itself and moves in the tween step of each frame; one without length is done in the
/// statement that makes it, unless it gets a delay or becomes a step of a <see cref="Sequence"/>.
/// </summary>
public abstract class Tween
{
    public const int Forever = int.MaxValue;

    static readonly List<Tween> s_all = [];

    readonly int _madeIn = Time.Frame;
    List<Awaiter>? _awaiters;
    Action? _onStart, _onComplete;
    EngineObject? _owner;
    bool _completesWithOwner, _isUnscaled, _isStep, _isStarted;
    double _delay, _time;
    int _passes = 1, _pass;

    private protected Tween() => s_all.Add(this);

    /// <summary>From the value at its start to another one.</summary>
    public static Tween To(Func<float> get, Action<float> set, float end, float seconds) => Start(get, set, end, seconds, float.Lerp);
    public static Tween To(Func<long> get, Action<long> set, long end, float seconds) => Start(get, set, end, seconds, Mix);
    public static Tween To(Func<Vector3> get, Action<Vector3> set, Vector3 end, float seconds) => Start(get, set, end, seconds, Vector3.Lerp);

    /// <summary>A number that nobody holds: each value is handed to <paramref name="set"/>.</summary>
    public static Tween Between(float start, float end, float seconds, Action<float> set) => To(() => start, set, end, seconds);
    public static Tween Between(long start, long end, float seconds, Action<long> set) => To(() => start, set, end, seconds);

    /// <summary>True until it has ended in one way or another.</summary>
    public bool IsRunning => !IsOver && !IsOrphan;

    /// <summary>Stands still until this is taken back.</summary>
    public bool IsPaused { get; set; }

    /// <summary>Goes to so many seconds since it was started, back or forth. Its delay counts.</summary>
    public void GoTo(float seconds)
    {
        if (IsOver) return;
        if (seconds < _time) Rewind();
        Seek(Math.Max(0, seconds));
    }

    /// <summary>How the change is spread. A sequence leaves that to its steps.</summary>
    public Tween With(Ease ease)
    {
        Ease = ease;
        return this;
    }

    /// <summary>Waits before the first pass.</summary>
    public Tween After(float seconds)
    {
        _delay = Math.Max(0, seconds);
        if (seconds > 0) TakeBack();
        return this;
    }

    /// <summary>Begins again from its start each time.</summary>
    public Tween Repeat(int passes = Forever)
    {
        _passes = passes;
        return this;
    }

    /// <summary>Runs on while game time stands still.</summary>
    public Tween Unscaled(bool unscaled = true)
    {
        _isUnscaled = unscaled;
        return this;
    }

    /// <summary>Ends with its owner: stops where it is, or jumps to its end.</summary>
    public Tween LinkTo(EngineObject owner, bool complete = false)
    {
        (_owner, _completesWithOwner) = (owner, complete);
        return this;
    }

    public Tween OnStart(Action call)
    {
        _onStart += call;
        return this;
    }

    /// <summary>Called at the end, also when it is jumped to; not when the tween is killed.</summary>
    public Tween OnComplete(Action call)
    {
        _onComplete += call;
        return this;
    }

    /// <summary>Jumps to the end; an endless one to the end of this pass.</summary>
    public void Complete()
    {
        if (IsOver) return;
        Seek(_passes == Forever ? _delay + (_pass + 1) * Length : Duration, isEnd: true);
    }

    /// <summary>Stops where it is.</summary>
    public void Kill()
    {
        if (!IsOver) End();
    }

    public System.Runtime.CompilerServices.TaskAwaiter GetAwaiter() => AsTask().GetAwaiter();

    /// <summary>Ends with the tween, however that ends.</summary>
    public Task AsTask(CancellationToken token = default, WhenCancelled then = WhenCancelled.KillAndThrow)
    {
        if (token.IsCancellationRequested)
        {
            if (then == WhenCancelled.Complete) Complete();
            else
            {
                Kill();
                return Task.FromCanceled(token);
            }
        }
        if (!_isStep && Duration <= 0) Complete();
        if (IsOver) return Task.CompletedTask;
        var awaiter = new Awaiter(this, then);
        (_awaiters ??= []).Add(awaiter);
        awaiter.Watch(token);
        return awaiter.Task;
    }

    /// <summary>Seconds of one pass.</summary>
    private protected abstract double Length { get; }

    /// <summary>Brings everything forward to this share of a pass.</summary>
    private protected abstract void Place(double share);

    /// <summary>Puts everything back to how it was before the first pass.</summary>
    private protected abstract void PutBack();

    /// <summary>What it changes is gone.</summary>
    private protected abstract bool HasLostTarget { get; }

    /// <summary>It was done when it was made, and was not meant to be.</summary>
    private protected virtual void TakeBack() { }

    private protected Ease Ease { get; private set; }
    private protected bool IsOver { get; private set; }

    internal double Duration => _passes == Forever ? double.PositiveInfinity : _delay + Length * _passes;

    internal bool IsOrphan => _owner is { IsGone: true } || HasLostTarget;

    internal static void Reset() => s_all.Clear();

    internal static void RunAll()
    {
        var count = s_all.Count; // what is made now begins in the next frame
        var kept = 0;
        for (var i = 0; i < count; i++)
        {
            var tween = s_all[i];
            if (!tween._isStep) tween.Run();
            if (!tween.IsOver && !tween._isStep) s_all[kept++] = tween;
        }
        if (kept < count) s_all.RemoveRange(kept, count - kept);
    }

    void Run()
    {
        if (IsOver) return;
        try
        {
            if (!IsOrphan && IsPaused) return;
            if (!IsOrphan) Seek(_time + (_madeIn == Time.Frame ? 0 : _isUnscaled ? Time.UnscaledDelta : Time.Delta));
            else if (_completesWithOwner) Complete();
            else Kill();
        }
        catch (Exception e)
        {
            Log.Exception(e);
            Kill();
        }
    }

    internal void BecomeStep()
    {
        if (_passes == Forever) throw new ArgumentException("A step that never ends would hold up its sequence.");
        _isStep = true;
        TakeBack();
    }

    /// <summary>Goes to a time since the tween was started, its delay included.</summary>
    internal void Seek(double time, bool isEnd = false)
    {
        _time = time;
        time -= _delay;
        if (time < -Time.Tolerance && !isEnd) return;
        if (!_isStarted)
        {
            _isStarted = true;
            _onStart?.Invoke();
        }
        var length = Length;
        var pass = length > 0 ? (int)Math.Min((time + Time.Tolerance) / length, Forever) : _passes == Forever ? _pass + 1 : _passes;
        isEnd |= pass >= _passes;
        if (isEnd) pass = _passes == Forever ? _pass : _passes - 1;
        for (; _pass < pass && !IsOver; _pass++)
        {
            Place(1);
            if (!IsOver) PutBack();
        }
        if (!IsOver) Place(isEnd || length <= 0 ? 1 : Math.Clamp(time / length - pass, 0, 1));
        if (!isEnd || IsOver) return;
        IsOver = true;
        try { _onComplete?.Invoke(); }
        finally { End(); }
    }

    /// <summary>A step goes back to how it was before its turn.</summary>
    internal void Rewind()
    {
        if (!_isStarted) return;
        PutBack();
        (_isStarted, IsOver, _pass, _time) = (false, false, 0, 0);
    }

    private protected virtual void End()
    {
        IsOver = true;
        if (_awaiters is not { } awaiters) return;
        _awaiters = null;
        foreach (var awaiter in awaiters) awaiter.Finish();
    }

    internal static Tween Start<T>(Func<T> get, Action<T> set, T end, float seconds, Func<T, T, float, T> mix, EngineObject? target = null) where T : struct
    {
        var tween = new ValueTween<T>(get, set, end, seconds, mix, target);
        tween.DoAtOnce();
        return tween;
    }

    static long Mix(long a, long b, float t) => t == 0 ? a : t == 1 ? b : a + (long)Math.Round((b - a) * (double)t);

    sealed class Awaiter(Tween tween, WhenCancelled then) : TaskCompletionSource
    {
        CancellationTokenRegistration _cancelled;

        public void Watch(CancellationToken token)
        {
            if (token.CanBeCanceled) _cancelled = token.Register(static (state, t) => ((Awaiter)state!).Cancel(t), this);
        }

        public void Finish()
        {
            _cancelled.Dispose();
            TrySetResult();
        }

        void Cancel(CancellationToken token)
        {
            if (then == WhenCancelled.Complete) tween.Complete();
            else
            {
                if (then == WhenCancelled.KillAndThrow) tween._awaiters?.Remove(this);
                tween.Kill();
                if (then == WhenCancelled.KillAndThrow) TrySetCanceled(token);
            }
        }
    }
}
