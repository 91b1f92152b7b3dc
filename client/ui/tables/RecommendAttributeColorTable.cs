/*
 * Gives an attribute's colour, either directly or from the attribute that a quest stage
 * recommends, through a table that its base class loads and caches.
 */
using Kelm.SpriteTables;

namespace Kelm.ResourceTables;

/// <summary>The colour that stands for an attribute.</summary>
public sealed class RecommendAttributeColorTable : ResourceTableBase<RecommendAttributeColorTable, BattleAttribute, Color>
{
    readonly Dictionary<BattleAttribute, Color> _values = [];

    public override IReadOnlyDictionary<BattleAttribute, Color> GetValues() => _values;
}

public static class RecommendAttributeColor
{
    public static Color GetRecommendAttributeColor(IQuestStageMaster stage) => GetRecommendAttributeColor(stage.RecommendAttribute);
    /// <summary>
    /// An attribute without an entry yields default(Color), and no error.
    /// </summary>
    public static Color GetRecommendAttributeColor(BattleAttribute attribute) => RecommendAttributeColorTable.Get()[attribute];
}
