/*
 * Turns attributes and elements into values and puts them into objects by reflection. Fill passes
 * them by name to Set, which finds the member, reads a value of its type and stores it. Of the two
 * Read methods, the one for text makes plain values, assets, lists and references; the one for
 * elements makes maps, lists and nested objects, which lead back to Fill. What cannot be read goes
 * into the shared problems, and reading goes on. FindMissing and CheckClips judge what a component
 * holds when they are called, so they belong after the filling.
 */
using System.Collections;
using System.Reflection;
using System.Xml;
using System.Xml.Linq;

namespace Engine;

/// <summary>Sets fields from attributes and elements named after them.</summary>
sealed class FieldReader(Problems problems)
{
    /// <summary>A new component or entry; none, with a problem, when its class cannot be made so.</summary>
    public object? Create(Type type, IXmlLineInfo where)
    {
        // A private constructor will do. Reflection wraps what a constructor throws, so the
        // message worth reporting is that of the inner exception.
        try { return Activator.CreateInstance(type, nonPublic: true); }
        catch (MissingMethodException) { problems.Add(where, $"{type.Name} needs a constructor without parameters."); }
        catch (TargetInvocationException e) { problems.Add(where, $"{type.Name} cannot be made: {e.InnerException!.Message}"); }
        return null;
    }

    /// <param name="at">Where references are looked up from. Entries of a table have no such place.</param>
    public void Fill(object owner, XElement element, SceneObject? at)
    {
        if (owner is IOwnFormat own)
        {
            own.Read(element, problems);
            return;
        }
        // Attributes go first, so when an element names the same field, the element's value is the
        // one that stays.
        foreach (var attribute in element.Attributes()) Set(owner, attribute.Name.LocalName, attribute, attribute.Value, at);
        foreach (var child in element.Elements()) Set(owner, child.Name.LocalName, child, child, at);
        if (element.Nodes().OfType<XText>().FirstOrDefault(t => !string.IsNullOrWhiteSpace(t.Value)) is { } text)
            problems.Add(element, $"\"{text.Value.Trim()}\" belongs to no field.");
    }

    /// <param name="given">A text, or an element with the value inside.</param>
    public void Set(object owner, string field, IXmlLineInfo where, object given, SceneObject? at)
    {
        var members = Member.Of(owner.GetType());
        if (!members.TryGetValue(field, out var member))
        {
            problems.Add(where, $"{owner.GetType().Name} has no field \"{field}\".{Problems.Suggest(field, members.Keys)}");
            return;
        }
        // Anything but an element must be a string here, or the cast throws. When reading fails,
        // the problem is already noted and the field keeps what it had.
        if (!(given is XElement element ? Read(member.Type, element, at, out var value) : Read(member.Type, (string)given, where, at, out value))) return;
        Set(owner, member, value, where);
    }

    void Set(object owner, Member member, object? value, IXmlLineInfo where)
    {
        try { member.Set(owner, value); }
        catch (TargetInvocationException e)
        {
            problems.Add(where, $"{owner.GetType().Name}.{member.Name}: {e.InnerException!.Message}");
            return;
        }
        // A member is noted once, however often it is set, and references from FindOwnReferences
        // count too. A new array replaces the old one, so whoever holds the old one sees no
        // change.
        if (owner is Component component && !member.IsOfEngine && Array.IndexOf(component.FromFile, member) < 0)
            component.FromFile = [.. component.FromFile, member];
    }

    /// <summary>
    /// References that the file leaves out: <c>_tapStart</c> is the object TapStart below, <c>_tabs</c> what lies in Tabs, and
    /// <c>_button</c> the component of this object whose class is a button.
    /// </summary>
    /// <param name="objects">Those of this file: what lies inside a template it uses is the template's own business.</param>
    public void FindOwnReferences(Component component, XElement element, HashSet<SceneObject> objects)
    {
        foreach (var member in Member.Of(component.GetType()).Values)
        {
            // A game property with code of its own has no field and is passed over. Engine
            // properties have none either, but stay in.
            if (member.Field == null && !member.IsOfEngine) continue;
            var item = Collections.ItemOf(member.Type) ?? member.Type;
            if (!IsReference(item) || member.Get(component) is not null) continue;
            if (element.Attribute(member.Name) != null || element.Element(member.Name) != null) continue;

            var name = ObjectPath.NameFor(member.Name);
            object? found;
            if (item != member.Type)
            {
                // A collection wants exactly one object of that name on the nearest level. With
                // none or several it stays null, without a problem.
                var lists = ObjectPath.FindBelow(component.Object, name, objects.Contains);
                found = lists is [var list] ? Collections.Make(member.Type, [.. Children(list, item)]) : null;
            }
            else
            {
                // The component is part of the search: an object with the right name but without
                // it does not end the search, so a deeper one can still be found.
                var fitting = ObjectPath.FindBelow(component.Object, name, o => objects.Contains(o) && Pick(o, item) != null);
                if (fitting.Count > 1)
                    problems.Add(element, $"{component.GetType().Name}.{member.Name} can be any of {fitting.Count} objects \"{name}\": say which.");
                // Of several the first is taken, though the problem stands. With none below, the
                // component's own object is asked, provided the class name contains the field's:
                // _button gives "Button", which is in TextButton but not in Textbutton, as case
                // counts.
                found = fitting.Count > 0 ? Pick(fitting[0], item)
                    : item.IsAssignableTo(typeof(Component)) && item.Name.Contains(name, StringComparison.Ordinal) ? component.Object.GetComponent(item)
                    : null;
            }
            // A field of the component's own class could find the component itself on its object;
            // such a link is not set.
            if (found != null && !ReferenceEquals(found, component)) Set(component, member, found, element);
        }
    }

