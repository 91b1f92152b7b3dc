using Kelm.DataModel;
using Kelm.Repository;

namespace Kelm.UseCase.Card;

/// <summary>Tells the card models how many panels of the first pattern are open.</summary>
sealed class UserAbilityBoardInitializer : UseCaseBase
{
    [Repository] readonly IUserAbilityBoardRepository _userAbilityBoardRepository = null!;

    public IDisposable Initialize() => _userAbilityBoardRepository.OnUpdate.Subscribe(static board =>
        UserCardDataModel.UpdateAbilityBoardRootOpenNum(board.CardMasterId, board.OpenPanelIds.Count(static id => id is { PanelId: not 1, PatternArrayIndex: 0 })));
}
