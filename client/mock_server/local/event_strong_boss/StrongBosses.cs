using Kelm.Core.Utils;
using MockServer.Database;
using MockServer.Logic;

namespace MockServer.Local;

/// <summary>
/// A strong boss is fought in several battles, each time by other Kings, until it falls or its time is up. Then the challenge is
/// settled and brings points.
/// </summary>
static class StrongBosses
{
    public static StrongBossRow Get(uint eventId)
    {
        var boss = StrongBossTable.Instance.FindByKey(eventId) ?? new() { EventId = eventId };
        TurnMonth(boss);
        if (boss.Challenge is not { } challenge) return boss;
        var end = Terms.Limit(challenge.EndAt, boss.Master.ChallengeMinute);
        if (end == challenge.EndAt) return boss;
        challenge.EndAt = end;
        StrongBossTable.Instance.Update(boss);
        return boss;
    }

    /// <summary>
    /// Everybody begins anew each month. What the last one has brought is in the present box, whenever the player comes back. A month that
    /// ended too early, by a clock that was wrong, goes on.
    /// </summary>
    static void TurnMonth(StrongBossRow boss)
    {
        if (EventMaster.GetOrDefault(boss.EventId) is not { } ofEvent || !ofEvent.IsPlayTerm()) return; // the last month is counted for all to see
        var start = TimeUtility.ToUnixTime(Counts.StartOf(Period.Month));
        var present = Array.Find(boss.OtherMonths, static month => Counts.IsNow(month.ScoredAt, Period.Month));
        var isTurned = boss.HighScore == 0 ? present != null : !Counts.IsNow(boss.ScoredAt, Period.Month);
        if (isTurned)
        {
            var last = new MonthScore { HighScore = boss.HighScore, ScoredAt = boss.ScoredAt, PaidRank = boss.PaidRank };
            boss.OtherMonths = [.. boss.OtherMonths.Append(last).Where(month => month != present && month.HighScore != 0)];
            present ??= new();
            (boss.HighScore, boss.ScoredAt, boss.PaidRank) = (present.HighScore, present.ScoredAt, present.PaidRank);
        }
        var unpaid = Array.FindAll(boss.OtherMonths, month => month.ScoredAt < start && month.PaidRank != Rivals.RankOf(month.HighScore));
        if (!isTurned && unpaid.Length == 0) return;
        foreach (var month in unpaid)
            PayRank(boss.EventId, month, $"「{ofEvent.Title}」前回のランキング、{Rivals.RankOf(month.HighScore):#,##0}位の報酬です");
        StrongBossTable.Instance.Update(boss);
    }

    /// <summary>All that the rank brings, less what the month has brought before, when a clock ran ahead.</summary>
    public static RewardData[] PayRank(uint eventId, MonthScore month, string message)
    {
        var had = RewardsOf(eventId, month.PaidRank).ToLookup(static reward => (reward.RewardType, reward.RewardId), static reward => reward.RewardNum);
        month.PaidRank = Rivals.RankOf(month.HighScore);
        RewardData[] rewards = [.. RewardsOf(eventId, month.PaidRank)];
        foreach (var reward in rewards)
            reward.RewardNum -= Math.Min(reward.RewardNum, had[(reward.RewardType, reward.RewardId)].Total(static number => number));
        rewards = Array.FindAll(rewards, static reward => reward.RewardNum != 0);
        foreach (var reward in rewards) Presents.Put(reward, message);
        return rewards;
    }

    static IEnumerable<RewardData> RewardsOf(uint eventId, uint rank) => EventRankingRewardMaster.Table.FindByEventId(eventId)
        .Where(reward => reward.TopRank <= rank && rank <= reward.BottomRank).Select(static reward => reward.ToRewardData());

    public static EventResourceRow ScoreOf(StrongBossRow boss) => EventResources.Get(boss.Master.ScoreEventResourceId);

    public static uint RemainOf(StrongBossRow boss) => Counts.Remain(boss.Master.BossChallengeCountPerDay, CountKind.BossChallenge, boss.EventId, Period.Day);

    public static EventRankingInfo RankingOf(StrongBossRow boss) => new()
    {
        Score = boss.HighScore,
        Rank = Rivals.RankOf(boss.HighScore),
        IsRankingConfirmed = EventMaster.GetOrDefault(boss.EventId)?.PlayEndAt.AddDays(1) < TimeUtility.Now,
        IsRankingRewardReceived = boss.IsRankingRewardReceived,
    };

