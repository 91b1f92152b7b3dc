using Kelm.Battle.Parameter;
using Kelm.Parameter.UIParts;

namespace Kelm.UIParts.Card;

/// <summary>A card's six main values, and its whole strength where there is room.</summary>
public sealed class CardStatusView : StatusTexts
{
    readonly RichLabel? _totalPowerText;

    public void UpdateView(BattleParameter parameter, uint total)
    {
        _totalPowerText?.Text = BattleParameterStrings.Status.Format(total);
        UpdateView(parameter);
    }
}

/// <summary>How well a card resists each attribute.</summary>
public sealed class CardResistStatusView : ResistStatusTexts;
