/*
 * Decides whether an event's banner carries an extra line and builds its text. Only local data is
 * read, so the rank is as recent as the last event info put in the repository.
 */
using Kelm.Repository;

namespace Kelm.UseCase.Event;

public interface IEventBannerAdditionalInformationUseCase
{
    /// <summary>What stands below an event's banner, if anything: the player's rank while the battle for ranks goes on.</summary>
    EventBannerAdditionalInformationViewModel? GetInformationOrDefault(uint eventId);
}

public static class EventBannerAdditionalInformationUseCaseFactory
{
    public static IEventBannerAdditionalInformationUseCase Create() => new EventBannerAdditionalInformationInteractor();
}

public enum EventBannerAdditionalInformationType
{
    None = 0,
    StrongBossEventRanking = 1,
}

public sealed class EventBannerAdditionalInformationViewModel(EventBannerAdditionalInformationType informationType, string message)
{
    public EventBannerAdditionalInformationType InformationType => informationType;
    public string Message => message;
}

[MasterStringHolder]
public static class EventBannerStrings
{
    /// <summary>
    /// The number is grouped in thousands: rank 1234 reads 1,234位 where the culture groups with
    /// commas.
    /// </summary>
    public static readonly MasterString StrongBossEventRakingFormat = "{0:#,##0}位";
}

sealed class EventBannerAdditionalInformationInteractor : UseCaseBase, IEventBannerAdditionalInformationUseCase
{
    [Repository] readonly IUserEventInfoRepository _userEventInfoRepository = null!;

    public EventBannerAdditionalInformationViewModel? GetInformationOrDefault(uint eventId)
    {
        // An unknown event, one of another type and one outside its play term all end here.
        if (EventMaster.GetOrDefault(eventId) is not { EventType: EventType.StrongBoss } master || !master.IsPlayTerm()) return null;
        // Rank 0 counts as no rank. It gives null, just as missing event info or missing ranking
        // info does.
        return _userEventInfoRepository.GetOrDefault(eventId)?.RankingInfo is { Rank: not 0 and var rank }
            ? new(EventBannerAdditionalInformationType.StrongBossEventRanking, EventBannerStrings.StrongBossEventRakingFormat.Format(rank))
            : null;
    }
}
