using Kelm.Core.UI.Popup;

namespace Kelm.UIParts.Popup;

/// <summary>Something to which elements can be added, one below the other.</summary>
public interface IBuildablePopupContent
{
    Task<T> AddComponentAsync<T>() where T : PopupElementBase;
}
