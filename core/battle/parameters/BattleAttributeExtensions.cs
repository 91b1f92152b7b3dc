namespace Kelm.Battle.Parameter;

public static class BattleAttributeExtensions
{
    /// <summary>How a target of one attribute takes an attack of another.</summary>
    public static BattleAttributeRelation GetRelation(this BattleAttribute attr, BattleAttribute target) =>
        !attr.HasAttribute() || !target.HasAttribute() ? BattleAttributeRelation.None
        : target.GetRecommendAttribute() == attr ? BattleAttributeRelation.Weak
        // White and Black beat each other: there the rule above has answered.
        : attr.GetRecommendAttribute() == target ? BattleAttributeRelation.Resist
        : BattleAttributeRelation.None;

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

    /// <summary>Against which attribute a shield of this one helps.</summary>
    public static BattleAttribute GetWardedAttribute(this BattleAttribute attr) => attr switch
    {
        BattleAttribute.Red => BattleAttribute.Green,
        BattleAttribute.Blue => BattleAttribute.Red,
        BattleAttribute.Yellow => BattleAttribute.Blue,
        BattleAttribute.Green => BattleAttribute.Yellow,
        BattleAttribute.White => BattleAttribute.Black,
        BattleAttribute.Black => BattleAttribute.White,
        _ => BattleAttribute.Undefined,
    };

    public static Color GetColor(this BattleAttribute attr) => attr switch
    {
        BattleAttribute.Red => new(1, 0, 0),
        BattleAttribute.Blue => new(0, 0, 1),
        BattleAttribute.Yellow => new(1, 235 / 255f, 4 / 255f),
        BattleAttribute.Green => new(0, 1, 0),
        BattleAttribute.Black => Color.Black,
        _ => Color.White,
    };

    /// <summary>What can be read on the attribute's colour.</summary>
    public static Color GetBaseColor(this BattleAttribute attr) => attr is BattleAttribute.Blue or BattleAttribute.Black ? Color.White : Color.Black;

    /// <summary>The attribute as a text for the player; empty for what is no colour.</summary>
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

    /// <summary>The skin that figures and effects of this attribute wear.</summary>
    public static string ToSkinName(this BattleAttribute attr) => attr.ToString().ToLowerInvariant();

    public static bool HasAttribute(this BattleAttribute attr) => attr is >= BattleAttribute.Red and <= BattleAttribute.Black;
}
