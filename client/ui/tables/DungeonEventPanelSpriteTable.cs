/*
 * Finds the pictures of a dungeon panel by its type, from an asset that is loaded at the first use
 * of Instance and then kept.
 */
namespace Kelm.SpriteTables;

/// <summary>The pictures of a dungeon's panels.</summary>
public sealed class DungeonEventPanelSpriteTable : DataAsset
{
    static DungeonEventPanelSpriteTable? _instance;
    readonly DungeonEventPanelSpriteModel[] _values = [];

    public static DungeonEventPanelSpriteTable Instance =>
        _instance ??= Resources.Load<DungeonEventPanelSpriteTable>("ResourceTables/DungeonEventPanelSpriteTable")!;

    /// <summary>
    /// Null when no entry has the type; of two entries with the same type, the earlier one wins.
    /// </summary>
    public DungeonEventPanelModel? GetPanelModel(DungeonPanelType type) => Array.Find(_values, x => x.Type == type)?.Panel;

    public sealed class DungeonEventPanelSpriteModel
    {
        public DungeonPanelType Type { get; init; }
        public DungeonEventPanelModel Panel { get; init; } = null!;
    }

    public sealed class DungeonEventPanelModel
    {
        public Sprite PanelSprite { get; init; } = null!;
        public Sprite? PanelIcon { get; init; }
        public Sprite? ActionedPanelIcon { get; init; }
    }
}
