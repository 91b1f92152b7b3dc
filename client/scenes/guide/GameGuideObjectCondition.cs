namespace Kelm.GameGuide;

/// <summary>Chooses among many objects, as rows of a list, by what a component on them says.</summary>
public sealed record GameGuideObjectCondition
{
    /// <summary>As an object's name: look everywhere.</summary>
    public const string FindAllObjectName = "[ALL]";

    public string? Type { get; init; }
    public List<string> Variables { get; init; } = [];
    public string? Value { get; init; }

    /// <summary>The child that fits; the object itself when nothing is asked.</summary>
    public SceneObject? Find(SceneObject? obj)
    {
        if (obj == null || string.IsNullOrEmpty(Type)) return obj;
        var type = ClassNames.FindComponent(Type);
        return obj.Transform.Children.Select(static child => child.Object)
            .FirstOrDefault(child => child.GetComponentsBelow<Component>().FirstOrDefault(type.IsInstanceOfType) is { } found && GetValue(found) == Value);
    }

    public SceneObject? FindFromAll()
    {
        var type = ClassNames.FindComponent(Type!);
        return Scenes.GetComponents<Component>().FirstOrDefault(component => type.IsInstanceOfType(component) && GetValue(component) == Value)?.Object;
    }

    public string? GetValue(object target) => ReflectionUtility.GetValue(target, Variables)?.ToString();
}
