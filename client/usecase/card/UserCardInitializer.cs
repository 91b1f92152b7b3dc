using Kelm.Repository;

namespace Kelm.UseCase.Card;

/// <summary>Keeps the reactive cards up to date, and gives a new card its ability board with nothing open but the starts.</summary>
sealed class UserCardInitializer : UseCaseBase
{
    [Repository] readonly IUserCardRepository _userCardRepository = null!;
    [Repository] readonly IUserAbilityBoardRepository _userAbilityBoardRepository = null!;

    public IDisposable Initialize() => _userCardRepository.OnUpdate.Subscribe(card =>
    {
        ReactiveCardDataModel.UpdateOrCreate(card);
        if (_userAbilityBoardRepository.GetOrDefault(card.CardMasterId) != null || CardMaster.Get(card.CardMasterId).AbilityBoardPattern == null) return;
        _userAbilityBoardRepository.Update(new()
        {
            CardMasterId = card.CardMasterId,
            OpenPanelIds = [new() { PatternArrayIndex = 0, PanelId = 1 }, new() { PatternArrayIndex = 1, PanelId = 1 }],
        });
    });
}
