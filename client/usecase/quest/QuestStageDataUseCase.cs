using Kelm.Core.Utils;
using Kelm.Network;
using Kelm.Repository;

namespace Kelm.UseCase.Quest;

/// <summary>How far the player has come in every quest stage.</summary>
public interface IQuestStageDataUseCase
{
    /// <summary>Asks the server for all stages. With <paramref name="isEmptyCheck"/> only when the list here can't be complete.</summary>
    Task UpdateQuestDataRepositoryAsync(bool isEmptyCheck);

    /// <summary>
    /// A new day brings new plays. The records that open screens hold take them over. False when the server can't be asked just now: the
    /// player has asked for nothing, so he isn't told.
    /// </summary>
    Task<bool> TryUpdatePlaysAsync();
    QuestStageData? Get(IQuestStageMaster master);
    QuestStageData? Get(QuestStageId id);
    IEnumerable<QuestStageData> GetList(QuestStageType type);
    IEnumerable<QuestStageData> GetAll();
    bool IsFinishedPrologue();

    /// <summary>Has the server open the stages whose day has come, whatever their conditions.</summary>
    Task ForceOpenQuestAsync();
}

public static class QuestStageDataUseCaseFactory
{
    public static IQuestStageDataUseCase Create() => new QuestStageDataInteractor();
}

public static class IQuestStageDataUseCaseExtensions
{
    public static IEnumerable<QuestStageData> GetListByEventId(this IQuestStageDataUseCase useCase, uint eventId) =>
        useCase.GetList(QuestStageType.Event).Where(stage => EventQuestStageMaster.Get(stage.QuestStageId.Id)?.EventId == eventId);
}

sealed class QuestStageDataInteractor : UseCaseBase, IQuestStageDataUseCase
{
    [Repository] readonly IQuestDataRepository _questDataRepository = null!;

    public async Task UpdateQuestDataRepositoryAsync(bool isEmptyCheck)
    {
        if (isEmptyCheck && CheckStageConsistency()) return;
        var response = await new Api.Quest.List.Request().ConnectAsync();
        _questDataRepository.Clear();
        _questDataRepository.UpdateRange(response.StageList);
    }

    public async Task<bool> TryUpdatePlaysAsync()
    {
        var response = await new Api.Quest.List.Request { ErrorHandler = static code => Task.FromResult(!LeadsToTitle((ErrorCode)code)) }.ConnectAsync();
        if (response == null) return false;
        foreach (var stage in response.StageList)
        {
            var known = Get(stage.QuestStageId) ?? stage;
            (known.TimesLimit, known.TimesRemain) = (stage.TimesLimit, stage.TimesRemain);
            _questDataRepository.Update(known);
        }
        return true;

        static bool LeadsToTitle(ErrorCode code) => code is ErrorCode.RequireReboot or ErrorCode.RequireAppUpdate or ErrorCode.InvalidRequestHash;
    }

    public QuestStageData? Get(IQuestStageMaster master) => Get(master.ToQuestStageId());
    public QuestStageData? Get(QuestStageId id) => _questDataRepository.GetOrDefault(id);
    public IEnumerable<QuestStageData> GetList(QuestStageType type) => GetAll().Where(stage => stage.QuestStageId.Type == type);
    public IEnumerable<QuestStageData> GetAll() => _questDataRepository.GetAll();

    public bool IsFinishedPrologue() =>
        Get(new QuestStageId { Type = QuestStageType.Main, Id = CommonValueType.FinalPrologueQuestStageId.GetUInt() })?.IsClear ?? false;

    public async Task ForceOpenQuestAsync()
    {
        var model = QuestStageForceOpenModel.Instance;
        if (!HasCome(model.NearestForceOpenTime)) return;

        var waiting = GetAll().Where(static stage => !stage.IsOpen || !stage.IsClear).Select(static stage => stage.QuestStageId)
            .ToLookup(static id => HasCome(OpensAt(id)));
        var next = waiting[false].Select(OpensAt).DefaultIfEmpty(IQuestStageMaster.Never).Min();
        if (next < IQuestStageMaster.Never) model.UpdateNearestForceOpenTime(next);
        if (!waiting[true].Any()) return;
        _questDataRepository.UpdateRange((await new Api.Quest.Force.Open.Request { QuestStageIds = [.. waiting[true]] }.ConnectAsync()).OpenedQuestStages);
    }

    static bool HasCome(DateTime time) => TimeUtility.IsNowBetween(time, IQuestStageMaster.Never);
    static DateTime OpensAt(QuestStageId id) => id.GetMaster()?.ForceOpenStartAt ?? IQuestStageMaster.Never;

    /// <summary>As many stages as the master data has now. Stages of events and dungeons come by other ways.</summary>
    bool CheckStageConsistency()
    {
        var counts = GetAll().CountBy(static stage => stage.QuestStageId.Type).ToDictionary();
        return Count(QuestStageType.Ruins) == RuinsQuestStageMaster.Table.All.Count
            && Count(QuestStageType.King) == KingQuestStageMaster.Table.All.Count
            && Count(QuestStageType.Material) == MaterialQuestStageMaster.Table.All.Count
            && Count(QuestStageType.Sub) == SubQuestStageMaster.Table.All.Count
            && Count(QuestStageType.Main) == MainQuestStageMaster.Table.All.Count
            && Count(QuestStageType.Area) == AreaQuestStageMaster.Table.All.Count;

        int Count(QuestStageType type) => counts.GetValueOrDefault(type);
    }
}
