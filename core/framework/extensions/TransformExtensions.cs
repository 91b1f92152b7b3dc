namespace Vintrel.Extensions;

static partial class TransformExtensions
{
    /// <summary>Everything below, each child before its own children.</summary>
    public static IEnumerable<Transform> GetChildren(this Transform t, bool includeSelf = false)
    {
        if (includeSelf) yield return t;
        foreach (var child in t.Children)
            foreach (var below in child.GetChildren(includeSelf: true))
                yield return below;
    }
}
