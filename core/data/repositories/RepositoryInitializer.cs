/*
 * Ties each repository interface to the class that implements it, so that other code can depend on
 * the interface alone. Initialize is one flat list of Bind calls with the interface first and the
 * class second. The classes take no constructor arguments and don't refer to one another, so the
 * order of the lines carries no dependency. A new repository needs its own line here.
 */
using Kelm.Repository;
using Kelm.UseCase;

namespace Kelm.Initializer;

/// <summary>Binds every repository once, before the first scene.</summary>
public static class RepositoryInitializer
{
    /// <summary>
    /// Nothing calls the method by name here; the attribute marks it as the one to run at the
    /// start.
    /// </summary>
    [StartHook]
    public static void Initialize()
    {
        RepositoryBinder.Bind<IUserDataRepository, UserDataRepository>();
        RepositoryBinder.Bind<IUserCardRepository, UserCardRepository>();
        RepositoryBinder.Bind<IUserGambitRepository, UserGambitRepository>();
        RepositoryBinder.Bind<IUserItemRepository, UserItemRepository>();
        RepositoryBinder.Bind<IUserKingRepository, UserKingRepository>();
        RepositoryBinder.Bind<IUserKingQuirkyRepository, UserKingQuirkyRepository>();
        RepositoryBinder.Bind<IUserStatusRepository, UserStatusRepository>();
        RepositoryBinder.Bind<IUserCurrencyRepository, UserCurrencyRepository>();
        RepositoryBinder.Bind<IUserUnitRepository, UserUnitRepository>();
        RepositoryBinder.Bind<IUserShieldRepository, UserShieldRepository>();
        RepositoryBinder.Bind<IUserAbilityBoardRepository, UserAbilityBoardRepository>();
        RepositoryBinder.Bind<IUserEquipmentRepository, UserEquipmentRepository>();
        RepositoryBinder.Bind<IScenarioForcePlayDataRepository, ScenarioForcePlayDataRepository>();
        RepositoryBinder.Bind<IScenarioFlagRepository, ScenarioFlagRepository>();
        RepositoryBinder.Bind<IScenarioSkipDownloadFileRepository, ScenarioSkipDownloadFileRepository>();
        RepositoryBinder.Bind<IMenuBannerRepository, MenuBannerRepository>();
        RepositoryBinder.Bind<IQuestDataRepository, QuestDataRepository>();
        RepositoryBinder.Bind<IMissionUpdateDataRepository, MissionUpdateDataRepository>();
        // Bound by the interface that adds PlayingId and IsReCheck, which the plain set interface
        // lacks.
        RepositoryBinder.Bind<IPlayGuideRepository, PlayGuideRepository>();
        RepositoryBinder.Bind<IRecoveryCountRepository, RecoveryCountRepository>();
        // This repository, the badge states, the received rewards and the play guides are all sets
        // of uint. Their own interfaces keep them apart, which IHashSetRepository<uint> as the key
        // could not do.
        RepositoryBinder.Bind<IGachaRepository, GachaRepository>();
        RepositoryBinder.Bind<IUserCardBadgeStateRepository, UserCardBadgeStateRepository>();
        RepositoryBinder.Bind<IReceivedKingClosenessRewardRepository, ReceivedKingClosenessRewardRepository>();
        RepositoryBinder.Bind<IUserEventResourceRepository, UserEventResourceRepository>();
        RepositoryBinder.Bind<IUserEventInfoRepository, UserEventInfoRepository>();
        RepositoryBinder.Bind<IFullScreenAppealRepository, FullScreenAppealRepository>();
    }
}
