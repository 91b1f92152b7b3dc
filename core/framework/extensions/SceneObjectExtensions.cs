namespace Vintrel.Extensions;

public static class SceneObjectExtensions
{
    public static void SetTagRecursively(this SceneObject obj, string tag)
    {
        foreach (var t in obj.Transform.GetChildren(includeSelf: true)) t.Object.Tag = tag;
    }

    public static void SetLayerRecursively(this SceneObject obj, int layer)
    {
        foreach (var t in obj.Transform.GetChildren(includeSelf: true)) t.Object.Layer = layer;
    }

    public static void SetLayerRecursively(this SceneObject obj, string layerName) => obj.SetLayerRecursively(Layers.Find(layerName));
}
