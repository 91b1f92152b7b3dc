using Kelm.AbilityBoard;
using Kelm.UseCase.Card;
using Walking;

namespace App;

static class Boards
{
    /// <summary><c>board 101</c>: the ability board of one of the player's cards.</summary>
    [WalkCommand("board")]
    static void Show(WalkLine line) => AbilityBoardPresenter.ShowModuleAsync(new(UserCardUseCaseFactory.Create().GetOrDefault((uint)line.Number(0))!)).Forget();
}
