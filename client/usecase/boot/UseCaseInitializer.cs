using Kelm.UseCase.Badge;
using Kelm.UseCase.Card;
using Kelm.UseCase.Equipment;
using Kelm.UseCase.Event;
using Kelm.UseCase.UserData;
using Kelm.UseCase.UserStatus;

namespace Kelm.UseCase;

/// <summary>Starts what always runs: the models that screens watch follow the repositories from before the login on.</summary>
public static class UseCaseInitializer
{
    public static IDisposable Initialize() => new CompositeDisposable(
        new UserStatusInteractor().Initialize(),
        new UserDataInteractor().Initialize(),
        new UserCardInitializer().Initialize(),
        new UserAbilityBoardInitializer().Initialize(),
        new BadgeInitializer().Initialize(),
        new UserEventResourceInitializer().Initialize(),
        new UserEquipmentInitializer().Initialize());
}
