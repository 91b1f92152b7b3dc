/*
 * Stores mission progress and keeps the mission badges in step with it. Server reports come in
 * through UpdateRepository, and the use cases that claim rewards call Remove afterwards. Both end
 * by counting the badges again.
 */
using Kelm.Repository;
using Kelm.UseCase.Badge;

namespace Kelm.UseCase.Mission;

/// <summary>The progress of missions as the server reports it beside its answers.</summary>
public interface IMissionUpdateDataUseCase
{
    void UpdateRepository(MissionUpdateData[] dataList);

    /// <summary>Forgets missions whose reward was received.</summary>
    void Remove(MissionData[] dataList);

    /// <summary>Missions that have just been done.</summary>
    Observable<MissionUpdateData> OnUpdate();

    /// <summary>Whether its reward still waits for the player.</summary>
    bool IsAchieved(MissionUpdateData data);
}

public static class MissionUpdateDataUseCaseFactory
{
    public static IMissionUpdateDataUseCase Create() => new MissionUpdateDataInteractor();
}

sealed class MissionUpdateDataInteractor : UseCaseBase, IMissionUpdateDataUseCase
{
    [Repository] readonly IMissionUpdateDataRepository _missionUpdateDataRepository = null!;

    public void UpdateRepository(MissionUpdateData[] dataList)
    {
        foreach (var data in dataList) _missionUpdateDataRepository.Update(data);
        CountBadges();
    }

    public void Remove(MissionData[] dataList)
    {
        // The key is the pair of id and type, so the id alone doesn't find an entry.
        foreach (var data in dataList) _missionUpdateDataRepository.Remove((data.MissionMasterId, data.MissionType));
        CountBadges();
    }

    /// <summary>
    /// A mission that is done but comes with AddProgress 0 is left out, because this report brought
    /// no progress.
    /// </summary>
    public Observable<MissionUpdateData> OnUpdate() =>
        _missionUpdateDataRepository.OnUpdate.Where(static data => data is { MissionStatus: MissionStatus.ClearNotReceived, AddProgress: not 0 });

    /// <summary>
    /// Only the key is taken from the argument; the status is read from the repository. An old
    /// object thus gives the present answer, and false once the mission was removed.
    /// </summary>
    public bool IsAchieved(MissionUpdateData data) =>
        _missionUpdateDataRepository.GetOrDefault((data.MissionMasterId, data.MissionType)) is { MissionStatus: MissionStatus.ClearNotReceived };

    /// <summary>
    /// Hands over all that is stored, not just the change, so it must run after the loops.
    /// </summary>
    void CountBadges() => ReactiveBadgeModel.Instance.InternalUpdateMissionCounts(_missionUpdateDataRepository.GetAll());
}
