/*
 * Clones a tree of scene objects in two passes that are linked by the Twin fields. CopyObjects
 * builds new objects and components and notes each as the Twin of its original; CopyFields then
 * fills the components through one ComponentCopier per class. Values pass through EntryCopy, which
 * swaps engine objects for their Twins and rebuilds collections and entries. Twins and the table
 * of made entries belong to a single run, so Copy clears both at its end. Switch callbacks wait
 * until the caller puts the copy into a scene.
 */
using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// Copies objects with everything below them. A component's copy is a new one that takes over the engine's properties and
/// what a file has set; references into the copied part point into the copy. What came later, above all subscriptions, stays
/// with the original.
/// </summary>
static class Copying
{
    /// <summary>The copy lies in no scene yet.</summary>
    public static SceneObject Copy(SceneObject original)
    {
        try
        {
            // The whole tree has to exist before values are copied: a field of the top object may
            // refer to its last child, which would have no Twin yet, and the reference would stay
            // on the original.
            var copy = CopyObjects(original);
            CopyFields(original);
            return copy;
        }
        finally
        {
            // Runs after a failure too, as a Twin left behind would lead references of the next
            // copy into this one.
            Forget(original);
            EntryCopy.Forget();
        }
    }

    static SceneObject CopyObjects(SceneObject original)
    {
        var copy = SceneObject.Detached(original.Name, original.Transform is UiRect);
        (copy.Tag, copy.Layer, copy.IsOn) = (original.Tag, original.Layer, original.IsOn);
        copy.Transform.PlaceLike(original.Transform);
        (original.Twin, original.Transform.Twin) = (copy, copy.Transform);
        // Index 0 is the Transform, which Detached has made and PlaceLike has filled.
        for (var i = 1; i < original.Components.Count; i++)
        {
            var component = original.Components[i];
            var made = ComponentCopier.Of(component).New();
            component.Twin = made;
            copy.Attach(made);
        }
        foreach (var child in original.Transform.Children) copy.Transform.Adopt(CopyObjects(child.Object).Transform);
        return copy;
    }

    static void CopyFields(SceneObject original)
    {
        for (var i = 1; i < original.Components.Count; i++)
        {
            var component = original.Components[i];
            if (component.Twin is Component copy) ComponentCopier.Of(component).Copy(component, copy);
        }
        foreach (var child in original.Transform.Children) CopyFields(child.Object);
    }

    static void Forget(SceneObject original)
    {
        original.Twin = null;
        // Here index 0 counts, as the Transform got a Twin as well.
        foreach (var component in original.Components) component.Twin = null;
        foreach (var child in original.Transform.Children) Forget(child.Object);
    }
}

/// <summary>What is known about copying the components of one class.</summary>
sealed class ComponentCopier
{
    static readonly Dictionary<Type, ComponentCopier> s_known = [];

    readonly Type _type;
    readonly PropertyCopier[] _properties;

    ComponentCopier(Type type)
    {
        _type = type;
        _properties = [.. Member.Of(type).Values.Where(m => m.IsOfEngine).Select(m => PropertyCopier.For(m.Property!))];
    }

    public static ComponentCopier Of(Component component)
    {
        if (component.Copier is { } known) return known;
        var type = component.GetType();
        if (!s_known.TryGetValue(type, out var copier)) s_known[type] = copier = new(type);
        return component.Copier = copier;
    }

    public Component New()
    {
        // Needs a constructor without parameters, of any visibility; otherwise this throws and the
        // copy fails.
        var made = (Component)Activator.CreateInstance(_type, nonPublic: true)!;
        made.Copier = this;
        return made;
    }

    public void Copy(Component from, Component to)
    {
        foreach (var property in _properties) property.Copy(from, to);
        foreach (var member in from.FromFile) member.Set(to, EntryCopy.Of(member.Get(from)));
        // Handed on so that a clone of this clone takes over the same members.
        to.FromFile = from.FromFile;
    }
}

/// <summary>Takes over one property of the engine's components, without reflection once it is made.</summary>
abstract class PropertyCopier
{
    public abstract void Copy(Component from, Component to);

    public static PropertyCopier For(PropertyInfo property) =>
        (PropertyCopier)Activator.CreateInstance(typeof(Typed<,>).MakeGenericType(property.DeclaringType!, property.PropertyType), property)!;

