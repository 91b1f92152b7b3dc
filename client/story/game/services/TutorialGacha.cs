using System.Text.Json;
using Kelm.Scene.GachaProduction;

namespace Kelm.ADV;

/// <summary>Cards that a story unveils as if they had been drawn. They must be the player's already: nothing is given here.</summary>
public static class TutorialGacha
{
    public static GachaProductionViewModel Convert(string scriptData)
    {
        var data = JsonSerializer.Deserialize<GachaData>(scriptData)!;
        return new(data.IsRareOpening, Npc.Undefined, GachaProductionExpectation.High,
            [.. data.Cards.Select(static card => new GachaProductionCardViewModel(
                CardMaster.Get(card.CardId), (GachaProductionResultViewType)card.ResultViewType, CardImageMode.Default))],
            data.WithoutBGM, canSkip: true);
    }

    public sealed class GachaData
    {
        public bool IsRareOpening { get; set; } = true;

        /// <summary>In the order in which they are unveiled.</summary>
        public CardData[] Cards { get; set; } = [];
        public bool WithoutBGM { get; set; }
    }

    public sealed class CardData
    {
        public uint CardId { get; set; }

        /// <summary>A <see cref="GachaProductionResultViewType"/>.</summary>
        public uint ResultViewType { get; set; }
    }
}