    /// <summary>Fields that by their declaration can't be none, and yet are. What something else fills bears an attribute.</summary>
    public void FindMissing(Component component, XElement element)
    {
        // Attributes from the two System namespaces, such as the one that records nullability, do
        // not count as a sign that something else fills the field. A collection that is there but
        // has no entries passes, since the test is for null.
        foreach (var member in Member.Of(component.GetType()).Values)
            if (member.Field is { } field && (Collections.ItemOf(member.Type) ?? member.Type) is var type
                && (IsReference(type) || type.IsAssignableTo(typeof(Asset))) && member.Get(component) is null
                && new NullabilityInfoContext().Create(field).WriteState == NullabilityState.NotNull
                && field.CustomAttributes.All(static a => a.AttributeType.Namespace is "System.Runtime.CompilerServices" or "System.Diagnostics"))
                problems.Add(element, $"{component.GetType().Name}.{member.Name} is empty, and nothing below is called \"{ObjectPath.NameFor(member.Name)}\".");
    }

    /// <summary>Clips that move what is not there.</summary>
    public void CheckClips(Component component, XElement element)
    {
        foreach (var clip in ClipsOf(component))
        {
            // A clip without a name stands in this file.
            var inClip = clip.Name.Length == 0 ? problems : new Problems(clip.Name);
            // The binding is made for the problems it reports and then dropped. Those of a named
            // clip are gathered apart and repeated at the component's element.
            _ = new ClipBinding(clip, component.Object, inClip);
            if (inClip != problems)
                foreach (var problem in inClip.All) problems.Add(element, $"Clip {problem}");
        }
    }

    static IEnumerable<AnimationClip> ClipsOf(Component component) => component is StateMachine machine
        ? machine.States.Select(static s => s.Clip).OfType<AnimationClip>()
        : Member.Of(component.GetType()).Values.Where(static m => (Collections.ItemOf(m.Type) ?? m.Type) == typeof(AnimationClip))
            .SelectMany(m => m.Get(component) is AnimationClip one ? [one] : m.Get(component) as IEnumerable<AnimationClip> ?? []);

    /// <summary>False, with a problem, when the text is no such value.</summary>
    public bool Read(Type type, string text, IXmlLineInfo where, SceneObject? at, out object? value)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        value = null;
        // Empty text has rules of its own: a string keeps it, a collection goes on to ReadList and
        // gets no entries, any other class or interface is read as null, and a value type is a
        // problem.
        if (text.Length == 0 && type != typeof(string) && Collections.ItemOf(type) == null) return !type.IsValueType || Wrong($"\"\" is no {type.Name}.");
        if (TextValue.Form(type) is { } form) return (value = TextValue.Read(type, text)) != null || Wrong($"\"{text}\" is not {form}.");
        if (type.IsAssignableTo(typeof(Asset))) return ReadAsset(type, text, where, out value);
        if (Collections.ItemOf(type) is { } item) return ReadList(type, item, text, where, at, out value);
        return IsReference(type)
            ? ReadReference(type, text, where, at, out value)
            : Wrong($"A {type.Name} is no text: write it as an element named after the field.");

