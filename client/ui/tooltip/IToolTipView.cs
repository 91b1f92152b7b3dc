namespace Kelm.UIParts.ToolTip;

/// <summary>What is seen near the finger while a button is held.</summary>
public interface IToolTipView
{
    void Show(PointerEvent e);
    void Hide();
}
