using System.Globalization;

namespace Engine;

/// <summary>
/// Plays the clips of states, one at a time, and goes from one to the next as triggers, flags and numbers say:
/// <code>
/// &lt;StateMachine&gt;
///   &lt;States&gt;
///     &lt;State Name="Wait" Clip="Clips/wait"&gt;&lt;Next&gt;&lt;Way To="Open" When="Tapped"/&gt;&lt;/Next&gt;&lt;/State&gt;
/// &lt;State Name="Open" Clip="Clips/open"&gt;&lt;Next&gt;&lt;Way To="Rare" When="Rarity=5, !IsQuick" AtEnd="true"/&gt;
/// &lt;Way To="Wait"/&gt;&lt;/Next&gt;&lt;/State&gt;
///   &lt;/States&gt;
/// &lt;/StateMachine&gt;
/// </code>
/// The first state is entered whenever the object becomes active.
/// </summary>
public sealed class StateMachine : Component, IPosed
{
    readonly Dictionary<string, int> _values = [];
    readonly HashSet<string> _triggers = [];
    readonly Dictionary<State, ClipPlayable> _played = [];
    IReadOnlyList<State> _states = [];
    State? _state;
    ClipPlayable? _playable;
    float _speed = 1;

    public IReadOnlyList<State> States
    {
        get => _states;
        set
        {
            if (value.SelectMany(static s => s.Next).FirstOrDefault(way => value.All(s => s.Name != way.To)) is { } wrong)
                throw new ArgumentException($"There is no state \"{wrong.To}\".");
            _states = value;
        }
    }

    /// <summary>From any state, after its own ways.</summary>
    public IReadOnlyList<Way> Always { get; set; } = [];

    /// <summary>Runs on while game time stands still.</summary>
    public bool IsUnscaled { get; set; }

    /// <summary>0 holds everything: the clip with its calls, and the state.</summary>
    [Live]
    public float Speed
    {
        get => _speed;
        set
        {
            _speed = Math.Max(0, value);
            if (_playable == null) return;
            _playable.Speed = _speed;
            if (_speed > 0) _playable.Play();
            else _playable.Pause();
        }
    }

    /// <summary>The name of the present state, or none.</summary>
    public string Current => _state?.Name ?? "";

    /// <summary>Passes of the state's clip since it was entered: 0.5 is its middle, 1 its end.</summary>
    public float NormalizedTime => _playable is { Length: > 0 } p ? p.Time / p.Length : 1;

    /// <summary>Stays set until a way has used it.</summary>
    public void SetTrigger(string name) => _triggers.Add(name);

    public void SetFlag(string name, bool value) => _values[name] = value ? 1 : 0;
    public void SetNumber(string name, int value) => _values[name] = value;

    /// <summary>Enters a state, also the present one again, at any point of its clip.</summary>
    public void Play(string state, float normalizedTime = 0)
    {
        if (States.FirstOrDefault(s => s.Name == state) is not { } found)
        {
            Log.Error($"There is no state \"{state}\".", this);
            return;
        }
        _playable?.Pause(); // it makes no more calls
        _state = found;
        _playable = _played.TryGetValue(found, out var before) ? before.Again() : new(found.Clip ?? State.Nothing);
        _played[found] = _playable;
        (_playable.Time, _playable.Speed) = (normalizedTime * _playable.Length, _speed);
        _playable.Called = ChangeAtOnce;
        if (_speed > 0) _playable.Play();
    }

    void IPosed.Pose()
    {
        var seconds = IsUnscaled ? Time.UnscaledDelta : Time.Delta;
        // A long frame can lead through several states; without clips they could go round for ever.
        for (var changes = 0; changes < 100 && _speed > 0 && _playable is { } playable; changes++)
        {
            if (TakeWay(isAtEnd: false)) continue;
            var untilEnd = !_state!.IsLeftAtEnd ? float.PositiveInfinity
                : Math.Max(0, playable.Length - (playable.Clip.Loop ? playable.Time % playable.Length : playable.Time)) / _speed;
            var part = Math.Min(seconds, untilEnd);
            playable.Advance(Object, part);
            seconds -= part;
            if (_speed == 0) return; // a call holds it
            if (playable != _playable || TakeWay(isAtEnd: part >= untilEnd - ClipPlayable.Rounding)) continue;
            if (seconds > 0) playable.Advance(Object, seconds);
            return;
        }
    }

    /// <summary>A call that opens a way is the old state's last one.</summary>
    void ChangeAtOnce()
    {
        if (_speed > 0) TakeWay(isAtEnd: false);
    }

    bool TakeWay(bool isAtEnd) => TakeWay(_state!.Next, isAtEnd) || TakeWay(Always, isAtEnd);

    bool TakeWay(IReadOnlyList<Way> ways, bool isAtEnd)
    {
        for (var i = 0; i < ways.Count; i++)
            if ((isAtEnd || !ways[i].IsAtEnd) && ways[i].Take(_triggers, _values))
            {
                Play(ways[i].To);
                return true;
            }
        return false;
    }

    protected override void OnEnabled()
    {
        if (States.Count > 0) Play(States[0].Name);
    }
}

/// <summary>What a <see cref="StateMachine"/> can be in.</summary>
public sealed class State
{
    internal static readonly AnimationClip Nothing = new();

    public string Name { get; set; } = "";
    public AnimationClip? Clip { get; set; }

    /// <summary>The first that is open is taken.</summary>
    public IReadOnlyList<Way> Next { get; set; } = [];

    internal bool IsLeftAtEnd
    {
        get
        {
            for (var i = 0; i < Next.Count; i++)
                if (Next[i].IsAtEnd) return true;
            return false;
        }
    }
}

/// <summary>A way from one state to another.</summary>
public sealed class Way
{
    (string Name, int? Value)[]? _conditions;

    public string To { get; set; } = "";

    /// <summary>Triggers, flags and numbers, with commas: all of them must hold. "!Quick" is a flag that is not set, "Rarity=5" a number.</summary>
    public string When { get; set; } = "";

    /// <summary>Open only when the clip has come to its end; a way without a condition always waits for that.</summary>
    public bool AtEnd { get; set; }

    internal bool IsAtEnd => AtEnd || When == "";

    /// <summary>False when something does not hold. Triggers that it used are no longer set.</summary>
    internal bool Take(HashSet<string> triggers, Dictionary<string, int> values)
    {
        _conditions ??= [.. When.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries).Select(static word =>
            word.Split('=', StringSplitOptions.TrimEntries) is [var name, var number] ? (name, int.Parse(number, CultureInfo.InvariantCulture))
            : word[0] == '!' ? (word[1..], 0) : (word, (int?)null))];
        foreach (var (name, value) in _conditions)
            if (value is { } wanted ? values.GetValueOrDefault(name) != wanted : !triggers.Contains(name) && values.GetValueOrDefault(name) == 0) return false;
        foreach (var (name, _) in _conditions) triggers.Remove(name);
        return true;
    }
}
