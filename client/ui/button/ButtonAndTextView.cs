namespace Kelm.UIParts.Button;

/// <summary>A button with a text.</summary>
public sealed class ButtonAndTextView : ButtonView
{
    RichLabel _text = null!;

    public string Text
    {
        get => _text.Text;
        set => _text.Text = value;
    }
}
