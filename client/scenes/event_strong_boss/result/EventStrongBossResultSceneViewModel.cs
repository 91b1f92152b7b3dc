/*
 * Turns the load model of a strong boss result into what the sheets and buttons show. The
 * constructor looks up the masters for event, boss and rewards, and works out which rewards this
 * challenge has just reached. Points, win and the completion popup are computed from the stored
 * scores, boss HP and rewards whenever they are read. The ranking request travels the other way,
 * through OnRankingPopup, which the presenter listens to and which Dispose ends.
 */
namespace Kelm.Scene.EventStrongBossResult;

/// <summary>What a challenge of the strong boss has brought, as its screen shows it.</summary>
public sealed class EventStrongBossResultSceneViewModel : IDisposable
{
    public EventStrongBossResultSceneViewModel(EventStrongBossResultLoadModel model)
    {
        // Has to be set first, because CumulativePoint and GainPoint below read from it.
        Scores = model.StrongBossResultData;
        EventMaster = EventMaster.Get(model.EventId);
        ScoreEventResourceMaster = EventResourceMaster.Get(StrongBossEventMaster.Get(model.EventId).ScoreEventResourceId);
        EventQuestGroupType = model.EventQuestGroupType;
        Rank = model.RankingInfo?.Rank ?? 0;
        (IsContinue, IsSimulation) = (model.IsContinue, model.IsSimulation);

        var boss = model.StrongBossInfo;
        EnemyMaster = EnemyMaster.Get(boss.BossBattleEnemyData.EnemyId);
        BossRemainHp = boss.BossStatusInfo.BossRemainHp;
        // Uses the level data nearest to the boss's level. It is 0 if none is found, so a share of
        // the remaining HP can't be computed without checking it.
        BossMaxHp = EnemyLevelMaster.PickNearestData(EnemyMaster, boss.BossBattleEnemyData.Level)?.MaxHp ?? 0;

        NextRewardMaster = EventRewardMaster.GetOrDefaultNextReward(model.EventId, CumulativePoint);
        LastRewardMaster = EventRewardMaster.GetOrDefaultLastReward(model.EventId);
        // The event points as they stood before this challenge. With 1500 now and 300 gained, that
        // is 1200.
        var before = CumulativePoint - GainPoint;
        // Takes the rewards whose need lies above the old points and up to the new ones. Going
        // from 1200 to 1500, a reward at 1200 was reached earlier and is left out, while one at
        // 1500 is included. An unsettled challenge has 0 for both bounds, so the list is empty.
        EventRewardList =
        [
            .. EventRewardMaster.Table.FindByEventId(model.EventId)
                .Where(reward => reward.NeedResourceNum > before && reward.NeedResourceNum <= CumulativePoint)
                .Select(static reward => new RewardResult { Reward = reward.ToRewardData(), RewardGetType = RewardGetType.EventReward }),
        ];
        HasBattleReport = model.BattleReport != null;
        // Needs a beaten boss and a known unit, with 0 counting as none. IsWin reads BossRemainHp,
        // so this must stay below its assignment.
        ShowSaveUnitButton = IsWin && model.BeforeData is { UnitId: not 0 };
    }

    EventStrongBossResultData Scores { get; }
    public uint ClearScore => Scores.ClearScore;
    public uint TimeScore => Scores.TimeScore;
    public uint HpScore => Scores.HpScore;
    /// <summary>
    /// What this challenge alone has brought; CumulativePoint already contains it.
    /// </summary>
    public uint GainPoint => ClearScore + TimeScore + HpScore;

    /// <summary>The best score before.</summary>
    public uint BestPoint => Scores.PreHighScore;

    /// <summary>All points of the event, these included.</summary>
    public uint CumulativePoint => Scores.CumulativePoint;
    public uint PlayTimeSeconds => Scores.PlayTimeSeconds;

    /// <summary>0 without a place in the ranking.</summary>
    public uint Rank { get; }
    public EventMaster EventMaster { get; }
    public EventResourceMaster ScoreEventResourceMaster { get; }
    public EventQuestGroupType EventQuestGroupType { get; }

    /// <summary>None when all are reached.</summary>
    public EventRewardMaster? NextRewardMaster { get; }
    public EventRewardMaster? LastRewardMaster { get; }

    /// <summary>What the points have brought.</summary>
    public IReadOnlyList<RewardResult> EventRewardList { get; }
    /// <summary>
    /// True just for the challenge that reaches the last reward. Later ones find nothing new in the
    /// list and don't repeat the popup.
    /// </summary>
    public bool ShowRewardCompletePopup => EventRewardList.Count > 0 && NextRewardMaster == null;

    public EnemyMaster EnemyMaster { get; }
    public uint BossRemainHp { get; }
    public uint BossMaxHp { get; }
    /// <summary>
    /// Judged by the boss's remaining HP and not by the flags.
    /// </summary>
    public bool IsWin => BossRemainHp == 0;

    /// <summary>The boss has survived a real battle.</summary>
    public bool IsContinue { get; }
    public bool IsSimulation { get; }
    public bool HasBattleReport { get; }
    public bool ShowSaveUnitButton { get; }

    /// <summary>The player wants to see the ranking.</summary>
    public Subject<Unit> OnRankingPopup { get; } = new();

    public void Dispose() => OnRankingPopup.Dispose();
}
