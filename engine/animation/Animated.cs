namespace Engine;

/// <summary>Moves things in the frame's step for poses: after the tweens, before the late updates.</summary>
interface IPosed
{
    void Pose();
}

/// <summary>Components whose fields an animation has written. They hear of it when all poses are done.</summary>
static class Animated
{
    static readonly List<Component> s_components = [];

    public static void Add(Component component)
    {
        if (!s_components.Contains(component)) s_components.Add(component);
    }

    public static void Tell()
    {
        for (var i = 0; i < s_components.Count; i++) s_components[i].RunAnimated();
        s_components.Clear();
    }
}
