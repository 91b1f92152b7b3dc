namespace Kelm.SpriteTables;

/// <summary>The plate of a King's grade. Entries stand in order of their grades.</summary>
public sealed class KingGradeSpriteTable : DataAsset
{
    static KingGradeSpriteTable? _instance;
    readonly KingGradePanelSprite[] _kingGradePanelSprites = [];

    public static KingGradeSpriteTable Instance => _instance ??= Resources.Load<KingGradeSpriteTable>("ResourceTables/KingGradeSpriteTable")!;

    /// <summary>Null below the lowest grade.</summary>
    public Sprite? GetPanelSprite(uint grade) => Array.FindLast(_kingGradePanelSprites, x => x.MinGrade <= grade)?.GradeSprite;

    public sealed class KingGradePanelSprite
    {
        public uint MinGrade { get; init; }
        public Sprite GradeSprite { get; init; } = null!;
    }
}
