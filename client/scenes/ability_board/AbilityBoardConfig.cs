namespace Kelm.AbilityBoard.Config;

/// <summary>In which light the open forms of a card lie on its board.</summary>
public sealed class AbilityBoardConfig : DataAsset
{
    static AbilityBoardConfig? _instance;

    public static AbilityBoardConfig Instance => _instance ??= Resources.Load<AbilityBoardConfig>(nameof(AbilityBoardConfig))!;

    public CardRarityColor[] CardRarityColors { get; init; } = [];

    public sealed class CardRarityColor
    {
        public CardRarity CardRarity { get; init; }
        public Color Color { get; init; }
    }
}
