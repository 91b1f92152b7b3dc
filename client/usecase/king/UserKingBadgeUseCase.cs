using Kelm.Repository;
using Kelm.UseCase.Item;

namespace Kelm.UseCase.King;

public interface IUserKingBadgeUseCase
{
    /// <summary>Whether the player can pay for the King's next level, or for his next grade when that must come first.</summary>
    bool CanLevelOrGradeUp(UserKing userKing);

    /// <summary>Whether a reward for the King's trust waits.</summary>
    bool CanReceiveClosenessReward(UserKing userKing);
}

public static class UserKingBadgeUseCaseFactory
{
    public static IUserKingBadgeUseCase Create() => new UserKingBadgeUseCaseInteractor();
}

sealed class UserKingBadgeUseCaseInteractor : UseCaseBase, IUserKingBadgeUseCase
{
    [Repository] readonly IReceivedKingClosenessRewardRepository _receivedRewardRepository = null!;
    readonly IUserItemUseCase _items = UserItemUseCaseFactory.Create();

    public bool CanLevelOrGradeUp(UserKing userKing)
    {
        var nextGrade = KingGradeMaster.GetOrDefault((userKing.KingMasterId, userKing.Grade + 1));
        return TrainingBadge.CanLevelOrGradeUp(_items, ItemType.KingExp, userKing.LevelDataModel, nextGrade?.NeedMoney, nextGrade?.GetNeedItems());
    }

    public bool CanReceiveClosenessReward(UserKing userKing) => KingClosenessLevelRewardMaster.Table.FindByKingId(userKing.KingMasterId)
        .Any(reward => reward.ClosenessLevel <= userKing.ClosenessLevelAndExp.Level && !_receivedRewardRepository.Contains(reward.Id));
}