        bool Wrong(string problem)
        {
            problems.Add(where, problem);
            return false;
        }
    }

    /// <summary>Its entries stand between commas or each in a line. NAME/* stands for all objects directly below that one.</summary>
    bool ReadList(Type type, Type item, string text, IXmlLineInfo where, SceneObject? at, out object? value)
    {
        value = null;
        var items = new List<object?>();
        // One line break makes lines the separator, and commas then belong to the entries: "a, b"
        // is two entries, but one when another line follows. Blank entries drop out. An entry that
        // cannot be read fails the whole list.
        foreach (var entry in text.Split(text.Contains('\n') ? '\n' : ',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            var isAllBelow = IsReference(item) && entry.EndsWith("/*");
            if (!Read(isAllBelow ? typeof(SceneObject) : item, isAllBelow ? entry[..^2] : entry, where, at, out var one)) return false;
            if (isAllBelow) items.AddRange(Children((SceneObject)one!, item));
            else items.Add(one);
        }
        value = Collections.Make(type, items);
        return true;
    }

    bool Read(Type type, XElement element, SceneObject? at, out object? value)
    {
        value = null;
        if (!element.HasElements && !element.HasAttributes) return Read(type, element.Value.Trim(), element, at, out value);
        if (Collections.MapOf(type) is { } map) return ReadMap(map.Key, map.Value, type, element, at, out value);
        if (Collections.ItemOf(type) is { } item)
        {
            // Unlike in a list written as text, a child that fails is reported and left out, and
            // the others still make the collection.
            var items = new List<object?>();
            foreach (var child in element.Elements())
                if (ReadEntry(item, child, at) is { } entry) items.Add(entry);
            value = Collections.Make(type, items);
            return true;
        }
        // Interfaces count as abstract too. The field's type cannot be made, so the one child
        // names the class: Shape holds Circle, and a Circle is made.
        if (type.IsAbstract)
        {
            if (element.Elements().Count() == 1) return (value = ReadEntry(type, element.Elements().First(), at)) != null;
            problems.Add(element, $"\"{element.Name}\" holds one element that names its class.");
            return false;
        }
        // Problems inside the new object do not undo it: it counts as read, with those fields that
        // could be set.
        if ((value = Create(type, element)) == null) return false;
        Fill(value, element, at);
        return true;
    }

    /// <summary>An element named after its class.</summary>
    public object? ReadEntry(Type kind, XElement element, SceneObject? at)
    {
        if (ClassNames.Find(element.Name.LocalName, kind, out var problem) is not { } type)
        {
            problems.Add(element, problem);
            return null;
        }
        if (Create(type, element) is not { } entry) return null;
        Fill(entry, element, at);
        return entry;
    }

    /// <summary>Attributes or elements named after their keys; "_" goes before a number.</summary>
    bool ReadMap(Type keys, Type values, Type type, XElement element, SceneObject? at, out object? map)
    {
        // Both names mean the same map, so filling one fills the other. A key or value that fails
        // costs just its own entry. Of equal keys the last stays, and elements come after
        // attributes.
        var made = Collections.MakeMap(type);
        map = made;
        foreach (var attribute in element.Attributes())
            if (Read(keys, Key(attribute.Name), attribute, at, out var key) && Read(values, attribute.Value, attribute, at, out var value)) made[key!] = value;
        foreach (var child in element.Elements())
            if (Read(keys, Key(child.Name), child, at, out var key) && Read(values, child, at, out var value)) made[key!] = value;
        return true;

        // XML names cannot begin with a digit, so the key 3 is written _3. Before anything else
        // the underscore belongs to the key: _a stays _a.
        static string Key(XName name) => name.LocalName is ['_', >= '0' and <= '9', ..] number ? number[1..] : name.LocalName;
    }

    bool ReadAsset(Type type, string path, IXmlLineInfo where, out object? asset)
    {
        asset = Resources.Load(path, type);
        if (asset != null) return true;
        problems.Add(where, $"There is no {type.Name} \"{path}\".{Problems.Suggest(path, Resources.Beside(path))}");
        // The problem stands even when this replacement loads; the field then gets the replacement
        // and counts as read.
        if (AssetReader.Of(type)?.StandIn is { } standIn) asset = Resources.Load(standIn, type);
        return asset != null;
    }

    /// <summary>A path with "/" in front is a template, any other an object of the file.</summary>
    bool ReadReference(Type type, string path, IXmlLineInfo where, SceneObject? at, out object? found)
    {
        found = null;
        // Read has dealt with empty text before, so there is a first character.
        if (path[0] == '/')
        {
            if (Resources.Load<SceneObject>(path[1..]) is not { } template) problems.Add(where, $"There is no template \"{path[1..]}\".");
            else if ((found = Pick(template, type)) == null) problems.Add(where, $"The template \"{path[1..]}\" has no {type.Name}.");
        }
        else if (at is null) problems.Add(where, $"\"{path}\" is an object, and there are none here.");
        else if (ObjectPath.Find(at, path, o => Pick(o, type) != null) is { Count: > 0 } objects)
        {
            // The first is taken in spite of the problem, so the field is not left empty.
            if (objects.Count > 1) problems.Add(where, $"There are {objects.Count} objects \"{path}\": write more of the path.");
            found = Pick(objects[0], type);
        }
        else problems.Add(where, ObjectPath.Find(at, path, static _ => true).Count > 0 ? $"\"{path}\" has no {type.Name}." : $"There is no object \"{path}\".");
        return found != null;
    }

    /// <summary>
    /// Goes one level down and leaves out children without the component.
    /// </summary>
    static IEnumerable<object> Children(SceneObject list, Type type) => list.Transform.Children.Select(c => Pick(c.Object, type)).OfType<object>();
    static object? Pick(SceneObject o, Type type) => type == typeof(SceneObject) ? o : o.GetComponent(type);

    /// <summary>Objects, components and what components can be asked for by interface.</summary>
    public static bool IsReference(Type type) =>
        type == typeof(SceneObject) || type.IsAssignableTo(typeof(Component)) || type.IsInterface && type.Namespace?.StartsWith("System") != true;
}
