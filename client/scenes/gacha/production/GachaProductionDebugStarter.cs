/*
 * Turns the configured entries into card models, requests the same cards as rewards, and hands
 * both to the gacha presenter. ViewResult settles which card stands for an entry. The repositories
 * are updated from the response before the presenter is loaded and the show begins.
 */
using Kelm.Extensions;
using Kelm.Presentation;
using Kelm.Scene.Gacha;
using Kelm.Scene.Gacha.ViewModel;
using Kelm.UseCase.Reward;

namespace Kelm.Scene.GachaProduction;

/// <summary>Shows cards as if they had been drawn, each in the wanted way, and ends with their result at the booth.</summary>
public sealed class GachaProductionDebugStarter : PresenterDebugStarterBase
{
    const int Length = 10;

    readonly bool _isRareOpening = true;
    readonly Npc _featuringMaker;
    readonly GachaProductionExpectation _expectation = GachaProductionExpectation.High;
    readonly bool _isSingle;
    /// <summary>
    /// An entry left at its default has id 0 and view type R, so when no card matches that id it
    /// becomes a random R card.
    /// </summary>
    readonly ViewResult[] _viewResults = new ViewResult[Length];

    protected override async Task LoadAsync()
    {
        TermMasterExtensions.IsAlwaysValid = true;
        // Built into an array at once, so the random picks happen a single time and the rewards
        // requested below name the same cards that are shown.
        GachaProductionCardViewModel[] cards =
        [
            .. _viewResults.Take(_isSingle ? 1 : Length)
                .Select(static result => new GachaProductionCardViewModel(result.FindCard(), result.ViewType, CardImageMode.Default)),
        ];
        var response = await new Api.Debug.SendReward.Request
        {
            GainRewards = [.. cards.Select(static card => new RewardData { RewardType = RewardType.Card, RewardId = card.CardMaster.Id, RewardNum = 1 })],
        }.ConnectAsync();
        await RewardResultUseCaseFactory.Create().UpdateRepositoryAsync(response.Result);
        await GachaPresenter.LoadAsync();
        // First() needs a loaded GachaPresenter, hence the await before it. The show itself isn't
        // awaited: LoadAsync ends while it plays.
        Scenes.GetComponents<GachaPresenter>().First().ShowGachaProductionAsync(
            new(_isRareOpening, _featuringMaker, _expectation, cards, withoutBGM: false, canSkip: true), new(null, response.Result.RewardResults)).Forget();
    }

    /// <summary>A card, or any card that can come in this way.</summary>
    readonly struct ViewResult
    {
        readonly GachaProductionResultViewType _viewType;
        readonly uint _cardId;

        public GachaProductionResultViewType ViewType => _viewType;

        public CardMaster FindCard()
        {
            // A promotion counts by where it ends: RToSR looks for SR, while RToSSR and SRToSSR
            // look for ASR, as SSR does.
            var (id, rarity) = (_cardId, _viewType switch
            {
                GachaProductionResultViewType.R => CardRarity.R,
                GachaProductionResultViewType.SR or GachaProductionResultViewType.RToSR => CardRarity.SR,
                _ => CardRarity.ASR,
            });
            // A matching id wins even if the card's rarity doesn't suit the view type, but an N
            // card is passed over.
            return CardMaster.Table.All.FirstOrDefault(card => card.Id == id && card.Rarity > CardRarity.N)
                ?? CardMaster.Table.All.Where(card => card.Rarity == rarity).Random()!;
        }
    }
}
