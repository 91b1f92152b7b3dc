/*
 * Keeps the player's progress through quests, missions, play guides, scenarios and events. Most of
 * it is records in dictionaries, where ToKey names the property that makes a record unique and a
 * later record with the same key replaces the earlier one. Finished guides and skipped files are
 * sets, where only presence counts.
 */
namespace Kelm.Repository;

public interface IQuestDataRepository : IDictionaryDataRepository<QuestStageId, QuestStageData>;
public class QuestDataRepository : DictionaryDataRepositoryBase<QuestStageId, QuestStageData>, IQuestDataRepository
{
    /// <summary>
    /// The dictionary finds stages through the Equals and GetHashCode of QuestStageId, so two ids
    /// for one stage must compare equal.
    /// </summary>
    protected override QuestStageId ToKey(QuestStageData value) => value.QuestStageId;
}

public interface IMissionUpdateDataRepository : IDictionaryDataRepository<(uint, MissionType), MissionUpdateData>;
public class MissionUpdateDataRepository : DictionaryDataRepositoryBase<(uint, MissionType), MissionUpdateData>, IMissionUpdateDataRepository
{
    /// <summary>
    /// Both parts make the key: mission 5 under two mission types gives two records, and a lookup
    /// needs the id and the type together.
    /// </summary>
    protected override (uint, MissionType) ToKey(MissionUpdateData value) => (value.MissionMasterId, value.MissionType);
}

/// <summary>Ids of the play guides that are done.</summary>
public interface IPlayGuideRepository : IHashSetRepository<uint>
{
    /// <summary>The guide that runs now, or 0.</summary>
    uint PlayingId { get; set; }

    /// <summary>Somebody wants the guides checked once more.</summary>
    bool IsReCheck { get; set; }
}

public class PlayGuideRepository : HashSetRepositoryBase<uint>, IPlayGuideRepository
{
    /// <summary>
    /// Both properties stand beside the set of finished guides: setting them sends no OnUpdate, and
    /// Clear empties the set without resetting them.
    /// </summary>
    public uint PlayingId { get; set; }
    public bool IsReCheck { get; set; }
}

public interface IScenarioForcePlayDataRepository : IDictionaryDataRepository<uint, ScenarioForcePlayData>;
public class ScenarioForcePlayDataRepository : DictionaryDataRepositoryBase<uint, ScenarioForcePlayData>, IScenarioForcePlayDataRepository
{
    protected override uint ToKey(ScenarioForcePlayData value) => value.ScenarioId;
}

public interface IScenarioFlagRepository : IDictionaryDataRepository<uint, ScenarioFlag>;
public class ScenarioFlagRepository : DictionaryDataRepositoryBase<uint, ScenarioFlag>, IScenarioFlagRepository
{
    protected override uint ToKey(ScenarioFlag value) => value.FlagId;
}

/// <summary>Paths of scenario files whose download is skipped.</summary>
public interface IScenarioSkipDownloadFileRepository : IHashSetRepository<string>;
/// <summary>
/// Paths are compared by the default string comparer, which heeds case, so a path must be looked up
/// exactly as it was added.
/// </summary>
public class ScenarioSkipDownloadFileRepository : HashSetRepositoryBase<string>, IScenarioSkipDownloadFileRepository;

public interface IUserEventResourceRepository : IDictionaryDataRepository<uint, UserEventResource>;
public class UserEventResourceRepository : DictionaryDataRepositoryBase<uint, UserEventResource>, IUserEventResourceRepository
{
    protected override uint ToKey(UserEventResource value) => value.EventResourceMasterId;
}

public interface IUserEventInfoRepository : IDictionaryDataRepository<uint, UserEventInfo>;
public class UserEventInfoRepository : DictionaryDataRepositoryBase<uint, UserEventInfo>, IUserEventInfoRepository
{
    protected override uint ToKey(UserEventInfo value) => value.EventId;
}
