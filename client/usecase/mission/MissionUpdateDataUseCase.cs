using Kelm.Repository;

namespace Kelm.UseCase.Mission;

/// <summary>What the server reports about the progress of missions.</summary>
public interface IMissionUpdateDataUseCase
{
    /// <summary>Each mission that has just been achieved.</summary>
    Observable<MissionUpdateData> OnUpdate();
}

public static class MissionUpdateDataUseCaseFactory
{
    public static IMissionUpdateDataUseCase Create() => new MissionUpdateDataInteractor();
}

sealed class MissionUpdateDataInteractor : UseCaseBase, IMissionUpdateDataUseCase
{
    [Repository] readonly IMissionUpdateDataRepository _missionUpdateDataRepository = null!;

    public Observable<MissionUpdateData> OnUpdate() =>
        _missionUpdateDataRepository.OnUpdate.Where(static x => x is { MissionStatus: MissionStatus.ClearNotReceived, AddProgress: > 0 });
}
