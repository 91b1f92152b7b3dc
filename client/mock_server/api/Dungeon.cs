/*
 * Plays the dungeon event on the device: each namespace is one endpoint, whose handler works on
 * the party and floor held by MockDungeonCache. NextPanel opens a quest or a choice of buffs; the
 * quest's result returns through OnResult and the choice through Buff.Choose, and both must be
 * closed before another panel is accepted. MockApis finds the handlers by reflection, so each
 * needs a constructor without parameters and a response type of its own. They answer in both
 * server modes, since Develop (1) is not below either.
 */
using Kelm.Extensions;
using Kelm.Network;
using Kelm.UseCase.Quest;
using MockServer.Logic;

namespace Api.Event.Top.Dungeon
{
    public sealed class MockApi : MockApiDungeonBase<Request, Response>
    {
        protected override Response Answer(Request request) =>
            new() { StageList = [], PartyState = MockDungeonCache.GetPartyState(), FloorInfo = MockDungeonCache.GetFloor() };
    }
}

namespace Api.Event.Dungeon.Restart
{
    public sealed class MockApi : MockApiDungeonBase<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            // Comes first, so that the answer carries the party and floor as they are after the
            // reset.
            MockDungeonCache.Reset();
            return new() { PartyState = MockDungeonCache.GetPartyState(), FloorInfo = MockDungeonCache.GetFloor() };
        }
    }
}

namespace Api.Event.Dungeon.RecoverTension
{
    public sealed class MockApi : MockApiDungeonBase<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            var state = MockDungeonCache.GetPartyState();
            // Changes the cache's object in place; nothing is handed back. An id that is not in
            // the party changes nothing.
            foreach (var king in state.KingStateList)
                if (king.KingId == request.KingId) CheerUp(king);
            return new() { PartyState = state };
        }

        /// <summary>The King fights again, and at least as well as usual.</summary>
        internal static void CheerUp(DungeonKingState king)
        {
            if (king.IsInvalid) (king.IsInvalid, king.EnableFloorNo) = (false, 0);
            // Raises but never lowers: a King above Normal keeps his higher tension.
            king.Tension = Math.Max(king.Tension, (uint)Tension.Normal);
        }
    }
}

namespace Api.Event.Dungeon.RecoverHp
{
    public sealed class MockApi : MockApiDungeonBase<Request, Response>
    {
        /// <summary>
        /// A tenth of full HP, which is 1,000,000 ppm.
        /// </summary>
        const uint PpmForEachStep = 100_000;

        protected override Response Answer(Request request)
        {
            var state = MockDungeonCache.GetPartyState();
            // An id outside the party makes First throw. A King at 0 stays there.
            foreach (var id in request.TensionDownKingIds)
                if (state.KingStateList.First(king => king.KingId == id) is { Tension: > 0 } king) king.Tension--;
            Heal(state, PpmForEachStep * (uint)request.TensionDownKingIds.Length);
            return new() { PartyState = state };
        }

        /// <summary>
        /// Capped at full: 850,000 plus 200,000 for two Kings gives 1,000,000, not 1,050,000.
        /// </summary>
        internal static void Heal(DungeonPartyState state, uint ppm) => state.RestHpPpm = Math.Min(state.RestHpPpm + ppm, 1_000_000);
    }
}

namespace Api.Event.Dungeon.NextPanel
{
    public sealed class MockApi : MockApiDungeonBase<Request, Response>
    {
        const uint Reached = 1;
        const uint PpmOfRecoverPanel = 200_000;
        const uint FloorsInBadTemper = 2;
        const int EnemiesInWave = 5;
        const uint FirstGroupOfBosses = 10011;

        protected override Response Answer(Request request)
        {
            var state = MockDungeonCache.GetPartyState();
            // Checked before anything changes, so a refused request leaves party and floor as they
            // were.
            if (state.CurrentQuestInfo != null || state.ChoosingBuffs != null) throw new InvalidOperationException("The panel before is not finished.");
            var floor = MockDungeonCache.GetFloor();
            var panel = floor.Panels.First(panel => panel.PanelId == request.NextPanelId);
            if (panel.State == Reached) throw new InvalidOperationException($"Panel {panel.PanelId} has been reached before.");

            if (panel.PanelType.IsBattle()) state.CurrentQuestInfo = CreateBattleQuestData();
            else if (panel.PanelType.IsReward()) state.CurrentQuestInfo = CreateRewardQuestData();
            else if (panel.PanelType.IsBuff()) state.ChoosingBuffs = CreateBuffList(floor.FloorNo, 0);
            else if (panel.PanelType.IsRecover()) RecoverHp(state);

            // Marked only after the draws above, so one that throws leaves the panel open to
            // another try.
            panel.State = Reached;
            if (state.CurrentQuestInfo != null)
            {
                // Removing first keeps the static handler from being registered twice when an
                // earlier quest never delivered its result.
                MockDungeonQuestConnectionInteractor.OnResult -= OnResult;
                MockDungeonQuestConnectionInteractor.OnResult += OnResult;
            }
            return new() { PartyState = state };
        }

        static void RecoverHp(DungeonPartyState state)
        {
            foreach (var king in state.KingStateList) RecoverTension.MockApi.CheerUp(king);
            // The longer name is needed because the method's own name hides the namespace
            // RecoverHp here.
            Dungeon.RecoverHp.MockApi.Heal(state, PpmOfRecoverPanel);
        }

