/*
 * Loads the my-page presenter, then plays the appeal module in an endless loop, so that the
 * animation can be watched. The fields choose the cards by index, the opening type and whether
 * films are used.
 */
using Kelm.Presentation;
using Kelm.UseCase.AppealProduction;

namespace Kelm.Scene.GachaAppeal;

/// <summary>Shows off one or two of the cards with an ultimate skill, again and again.</summary>
public sealed class GachaAppealDebugStarter : PresenterDebugStarterBase
{
    const int PauseMilliseconds = 2000;

    readonly int _cardIdIndex1, _cardIdIndex2;
    readonly bool _displayTwoCard, _useMovie;
    readonly AppealProductionOpeningType _openingType;

    protected override async Task LoadAsync()
    {
        TermMasterExtensions.IsAlwaysValid = true;
        await MyPage.MyPagePresenter.LoadAsync();
        // Not awaited: the loop has no end, so LoadAsync would not return.
        PlayAsync().Forget();
    }

    async Task PlayAsync()
    {
        while (true)
        {
            var cards = CardMaster.Table.All.Where(static card => card.GetSkill(KingActionIndex.UltimateVelorin) != null).ToArray();
            int[] chosen = _displayTwoCard ? [_cardIdIndex1, _cardIdIndex2] : [_cardIdIndex1];
            // Clamped into the list: of five cards, index 9 gives the last and -1 the first.
            await GachaAppealPresenter.ShowModuleAsync(new(_openingType,
                chosen.Select(index => (cards[Math.Clamp(index, 0, cards.Length - 1)], KingActionIndex.UltimateVelorin)), _useMovie));
            await Wait.Delay(PauseMilliseconds);
        }
    }
}
