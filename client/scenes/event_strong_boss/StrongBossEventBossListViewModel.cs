using Kelm.Core.Utils;
using Kelm.Scene.Event;
using Kelm.Scene.QuestSelect.ViewModel;
using Kelm.UIParts.Enemy;
using Kelm.Utility.Calculate;
using Vintrel.Extensions;

namespace Kelm.Scene.StrongBossEvent.ViewModel;

/// <summary>The boss on each difficulty. A challenge ties the player to one of them.</summary>
public sealed class StrongBossEventBossListViewModel : IDisposable
{
    readonly ReactiveValue<bool> _isChallenging = new();
    readonly ReactiveValue<StrongBossEventBossViewModel> _selectingBoss;
    readonly ReplaySubject<Unit> _onChallengeCountRecoverTime = new();
    readonly DueDateTimer? _challengeCountRecoverDateTimer;

    /// <param name="battles">One stage for each difficulty, in any order.</param>
    /// <param name="bossInfo">The challenge that the server knows, if any.</param>
    public StrongBossEventBossListViewModel(EventMaster eventMaster, StrongBossEventMaster rules, ObservableEventOpenStatus status,
        IEnumerable<QuestStageData> battles, EventStrongBossInfo? bossInfo, uint remainChallengeCount)
    {
        (EventMaster, EventOpenStatus) = (eventMaster, status);
        BossChallengeCount = (rules.BossChallengeCountPerDay, remainChallengeCount);
        BossViewModelList =
        [
            .. battles.Select(static stage => (Stage: stage, Master: EventQuestStageMaster.Get(stage.QuestStageId.Id)))
                .OrderBy(static battle => battle.Master.EventQuestGroupType)
                .Select(battle => new StrongBossEventBossViewModel(
                    battle.Master, battle.Stage, bossInfo?.BossQuestStageId == battle.Master.Id ? bossInfo : null)),
        ];
        foreach (var boss in BossViewModelList)
            boss.IsChallenging.Subscribe(_ => _isChallenging.Set(BossViewModelList.Any(static other => other.IsChallenging.Value)));
        var remembered = (int)EventSaveData.Instance.GetLastPlayedBossDifficulty(eventMaster.Id);
        _selectingBoss = new(BossViewModelList.FirstOrDefault(static boss => boss.IsChallenging.Value)
            ?? BossViewModelList.ElementAtOrDefault(remembered) ?? BossViewModelList[0]);

        var midnight = TimeUtility.Now.Date.AddDays(1);
        if (status.Value != EventOpenStatusType.Playable || midnight >= eventMaster.PlayEndAt) return;
        _challengeCountRecoverDateTimer = new(midnight);
        _challengeCountRecoverDateTimer.OnComplete.Take(1).Subscribe(_onChallengeCountRecoverTime.OnNext);
    }

    public EventMaster EventMaster { get; }
    public ObservableEventOpenStatus EventOpenStatus { get; }

    /// <summary>The easiest first.</summary>
    public IReadOnlyList<StrongBossEventBossViewModel> BossViewModelList { get; }
    public ReadOnlyReactiveValue<bool> IsChallenging => _isChallenging;
    public ReadOnlyReactiveValue<StrongBossEventBossViewModel> SelectingBoss => _selectingBoss;

    /// <summary>All bosses share it.</summary>
    public (uint PerDay, uint Remain) BossChallengeCount { get; }

    /// <summary>A challenge is over, and the player hasn't seen what it has brought.</summary>
    public bool IsNeedShowBossResult => BossViewModelList.Any(static boss => boss.IsNeedShowBossResult);

    public Subject<Unit> OnBossChallenge { get; } = new();
    public Subject<Unit> OnBossGiveUpConfirmPopup { get; } = new();
    public Subject<Unit> OnBossDetail { get; } = new();

    /// <summary>Midnight has passed. Whoever listens later is told too.</summary>
    public Observable<Unit> OnChallengeCountRecoverTime => _onChallengeCountRecoverTime;

