/*
 * Pairs an attribute with the one to bring against it and with its display text. Both lookups are
 * plain switches that keep no state. The recommendations run in a ring, Red to Blue to Yellow to
 * Green and back to Red, while White and Black name each other. A value outside these six gives
 * None or an empty string.
 */
namespace Kelm.Battle.Parameter;

public static class BattleAttributeExtensions
{
    /// <summary>The attribute to bring against an enemy of this one.</summary>
    public static BattleAttribute GetRecommendAttribute(this BattleAttribute attr) => attr switch
    {
        BattleAttribute.Red => BattleAttribute.Blue,
        BattleAttribute.Blue => BattleAttribute.Yellow,
        BattleAttribute.Yellow => BattleAttribute.Green,
        BattleAttribute.Green => BattleAttribute.Red,
        BattleAttribute.White => BattleAttribute.Black,
        BattleAttribute.Black => BattleAttribute.White,
        _ => BattleAttribute.None,
    };

    /// <summary>The attribute in words.</summary>
    public static string GetAttributeColor(this BattleAttribute attr) => attr switch
    {
        BattleAttribute.Red => MasterExtensionsStrings.BattleAttributeRed,
        BattleAttribute.Blue => MasterExtensionsStrings.BattleAttributeBlue,
        BattleAttribute.Yellow => MasterExtensionsStrings.BattleAttributeYellow,
        BattleAttribute.Green => MasterExtensionsStrings.BattleAttributeGreen,
        BattleAttribute.White => MasterExtensionsStrings.BattleAttributeWhite,
        BattleAttribute.Black => MasterExtensionsStrings.BattleAttributeBlack,
        _ => "",
    };
}
