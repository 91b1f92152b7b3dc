/*
 * Joins what the server sends for a dungeon stage with the stage's master row, and offers both
 * through IQuestStageMaster. Register builds a wrapper and keeps it in a static dictionary, where
 * Get finds it by stage id until Clear empties it, so Register has to come first. Waves and
 * recommended power come from the server's data, stamina and reward tables from the master row,
 * and the floor and panel from the caller.
 */
#nullable disable
using Kelm.Battle.Parameter;

/// <summary>The stage behind the current panel: the server sends its waves, master data the rest.</summary>
public sealed class DungeonQuestStageMasterWrapper : IQuestStageMaster
{
    /// <summary>
    /// Keyed by stage id alone, without the floor: registering stage 5 for floor 3 and then for
    /// floor 4 leaves just the wrapper of floor 4.
    /// </summary>
    static readonly Dictionary<uint, DungeonQuestStageMasterWrapper> StaticDict = [];

    readonly DungeonQuestStageMaster _master;
    readonly DungeonQuestData _data;

    DungeonQuestStageMasterWrapper(EventMaster eventMaster, DungeonQuestStageMaster master, DungeonQuestData data,
        uint floorNumber, DungeonPanelType panelType, BattleAttribute attribute)
    {
        EventMaster = eventMaster;
        _master = master;
        _data = data;
        FloorNumber = floorNumber;
        DungeonPanelType = panelType;
        RecommendAttribute = attribute.GetRecommendAttribute();
        // The pattern fails for null as well as for an empty array, so both give None.
        ExtraFlag = (uint)(data.Waves is { Length: > 0 } ? QuestStageExtraFlags.HasSubstantialBattle : QuestStageExtraFlags.None);
    }

    public EventMaster EventMaster { get; }
    public uint FloorNumber { get; }
    public DungeonPanelType DungeonPanelType { get; }

    public uint Id => _master.Id;
    public BattleAttribute RecommendAttribute { get; }
    public uint BeforeScenarioId => 0;
    public uint AfterScenarioId => 0;
    public uint ExtraFlag { get; }
    public uint NeedStamina => _master.NeedStamina;
    public uint LimitEditKingId => 0;
    public uint RecommendPower => _data.RecommendPower;

    public DungeonQuestData GetData() => _data;

    /// <summary>Whatever the floor's tables may give, however unlikely.</summary>
    public IEnumerable<IQuestDropRewardMaster> GetDropRewards() =>
        from entry in _master.RewardTables
        where IsOnFloor(entry)
        from reward in entry.RewardGroups
        where IsOnFloor(reward)
        select reward;

    /// <summary>
    /// A reward has to pass this twice, once for its table row and once for itself: a row for
    /// floors 1 to 10 holding a reward for floors 5 to 20 gives it on floors 5 to 10.
    /// </summary>
    bool IsOnFloor(IDungeonFloorRangeMaster range) => range.FloorRangeFrom <= FloorNumber && FloorNumber <= range.FloorRangeTo;

    /// <summary>
    /// Runs lazily and makes new WaveMaster objects on each enumeration, so don't compare waves by
    /// reference. Null waves give an empty sequence.
    /// </summary>
    public IEnumerable<IQuestStageWaveMaster> GetWaves() => _data.Waves?.Select(wave => new WaveMaster(wave)) ?? [];
    /// <summary>
    /// Null, not an empty sequence as in GetWaves, so test it before looping.
    /// </summary>
    public IEnumerable<IQuestOpenConditionMaster> GetOpenConditions() => null;
    public IEnumerable<IQuestOpenConditionMaster> GetNextOpenConditions() => null;
    public bool IsEnableContinue() => true;

    /// <summary>Makes the stage known by its id; null when the panel has none.</summary>
    public static DungeonQuestStageMasterWrapper Register(
        EventMaster eventMaster, DungeonQuestData data, uint floorNumber, DungeonPanelType panelType, BattleAttribute panelAttribute)
    {
        // Leaves before the dictionary is touched, so an earlier entry stays.
        if (data == null) return null;
        var master = DungeonQuestStageMaster.Get(data.StageId);
        // The indexer replaces an entry with the same id, where Add would throw.
        return StaticDict[master.Id] = new(eventMaster, master, data, floorNumber, panelType, panelAttribute);
    }

    /// <summary>
    /// Null for an id that is not registered.
    /// </summary>
    public static DungeonQuestStageMasterWrapper Get(uint stageId) => StaticDict.GetValueOrDefault(stageId);
    public static void Clear() => StaticDict.Clear();

    public sealed class WaveMaster(BattleStageWaveData data) : IQuestStageWaveMaster
    {
        public QuestFieldMaster Field => QuestFieldMaster.Get(data.FieldId);
        public uint Wave => data.WaveId;
        public string BgmResourceName => data.BgmResourceName;
        public uint WaveType => data.WaveType;
        /// <summary>
        /// Runs parallel to EnemyIds: the same index means the same enemy in both. Each read builds
        /// a new array.
        /// </summary>
        public uint[] EnemyLevels => [.. data.Enemies?.Select(enemy => enemy.Level) ?? []];
        public uint[] EnemyIds => [.. data.Enemies?.Select(enemy => enemy.EnemyId) ?? []];
    }
}
