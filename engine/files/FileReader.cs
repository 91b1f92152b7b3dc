/*
 * Reads a file in passes. ReadObject, Configure and ReadContent walk the tree, calling each other
 * for nested objects, and note in lists what must wait: components with their elements, new
 * rectangles, and values for fields inside templates. Read then works the lists off in a fixed
 * order, when all objects of the file exist. Problems do not stop the reading; what is missing is
 * left out or replaced by an empty object. The lists are not cleared, so a reader serves one file.
 */
using System.Xml.Linq;

namespace Engine;

/// <summary>
/// Makes objects from a scene or template file: first all objects and components, then their fields, so that these may
/// refer to anything in the file.
/// </summary>
sealed class FileReader(Problems problems)
{
    readonly FieldReader _fields = new(problems);
    /// <summary>
    /// Holds what the Object and Use elements of the file made. Of a template just its top object
    /// is in here.
    /// </summary>
    readonly HashSet<SceneObject> _objects = [];
    readonly List<(Component Component, XElement Element)> _components = [];
    readonly List<(SceneObject Object, Placement Placement)> _placed = [];
    readonly List<(FieldPath Field, XAttribute Value)> _settings = [];

    /// <summary>The top objects. They lie in no scene yet. A check also finds references that are missing.</summary>
    public IReadOnlyList<SceneObject> Read(XElement root, bool isCheck)
    {
        var tops = new List<SceneObject>();
        foreach (var element in root.Name == "Scene" ? root.Elements() : [root])
            if (element.Name.LocalName is "Object" or "Use") tops.Add(ReadObject(element, null));
            else problems.Add(element, $"\"{element.Name}\" cannot stand here: a scene holds <Object> and <Use>.");

        // References first: a property may hand its value on to another component.
        foreach (var (component, element) in _components) _fields.FindOwnReferences(component, element, _objects);
        foreach (var (component, element) in _components) _fields.Fill(component, element, component.Object);
        // Waits until the fields are filled, as a length can come from a sprite that Fill has just
        // set.
        foreach (var (target, placement) in _placed) placement.FollowContent(target);
        // These come after Fill, so they win over what a component's own element says. Paths in
        // them are looked up from the object that the field path leads to.
        foreach (var (field, value) in _settings)
            if (field.FindOwner(out var problem) is { } owner) _fields.Set(owner, field.Field, value, value.Value, field.Object);
            else problems.Add(value, problem);
        if (isCheck)
            foreach (var (component, element) in _components)
            {
                _fields.FindMissing(component, element);
                _fields.CheckClips(component, element);
            }
        return tops;
    }

    SceneObject ReadObject(XElement element, SceneObject? parent)
    {
        var isUse = element.Name == "Use";
        var made = isUse ? Use(element) : New(element, parent);
        // The order matters: Placement copies the parent's layer, so the object must hang below
        // its parent before Configure, and be configured before its children are read.
        if (parent is not null) made.Transform.SetParent(parent.Transform, keepWorld: false);
        _objects.Add(made);
        Configure(made, element, isUse);
        ReadContent(made, element, isUse);
        return made;
    }

    SceneObject New(XElement element, SceneObject? parent)
    {
        // World wins when given, and just "true" means yes. Otherwise an object follows its
        // parent, and one without a parent is UI. A Canvas element makes it UI in either case.
        var isWorld = element.Attribute("World") is { } world ? world.Value == "true" : parent is { Transform: not UiRect };
        // Without a Name, an object that holds Image and then Text is called Image.
        var name = element.Attribute("Name")?.Value
            ?? element.Elements().FirstOrDefault(e => e.Name.LocalName is not ("Object" or "Use"))?.Name.LocalName ?? "Object";
        return SceneObject.Detached(name, ui: !isWorld || element.Element("Canvas") != null);
    }

