/*
 * Answers quest requests from the player's local data: the list of stages, forced openings, trial
 * battles, and a real battle from its start to its result, surrender or continuation. A start
 * makes its checks, takes the price, and leaves stage and unit in MockBattleCache and price and
 * time with Battles. Later requests name the battle by LogBattleId, which Battles compares with
 * that cache, so a start has to come first. A result pays rewards, trains Kings, saves the stage
 * and hands its answer to Battles.End, which keeps it in case the client asks again.
 */
using Kelm.Core.Utils;
using Kelm.DataModel.EditUnit;
using Kelm.MockServer;
using Kelm.UIParts.Campaign;
using MockServer.Converter;
using MockServer.Database;
using MockServer.Local;
using MockServer.Logic;

namespace Api.Quest.List
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        /// <summary>
        /// Closed stages are told too, so that the player sees what is to come. Only a King's stay away: while stages are missing the
        /// client asks again, and has no other way to learn that a King or his trust has opened one.
        /// </summary>
        protected override Response Answer(Request request)
        {
            // Has to run before the list is built: it stores the stages whose conditions have been
            // met since the last request, and Stages.Get reads those rows.
            Stages.OpenNext();
            return new()
            {
                StageList = [.. Stages.All.Select(static stage => Stages.Get(stage.ToQuestStageId()))
                    .Where(static stage => stage.IsOpen || stage.QuestStageId.Type != QuestStageType.King)],
            };
        }
    }
}

namespace Api.Quest.Force.Open
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        /// <summary>Those whose day has come, whatever they ask for.</summary>
        protected override Response Answer(Request request)
        {
            // An id without a master, or a master without a forced date, compares as null and
            // drops out here, so GetMaster below finds one for each id that is left.
            var due = Array.FindAll(request.QuestStageIds, static id => id.GetMaster()?.ForceOpenStartAt <= TimeUtility.Now);
            // A stage that has a row already is left alone, so its stars and victories stay as
            // they are.
            foreach (var id in due)
                if (MockDatabaseQuestStage.Instance.FindByKey(id) == null) MockLogicQuestStage.OpenStage([], id.GetMaster());
            // Names every stage that is due, also those that had a row before, so asking again
            // gives the same stages.
            return new() { OpenedQuestStages = [.. due.Select(Stages.Get)] };
        }
    }
}

