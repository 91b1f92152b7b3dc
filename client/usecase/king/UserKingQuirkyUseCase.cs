using Kelm.Repository;

namespace Kelm.UseCase.King;

/// <summary>The quirks that the player's Kings have shown him.</summary>
public interface IUserKingQuirkyUseCase
{
    UserKingQuirky? Get(uint kingQuirkyId);
}

public static class UserKingQuirkyUseCaseFactory
{
    public static IUserKingQuirkyUseCase Create() => new UserKingQuirkyInteractor();
}

public static class UserKingQuirkyUseCaseHelper
{
    /// <summary>0 while the player doesn't know the quirk.</summary>
    public static uint GetLevel(this IUserKingQuirkyUseCase useCase, KingQuirkyMaster master) => useCase.Get(master.Id)?.Level ?? 0;
}

sealed class UserKingQuirkyInteractor : UseCaseBase, IUserKingQuirkyUseCase
{
    [Repository] readonly IUserKingQuirkyRepository _userKingQuirkyRepository = null!;

    public UserKingQuirky? Get(uint kingQuirkyId) => _userKingQuirkyRepository.GetOrDefault(kingQuirkyId);
}
