namespace Engine;

/// <summary>Says how many units a root canvas shows at least. It grows in one direction until they fit the screen.</summary>
public sealed class CanvasScaler : Component
{
    Vector2 _reference = Screen.DesignSize;

    public Vector2 Reference
    {
        get => _reference;
        set
        {
            _reference = value;
            Object?.GetComponent<Canvas>()?.Fit();
        }
    }

    internal override void OnSwitched() => Object.GetComponent<Canvas>()?.Fit();
}