namespace Api.Quest.Battle.Start
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            var id = request.QuestStageId;
            // Comes before the start, which takes stamina, so that a wrong kind of item is found
            // while nothing has been paid.
            Payment.CheckKind(request.ConsumeItemList, ItemType.TensionUp);
            // A dungeon stage belongs to a run, which has its own checks; every other family goes
            // through Start below.
            var response = id.Type == QuestStageType.Dungeon
                ? Dungeons.Start(Dungeons.GetToPlay(request.EventId), id, request.UnitId)
                : Start(id, request.UnitId);
            (MockBattleCache.StageId, MockBattleCache.UnitId) = (id, request.UnitId);
            // The result works out the same limits again from the cached stage and unit, so what
            // the client is told here is what will be counted there.
            response.QuirkyCountLimits = Battles.QuirkLimitsOf(id, request.UnitId);
            // The items are taken only once the start has gone through: a stage that is refused
            // throws before this and costs none.
            response.UserItemList = [.. Payment.Take(request.ConsumeItemList).Select(UserItemConverter.Convert)];
            // Read after stamina and items have been taken, so the client sees what is left.
            response.UserStatus = MockLogicUserStatus.Get();
            // Counts every start, won or not, and becomes the PlayCount in Stages.Complete. The
            // daily limit counts victories instead, in Plays.Take.
            Counts.Add(CountKind.StagePlay, Stages.KeyOf(id), 1);
            Missions.Note(new(MissionConditionType.QuestPlayCount) { Stage = id });
            // One note for each kind of item, with the number used as its amount; a missing list
            // counts as empty.
            foreach (var item in request.ConsumeItemList ?? [])
                Missions.Note(new(MissionConditionType.UseTensionItem, item.Number) { Stage = id, ItemId = item.ItemMasterId });
            if (request.IsAutoBattle) Missions.Note(new(MissionConditionType.AutoBattleCount) { Stage = id });
            return response;
        }

        /// <summary>
        /// Begins a battle outside the dungeons. All checks stand before TakeStamina, so a refusal
        /// costs the player nothing.
        /// </summary>
        static Response Start(QuestStageId id, uint unitId)
        {
            var master = id.GetMaster();
            // A story boss is judged by whether it waits for the player, not by the opening
            // conditions that hold for other stages.
            if (master is EventQuestStageMaster boss && StoryBosses.IsBoss(boss)) StoryBosses.CheckWaits(boss);
            else Stages.CheckOpen(master);
            // The first test is needed because RemainOf gives 0 for a stage without a limit as
            // well, which would otherwise be refused. A hard stage won 3 times today with 1 play
            // bought has 3 + 1 - 3 = 1 left and may start.
            if (Plays.LimitOf(id) != 0 && Plays.RemainOf(id) == 0) throw Refusal.Because("本日の挑戦回数の上限に達しています");
            // Only battles are bound to the play term; an event's story stage passes here.
            if (master is EventQuestStageMaster ofEvent && master.HasBattle()) Events.CheckPlayTerm(ofEvent.EventId);
            Units.CheckLimits(master, unitId);
            var price = master.GetNeedStaminaWithCampaign();
            Player.TakeStamina(price);
            // Keeps the price for a surrender, which gives back all but one point (of 10 paid, 9),
            // and the time, by which Plays.Take decides whether a victory counts for today.
            Battles.Begin(price);

            var rules = Stages.RulesOf(master);
            var response = MockApi.Create(id);
            // Replaces what MockApi has put in, since the stage's own rules go first and the
            // mock's limit serves only where they say 0.
            response.TimeLimitSec = Stages.TimeLimitOf(master);
            response.QuirkyTotalCountLimit = rules.QuirkTotalLimit;
            response.EventStrongBossInfo = StrongBosses.Start(master, unitId);
            return response;
        }
    }
}