    SceneObject Use(XElement element)
    {
        var path = element.Attribute("Template")?.Value;
        if (path == null) problems.Add(element, "<Use> needs the path of a Template.");
        else if (Resources.Load<SceneObject>(path) is { } template) return template.Copy();
        else problems.Add(element, $"There is no template \"{path}\".");
        // An empty object takes the template's place, so the content of the element is still read
        // and checked.
        return SceneObject.Detached(path ?? "Missing", ui: true);
    }

    /// <summary>Attributes of an object: its own, and for a template also fields in it, as <c>Text</c> or <c>Label.Text</c>.</summary>
    void Configure(SceneObject target, XElement element, bool isUse)
    {
        var placement = new Placement(problems, isNew: !isUse);
        Dictionary<SceneObject, Placement> inner = [];
        foreach (var attribute in element.Attributes())
        {
            var name = attribute.Name.LocalName;
            // These three names are read elsewhere. What Placement takes is not looked up as a
            // field any more.
            if (name is "World" or "Template" or "Path" || placement.Take(name, attribute, target)) continue;
            if (!isUse)
            {
                problems.Add(attribute, $"An object has no \"{name}\".{Problems.Suggest(name, Placement.NamesFor(target))}");
                continue;
            }
            if (FieldPath.Find(target, name, out var problem) is not { } field)
            {
                problems.Add(attribute, problem);
                continue;
            }
            if (field is { Component: null, Object: var place } && place != target)
            {
                // Attributes for the same inner object share one Placement, since its anchors,
                // size and position are worked out together.
                if (!inner.TryGetValue(place, out var its)) inner[place] = its = new(problems, isNew: false);
                if (its.Take(field.Field, attribute, place)) continue;
            }
            _settings.Add((field, attribute));
        }
        placement.Apply(target);
        // Templates are not noted, so FollowContent leaves their size alone.
        if (!isUse && target.Transform is UiRect) _placed.Add((target, placement));
        foreach (var (place, its) in inner) its.Apply(place);
    }

    void ReadContent(SceneObject target, XElement element, bool isUse)
    {
        foreach (var node in element.Nodes())
            if (node is XText text && !string.IsNullOrWhiteSpace(text.Value)) problems.Add(element, $"\"{text.Value.Trim()}\" says nothing here.");
            else if (node is not XElement child) continue;
            else if (child.Name.LocalName is "Object" or "Use") ReadObject(child, target);
            else if (child.Name == "In")
            {
                if (!isUse) problems.Add(child, "<In> stands only in <Use>: it changes what a template has made.");
                else if (child.Attribute("Path") is not { } path) problems.Add(child, "<In> needs the Path of an object in the template.");
                else if (Inside(target, path.Value, path) is { } inner)
                {
                    // Inside, isUse stays true, so components already there are changed instead of
                    // added, and In may be nested.
                    Configure(inner, child, isUse: true);
                    ReadContent(inner, child, isUse: true);
                }
            }
            else if (ReadComponent(target, child, isUse) is { } component) _components.Add((component, child));
    }

    Component? ReadComponent(SceneObject target, XElement element, bool isUse)
    {
        if (ClassNames.Find(element.Name.LocalName, typeof(Component), out var problem) is not { } type)
        {
            problems.Add(element, problem);
            return null;
        }
        // In a template the element changes the component that is there. In a new object each
        // element makes another one, even of the same class.
        if (isUse && target.GetComponent(type) is { } there) return there;
        if (_fields.Create(type, element) is not Component made) return null;
        target.Attach(made);
        return made;
    }

    SceneObject? Inside(SceneObject template, string path, XAttribute where)
    {
        var found = ObjectPath.FindBelow(template, path, static _ => true);
        if (found.Count == 0) problems.Add(where, $"The template has no object \"{path}\".");
        // The first is used in spite of the problem.
        if (found.Count > 1) problems.Add(where, $"The template has {found.Count} objects \"{path}\": write more of the path.");
        return found.Count == 0 ? null : found[0];
    }
}
