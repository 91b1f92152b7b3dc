/*
 * Ties the named tracks of a clip to live fields below one scene object, so that posing needs no
 * search. The constructor resolves each name, and ClipTrack.Bind picks a typed getter and setter
 * and reads the key texts into a ClipTrack<T>. Pose then samples the keys, mixes in the remembered
 * value if the weight is below 1, and writes through the setter. Remember has to run before such a
 * Pose and before PutBack, since both use what it kept.
 */
using System.Reflection;

namespace Engine;

/// <summary>A clip on the object that it moves: the fields are found once and then only written.</summary>
sealed class ClipBinding
{
    readonly List<ClipTrack> _tracks = [];

    /// <summary>What cannot be found is left out.</summary>
    public ClipBinding(AnimationClip clip, SceneObject root, Problems problems)
    {
        // A track that fails is reported at its first key, so no key list may be empty; the other
        // tracks still bind.
        foreach (var (name, keys) in clip.Tracks)
            if (FieldPath.Find(root, name, out var problem) is not { } field) problems.Add(keys[0], problem);
            else if (ClipTrack.Bind(field, keys, problems) is { } track) _tracks.Add(track);
    }

    /// <param name="anew">Also writes values that are the same as last time: something else may have written there.</param>
    /// <param name="weight">How much the clip counts beside what was kept by <see cref="Remember"/>.</param>
    public void Pose(float time, bool anew, float weight)
    {
        foreach (var track in _tracks) track.Pose(time, anew, weight);
    }

    /// <summary>Keeps what all fields hold now, for <see cref="PutBack"/>.</summary>
    public void Remember()
    {
        foreach (var track in _tracks) track.Remember();
    }

    public void PutBack()
    {
        foreach (var track in _tracks) track.PutBack();
    }
}

abstract class ClipTrack
{
    static readonly MethodInfo s_onField = typeof(ClipTrack).GetMethod(nameof(OnField), BindingFlags.Static | BindingFlags.NonPublic)!;

    public abstract void Pose(float time, bool anew, float weight);
    public abstract void Remember();
    public abstract void PutBack();

    /// <summary>
    /// Without a component in the path, the name is first tried as one of the object's own values.
    /// What the switch doesn't take, such as "Size" on a plain transform, falls through to the
    /// search for an owning component.
    /// </summary>
    public static ClipTrack? Bind(FieldPath field, List<ClipKey> keys, Problems problems)
    {
        var (transform, rect) = (field.Object.Transform, field.Object.Transform as UiRect);
        if (field.Component is null)
            switch (field.Field)
            {
                case "Position" when rect is not null: return Make<Vector2>(rect, () => rect.AnchoredPosition, v => rect.AnchoredPosition = v);
                case "Position": return Make<Vector3>(transform, () => transform.LocalPosition, v => transform.LocalPosition = v);
                case "Size" when rect is not null: return Make<Vector2>(rect, () => rect.SizeDelta, v => rect.SizeDelta = v);
                case "Scale": return Make<Vector3>(transform, () => transform.LocalScale, v => transform.LocalScale = v);
                case "Angles":
                    // A single angle turns the picture, it doesn't tip it.
                    keys = [.. keys.Select(static k => k.Value.Trim().Contains(' ') ? k : k with { Value = "0 0 " + k.Value })];
                    return Make<Vector3>(transform, () => transform.LocalAngles, v => transform.LocalAngles = v);
                case "Order": return Make<int>(transform, () => transform.SiblingIndex, v => transform.SiblingIndex = v);
                case "On": return Make<bool>(transform, () => field.Object.IsOn, v => field.Object.IsOn = v);
            }
        // The member's type is known only at run time, so OnField is closed over it by reflection,
        // once for each track.
        if (field.FindOwner(out var problem) is { } owner)
            return (ClipTrack?)s_onField.MakeGenericMethod(Member.Of(owner.GetType())[field.Field].Type).Invoke(null, [owner, field.Field, keys, problems]);
        problems.Add(keys[0], problem);
        return null;

        ClipTrack? Make<T>(EngineObject target, Func<T> get, Action<T> set) =>
            Read<T>(keys, field.Object, problems) is { } values ? new ClipTrack<T>(target, values, get, set) : null;
    }

