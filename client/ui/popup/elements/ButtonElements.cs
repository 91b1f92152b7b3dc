using Kelm.Core.UI.Popup;
using Kelm.UIParts.Button;

namespace Kelm.UIParts.Popup.LayoutElement;

public abstract class ButtonElementBase : PopupElementBase
{
    readonly ButtonView _buttonView = null!;
    readonly RichLabel _text = null!;

    public ButtonView ButtonView => _buttonView;

    /// <summary>Whether it looks like the thing to do. Its type says so, but a way out that decides something is none.</summary>
    public bool IsMain
    {
        set => _buttonView.GetComponent<Image>()!.Sprite = Resources.Load<Sprite>($"UI/button-{(value ? "primary" : "secondary")}-normal");
    }

    public void SetText(string text) => _text.Text = text;
}

public sealed class ButtonElementNormal : ButtonElementBase;

/// <summary>One of several things to choose from, below one another.</summary>
public sealed class ButtonElementWide : ButtonElementBase;

/// <summary>The button that goes on.</summary>
public sealed class ButtonElementDecision : ButtonElementBase;
