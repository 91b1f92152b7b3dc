/*
 * Writes a card's six resistances into their labels and gives the icons their attributes. A label
 * is tied to its value by field, an icon by its place in the array, so the two agree only while
 * the array keeps the order of the enum.
 */
using Kelm.Battle.Parameter;
using Kelm.UIParts.Icon.AttributeIcon;

namespace Kelm.UIParts.Card;

/// <summary>How well a card resists each attribute.</summary>
public sealed class CardResistStatusView : Component
{
    /// <summary>From Red to Black.</summary>
    readonly AttributeIconView[] _attributeIconViews = null!;
    readonly RichLabel _resistRedText = null!, _resistBlueText = null!, _resistYellowText = null!;
    readonly RichLabel _resistGreenText = null!, _resistWhiteText = null!, _resistBlackText = null!;

    public void UpdateView(BattleParameter parameter)
    {
        // Index 0 gets Red and index 2 the value two above it, so moving an entry changes the
        // attribute it shows.
        for (var i = 0; i < _attributeIconViews.Length; i++) _attributeIconViews[i].UpdateView(BattleAttribute.Red + i);
        _resistRedText.Text = BattleParameterStrings.Status.Format(parameter.ResistRed);
        _resistBlueText.Text = BattleParameterStrings.Status.Format(parameter.ResistBlue);
        _resistYellowText.Text = BattleParameterStrings.Status.Format(parameter.ResistYellow);
        _resistGreenText.Text = BattleParameterStrings.Status.Format(parameter.ResistGreen);
        _resistWhiteText.Text = BattleParameterStrings.Status.Format(parameter.ResistWhite);
        _resistBlackText.Text = BattleParameterStrings.Status.Format(parameter.ResistBlack);
    }
}
