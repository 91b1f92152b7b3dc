using Kelm.Presentation;

namespace Kelm.Core.UI.Popup;

public static class PopupExtensions
{
    /// <summary>Lifts the popup above everything, the loading sign too. Called while it is filled.</summary>
    public static void ForceForeground(this PopupContentBase content) =>
        content.GetComponentInParents<ManagedCanvasHolder>()?.UpdateOrder(CanvasSortOrder.Foreground);
}
