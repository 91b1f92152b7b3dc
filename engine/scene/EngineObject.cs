using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// What can be destroyed. A destroyed object equals null wherever it is still held: in lists, maps, fields and after awaits.
/// Touching it does nothing. For <c>?.</c> and patterns, which don't ask this, there is <see cref="EngineObjectExtensions.OrNull"/>.
/// </summary>
public abstract class EngineObject
{
    internal bool IsGone { get; private protected set; }

    /// <summary>Its copy, while the part of the scene around it is copied.</summary>
    internal EngineObject? Twin;

    public static bool operator ==(EngineObject? a, EngineObject? b)
    {
        var noA = a is null || a.IsGone;
        var noB = b is null || b.IsGone;
        return noA || noB ? noA && noB : ReferenceEquals(a, b);
    }

    public static bool operator !=(EngineObject? a, EngineObject? b) => !(a == b);

    public static implicit operator bool([NotNullWhen(true)] EngineObject? o) => o is { IsGone: false };

    public sealed override bool Equals(object? other) => ReferenceEquals(this, other);
    public sealed override int GetHashCode() => RuntimeHelpers.GetHashCode(this);
}

public static class EngineObjectExtensions
{
    /// <summary>Clones the component's object as <see cref="SceneObject.Clone"/> does and gives the component of the copy.</summary>
    public static T Clone<T>(this T component, Transform? parent = null) where T : Component => (T)component.CloneObject(parent);

    /// <summary>The object, or null once it is destroyed.</summary>
    public static T? OrNull<T>(this T? o) where T : EngineObject => o is { IsGone: false } ? o : null;
}
