/*
 * Gives screens and other use cases the badge model, which is read from
 * ReactiveBadgeModel.Instance at each access.
 */
namespace Kelm.UseCase.Badge;

/// <summary>What waits for the player.</summary>
public interface IBadgeUseCase
{
    ReactiveBadgeModel BadgeModel { get; }
}

public static class BadgeUseCaseFactory
{
    public static IBadgeUseCase Create() => new BadgeInteractor();
}

sealed class BadgeInteractor : IBadgeUseCase
{
    public ReactiveBadgeModel BadgeModel => ReactiveBadgeModel.Instance;
}