    /// <summary>Begins a challenge or goes on with it. One that has ended must be settled first. Null for every other stage.</summary>
    public static EventStrongBossInfo? Start(IQuestStageMaster stage, uint unitId)
    {
        if (Look(stage) is not { } challenge) return null;
        var boss = Get(((EventQuestStageMaster)stage).EventId);
        if (boss.Challenge is { } running && (running != challenge || running.BossStatusInfo.BossRemainHp == 0))
            throw Refusal.Because("まえの挑戦の結果を、さきに確認してください");
        if (challenge == boss.Challenge)
        {
            Units.CheckAbsent(Kings.OfCards(challenge.UsedCardMasterIds).Select(static king => king.KingMasterId), unitId);
            return challenge;
        }
        if (RemainOf(boss) == 0) throw Refusal.Because("本日の挑戦回数の上限に達しています");
        boss.Challenge = challenge;
        Counts.Add(CountKind.BossChallenge, boss.EventId, 1, Period.Day);
        Missions.Note(new(MissionConditionType.StrongBossChallenge) { EventId = boss.EventId });
        StrongBossTable.Instance.Update(boss);
        return challenge;
    }

    /// <summary>The boss as he stands: hurt in a challenge that is running, else fresh. Nothing is counted or kept. Null for every other stage.</summary>
    public static EventStrongBossInfo? Look(IQuestStageMaster stage)
    {
        if (stage is not EventQuestStageMaster { EventMaster.EventType: EventType.StrongBoss } ofEvent || !stage.HasBattle()) return null;
        var boss = Get(ofEvent.EventId);
        if (boss.Challenge is { } running && running.BossQuestStageId == ofEvent.Id && TimeUtility.UnixTimeNow < running.EndAt) return running;
        var (enemy, level) = ofEvent.GetBossInfo();
        var data = Api.Quest.Battle.Start.MockApi.MakeEnemyData(enemy.EnemyId, level);
        return new()
        {
            BossQuestStageId = ofEvent.Id,
            BossBattleEnemyData = data,
            BossStatusInfo = new() { BossRemainHp = data.BattleParameter.MaxHp },
            EndAt = TimeUtility.UnixTimeNow + boss.Master.ChallengeMinute * 60,
            UsedCardMasterIds = [],
        };
    }

    /// <summary>How a battle has left him. Nobody meets him elsewhere.</summary>
    public static void Fight(QuestStageId stage, EventStrongBossStatusInfo status, uint seconds, uint unitId)
    {
        if (stage.Type != QuestStageType.Event || Look(stage.GetMaster()) == null) throw Refusal.Because(Refusal.OtherState);
        var boss = Get(EventQuestStageMaster.Get(stage.Id).EventId);
        if (boss.Challenge is not { } challenge || challenge.BossQuestStageId != stage.Id) return; // it has been settled meanwhile
        challenge.BossStatusInfo = status;
        challenge.PlayTimeSeconds = challenge.PlayTimeSeconds.Plus(seconds);
        var fighters = MockDatabaseUserUnit.Instance.FindByKey(unitId)?.Characters.Select(static frame => frame.MainCardId).Where(static id => id != 0);
        challenge.UsedCardMasterIds = [.. challenge.UsedCardMasterIds.Union(fighters ?? [])];
        StrongBossTable.Instance.Update(boss);
    }

    /// <summary>Points for the victory, for its haste, and for the damage done.</summary>
    public static (uint Clear, uint Time, uint Hp) Score(StrongBossRow boss)
    {
        var (rules, challenge) = (boss.Master, boss.Challenge!);
        var rate = EventQuestStageMaster.Get(challenge.BossQuestStageId).EventQuestGroupType switch
        {
            EventQuestGroupType.QuestHard => rules.HardScoreRate,
            EventQuestGroupType.QuestExtra => rules.ExtraScoreRate,
            _ => rules.NormalScoreRate,
        };
        var isCleared = challenge.BossStatusInfo.BossRemainHp == 0;
        var damage = 1 - challenge.BossStatusInfo.BossRemainHp / (double)Math.Max(1, challenge.BossBattleEnemyData.BattleParameter.MaxHp);
        var secondsLeft = rules.TimeScoreMaxPlaySeconds - Math.Min(rules.TimeScoreMaxPlaySeconds, challenge.PlayTimeSeconds);
        var (clear, time) = isCleared ? (rules.ClearScoreBase * rate, secondsLeft * rules.TimeScoreDifficultyBase) : (0, 0);
        return (clear, time, (uint)(rules.HpScoreBase * rate * damage));
    }
}