    sealed class Typed<TOwner, TValue>(PropertyInfo property) : PropertyCopier where TOwner : Component
    {
        readonly Func<TOwner, TValue> _get = property.GetMethod!.CreateDelegate<Func<TOwner, TValue>>();
        readonly Action<TOwner, TValue> _set = property.SetMethod!.CreateDelegate<Action<TOwner, TValue>>();

        public override void Copy(Component from, Component to)
        {
            var value = _get((TOwner)from);
            // Value types and texts cross as they are, without being boxed.
            if (!typeof(TValue).IsValueType && typeof(TValue) != typeof(string)) value = (TValue)EntryCopy.Of(value)!;
            _set((TOwner)to, value);
        }
    }
}

/// <summary>Copies what a field holds: references turn to the copied objects, lists, maps and entries are made anew.</summary>
static class EntryCopy
{
    /// <summary>
    /// Keyed by identity: two entries that count as equal get a copy each, while one entry held in
    /// two places stays one in the copy.
    /// </summary>
    static readonly Dictionary<object, object> s_made = new(ReferenceEqualityComparer.Instance);
    static readonly Dictionary<Type, bool> s_isPlain = [];

    public static void Forget() => s_made.Clear();

    public static object? Of(object? value)
    {
        if (value is null or string) return value;
        // When a panel is copied, its button becomes the new button; a camera outside has no Twin
        // and stays shared.
        if (value is EngineObject o) return o.Twin ?? o;
        var type = value.GetType();
        if (IsPlain(type)) return value;
        if (s_made.TryGetValue(value, out var made)) return made;
        // Arrays come first because an array is an IList too, and OfList could neither create nor
        // fill one.
        return value switch
        {
            Array array => OfArray(array),
            IDictionary map => OfMap(map),
            IList list => OfList(list),
            _ => OfEntry(value, type),
        };
    }

    static Array OfArray(Array array)
    {
        if (array.Length == 0) return array;
        // Clone copies the elements flat; the loop then replaces those that may hold references.
        var copy = (Array)array.Clone();
        if (!IsPlain(array.GetType().GetElementType()!))
            for (var i = 0; i < copy.Length; i++) copy.SetValue(Of(array.GetValue(i)), i);
        return copy;
    }

    static IList OfList(IList list)
    {
        // Read-only lists, as "[a, b]" makes them, cannot be filled.
        var type = list.IsReadOnly ? typeof(List<>).MakeGenericType(list.GetType().GetGenericArguments()) : list.GetType();
        var copy = (IList)Activator.CreateInstance(type)!;
        foreach (var item in list) copy.Add(Of(item));
        return copy;
    }

    static IDictionary OfMap(IDictionary map)
    {
        var copy = (IDictionary)Activator.CreateInstance(map.GetType())!;
        foreach (DictionaryEntry entry in map) copy[entry.Key] = Of(entry.Value);
        return copy;
    }

    static object OfEntry(object entry, Type type)
    {
        // Noted before its members are filled, so that circles end: if A holds B and B holds A,
        // copying B finds the copy of A already made.
        var copy = s_made[entry] = Activator.CreateInstance(type, nonPublic: true)!;
        // Delegates and disposables are skipped by declared type, so there the copy keeps what its
        // constructor set.
        foreach (var member in Member.Of(type).Values)
            if ((member.Field != null || member.IsOfEngine)
                && !member.Type.IsAssignableTo(typeof(Delegate)) && !member.Type.IsAssignableTo(typeof(IDisposable)))
                member.Set(copy, Of(member.Get(entry)));
        return copy;
    }

    /// <summary>Values that hold no reference to anything but texts.</summary>
    static bool IsPlain(Type type)
    {
        // Primitives must be answered before fields are looked at: the field inside an int is an
        // int again, and the walk would not end.
        if (type.IsPrimitive || type.IsEnum || type == typeof(string)) return true;
        if (!type.IsValueType) return false;
        // A struct of three floats is plain; one with a List field is not, and its value goes on
        // to OfEntry.
        if (!s_isPlain.TryGetValue(type, out var isPlain))
            s_isPlain[type] = isPlain =
                Array.TrueForAll(type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic), f => IsPlain(f.FieldType));
        return isPlain;
    }
}
