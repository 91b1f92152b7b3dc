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
}
