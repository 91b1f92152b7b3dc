/*
 * Reads a card's board from the repository to count and rate its opened panels, and opens more
 * through the server. The counts are taken from the stored board on each call, so they change once
 * OpenAsync has put the server's reply into the repositories.
 */
using Api.User.AbilityBoard.Open;
using Kelm.Repository;

namespace Kelm.UseCase.AbilityBoard;

/// <summary>The boards on which cards grow, panel by panel. The panel on which a pattern starts never counts.</summary>
public interface IUserAbilityBoardUseCase
{
    uint GetCardOpenedPanelCount(uint cardMasterId, uint patternArrayIndex);

    /// <summary>Per cent, rounded down.</summary>
    int GetCardPatternArrayProgress(uint cardMasterId, uint patternArrayIndex);
    UserAbilityBoard? GetOrDefault(uint cardMasterId);
    IEnumerable<UserAbilityBoard> GetList();
    Task<Response> OpenAsync(uint cardMasterId, OpenPanelId[] openPanelIds, ConsumeItem[] consumeItems);
}

public static class UserAbilityBoardUseCaseFactory
{
    public static IUserAbilityBoardUseCase Create() => new UserAbilityBoardInteractor();
}

sealed class UserAbilityBoardInteractor : UseCaseBase, IUserAbilityBoardUseCase
{
    [Repository] readonly IUserAbilityBoardRepository _userAbilityBoardRepository = null!;
    [Repository] readonly IUserCardRepository _userCardRepository = null!;
    [Repository] readonly IUserItemRepository _userItemRepository = null!;

    /// <summary>
    /// A card without a board has a null count, which becomes 0.
    /// </summary>
    public uint GetCardOpenedPanelCount(uint cardMasterId, uint patternArrayIndex) =>
        (uint)(GetOrDefault(cardMasterId)?.OpenPanelIds
            .Count(id => id.PanelId != UserAbilityBoardExtensions.StartPanelId && id.PatternArrayIndex == patternArrayIndex) ?? 0);

    public int GetCardPatternArrayProgress(uint cardMasterId, uint patternArrayIndex)
    {
        var panels = AbilityBoardCardPanelMaster.GetPanelNum(cardMasterId, patternArrayIndex);
        // The cast comes before the division, since whole numbers would give 0 until every panel
        // is open: 3 of 8 gives 37.5 and so 37. Without panels the result is 0, not a division by
        // zero.
        return panels <= 0 ? 0 : (int)((float)GetCardOpenedPanelCount(cardMasterId, patternArrayIndex) / panels * 100);
    }

    public UserAbilityBoard? GetOrDefault(uint cardMasterId) => _userAbilityBoardRepository.GetOrDefault(cardMasterId);
    public IEnumerable<UserAbilityBoard> GetList() => _userAbilityBoardRepository.GetAll();

    public async Task<Response> OpenAsync(uint cardMasterId, OpenPanelId[] openPanelIds, ConsumeItem[] consumeItems)
    {
        var response = await new Request { CardMasterId = cardMasterId, OpenPanelIds = openPanelIds, ConsumeItemList = consumeItems }.ConnectAsync();
        // Reached only when the request didn't throw. Board, card and items all come from the
        // reply; leaving one out would let screens go on reading its old state.
        _userAbilityBoardRepository.Update(response.UserAbilityBoard);
        _userCardRepository.Update(response.UserCard);
        _userItemRepository.UpdateRange(response.UserItemList);
        return response;
    }
}
