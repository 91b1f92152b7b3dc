using System.Reflection;

namespace Engine;

/// <summary>One play of a clip. It begins paused at 0 and shows on the animator that it is connected to.</summary>
public sealed class ClipPlayable(AnimationClip clip)
{
    internal const float Rounding = 1e-5f;

    ClipBinding? _binding;
    SceneObject? _root;
    float _time;
    bool _isMoved = true;
    int _pausedAt = int.MaxValue; // the call that has paused it
    bool _begins = true; // what is called at the very time from which it plays is still to come

    public AnimationClip Clip => clip;
    public float Length => clip.Length;
    public float FrameRate => clip.FrameRate;

    /// <summary>False once it has been destroyed.</summary>
    public bool IsValid { get; private set; } = true;
    public bool IsPlaying { get; private set; }
    public float Speed { get; set; } = 1;

    /// <summary>Told after each call that the clip has made.</summary>
    internal Action? Called { get; set; }

    /// <summary>How much it counts beside what <see cref="Remember"/> has kept.</summary>
    internal float Weight
    {
        get;
        set
        {
            _isMoved |= field != value;
            field = value;
        }
    } = 1;

    /// <summary>Seconds; it runs on behind the end. A new time shows in this frame's step for poses.</summary>
    public float Time
    {
        get => _time;
        set
        {
            _time = value;
            _isMoved = _begins = true;
            _pausedAt = int.MaxValue;
        }
    }

    public void Play() => IsPlaying = IsValid;
    public void Pause() => IsPlaying = false;

    /// <summary>Another play of the same clip, which needn't look for its fields again.</summary>
    internal ClipPlayable Again() => new(clip) { _binding = _binding, _root = _root };

    public void Destroy() => IsValid = IsPlaying = false;

    /// <summary>Shows the present time on an object at once.</summary>
    internal void Pose(SceneObject root, bool anew = true)
    {
        _isMoved = false;
        Bind(root).Pose(clip.Loop && Length > 0 ? _time - MathF.Floor(_time / Length) * Length : Math.Clamp(_time, 0, Length), anew, Weight);
    }

    /// <summary>Keeps what the clip is about to change, for <see cref="PutBack"/>.</summary>
    internal void Remember(SceneObject root) => Bind(root).Remember();

    internal void PutBack() => _binding?.PutBack();

    ClipBinding Bind(SceneObject root)
    {
        if (_binding != null && ReferenceEquals(_root, root)) return _binding;
        var problems = new Problems(clip.Name);
        (_binding, _root) = (new(clip, root, problems), root);
        foreach (var problem in problems.All) Log.Warning($"Clip {problem}", root);
        return _binding;
    }

    /// <summary>One frame: shows where the time has come to, then makes the calls that lay on the way.</summary>
    internal void Advance(SceneObject root, float seconds)
    {
        var from = _time;
        if (IsPlaying) _time += seconds * Speed;
        if (!clip.Loop && MathF.Abs(_time - Length) < Rounding) _time = Length; // or the call there could be lost
        if (_isMoved || _time != from) Pose(root, anew: _isMoved);
        if (!IsPlaying || _time < from || clip.Calls.Count == 0) return;
        var withFrom = _begins;
        _begins = false;
        Call(root, from, _time, withFrom);
    }

    void Call(SceneObject root, float from, float to, bool withFrom)
    {
        var paused = _pausedAt;
        _pausedAt = int.MaxValue;
        foreach (var round in Rounds(from, to))
            for (var i = 0; i < clip.Calls.Count; i++)
            {
                var time = clip.Calls[i].Time + round;
                if (time > to || time < from || time == from && !withFrom && i <= paused) continue;
                Call(root, clip.Calls[i].Method);
                Called?.Invoke();
                if (_begins) return; // the call has set another time
                if (IsPlaying) continue;
                (_time, _pausedAt) = (time, i); // or paused it: it goes on from here, and with the next call
                return;
            }
    }

    /// <summary>Where the passes begin that lie between two times.</summary>
    IEnumerable<float> Rounds(float from, float to)
    {
        if (!clip.Loop || Length <= 0) return [0];
        var first = (int)(from / Length);
        return Enumerable.Range(first, (int)(to / Length) - first + 1).Select(i => i * Length);
    }

    static void Call(SceneObject root, string text)
    {
        var (name, value) = text.IndexOf(' ') is > 0 and var blank ? (text[..blank], text[(blank + 1)..]) : (text, null);
        foreach (var component in root.Components.ToArray())
            if (component.GetType().GetMethods().FirstOrDefault(m => m.Name == name && m.GetParameters().Length == (value == null ? 0 : 1)) is { } method)
            {
                object?[]? values = value == null ? null : [TextValue.Read(method.GetParameters()[0].ParameterType, value)];
                method.Invoke(component, BindingFlags.DoNotWrapExceptions, null, values, null);
                return;
            }
        Log.Warning($"A clip on \"{root.Name}\" calls {text}, which none of its components has.", root);
    }
}