    /// <summary>To the next or the last difficulty, unless a challenge is running. It is remembered.</summary>
    public bool TryChangeDifficulty(int addIndex)
    {
        if (_isChallenging.Value) return false;
        var index = MathUtility.Repeat(BossViewModelList.FirstIndexOf(boss => boss == _selectingBoss.Value) + addIndex, BossViewModelList.Count);
        _selectingBoss.Set(BossViewModelList[index]);
        EventSaveData.Instance.SetLastPlayedBossDifficulty(EventMaster.Id, (uint)index);
        EventSaveData.Instance.Save();
        return true;
    }

    /// <summary>The challenge is settled.</summary>
    public void OnBossResultDisplayed()
    {
        foreach (var boss in BossViewModelList) boss.ClearBossInfo();
    }

    /// <summary>When the clock is set, another day begins without a midnight.</summary>
    public void OnNewDay()
    {
        if (_challengeCountRecoverDateTimer != null) _onChallengeCountRecoverTime.OnNext(Unit.Default);
    }

    public void Dispose()
    {
        _isChallenging.Dispose();
        _selectingBoss.Dispose();
        OnBossChallenge.Dispose();
        OnBossGiveUpConfirmPopup.Dispose();
        OnBossDetail.Dispose();
        _challengeCountRecoverDateTimer?.Dispose();
        _onChallengeCountRecoverTime.Dispose();
        foreach (var boss in BossViewModelList) boss.Dispose();
    }
}

/// <summary>The boss on one difficulty, and the challenge that may be running against him.</summary>
public sealed class StrongBossEventBossViewModel : IDisposable
{
    readonly ReactiveValue<bool> _isChallenging = new();
    readonly ReactiveValue<long> _remainChallengeTimeSeconds = new();
    readonly DueDateTimer? _challengeTimer;

    /// <param name="bossInfo">Only with a challenge of this boss.</param>
    public StrongBossEventBossViewModel(EventQuestStageMaster stageMaster, QuestStageData stageData, EventStrongBossInfo? bossInfo)
    {
        StageMaster = stageMaster;
        StageListItemViewModel = new(stageMaster, stageData);
        BossEnemyData = Array.Find(StageListItemViewModel.Enemies, static enemy => enemy.IsBoss)!;
        BossInfo = bossInfo;
        if (bossInfo == null || TimeUtility.UnixTimeNow >= bossInfo.EndAt) return;
        _isChallenging.Set(true);
        _challengeTimer = new(bossInfo.EndAt);
        _challengeTimer.RemainSeconds.Subscribe(_remainChallengeTimeSeconds.Set);
        _challengeTimer.OnComplete.Take(1).Subscribe(_ => OnBossDisappear());
    }

    public EventQuestStageMaster StageMaster { get; }
    public QuestSelectStageListItemViewModel StageListItemViewModel { get; }
    public EnemyData BossEnemyData { get; }

    /// <summary>The challenge that is running or waits for its result.</summary>
    public EventStrongBossInfo? BossInfo { get; private set; }
    public ReadOnlyReactiveValue<bool> IsChallenging => _isChallenging;
    public ReadOnlyReactiveValue<long> RemainChallengeTimeSeconds => _remainChallengeTimeSeconds;

    /// <summary>His time is up, or he is beaten.</summary>
    public bool IsNeedShowBossResult => BossInfo != null && (TimeUtility.UnixTimeNow >= BossInfo.EndAt || BossInfo.BossStatusInfo is { BossRemainHp: 0 });

    /// <summary>What is left of him, from 0 to 1.</summary>
    public float HpRate => BossInfo is { BossStatusInfo: { } status, BossBattleEnemyData.BattleParameter.MaxHp: > 0 and var max }
        ? Math.Min((float)status.BossRemainHp / max, 1) : 0;

    /// <summary>He has no more time for the player.</summary>
    public void OnBossDisappear()
    {
        _remainChallengeTimeSeconds.Set(0);
        _challengeTimer?.Dispose();
        _isChallenging.Set(false);
    }

    public void ClearBossInfo()
    {
        OnBossDisappear();
        BossInfo = null;
    }

    public void Dispose()
    {
        _isChallenging.Dispose();
        _challengeTimer?.Dispose();
        _remainChallengeTimeSeconds.Dispose();
    }
}
