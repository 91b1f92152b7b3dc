/*
 * Spends items to train a piece of equipment, in three ways that share one base class. Each sends
 * the piece's id and the chosen items to the server, then writes the answer into the repositories,
 * whose events refresh the screens. Level and grade changes are stored at once. A lottery takes
 * two steps: DoAsync stores only the items, and SaveLotteryResult later stores the piece.
 */
using Kelm.DataModel;
using Kelm.Repository;

namespace Kelm.UseCase.Equipment;

/// <summary>Experience for a piece of equipment.</summary>
public interface IUserEquipmentLevelUpUseCase
{
    Task<UserEquipment> DoAsync(UserEquipmentDataModel userEquipment, ConsumeItem[] consumeItems);
}

/// <summary>Its next grade.</summary>
public interface IUserEquipmentGradUpUseCase
{
    Task<UserEquipment> DoAsync(UserEquipmentDataModel userEquipment, ConsumeItem[] consumeItems);
}

/// <summary>Draws its traits anew.</summary>
public interface IUserEquipmentLotteryUseCase
{
    /// <summary>The items are spent, the piece stays as it was until its new traits are saved.</summary>
    Task<Api.User.Equipment.Option.Lottery.Response> DoAsync(UserEquipmentDataModel userEquipment, ConsumeItem[] consumeItems);
    void SaveLotteryResult(UserEquipment userEquipment);
}

public static class UserEquipmentLevelUpUseCaseFactory
{
    public static IUserEquipmentLevelUpUseCase Create() => new UserEquipmentLevelUpInteractor();
}

public static class UserEquipmentGradUpUseCaseFactory
{
    public static IUserEquipmentGradUpUseCase Create() => new UserEquipmentGradUpInteractor();
}

public static class UserEquipmentLotteryUseCaseFactory
{
    public static IUserEquipmentLotteryUseCase Create() => new UserEquipmentLotteryInteractor();
}

abstract class EquipmentTrainingInteractor : UseCaseBase
{
    [Repository] protected readonly IUserEquipmentRepository UserEquipmentRepository = null!;
    [Repository] protected readonly IUserItemRepository UserItemRepository = null!;

    /// <summary>
    /// Items go in first, so that whoever reacts to the piece's update already finds the new item
    /// counts.
    /// </summary>
    protected UserEquipment Update(UserEquipment equipment, UserItem[] items)
    {
        UserItemRepository.UpdateRange(items);
        UserEquipmentRepository.Update(equipment);
        return equipment;
    }
}

sealed class UserEquipmentLevelUpInteractor : EquipmentTrainingInteractor, IUserEquipmentLevelUpUseCase
{
    public async Task<UserEquipment> DoAsync(UserEquipmentDataModel userEquipment, ConsumeItem[] consumeItems)
    {
        var response = await new Api.User.Equipment.LevelUp.Request
        {
            UserEquipmentId = userEquipment.UserEquipmentId, ConsumeItemList = consumeItems,
        }.ConnectAsync();
        return Update(response.UserEquipment, response.UserItemList);
    }
}

sealed class UserEquipmentGradUpInteractor : EquipmentTrainingInteractor, IUserEquipmentGradUpUseCase
{
    /// <summary>
    /// The request names the grade to reach, not the present one: a piece of grade 2 asks for 3.
    /// The number comes from the model passed in, so that model must be current.
    /// </summary>
    public async Task<UserEquipment> DoAsync(UserEquipmentDataModel userEquipment, ConsumeItem[] consumeItems)
    {
        var response = await new Api.User.Equipment.GradeUp.Request
        {
            UserEquipmentId = userEquipment.UserEquipmentId, ConsumeItemList = consumeItems, Grade = userEquipment.Grade + 1,
        }.ConnectAsync();
        return Update(response.UserEquipment, response.UserItemList);
    }
}

sealed class UserEquipmentLotteryInteractor : EquipmentTrainingInteractor, IUserEquipmentLotteryUseCase
{
    public async Task<Api.User.Equipment.Option.Lottery.Response> DoAsync(UserEquipmentDataModel userEquipment, ConsumeItem[] consumeItems)
    {
        var response = await new Api.User.Equipment.Option.Lottery.Request
        {
            UserEquipmentId = userEquipment.UserEquipmentId, ConsumeItems = consumeItems,
        }.ConnectAsync();
        // Bypasses the base class's Update, which would store a piece as well. The caller needs
        // the whole response to show the drawn traits and to save them afterwards.
        UserItemRepository.UpdateRange(response.UserItems);
        return response;
    }

    /// <summary>
    /// Writes to the local repository only and sends no request. Until it is called, the reactive
    /// model goes on showing the former traits.
    /// </summary>
    public void SaveLotteryResult(UserEquipment userEquipment) => UserEquipmentRepository.Update(userEquipment);
}
