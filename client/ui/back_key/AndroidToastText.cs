namespace Kelm.Core.UI;

/// <summary>A short line that the system shows.</summary>
public static class AndroidToastText
{
    public enum Position
    {
        Default,
        Center,
        Bottom,
    }

    /// <summary>Desktops have no such lines: nothing is shown there.</summary>
    public static void ShowToast(string text, Position position) { }
}
