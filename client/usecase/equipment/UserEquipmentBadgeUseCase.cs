using Kelm.DataModel;
using Kelm.UseCase.Item;
using Kelm.UseCase.King;

namespace Kelm.UseCase.Equipment;

public interface IUserEquipmentBadgeUseCase
{
    /// <summary>Whether the player can pay for the piece's next level, or for its next grade when that must come first.</summary>
    bool CanLevelOrGradeUp(UserEquipmentDataModel userEquipment);
}

public static class UserEquipmentBadgeUseCaseFactory
{
    public static IUserEquipmentBadgeUseCase Create() => new UserEquipmentBadgeUseCaseInteractor();
}

sealed class UserEquipmentBadgeUseCaseInteractor : IUserEquipmentBadgeUseCase
{
    readonly IUserItemUseCase _items = UserItemUseCaseFactory.Create();

    public bool CanLevelOrGradeUp(UserEquipmentDataModel userEquipment)
    {
        var nextGrade = EquipmentGradeMaster.GetOrDefault((userEquipment.Rarity, userEquipment.Grade + 1));
        return TrainingBadge.CanLevelOrGradeUp(_items, ItemType.EquipmentExp, userEquipment.LevelDataModel, nextGrade?.NeedMoney, nextGrade?.GetNeedItems());
    }
}
