using Kelm.Core.UI.Popup;
using Kelm.UIParts.Button;

namespace Kelm.UIParts.Popup.LayoutElement;

public abstract class ButtonElementBase : PopupElementBase
{
    readonly ButtonView _buttonView = null!;
    readonly RichLabel _text = null!;

    public ButtonView ButtonView => _buttonView;

    public void SetText(string text) => _text.Text = text;
}

public sealed class ButtonElementNormal : ButtonElementBase;

/// <summary>The button that goes on.</summary>
public sealed class ButtonElementDecision : ButtonElementBase;
