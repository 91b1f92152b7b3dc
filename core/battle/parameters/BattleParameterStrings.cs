/*
 * Formats a battle value with grouped thousands and no decimals.
 */
namespace Kelm.Battle.Parameter;

[MasterStringHolder]
public static class BattleParameterStrings
{
    /// <summary>Any battle value.</summary>
    public static readonly MasterString Status = "{0:#,##0}";
}
