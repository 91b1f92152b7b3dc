namespace Engine;

/// <summary>Objects that lie in no scene and are there to be cloned.</summary>
public static class Template
{
    /// <summary>None when there is no such file.</summary>
    public static SceneObject? Load(string path) => Resources.Load<SceneObject>(path);
}
