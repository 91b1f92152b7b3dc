/*
 * Defines the tables that map a game value to a sprite. SpriteTable holds the dictionary, while
 * loading, caching and lookup come from ResourceTableBase. Each table passes itself as TTable,
 * which gives it a cache of its own and the name of the file to load. The static helpers put Get
 * and the lookup into one call, and CardRarityFrameSpriteTable adds a special case for one rarity
 * and image mode.
 */
namespace Kelm.SpriteTables;

// One class a table: its name is the name of its file under ResourceTables/.

/// <summary>A table whose values are pictures.</summary>
public abstract class SpriteTable<TTable, TKey> : ResourceTableBase<TTable, TKey, Sprite> where TTable : SpriteTable<TTable, TKey> where TKey : notnull
{
    /// <summary>
    /// A key that is absent here gives null through the indexer, so callers have to be ready for a
    /// missing sprite.
    /// </summary>
    readonly Dictionary<TKey, Sprite> _values = [];

    public override IReadOnlyDictionary<TKey, Sprite> GetValues() => _values;
}

/// <summary>
/// The three tables keyed by BattleAttribute are separate files, so a new attribute needs an entry
/// in each to have all its pictures.
/// </summary>
public sealed class BattleAttributeFrameSpriteTable : SpriteTable<BattleAttributeFrameSpriteTable, BattleAttribute>;
public sealed class BattleAttributeIconSpriteTable : SpriteTable<BattleAttributeIconSpriteTable, BattleAttribute>;
public sealed class BattleAttributeRichIconSpriteTable : SpriteTable<BattleAttributeRichIconSpriteTable, BattleAttribute>;
/// <summary>
/// Keys are strings and match by exact characters, case included.
/// </summary>
public sealed class CommonItemIconSpriteTable : SpriteTable<CommonItemIconSpriteTable, string>;
public sealed class CommonRarityFrameSpriteTable : SpriteTable<CommonRarityFrameSpriteTable, CardRarity>;
public sealed class CountryIconSpriteTable : SpriteTable<CountryIconSpriteTable, uint>;
/// <summary>
/// EquipmentRarity is the key of this table and the three that follow, so the compiler doesn't
/// notice when the wrong one is used.
/// </summary>
public sealed class EquipmentOptionRarityIconSpriteTable : SpriteTable<EquipmentOptionRarityIconSpriteTable, EquipmentRarity>;
public sealed class EquipmentRarityBgSpriteTable : SpriteTable<EquipmentRarityBgSpriteTable, EquipmentRarity>;
public sealed class EquipmentRarityFrameSpriteTable : SpriteTable<EquipmentRarityFrameSpriteTable, EquipmentRarity>;
public sealed class EquipmentRarityIconSpriteTable : SpriteTable<EquipmentRarityIconSpriteTable, EquipmentRarity>;
public sealed class EquipmentSlotIconSpriteTable : SpriteTable<EquipmentSlotIconSpriteTable, EquipmentSlot>;
public sealed class EventQuestGroupTypeSpriteTable : SpriteTable<EventQuestGroupTypeSpriteTable, EventQuestGroupType>;
public sealed class QuestStageTypeSpriteTable : SpriteTable<QuestStageTypeSpriteTable, QuestStageType>;
public sealed class RarityIconSpriteTable : SpriteTable<RarityIconSpriteTable, CardRarity>;

/// <summary>By the number of the shield's attribute.</summary>
public sealed class ShieldIconSpriteTable : SpriteTable<ShieldIconSpriteTable, uint>;

public sealed class CardRarityFrameSpriteTable : SpriteTable<CardRarityFrameSpriteTable, CardRarity>
{
    Sprite? _asrTyrant;

    /// <summary>
    /// ASR with Tyrant returns _asrTyrant even when that is null; ASR in another mode, or another
    /// rarity in Tyrant mode, goes to the dictionary.
    /// </summary>
    public Sprite? WithImageMode(CardRarity rarity, CardImageMode mode) =>
        (rarity, mode) == (CardRarity.ASR, CardImageMode.Tyrant) ? _asrTyrant : this[rarity];
}

public static class BattleAttributeIconSpriteTableHelper
{
    /// <summary>
    /// Get loads the table if it isn't cached yet.
    /// </summary>
    public static Sprite? GetIconSprite(BattleAttribute attribute) => BattleAttributeIconSpriteTable.Get()[attribute];
}

public static class EquipmentOptionRarityIconSpriteTableHelper
{
    public static Sprite? GetIconSprite(EquipmentRarity rarity) => EquipmentOptionRarityIconSpriteTable.Get()[rarity];
}

public static class EquipmentRarityBgSpriteTableHelper
{
    public static Sprite? GetSprite(EquipmentRarity rarity) => EquipmentRarityBgSpriteTable.Get()[rarity];
}

public static class EquipmentRarityFrameSpriteTableHelper
{
    public static Sprite? GetSprite(EquipmentRarity rarity) => EquipmentRarityFrameSpriteTable.Get()[rarity];
}

public static class EquipmentRarityIconSpriteTableHelper
{
    public static Sprite? GetIconSprite(EquipmentRarity rarity) => EquipmentRarityIconSpriteTable.Get()[rarity];
}

public static class EquipmentSlotIconSpriteTableHelper
{
    public static Sprite? GetSprite(EquipmentSlot slot) => EquipmentSlotIconSpriteTable.Get()[slot];
}

public static class RarityIconSpriteTableHelper
{
    public static Sprite? GetIconSprite(CardRarity rarity) => RarityIconSpriteTable.Get()[rarity];
}
