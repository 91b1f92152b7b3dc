/*
 * Spends items on a King in three ways: for experience, for the next grade and for closeness. Each
 * has its own interface, factory and interactor, but all follow one path: send the King's id and
 * the items, wait for the answer, store it through the shared Update of the base class, and return
 * it to the caller. Nothing is worked out or deducted locally; the new King and the item numbers
 * come from the server.
 */
using Kelm.Repository;

namespace Kelm.UseCase.Character.King;

/// <summary>Experience for a King.</summary>
public interface IUserKingTrainingUseCase
{
    Task<Api.User.King.LevelUp.Response> SendTrainingResultAsync(UserKing userKing, ConsumeItem[] consumeItems);
}

/// <summary>The next grade of a King.</summary>
public interface IUserKingGradUpUseCase
{
    Task<Api.User.King.GradeUp.Response> SendGradeUpResultAsync(UserKing userKing, ConsumeItem[] consumeItems);
}

/// <summary>Gifts, by which a King comes to trust the player.</summary>
public interface IUserKingClosenessUseCase
{
    Task<Api.User.King.ClosenessLevelUp.Response> SendClosenessResultAsync(UserKing userKing, ConsumeItem[] consumeItems);
}

public static class UserKingTrainingUseCaseFactory
{
    public static IUserKingTrainingUseCase Create() => new UserKingTrainingInteractor();
}

public static class UserKingGradUpUseCaseFactory
{
    public static IUserKingGradUpUseCase Create() => new UserKingGradUpInteractor();
}

public static class UserKingClosenessUseCaseFactory
{
    public static IUserKingClosenessUseCase Create() => new UserKingClosenessInteractor();
}

/// <summary>Takes over the King as he is after his training, and what is left of the items.</summary>
abstract class KingTrainingInteractor : UseCaseBase
{
    [Repository] protected readonly IUserKingRepository UserKingRepository = null!;
    [Repository] protected readonly IUserItemRepository UserItemRepository = null!;

    /// <summary>
    /// Call it with the values of an answer, never with the King or items that were sent, since
    /// those are still in the state before the training. The King is written first, so the item
    /// repository still has the old numbers during his update.
    /// </summary>
    protected void Update(UserKing king, UserItem[] items)
    {
        UserKingRepository.Update(king);
        UserItemRepository.UpdateRange(items);
    }
}

sealed class UserKingTrainingInteractor : KingTrainingInteractor, IUserKingTrainingUseCase
{
    public async Task<Api.User.King.LevelUp.Response> SendTrainingResultAsync(UserKing userKing, ConsumeItem[] consumeItems)
    {
        // No target level is sent; the level reached is found in the King that comes back. If the
        // request throws, neither repository is touched.
        var response = await new Api.User.King.LevelUp.Request { KingMasterId = userKing.KingMasterId, ConsumeItemList = consumeItems }.ConnectAsync();
        Update(response.UserKing, response.UserItemList);
        return response;
    }
}

sealed class UserKingGradUpInteractor : KingTrainingInteractor, IUserKingGradUpUseCase
{
    public async Task<Api.User.King.GradeUp.Response> SendGradeUpResultAsync(UserKing userKing, ConsumeItem[] consumeItems)
    {
        // Unlike the other two requests this one names its goal, the grade after the present one:
        // a King of grade 2 sends 3. The passed King must therefore be up to date.
        var response = await new Api.User.King.GradeUp.Request
        {
            KingMasterId = userKing.KingMasterId, ConsumeItemList = consumeItems, Grade = userKing.Grade + 1,
        }.ConnectAsync();
        Update(response.UserKing, response.UserItemList);
        return response;
    }
}

sealed class UserKingClosenessInteractor : KingTrainingInteractor, IUserKingClosenessUseCase
{
    public async Task<Api.User.King.ClosenessLevelUp.Response> SendClosenessResultAsync(UserKing userKing, ConsumeItem[] consumeItems)
    {
        // Same shape as the request for experience, but the items count towards closeness.
        var response = await new Api.User.King.ClosenessLevelUp.Request { KingMasterId = userKing.KingMasterId, ConsumeItemList = consumeItems }.ConnectAsync();
        Update(response.UserKing, response.UserItemList);
        return response;
    }
}
