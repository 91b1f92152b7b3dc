/*
 * Lists the quest stages and starts battles. A start notes the stage and the unit in
 * MockBattleCache, then Create builds the waves from master data and takes the next battle id from
 * the same cache. The cache is static, so all callers share one last battle, and Remember lets a
 * caller put an earlier one back.
 */
using Kelm.MockServer;
using MockServer.Converter;
using MockServer.Database;
using MockServer.Logic;

namespace MockServer.Logic
{
    /// <summary>The battle that was started last. It is forgotten when the game ends.</summary>
    public static class MockBattleCache
    {
        /// <summary>
        /// Starts at 0 and is raised before it is used, so the first battle gets 1.
        /// </summary>
        public static ulong LogBattleId { get; set; }
        public static QuestStageId? StageId { get; set; }
        public static uint UnitId { get; set; }

        /// <summary>Calling the result makes this battle the last one again.</summary>
        internal static Action Remember()
        {
            // The values are copied now, and the returned action reads these copies. A battle
            // started in between doesn't change what is put back.
            var (logBattleId, stageId, unitId) = (LogBattleId, StageId, UnitId);
            return () => (LogBattleId, StageId, UnitId) = (logBattleId, stageId, unitId);
        }
    }
}

namespace Api.Quest.List
{
    public sealed class MockApi : MockApiBase<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            // Must run before the stages are read, so that a stage it opens is already in this
            // answer.
            MockLogicQuestStage.CheckOpenNextStage();
            // Of the ruins only the floor reached last is shown, for each attribute.
            var ruins = MockLogicQuestStage.GetArray(QuestStageType.Ruins)
                .GroupBy(static stage => ((RuinsQuestStageMaster)stage.QuestStageId.GetMaster()).QuestType).Select(static floors => floors.Last());
            // The query for the ruins is lazy and runs only while this list is built. Last goes by
            // the order in which GetArray gives the floors, so that order decides which one is
            // shown.
            return new()
            {
                StageList =
                [
                    .. MockLogicQuestStage.GetArray(QuestStageType.Main),
                    .. MockLogicQuestStage.GetArray(QuestStageType.Area),
                    .. MockLogicQuestStage.GetArray(QuestStageType.King),
                    .. MockLogicQuestStage.GetArray(QuestStageType.Sub),
                    .. MockLogicQuestStage.GetArray(QuestStageType.Material),
                    .. ruins,
                ],
            };
        }
    }
}

namespace Api.Quest.Battle.Start
{
    public sealed class MockApi : MockApiBase<Request, Response>
    {
        public const uint TimeLimitSec = 180;

        protected override Response Answer(Request request)
        {
            // Create sets neither the stage nor the unit. Whoever calls it directly leaves the
            // earlier ones in the cache.
            MockBattleCache.StageId = request.QuestStageId;
            MockBattleCache.UnitId = request.UnitId;
            return Create(request.QuestStageId);
        }

        /// <summary>
        /// The waves are made before the id is raised, so a stage that fails there uses up no id.
        /// </summary>
        public static Response Create(QuestStageId stageId) =>
            new() { Waves = MakeWaves(stageId), LogBattleId = ++MockBattleCache.LogBattleId, TimeLimitSec = TimeLimitSec };

        /// <summary>
        /// Sorted by wave number, whatever the order in the table. A stage whose GetWaves is null
        /// gets an empty array.
        /// </summary>
        public static BattleStageWaveData[] MakeWaves(QuestStageId stageId) =>
            [.. stageId.GetMaster().GetWaves()?.OrderBy(static wave => wave.Wave).Select(MakeBattleStageWaveData) ?? []];

        /// <summary>
        /// Levels go to enemies by position, and the last level serves for all enemies beyond it.
        /// Four enemies with levels 10 and 12 get 10, 12, 12, 12. Without any levels each enemy
        /// gets 1.
        /// </summary>
        public static BattleStageWaveData MakeBattleStageWaveData(IQuestStageWaveMaster wave) => new()
        {
            FieldId = wave.Field.FieldId,
            BgmResourceName = wave.BgmResourceName,
            WaveType = wave.WaveType,
            Enemies =
            [
                .. wave.EnemyIds.Select((enemyId, i) =>
                    MakeEnemyData(enemyId, wave.EnemyLevels is { Length: > 0 } levels ? levels[Math.Min(i, levels.Length - 1)] : 1)),
            ],
        };

        /// <summary>
        /// Level is the one asked for, while the parameters come from the row that PickNearestData
        /// chooses for it.
        /// </summary>
        public static BattleEnemyData MakeEnemyData(uint enemyId, uint level) => new()
        {
            EnemyId = enemyId,
            Level = level,
            BattleParameter = BattleParameter.Create(EnemyLevelMaster.PickNearestData(EnemyMaster.Get(enemyId), level)),
        };
    }
}
