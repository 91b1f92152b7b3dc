/*
 * Gathers what a profile screen shows about the player and his progress in the quests. Properties
 * with an initializer are filled once, when the object is built; those written with an arrow are
 * worked out again at each read, so the numbers of Kings, cards, equipment and cleared stages
 * follow the use cases while the table sizes stay as they were. Name, gender, message and profile
 * card pass on members of one UserDataModel. The quest members ask _questStageDataUseCase, and
 * where they look up masters, an id without one drops out.
 */
using Kelm.UseCase.Card;
using Kelm.UseCase.Character.King;
using Kelm.UseCase.Equipment;
using Kelm.UseCase.Login;
using Kelm.UseCase.Quest;
using Kelm.UseCase.UserData;
using Kelm.UseCase.UserStatus;
using Model.Level;

namespace Kelm.Scene.Profile;

/// <summary>What the profile tells. Name, appearance and the like follow the server's answers, the counts are of this visit.</summary>
public sealed class ProfileSceneViewModel
{
    readonly IQuestStageDataUseCase _questStageDataUseCase = QuestStageDataUseCaseFactory.Create();

    public ReactiveUserDataModel UserDataModel { get; } = UserDataUseCaseFactory.Create().Get();
    public IUserDataUpdateUseCase UserDataUpdateUseCase { get; } = UserDataUpdateUseCaseFactory.Create();

    /// <summary>
    /// An id that is null becomes an empty string, so readers need no null check.
    /// </summary>
    public string UserId { get; } = UserAccountUseCaseFactory.Create().GetOpenUserId() ?? "";
    public ReadOnlyReactiveValue<string?> Name => UserDataModel.UserName;
    public ReadOnlyReactiveValue<Gender> Gender => UserDataModel.UserGender;
    public ReadOnlyReactiveValue<long> BirthDate => UserDataModel.BirthDate;
    public ReadOnlyReactiveValue<LevelDataModel> LevelAndExp { get; } = UserStatusUseCaseFactory.Create().Get().LevelAndExp;
    public ReadOnlyReactiveValue<string?> ProfileMessage => UserDataModel.OpenMessage;
    public ReadOnlyReactiveValue<uint> ProfileCardId => UserDataModel.ProfileCardId;
    public ReadOnlyReactiveValue<uint> ProfileCardImageMode => UserDataModel.ProfileCardImageMode;
    public long CreateUserAt => UserDataModel.CreateUserAt;
    public uint TotalLoginDays => UserDataModel.TotalLoginDays;

    /// <summary>
    /// The list is fetched and counted again at each read, so keep the value if a loop needs it.
    /// </summary>
    public int CurrentKingNum => UserKingUseCaseFactory.Create().GetList().Count();
    public int MaxKingNum { get; } = KingMaster.Table.All.Count;
    public int CurrentCardNum => UserCardUseCaseFactory.Create().GetList().Count();
    public int MaxCardNum { get; } = CardMaster.Table.All.Count;
    public int CurrentEquipmentNum => UserEquipmentUseCaseFactory.Create().GetList().Count();

    /// <summary>Stages that are only stories don't count.</summary>
    public MainQuestStageMaster? NewestClearMainQuestMaster => _questStageDataUseCase.GetList(QuestStageType.Main).Where(static stage => stage.IsClear)
        .Select(static stage => MainQuestStageMaster.GetOrDefault(stage.QuestStageId.Id)).LastOrDefault(static stage => stage?.StarCondition is { Id: not 0 });

    /// <summary>
    /// Each read copies the list into a new array, and ClearedKingQuestCount reads it too; take it
    /// once if you need both.
    /// </summary>
    public QuestStageData[] KingQuestDataList => [.. _questStageDataUseCase.GetList(QuestStageType.King)];
    public int ClearedKingQuestCount => KingQuestDataList.Count(static stage => stage.IsClear);

    /// <summary>The deepest; 0 when there is none.</summary>
    public uint GetRuinsClearedFloor(BattleAttribute attribute) => _questStageDataUseCase.GetList(QuestStageType.Ruins).Where(static stage => stage.IsClear)
        .Select(static stage => RuinsQuestStageMaster.GetOrDefault(stage.QuestStageId.Id)).Where(stage => stage?.LimitEditAttribute == attribute)
        .Select(static stage => stage!.Floor).DefaultIfEmpty().Max();
}
