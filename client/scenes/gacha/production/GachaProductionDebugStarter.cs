using Kelm.Presentation;

namespace Kelm.Scene.GachaProduction;

/// <summary>Shows the ways in which a card can come, again and again: with a rare opening, then with a normal one.</summary>
public sealed class GachaProductionDebugStarter : PresenterDebugStarterBase
{
    protected override async Task LoadAsync()
    {
        await MyPage.MyPagePresenter.LoadAsync();
        PlayAsync().Forget();
    }

    static async Task PlayAsync()
    {
        for (var isRare = true; ; isRare = !isRare)
        {
            var types = Enum.GetValues<GachaProductionResultViewType>();
            await GachaProductionPresenter.ShowModuleAsync(new(isRare, Npc.Undefined, isRare ? GachaProductionExpectation.High : GachaProductionExpectation.Low,
                [.. types.Select(static type => new GachaProductionCardViewModel(FindCard(type), type, CardImageMode.Default))], withoutBGM: false, canSkip: true));
        }
    }

    static CardMaster FindCard(GachaProductionResultViewType type) => CardMaster.Table.All.First(card => type switch
    {
        GachaProductionResultViewType.R => card.Rarity == CardRarity.R,
        GachaProductionResultViewType.SR or GachaProductionResultViewType.RToSR => card.Rarity == CardRarity.SR,
        _ => card.Rarity.IsMaxRarity(),
    });
}