        /// <summary>After a victory one King may sulk, and one may be in such high spirits that the unit chooses a buff.</summary>
        static EventQuestResultData OnResult(uint stageId)
        {
            // One registration serves one result; the next quest panel registers again.
            MockDungeonQuestConnectionInteractor.OnResult -= OnResult;
            var state = MockDungeonCache.GetPartyState();
            var quest = state.CurrentQuestInfo;
            if (quest?.StageId == stageId) state.CurrentQuestInfo = null;
            var result = new DungeonQuestResult();
            // Reward quests have no waves, so they leave every mood alone and offer no buff.
            if (quest is { Waves.Length: > 0 })
            {
                var floorNo = MockDungeonCache.GetFloor().FloorNo;
                result.BadTensionKingId = DrawKing();
                result.HighTensionKingId = DrawKing();
                // This blocks NextPanel until Buff.Choose has been called.
                if (result.HighTensionKingId != 0) state.ChoosingBuffs = CreateBuffList(floorNo, result.HighTensionKingId);
                // A King who sulks on floor 3 gets EnableFloorNo 5. A draw of 0 stands for nobody.
                foreach (var king in state.KingStateList)
                    if (king.KingId == result.BadTensionKingId) (king.IsInvalid, king.EnableFloorNo) = (true, floorNo + FloorsInBadTemper);
            }
            return new() { DungeonResult = result };
        }

        /// <summary>0 in more than half of all cases.</summary>
        static uint DrawKing() => Dice.Next(0, 100) < 51 ? 0 : Draw(KingMaster.Table.All).Id;

        /// <summary>
        /// Shuffling before taking gives three different rows, or fewer if the table is shorter. A
        /// buff panel passes 0 as the King, a victory the one in high spirits.
        /// </summary>
        static DungeonBuff[] CreateBuffList(uint floorNo, uint highTensionKingId) =>
            [
                .. DungeonBuffMaster.Table.All.RandomSort().Take(3)
                    .Select(buff => new DungeonBuff { BuffId = buff.BuffId, FloorNo = floorNo, KingMasterId = highTensionKingId }),
            ];

        static DungeonQuestData CreateBattleQuestData()
        {
            // WaveNum tells the two kinds of stage apart: 0 is a reward, anything else a battle. A
            // stage with 3 waves gets the WaveIds 0 to 2 and 15 enemies.
            var stage = Draw(DungeonQuestStageMaster.Table.All.Where(static stage => stage.WaveNum != 0));
            return new()
            {
                StageId = stage.Id,
                RecommendPower = (uint)Dice.Next(10_000, 1_000_000),
                Waves = [.. Enumerable.Range(0, (int)stage.WaveNum).Select(static wave => new BattleStageWaveData
                {
                    BgmResourceName = "",
                    FieldId = Draw(QuestFieldMaster.Table.All.Skip(1)).FieldId,
                    WaveId = (uint)wave,
                    Enemies = [.. Enumerable.Range(0, EnemiesInWave).Select(static _ => MakeRandomEnemyData())],
                })],
            };
        }

        static DungeonQuestData CreateRewardQuestData() =>
            new() { StageId = Draw(DungeonQuestStageMaster.Table.All.Where(static stage => stage.WaveNum == 0)).Id };

        /// <summary>
        /// Only groups below FirstGroupOfBosses take part, so no boss turns up in a random wave.
        /// </summary>
        static BattleEnemyData MakeRandomEnemyData() => Quest.Battle.Start.MockApi.MakeEnemyData(
            Draw(EnemyMaster.Table.All.Where(static enemy => enemy.EnemyGroup.GroupId < FirstGroupOfBosses)).EnemyId, (uint)Dice.Next(1, 10));

        /// <summary>
        /// Turns an empty selection into an error that names the table, instead of a null that
        /// fails later.
        /// </summary>
        static T Draw<T>(IEnumerable<T> rows) where T : class => rows.Random() ?? throw new InvalidOperationException($"There is no {typeof(T).Name} to draw.");
    }
}

namespace Api.Event.Dungeon.NextFloor
{
    public sealed class MockApi : MockApiDungeonBase<Request, Response>
    {
        /// <summary>
        /// Initialisers run in the order written, so the party is read after the floor has moved
        /// on.
        /// </summary>
        protected override Response Answer(Request request) => new()
        {
            FloorInfo = MockDungeonCache.NextFloor(MockDungeonCache.GetFloor().FloorNo + 1),
            PartyState = MockDungeonCache.GetPartyState(),
        };
    }
}

namespace Api.Event.Dungeon.Buff.Choose
{
    public sealed class MockApi : MockApiDungeonBase<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            var state = MockDungeonCache.GetPartyState();
            // A BuffId of 0 declines the offer. Another id must be among the buffs on offer, or
            // First throws and the choice stays open.
            if (request.BuffId != 0)
                state.BuffList = [.. state.BuffList, (state.ChoosingBuffs ?? []).First(buff => buff.BuffId == request.BuffId)];
            // Lets NextPanel accept a panel again, whether a buff was taken or not.
            state.ChoosingBuffs = null;
            return new() { PartyState = state };
        }
    }
}
