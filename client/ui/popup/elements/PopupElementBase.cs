namespace Kelm.Core.UI.Popup;

/// <summary>A piece from which popups are put together. Its class name finds its template.</summary>
public abstract class PopupElementBase : Component
{
    /// <summary>Right after it was made.</summary>
    public virtual void OnInstantiate(PopupFrame frame) { }
}
