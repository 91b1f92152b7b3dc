namespace Kelm.Presentation;

public static class UnmanagedCanvasExtension
{
    /// <summary>Lifts a part of a view onto another layer, away from the canvas around it.</summary>
    public static void OverrideSortingOrder(this Component component, CanvasSortOrder sortOrder)
    {
        var canvas = component.Object.GetOrAddComponent<Canvas>();
        if (canvas.IsRoot && canvas.Object.IsActive)
        {
            Debug.LogError("RootでないCanvasのみ設定可能です", component);
            return;
        }
        canvas.OverridesOrder = true;
        canvas.Order = (int)sortOrder;
    }
}
