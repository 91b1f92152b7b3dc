/*
 * Checks one condition of a guide or tip against the repositories. It asks no server, so the
 * answer is only as fresh as what was stored last.
 */
using Kelm.Repository;

namespace Kelm.UseCase.CommonCondition;

/// <summary>Whether the player has come as far as a guide or a tip asks.</summary>
public interface ICommonConditionUseCase
{
    bool IsValid(ICommonConditionMaster master);
}

public static class CommonConditionUseCaseFactory
{
    public static ICommonConditionUseCase Create() => new CommonConditionInteractor();
}

sealed class CommonConditionInteractor : UseCaseBase, ICommonConditionUseCase
{
    [Repository] readonly IUserStatusRepository _userStatusRepository = null!;
    [Repository] readonly IUserKingRepository _userKingRepository = null!;
    [Repository] readonly IQuestDataRepository _questDataRepository = null!;
    [Repository] readonly IUserEquipmentRepository _userEquipmentRepository = null!;

    public bool IsValid(ICommonConditionMaster master)
    {
        var value = master.ConditionValue;
        // The type decides what the value means: a least level, a least count, the id of a main
        // stage or the number of a stage type. With KingLevel and 20, one King of level 20 is
        // enough, and without Kings it fails. A main stage that isn't stored counts as not
        // cleared. Types not listed here are met.
        return master.ConditionType switch
        {
            CommonConditionType.UserLevel => _userStatusRepository.Get().LevelAndExp.Level >= value,
            CommonConditionType.KingLevel => _userKingRepository.GetAll().Any(king => king.LevelAndExp.Level >= value),
            CommonConditionType.KingClosenessLevel => _userKingRepository.GetAll().Any(king => king.ClosenessLevelAndExp.Level >= value),
            CommonConditionType.ClearMainQuest => _questDataRepository.GetOrDefault(new() { Type = QuestStageType.Main, Id = value }) is { IsClear: true },
            CommonConditionType.QuestStageType => _questDataRepository.GetAll().Any(stage => (uint)stage.QuestStageId.Type == value && stage.IsOpen),
            CommonConditionType.EquipmentNum => _userEquipmentRepository.Count() >= value,
            _ => true,
        };
    }
}
