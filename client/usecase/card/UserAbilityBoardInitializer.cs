using Kelm.DataModel;
using Kelm.Repository;
using Kelm.UseCase.AbilityBoard;

namespace Kelm.UseCase.Card;

/// <summary>Tells the card models how many panels of the first pattern are open.</summary>
sealed class UserAbilityBoardInitializer : UseCaseBase
{
    [Repository] readonly IUserAbilityBoardRepository _userAbilityBoardRepository = null!;

    public IDisposable Initialize()
    {
        var boards = UserAbilityBoardUseCaseFactory.Create();
        return _userAbilityBoardRepository.OnUpdate.Subscribe(board =>
            UserCardDataModel.UpdateAbilityBoardRootOpenNum(board.CardMasterId, (int)boards.GetCardOpenedPanelCount(board.CardMasterId, 0)));
    }
}
