using Kelm.Presentation;
using Kelm.UseCase.Card;

namespace Kelm.AbilityBoard;

/// <summary>The board of the player's first card that has one.</summary>
public sealed class AbilityBoardDebugStarter : PresenterDebugStarterBase
{
    protected override Task LoadAsync()
    {
        var card = UserCardUseCaseFactory.Create().GetList().First(static card => card.CardMaster.HasAbilityBoard());
        AbilityBoardPresenter.ShowModuleAsync(new(card)).Forget();
        return Task.CompletedTask; // it has begun, though the player stays
    }
}
