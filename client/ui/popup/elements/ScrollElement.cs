/*
 * Holds popup elements in a content area and lets its own layout height follow that area up to a
 * limit.
 */
using Kelm.Core.UI.Popup;

namespace Kelm.UIParts.Popup.LayoutElement;

/// <summary>Grows with what is put into it; from a certain height on that scrolls.</summary>
public sealed class ScrollElement : PopupElementBase, IBuildablePopupContent
{
    const int MaxParentSizeY = 480;

    readonly UiRect _content = null!;
    readonly Engine.LayoutElement _layoutElement = null!;
    PopupFrame? _popupFrame;

    public override void OnInstantiate(PopupFrame frame)
    {
        _popupFrame = frame;
        // Content 300 high gives 300, content 700 high gives 480.
        _content.Object.Resizes().Subscribe(size => _layoutElement.MinHeight = _layoutElement.PreferredHeight = Math.Min(size.Y, MaxParentSizeY));
    }

    /// <summary>
    /// Needs OnInstantiate to have run, since the frame stored there makes the element.
    /// </summary>
    public Task<T> AddComponentAsync<T>() where T : PopupElementBase => _popupFrame!.CreateComponentAsync<T>(_content);

    public async Task AddTextAsync<T>(string text) where T : TextElementBase => (await AddComponentAsync<T>()).SetText(text);
}
