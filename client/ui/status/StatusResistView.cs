/*
 * Shows six resistances, each as an attribute icon with a number, a colour and an arrow.
 * StatusResistView passes the values before and after a change to one StatusResistValueView per
 * attribute, which sets its icon and leaves number, colour and arrow to StatusValueView.
 */
using Kelm.UIParts.Icon.AttributeIcon;

namespace Kelm.Parameter.UIParts;

/// <summary>How well a character resists each attribute.</summary>
public sealed class StatusResistView : Component
{
    readonly StatusResistValueView _resistRed = null!, _resistBlue = null!, _resistYellow = null!, _resistGreen = null!,
        _resistWhite = null!, _resistBlack = null!;

    /// <summary>
    /// The same parameter on both sides makes before and after equal, so no arrow shows and the
    /// numbers are white.
    /// </summary>
    public void UpdateView(IBattleParameter parameter) => UpdateView(parameter, parameter);

    public void UpdateView(IBattleParameter before, IBattleParameter after)
    {
        _resistRed.UpdateView(before.ResistRed, after.ResistRed, BattleAttribute.Red);
        _resistBlue.UpdateView(before.ResistBlue, after.ResistBlue, BattleAttribute.Blue);
        _resistYellow.UpdateView(before.ResistYellow, after.ResistYellow, BattleAttribute.Yellow);
        _resistGreen.UpdateView(before.ResistGreen, after.ResistGreen, BattleAttribute.Green);
        _resistWhite.UpdateView(before.ResistWhite, after.ResistWhite, BattleAttribute.White);
        _resistBlack.UpdateView(before.ResistBlack, after.ResistBlack, BattleAttribute.Black);
    }
}

public sealed class StatusResistValueView : StatusValueView
{
    readonly AttributeIconView _iconView = null!;

    public void UpdateView(uint value, BattleAttribute battleAttribute) => UpdateView(value, value, battleAttribute);

    public void UpdateView(uint before, uint after, BattleAttribute battleAttribute)
    {
        _iconView.UpdateView(battleAttribute);
        // Binds to the inherited overload for two numbers, which formats with
        // StatusValueStrings.Status.
        UpdateView(before, after);
    }
}
