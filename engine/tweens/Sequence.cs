/*
 * Keeps steps sorted by start time and drives them from its own clock. Append, Join, Pause and
 * Call only lay out the timeline; Place then seeks each step that is due, and PutBack readies them
 * for another pass.
 */
namespace Engine;

/// <summary>Tweens, pauses and calls, one after another or together. Its steps don't run by themselves.</summary>
public sealed class Sequence : Tween
{
    readonly List<Step> _steps = [];
    double _length, _lastStart;

    /// <summary>Begins when everything before it has ended.</summary>
    public Sequence Append(Tween tween)
    {
        _lastStart = _length;
        return Join(tween);
    }

    /// <summary>Begins together with the tween that was added last.</summary>
    public Sequence Join(Tween tween)
    {
        // Comes first because it throws for an endless tween, before the timeline is touched.
        tween.BecomeStep();
        Add(new(_lastStart, tween, null));
        // The duration is read once, so a delay or repeat given to the tween later isn't counted.
        _length = Math.Max(_length, _lastStart + tween.Duration);
        return this;
    }

    public Sequence Pause(float seconds)
    {
        // Moves only the end; a Join after a pause still starts with the last tween.
        _length += Math.Max(0, seconds);
        return this;
    }

    public Sequence Call(Action call)
    {
        Add(new(_length, null, call));
        return this;
    }

    private protected override double Length => _length;

    private protected override bool HasLostTarget =>
        _steps.Exists(static s => s.Tween != null) && _steps.TrueForAll(static s => s.Tween is null or { IsOrphan: true });

    private protected override void Place(double share)
    {
        var time = share * _length;
        // A step's callback may kill the sequence, hence the check of IsOver on each round.
        for (var i = 0; i < _steps.Count && _steps[i].Start <= time + Time.Tolerance && !IsOver; i++)
        {
            var step = _steps[i];
            if (step.IsDone) continue;
            step.IsDone = step.Tween == null || time >= step.Start + step.Tween.Duration - Time.Tolerance;
            step.Tween?.Seek(time - step.Start, step.IsDone);
            step.Call?.Invoke();
        }
    }

    private protected override void PutBack()
    {
        // Backwards, so that where two steps change the same value, the earlier one's start is
        // restored last.
        for (var i = _steps.Count - 1; i >= 0; i--)
        {
            _steps[i].IsDone = false;
            _steps[i].Tween?.Rewind();
        }
    }

    private protected override void End()
    {
        foreach (var step in _steps) step.Tween?.Kill(); // whoever waits for one
        base.End();
    }

    void Add(Step step)
    {
        // Passes only later starts, so steps with equal starts keep the order they were added in.
        var place = _steps.Count;
        while (place > 0 && _steps[place - 1].Start > step.Start) place--;
        _steps.Insert(place, step);
    }

    sealed class Step(double start, Tween? tween, Action? call)
    {
        public readonly double Start = start;
        public readonly Tween? Tween = tween;
        public readonly Action? Call = call;
        public bool IsDone;
    }
}