namespace Api.Quest.Battle.Result
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            // A client that never got its answer sends the result again and receives the same one,
            // with nothing granted twice. After a surrender no answer is kept, so the request goes
            // on to OpenStageOf and is refused.
            if (Battles.AnswerOf(request.LogBattleId) is { } answer) return answer;
            var id = Battles.OpenStageOf(request.LogBattleId);
            // Deeds and damage to a strong boss are noted before the outcome is looked at, so they
            // count in a defeat too.
            foreach (var king in request.KingActionResults ?? []) NoteDeeds(king, id);
            if (request.EventStrongBossStatusInfo != null)
                StrongBosses.Fight(id, request.EventStrongBossStatusInfo, request.ClearTimeSeconds, MockBattleCache.UnitId);
            // The dungeon is tested first because PlayDungeon deals with its own defeats.
            answer = id.Type == QuestStageType.Dungeon ? PlayDungeon(request, id)
                : request.IsWin ? Win(request, id)
                : new() { ResultQuestStage = Stages.Get(id), StageList = [], UserStatus = MockLogicUserStatus.Get() };
            // Comes last: if anything above throws, the battle is still open and its price still
            // recorded. Setting the price to 0 also keeps the next login from treating the battle
            // as abandoned.
            Battles.End(request.LogBattleId, answer);
            return answer;
        }

        /// <summary>A defeat changes nothing: the battle waits.</summary>
        static Response PlayDungeon(Request request, QuestStageId id)
        {
            if (!request.IsWin) return new() { UserStatus = MockLogicUserStatus.Get() };
            var run = Dungeons.Get(request.EventId); // what was begun in time counts
            // The run is checked before anything is drawn or granted, as the stage played has to
            // be the one that the run waits for.
            Dungeons.CheckWaits(run, id);
            var rules = DungeonQuestStageMaster.Get(id.Id);
            var quirks = QuirksOf(request, id, rules.QuirkyTotalCountLimit);
            var grant = new Grant();
            // Drawn from the run as it stands before Dungeons.Win moves it on, and put into an
            // array so that the quirks work on the same drops that are granted.
            RewardData[] drops = [.. Dungeons.DrawRewards(run)];
            foreach (var reward in drops) grant.Add(reward, RewardGetType.QuestDrop);
            foreach (var reward in quirks.AddTo(drops)) grant.Add(reward, RewardGetType.QuestRewardQuirkyEffectAdd);
            // The two zeros are the time limit and the quirk limit, which Train doesn't read.
            var kings = Train(request, id, new(rules.UserExp, rules.KingExp, rules.KingClosenessExp, 0, 0), quirks, hasBattle: rules.WaveNum != 0);
            var result = Dungeons.Win(run, request);
            return new()
            {
                KingList = kings, UserStatus = MockLogicUserStatus.Get(),
                QuestReward = grant.ToGroup(), EventQuestResultData = new() { DungeonResult = result },
            };
        }

        /// <summary>What a victory teaches the player and those who fought. Where the stage itself chooses the unit, its Kings learn nothing.</summary>
        static UserKing[] Train(Request request, QuestStageId id, StageRules rules, FiredQuirks quirks, bool hasBattle)
        {
            // The player learns even where no King does, as in a story or with a lent unit.
            Player.AddExp(rules.UserExp + quirks.ValueOf(QuirkyType.UserExpUp));
            // A stage without a fixed unit gives null, which doesn't match, and one whose unit may
            // be changed isn't lent in this sense either.
            var isLent = QuestFixedUnitMaster.GetOrDefault(id.Type, id.Id) is { CanChange: false };
            MockDataUserKing[] kings = hasBattle && !isLent ? [.. FightersOf(request, id)] : [];
            foreach (var king in kings)
                Kings.Train(king, rules.KingExp + quirks.ValueOf(QuirkyType.KingExpUp), rules.ClosenessExp + quirks.ValueOf(QuirkyType.KingClosenessExpUp));
            if (hasBattle) Missions.Note(new(MissionConditionType.QuestWinCount) { Stage = id });
            // Converted after the training, so that the client gets the new levels.
            return [.. kings.Select(UserKingConverter.Convert)];
        }

        /// <summary>
        /// Settles a victory outside the dungeons. The order matters: rewards look at the stage as
        /// it was before, while the stages in the response are read back from the database after
        /// the update.
        /// </summary>
        static Response Win(Request request, QuestStageId id)
        {
            var master = id.GetMaster();
            // A stage without a row gets one here, which is stored by the update below.
            var stage = MockDatabaseQuestStage.Instance.FindByKey(id) ?? new() { QuestType = id.Type, QuestId = id.Id, IsOpened = true };
            // Has to be read before IsCleared is set; first rewards, the ending story, the kept
            // unit and the shield hang on it.
            var isFirstWin = !stage.IsCleared;
            var quirks = QuirksOf(request, id, Stages.RulesOf(master).QuirkTotalLimit);
            var ofEvent = master as EventQuestStageMaster;
            // Goes before IsCleared is set, because Reward pays for the clear only while it is
            // false. It also marks the new stars on this row.
            var grant = Reward(request, master, stage, quirks);
            stage.IsCleared = true;
            MockDatabaseQuestStage.Instance.Update(stage);
            if (isFirstWin && master.AfterScenarioId != 0) MockLogicUserStatus.AddForcePlayScenario(master.AfterScenarioId); // until he has read it
            // Goes before the response is built, so that TimesRemain there already lacks this
            // play.
            Plays.Take(id);

            var rules = Stages.RulesOf(master);
            if (!isFirstWin && !master.HasBattle()) rules = rules with { UserExp = 0 }; // a story that is read again teaches nothing new
            var kings = Train(request, id, rules, quirks, master.HasBattle());
            if (isFirstWin && master.HasBattle()) Units.Keep(id, MockBattleCache.UnitId);
            // One note for each attribute in the unit: cards of two attributes give two notes,
            // however many cards share them.
            foreach (var attribute in AttributesOf(MockBattleCache.UnitId))
                Missions.Note(new(MissionConditionType.BattleAttribution) { Stage = id, Attribute = attribute });
            // All three in this one battle; stars gathered over several victories don't count
            // here.
            if (request.ClearStars is [true, true, true]) Missions.Note(new(MissionConditionType.QuestStarSimultaneousComplete) { Stage = id });
            // The stage list holds what this victory may have changed: stages that share their
            // daily plays, those opened just now, and for an event its own, which Stages.All
            // leaves out.
            return new()
            {
                KingList = kings,
                UserStatus = MockLogicUserStatus.Get(),
                UserShield = isFirstWin && master is RuinsQuestStageMaster ruins ? Shields.Raise(ruins.LimitEditShieldId) : null,
                QuestReward = grant.ToGroup(),
                IsFirstWin = isFirstWin,
                StageList =
                [
                    .. Plays.SharedWith(id).Union(Stages.OpenNext())
                        .Concat(ofEvent != null ? EventStages.OpenNext(ofEvent.EventId) : [])
                        .Select(Stages.Get),
                ],
                ResultQuestStage = Stages.Get(id),
                EventQuestResultData = ofEvent != null ? StoryBosses.Win(ofEvent) : null,
            };
        }

        /// <summary>
        /// Gathers everything that a victory pays. It changes the stars on the row but doesn't save
        /// them; Win does.
        /// </summary>
        static Grant Reward(Request request, IQuestStageMaster master, MockDataQuestStage stage, FiredQuirks quirks)
        {
            var grant = new Grant();
            if (!stage.IsCleared) grant.Add(master.GetClearRewards(), RewardGetType.QuestClear);
            // Each star is an index into the stage's conditions, and only stars won for the first
            // time pay.
            grant.Add(TakeStars(stage, request.ClearStars ?? []).Select(star => master.StarCondition.GetConditions()[star]), RewardGetType.QuestStar);
            // Drop is lazy and would throw the dice again each time it is run through. The array
            // fixes one draw, on which the quirk and card bonuses are both reckoned.
            RewardData[] drops = [.. Drop(master.GetDropRewards()).Select(static reward => reward.ToRewardData())];
            foreach (var reward in drops) grant.Add(reward, RewardGetType.QuestDrop);
            foreach (var reward in quirks.AddTo(drops)) grant.Add(reward, RewardGetType.QuestRewardQuirkyEffectAdd);
            if (master is not EventQuestStageMaster ofEvent) return grant;
            foreach (var reward in CardBonuses.Of(ofEvent.EventId, MockBattleCache.UnitId, drops)) grant.Add(reward, RewardGetType.EventCardBonusAdd);
            // The count has no period and serves as a mark: once it is 1, this stage's challenge
            // never pays again.
            if (request.IsChallengeClear && ofEvent.ChallengeCondition is { } challenge && Counts.Get(CountKind.Challenge, ofEvent.Id) == 0)
            {
                Counts.Set(CountKind.Challenge, ofEvent.Id, 1);
                grant.Add(challenge.ToRewardData(), RewardGetType.ChallengeReward);
            }
            return grant;
        }

        /// <summary>
        /// A quirk counts up to its own limit and to what is left of the total. With a total of 4,
        /// one that fired 5 times with limit 3 counts 3, and the next, fired twice with limit 2,
        /// counts 1.
        /// </summary>
        static FiredQuirks QuirksOf(Request request, QuestStageId id, uint totalLimit) =>
            new(request.KingActionResults, Battles.QuirkLimitsOf(id, MockBattleCache.UnitId), totalLimit);

        /// <summary>Those of the unit who took part. Whom the player put into one that the stage has lent only the battle itself knows.</summary>
        static IEnumerable<MockDataUserKing> FightersOf(Request request, QuestStageId id)
        {
            var unit = Battles.KingsOf(id, MockBattleCache.UnitId);
            // Without any results the whole unit counts as having fought.
            if (request.KingActionResults is not { Length: > 0 } results) return unit;
            var fighters = results.Select(static king => MockDatabaseUserKing.Instance.FindByKey(king.KingMasterId)).OfType<MockDataUserKing>();
            // In a free unit the client's word is taken, up to the size of a unit. Otherwise a
            // King who isn't in the unit is left out.
            return Battles.IsFreeUnit(id, MockBattleCache.UnitId) ? fighters.Take(EditUnitDataModel.MaxEditFrameNum) : fighters.Intersect(unit);
        }

        /// <summary>Those of the cards that fought, each once.</summary>
        static IEnumerable<BattleAttribute> AttributesOf(uint unitId) => (MockDatabaseUserUnit.Instance.FindByKey(unitId)?.Characters ?? [])
            .Select(static frame => CardMaster.GetOrDefault(frame.MainCardId)?.Attribute).OfType<BattleAttribute>().Distinct();

        /// <summary>The stars that the player hadn't won before.</summary>
        static int[] TakeStars(MockDataQuestStage stage, bool[] stars)
        {
            // Worked out in full before the flags below change, as it compares with the stars on
            // the row. If the first star was won earlier and the battle gives the first two, only
            // index 1 comes back. More than three entries are ignored, fewer are allowed.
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

        /// <summary>
        /// The dice give 0 to 99, so a rate of 30 falls on 0 to 29, 100 always and 0 never, unless
        /// the reward is fixed.
        /// </summary>
        static bool IsDrawn(bool isFixed, uint rate) => isFixed || Dice.Next(0, 100) < rate;

        /// <summary>
        /// Notes for the missions what one King did; lists that the client left out count as empty.
        /// </summary>
        static void NoteDeeds(KingActionResult king, QuestStageId stage)
        {
            Missions.Note(new(MissionConditionType.MaxDamage, king.MaxDamage) { Stage = stage, KingId = king.KingMasterId });
            // Each kind of enemy gets one note with its number: ids 7, 7, 9 give 2 for 7 and 1 for
            // 9.
            foreach (var enemies in (king.DefeatedEnemyIds ?? []).GroupBy(static id => id))
                Missions.Note(new(MissionConditionType.EnemyKillCount, (uint)enemies.Count())
                {
                    Stage = stage, KingId = king.KingMasterId, EnemyId = enemies.Key,
                });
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
        /// <summary>Whoever gives up twice has given up, and a battle that has ended stays as it is.</summary>
        protected override Response Answer(Request request)
        {
            // Battles.GiveUp pays back the recorded price without comparing the id. Without this
            // test an old id would end the current battle's claim to its price, and a late
            // surrender would wipe out the answer kept for a result.
            if (Battles.IsOpen(request.LogBattleId)) Battles.GiveUp(request.LogBattleId);
            return new();
        }
    }
}

namespace Api.Quest.Battle.Continue
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            // Called only for its refusal: a battle that has ended throws here, before a recovery
            // is bought.
            Battles.OpenStageOf(request.LogBattleId);
            // The purchase is written first and so runs first; the currency shows what is left
            // after it.
            return new()
            {
                RecoveryCount = Recoveries.Buy(Recoveries.Get(request.RecoveryMasterId, RecoveryCategory.Continue), 1),
                UserCurrency = MockLogicUserStatus.GetUserCurrency(),
            };
        }
    }
}

namespace Api.Quest.MockBattle.Start
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        /// <summary>
        /// A trial takes no stamina, begins nothing in Battles and notes no missions, and it only
        /// looks at a strong boss where a real battle starts one.
        /// </summary>
        protected override Response Answer(Request request) =>
            new()
            {
                Waves = Battle.Start.MockApi.MakeWaves(request.QuestStageId),
                TimeLimitSec = Stages.TimeLimitOf(request.QuestStageId.GetMaster()),
                EventStrongBossInfo = StrongBosses.Look(request.QuestStageId.GetMaster()),
            };
    }
}