    static ClipTrack? OnField<T>(Component owner, string name, List<ClipKey> keys, Problems problems)
    {
        if (Read<T>(keys, owner.Object, problems) is not { } values) return null;
        var member = Member.Of(owner.GetType())[name];
        // A property's setter becomes a delegate, which spares each frame a reflective call; a
        // plain field is written through the member.
        var set = member.Property?.SetMethod!.CreateDelegate<Action<T>>(owner) ?? (v => member.Set(owner, v));
        return new ClipTrack<T>(owner, values, () => (T)member.Get(owner)!, member.IsOfEngine ? set : v =>
        {
            set(v);
            Animated.Add(owner);
        });
    }

    /// <summary>
    /// One unreadable key gives null and so drops the whole track.
    /// </summary>
    static (float, T, Ease)[]? Read<T>(List<ClipKey> keys, SceneObject at, Problems problems)
    {
        var reader = new FieldReader(problems);
        var values = new (float, T, Ease)[keys.Count];
        for (var i = 0; i < values.Length; i++)
        {
            if (!reader.Read(typeof(T), keys[i].Value, keys[i], at, out var value)) return null;
            values[i] = (keys[i].Time, (T)value!, keys[i].Ease);
        }
        return values;
    }
}

sealed class ClipTrack<T>(EngineObject target, (float Time, T Value, Ease Ease)[] keys, Func<T> get, Action<T> set) : ClipTrack
{
    /// <summary>Other kinds of values jump from key to key.</summary>
    static readonly Func<T, T, float, T>? s_mix = (Func<T, T, float, T>?)(Delegate?)(
        typeof(T) == typeof(float) ? (Func<float, float, float, float>)float.Lerp
        : typeof(T) == typeof(Vector2) ? (Func<Vector2, Vector2, float, Vector2>)Vector2.Lerp
        : typeof(T) == typeof(Vector3) ? (Func<Vector3, Vector3, float, Vector3>)Vector3.Lerp
        : typeof(T) == typeof(Color) ? (Func<Color, Color, float, Color>)Color.Lerp
        : null);

    T? _written;
    bool _hasWritten;
    T? _remembered;

    /// <summary>
    /// Reads the live field, so it must run before the clip writes there.
    /// </summary>
    public override void Remember() => _remembered = target.IsGone ? default : get();

    public override void PutBack()
    {
        if (!target.IsGone) set(_remembered!);
    }

    public override void Pose(float time, bool anew, float weight)
    {
        // Forgetting comes before the early return, so that the first write after it happens even
        // if the value is the same.
        _hasWritten &= !anew;
        // Before its first key a track leaves the field alone.
        if (target.IsGone || time < keys[0].Time) return;
        var value = At(time);
        // With 10 remembered, 20 from the keys and a weight of 0.25, 12.5 is written. Types
        // without a mix get the full value at any weight.
        if (weight < 1 && s_mix != null) value = s_mix(_remembered!, value, weight);
        if (_hasWritten && EqualityComparer<T>.Default.Equals(value, _written)) return;
        (_written, _hasWritten) = (value, true);
        set(value);
    }

    /// <summary>
    /// Needs keys in order of time and a time not before the first. Of keys at the same time the
    /// last one counts, and behind the last key its value holds.
    /// </summary>
    T At(float time)
    {
        var next = 1;
        while (next < keys.Length && keys[next].Time <= time) next++;
        var from = keys[next - 1];
        if (next == keys.Length || s_mix == null) return from.Value;
        var to = keys[next];
        // The later key's ease shapes the way to it: between keys at 0 and 2, time 0.5 asks that
        // ease for 0.25. The next key lies strictly after the time, so the divisor is above 0.
        return s_mix(from.Value, to.Value, to.Ease.At((time - from.Time) / (to.Time - from.Time)));
    }
}
