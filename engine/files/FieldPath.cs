namespace Engine;

/// <summary>
/// Where a name like <c>Window.Label.Text</c> leads: the object at the path, and the field of one of its components. When two
/// components have such a field, the class stands before it: <c>Label.RichLabel.Size</c>.
/// </summary>
readonly record struct FieldPath(SceneObject Object, Component? Component, string Field)
{
    public static FieldPath? Find(SceneObject top, string name, out string problem)
    {
        problem = "";
        var dot = name.LastIndexOf('.');
        if (dot < 0) return new(top, null, name);
        var (path, field) = (name[..dot].Replace('.', '/'), name[(dot + 1)..]);
        var found = ObjectPath.FindBelow(top, path, static _ => true);
        if (found is [var one]) return new(one, null, field);
        if (found.Count > 1) problem = $"There are {found.Count} objects \"{path}\": write more of the path.";
        else
        {
            var slash = path.LastIndexOf('/');
            var owners = slash < 0 ? [top] : ObjectPath.FindBelow(top, path[..slash], static _ => true);
            if (owners is [var owner] && owner.Components.FirstOrDefault(c => c.GetType().Name == path[(slash + 1)..]) is { } component)
                return new(owner, component, field);
            problem = $"There is no object \"{path}\" in \"{top.Name}\".";
        }
        return null;
    }

    /// <summary>The component that has the field.</summary>
    public Component? FindOwner(out string problem)
    {
        var field = Field;
        var owners = Component is { } named ? [named] : Object.Components.Where(c => c is not Transform && Member.Of(c.GetType()).ContainsKey(field)).ToArray();
        problem = owners.Length switch
        {
            1 => "",
            0 => $"Nothing on \"{Object.Name}\" has a field \"{field}\"."
                + Problems.Suggest(field, Object.Components.Where(c => c is not Transform).SelectMany(c => Member.Of(c.GetType()).Keys)),
            _ => $"{string.Join(" and ", owners.Select(o => o.GetType().Name))} have a field \"{field}\": write which.",
        };
        return owners is [var owner] ? owner : null;
    }
}
