using Kelm.Core.UI.Popup;

namespace Kelm.UIParts.Popup.LayoutElement;

/// <summary>Its lines stand in the middle, as long as none of them is so long that it goes on below.</summary>
public abstract class TextElementBase : PopupElementBase
{
    readonly RichLabel _text = null!;

    public void SetText(string text) => _text.Text = text;

    protected override void OnRectChanged() =>
        _text.Align = new(_text.Lines.Count > _text.ShownText.Count('\n') + 1 ? 0 : 0.5f, 0.5f);
}

public sealed class TextElementNormal : TextElementBase;

/// <summary>For what went wrong or cannot be undone.</summary>
public sealed class TextElementWarning : TextElementBase;
