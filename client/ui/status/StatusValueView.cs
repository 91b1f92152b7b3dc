/*
 * Shows the later of two values, with a colour and an arrow that tell how it compares with the
 * earlier one. The shorter overloads end in the one that takes a MasterString, and a single value
 * is compared with itself.
 */
namespace Kelm.Parameter.UIParts;

/// <summary>A battle value that tells whether a change makes it rise or fall.</summary>
public class StatusValueView : Component
{
    public static Color GreenColor => Style.Color("on-dark.rise");
    public static Color RedColor => Style.Color("on-dark.fall");

    readonly RichLabel _text = null!;
    readonly UpDownArrowView _arrow = null!;

    /// <summary>
    /// CompareTo avoids a subtraction, which would wrap for unsigned values: 120 to 100 gives a
    /// negative result and RedColor.
    /// </summary>
    public static Color GetParameterTextColor(uint before, uint after) => after.CompareTo(before) switch
    {
        > 0 => GreenColor,
        < 0 => RedColor,
        0 => Color.White,
    };

    public void UpdateView(uint value) => UpdateView(value, value);
    public void UpdateView(uint before, uint after) => UpdateView(before, after, StatusValueStrings.Status);

    public void UpdateView(uint before, uint after, MasterString masterString)
    {
        _arrow.UpdateView((before, after));
        _text.Text = masterString.Format(after);
        _text.Color = GetParameterTextColor(before, after);
    }
}

[MasterStringHolder]
public static class StatusValueStrings
{
    public static readonly MasterString Status = "{0:#,##0}";
}
