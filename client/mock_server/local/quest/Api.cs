using Kelm.MockServer;
using MockServer.Converter;
using MockServer.Database;
using MockServer.Local;
using MockServer.Logic;

namespace Api.Quest.List
{
    public sealed class Completion : LocalCompletion<Request, Response>
    {
        public override void Complete(Request request, Response response)
        {
            foreach (var stage in response.StageList) Stages.Complete(stage);
        }
    }
}

namespace Api.Quest.Battle.Start
{
    public sealed class Completion : LocalCompletion<Request, Response>
    {
        public override void Complete(Request request, Response response)
        {
            response.EventStrongBossInfo = StrongBosses.Start(request.QuestStageId.GetMaster());
            response.UserItemList = [.. Payment.Take(request.ConsumeItemList).Select(UserItemConverter.Convert)];
            Counts.Add(CountKind.StagePlay, Stages.KeyOf(request.QuestStageId), 1);
            Missions.Note(new(MissionConditionType.QuestPlayCount) { Stage = request.QuestStageId });
            if (request.IsAutoBattle) Missions.Note(new(MissionConditionType.AutoBattleCount) { Stage = request.QuestStageId });
        }
    }
}

namespace Api.Quest.Battle.Result
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            var id = Battles.StageOf(request.LogBattleId);
            foreach (var king in request.KingActionResults ?? []) NoteDeeds(king, id);
            if (request.EventStrongBossStatusInfo != null) StrongBosses.Fight(request.EventId, request.EventStrongBossStatusInfo, request.ClearTimeSeconds, MockBattleCache.UnitId);
            if (!request.IsWin) return new() { ResultQuestStage = Stages.Get(id), StageList = [], UserStatus = MockLogicUserStatus.Get() };

            var master = id.GetMaster();
            var stage = MockDatabaseQuestStage.Instance.FindByKey(id) ?? new() { QuestType = id.Type, QuestId = id.Id, IsOpened = true };
            var isFirstWin = !stage.IsCleared;
            var grant = new Grant();
            if (isFirstWin) grant.Add(master.GetClearRewards(), RewardGetType.QuestClear);
            grant.Add(TakeStars(stage, request.ClearStars ?? []).Select(star => master.StarCondition.GetConditions()[star]), RewardGetType.QuestStar);
            grant.Add(Drop(master.GetDropRewards()), RewardGetType.QuestDrop);
            if (request.IsChallengeClear && master is EventQuestStageMaster { ChallengeCondition: { } challenge } && Counts.Get(CountKind.Challenge, id.Id) == 0)
            {
                Counts.Set(CountKind.Challenge, id.Id, 1);
                grant.Add(challenge.ToRewardData(), RewardGetType.ChallengeReward);
            }
            stage.IsCleared = true;
            MockDatabaseQuestStage.Instance.Update(stage);

            var exp = Stages.ExpOf(master);
            Player.AddExp(exp.User);
            Missions.Note(new(MissionConditionType.QuestWinCount) { Stage = id });
            return new()
            {
                KingList = [.. Kings.OfUnit(MockBattleCache.UnitId).Select(king => Kings.Train(king, exp.King, exp.Closeness)).Select(UserKingConverter.Convert)],
                UserStatus = MockLogicUserStatus.Get(),
                QuestReward = grant.ToGroup(),
                IsFirstWin = isFirstWin,
                StageList = [.. MockLogicQuestStage.CheckOpenNextStage().Concat(master is EventQuestStageMaster { EventId: var eventId } ? EventStages.OpenNext(eventId) : []).Select(Stages.Get)],
                ResultQuestStage = Stages.Get(id),
            };
        }

        /// <summary>The stars that the player hadn't won before.</summary>
        static int[] TakeStars(MockDataQuestStage stage, bool[] stars)
        {
            int[] won = [.. Enumerable.Range(0, Math.Min(stars.Length, 3)).Where(i => stars[i] && !QuestStageConverter.Convert(stage).ClearStars[i])];
            stage.ClearStar1 |= won.Contains(0);
            stage.ClearStar2 |= won.Contains(1);
            stage.ClearStar3 |= won.Contains(2);
            return won;
        }

        /// <summary>What is fixed always falls, the rest as often as its rate in per cent says.</summary>
        static IEnumerable<IRewardMaster> Drop(IEnumerable<IQuestDropRewardMaster> rewards) => rewards.Where(static reward => reward switch
        {
            MainQuestDropRewardMaster r => IsDrawn(r.FixedFlag, r.DropRate),
            AreaQuestDropRewardMaster r => IsDrawn(r.FixedFlag, r.DropRate),
            KingQuestDropRewardMaster r => IsDrawn(r.FixedFlag, r.DropRate),
            SubQuestDropRewardMaster r => IsDrawn(r.FixedFlag, r.DropRate),
            MaterialQuestDropRewardMaster r => IsDrawn(r.FixedFlag, r.DropRate),
            RuinsQuestDropRewardMaster r => IsDrawn(r.FixedFlag, r.DropRate),
            EventQuestDropRewardMaster r => IsDrawn(r.FixedFlag, r.DropRate),
            _ => false,
        });

        static bool IsDrawn(bool isFixed, uint rate) => isFixed || Dice.Next(0, 100) < rate;

        static void NoteDeeds(KingActionResult king, QuestStageId stage)
        {
            Missions.Note(new(MissionConditionType.MaxDamage, king.MaxDamage) { Stage = stage, KingId = king.KingMasterId });
            foreach (var enemies in (king.DefeatedEnemyIds ?? []).GroupBy(static id => id))
                Missions.Note(new(MissionConditionType.EnemyKillCount, (uint)enemies.Count()) { Stage = stage, KingId = king.KingMasterId, EnemyId = enemies.Key });
            foreach (var (skill, count) in king.SkillCounts ?? [])
                Missions.Note(new(MissionConditionType.SkillCount, count) { Stage = stage, KingId = king.KingMasterId, SkillId = skill });
            foreach (var (skill, count) in king.TyrantSkillCounts ?? [])
                Missions.Note(new(MissionConditionType.TyrantSkillCount, count) { Stage = stage, KingId = king.KingMasterId, SkillId = skill });
        }
    }
}

namespace Api.Quest.Battle.GiveUp
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request) => new();
    }
}

namespace Api.Quest.Battle.Continue
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request) =>
            new() { RecoveryCount = Recoveries.Buy(RecoveryMaster.Get(request.RecoveryMasterId), 1), UserCurrency = MockLogicUserStatus.GetUserCurrency() };
    }
}

namespace Api.Quest.MockBattle.Start
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request) =>
            new() { Waves = Battle.Start.MockApi.MakeWaves(request.QuestStageId), TimeLimitSec = Battle.Start.MockApi.TimeLimitSec };
    }
}
