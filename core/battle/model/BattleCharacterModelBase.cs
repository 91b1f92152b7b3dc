using System.Diagnostics.CodeAnalysis;
using Kelm.DataModel.EditUnit;

namespace Kelm.Scene.Battle.Model;

public sealed class BattleInterruptActionModel
{
    /// <summary>Called when the death of the character is about to be shown. A recovery lets it live on.</summary>
    public Func<Task<BattleRecoverData?>>? OnDeadAsync { get; set; }
}

/// <summary>A character of the battle: its status, and the queue of what it is going to do.</summary>
public abstract class BattleCharacterModelBase : IBattleCharacterModel, IDisposable
{
    protected readonly BattleProvider Provider = Internal.Provider;
    readonly IEditUnitBuff[] _buffList;
    readonly List<BattleTriggerModel> _triggerModels = [];
    readonly List<ActionPlan> _actionPlans = [];
    float _actionWaitingTime;
    CancellationTokenSource? _cancellationTokenSource;
    Action? _onNextAction;
    bool _isActionPlaying;

    protected BattleCharacterModelBase(uint level, IBattleParameter parameter, BattleAttribute attribute, BattleTeam team, Tension initTension,
        IEditUnitBuff[]? buffList)
    {
        BattleCharaId = ++Provider.CharaCount;
        Level = level;
        Team = team;
        Status = new(this, parameter, attribute, initTension, Provider);
        _buffList = buffList ?? [];
    }

    protected delegate Task DoTriggerSkillDelegate(ITriggerSkillRefMaster refMaster, Action? callback, CancellationToken token);

    /// <param name="ActionOrder">Over all characters of the battle; negative for an interrupt. The smallest comes first.</param>
    readonly record struct ActionPlan(IBattleCharacterModel.ActionDelegate Func, int ActionOrder, bool CancelPreAction);

    public int BattleCharaId { get; }
    public uint Level { get; }
    public BattleAttribute Attribute => Status.Attribute.Value;
    public abstract BattleCalcType CalcType { get; }
    public abstract BattleCharacterType CharacterType { get; }
    public BattleTeam Team { get; }
    public IBattleCharacterViewModel? ViewModel { get; private set; }
    public BattleCharacterStatusModel Status { get; }
    public BattleInterruptActionModel Interrupt { get; } = new();
    public BattleValueCounter Counter { get; } = new();
    public abstract string DebugInfo { get; }

    public BattleActionType LastActionType { get; protected set; }
    /// <summary>When the last action started, on the battle clock.</summary>
    public int LastActionTimeMs { get; private set; }
    public int StartedActionCount { get; private set; }
    /// <summary>Prepared results that still wait to be applied to this character.</summary>
    public int EvaluatingCounter { get; set; }

    public abstract BattleAttributeRelation GetAttributeRelation(BattleAttribute attackAttribute);
    protected abstract Task DoAutoActionAsync(CancellationToken token);

    public virtual void OnKill(BattleCharacterModelBase target) { }
    public virtual void OnTookDamage(BattleDamageData damageData) { }
    public virtual void OnHitDamage(BattleDamageData damageData) { }
    /// <summary>This character has healed somebody.</summary>
    public virtual void OnRecovered(BattleRecoverData recoverData) { }

    public void InjectViewModel(IBattleCharacterViewModel viewModel) => ViewModel = viewModel;

    /// <summary>Lets time pass. A full wait queues the next automatic action.</summary>
    public void Update(float deltaTime)
    {
        if (!Status.Freeze.Value) _actionWaitingTime += deltaTime;
        var wait = BattleCalculator.ActionWaitTime(this);
        if (_actionWaitingTime <= wait) return;
        _actionWaitingTime -= wait;
        AddActionPlan(DoAutoActionAsync, interrupt: false, cancelPreAction: false);
    }

    /// <summary>The first automatic action comes after this many seconds.</summary>
    public void SetFirstWaitTime(float wt) => _actionWaitingTime = BattleCalculator.ActionWaitTime(this) - wt;

    public void AddActionPlan(IBattleCharacterModel.ActionDelegate actionFunc, bool interrupt, bool cancelPreAction)
    {
        var order = ++Provider.LastActionOrder;
        if (interrupt) _actionPlans.Insert(0, new(actionFunc, -order, cancelPreAction));
        else _actionPlans.Add(new(actionFunc, order, cancelPreAction));
    }

    public void AddOnNextAction(Action action) => _onNextAction += action;
    public bool IsActionPlaying() => _isActionPlaying;
    public bool IsEvaluating() => EvaluatingCounter > 0;

    /// <summary>The order of the plan that could start now; the greatest int when there is none.</summary>
    public int GetNextActionOrder()
    {
        if (_actionPlans.Count == 0 || Status.IsDead || _isActionPlaying && !_actionPlans.Exists(static plan => plan.CancelPreAction)) return int.MaxValue;
        return _actionPlans[0].ActionOrder;
    }

    /// <summary>Starts the first plan and doesn't wait for it. What the character was doing ends.</summary>
    public void StartNextAction()
    {
        if (_actionPlans.Count == 0) return;
        var plan = _actionPlans[0];
        _actionPlans.RemoveAt(0);
        StopCurrentAction();

        StartedActionCount++;
        LastActionTimeMs = (int)(Provider.BattleTime.Value * 1000);
        var onNextAction = _onNextAction;
        _onNextAction = null;
        onNextAction?.Invoke();

        _cancellationTokenSource = new();
        StartActionAsync(plan.Func, _cancellationTokenSource.Token).Forget();
    }

    public void StopCurrentAction()
    {
        var source = _cancellationTokenSource;
        _cancellationTokenSource = null;
        source?.Cancel();
        source?.Dispose();
    }

    async Task StartActionAsync(IBattleCharacterModel.ActionDelegate func, CancellationToken token)
    {
        var number = StartedActionCount;
        _isActionPlaying = true;
        // Never disposed: what the action leaves running must still hear of the end of the battle.
        var linked = CancellationTokenSource.CreateLinkedTokenSource(token, Provider.ProgressManager.CancellationToken);
        try
        {
            await func(linked.Token);
        }
        catch (OperationCanceledException) { }
        catch (Exception e)
        {
            Log.Exception(e);
        }
        finally
        {
            // A cancelled action may end after the next one has started.
            if (number == StartedActionCount) _isActionPlaying = false;
        }
    }

    public bool IsEnableUseSkill([NotNullWhen(true)] IBattleCharacterSkill? skill) =>
        skill != null && (skill.ActionType == BattleActionType.ExtraImmediate || !Status.IsDead && !Status.Freeze.Value);

    public void AddExtraSkillPlan(IBattleCharacterSkill master) =>
        AddActionPlan(token => DoExtraSkillAsync(master, token), interrupt: true, cancelPreAction: false);

    async Task DoExtraSkillAsync(IBattleCharacterSkill skill, CancellationToken token)
    {
        using var awake = Status.Freeze.TempRelease();
        if (!IsEnableUseSkill(skill)) return;
        using var result = Provider.ActionCalculator.CreateActionResult(this, skill, BattleConstants.DefaultExtraSkillLevel, null);
        if (result != null) await AnimationAsync(result, token);
    }

    /// <summary>
    /// Plays what a skill did; some skills have nothing to play. Whoever asked for the result disposes it: what was not played takes
    /// effect then.
    /// </summary>
    protected Task AnimationAsync(BattleCharacterSkillResult result, CancellationToken token) =>
        BattleCharacterAnimationType.Get(result) is { } type ? AnimationAsync(type, result, token) : Task.CompletedTask;

    protected Task AnimationAsync<T>(BattleCharacterAnimationType.Define<T> type, T data, CancellationToken token) =>
        (ViewModel ?? throw new InvalidOperationException($"Nobody shows {DebugInfo}.")).AnimationAsync(type, data, token);

    /// <summary>The actions of a pattern are gone through once, and then again and again from the start of its loop.</summary>
    protected static uint GetPatternAction(uint[] actionIds, uint loopStartIndex, int count) =>
        actionIds[count < loopStartIndex ? count : loopStartIndex + (count - loopStartIndex) % (actionIds.Length - loopStartIndex)];

    /// <summary>The first trigger of the type.</summary>
    public BattleTriggerModel? GetTriggerModel(TriggerSkillType type) => _triggerModels.Find(trigger => trigger.Type == type);

    /// <summary>A trigger whose skill the character uses as its next action.</summary>
    protected void SetupTriggerSkill(ITriggerSkillRefMaster refMaster, DoTriggerSkillDelegate asyncAction) =>
        AddTrigger(refMaster.TriggerSkillType, refMaster.Skill, consumer => AddActionPlan(async token =>
        {
            using (consumer) await asyncAction(refMaster, consumer.Consume, token);
        }, interrupt: true, cancelPreAction: false));

    /// <summary>A trigger whose skill takes effect at once.</summary>
    protected void SetupExtraTriggerSkill(ITriggerSkillMaster? triggerSkillMaster)
    {
        if (triggerSkillMaster == null) return;
        AddTrigger(TriggerSkillType.None, triggerSkillMaster, consumer =>
        {
            using (consumer)
            {
                BattleActionResultCalculator.ExecuteExtraSkill(Provider, this, triggerSkillMaster.BattleCharacterSkill);
                consumer.Consume();
            }
        });
    }

    void AddTrigger(TriggerSkillType type, ITriggerSkillMaster master, Action<BattleTriggerModel.Consumer> onMeetConditions)
    {
        var trigger = new BattleTriggerModel(this, type, master);
        _triggerModels.Add(trigger);
        trigger.OnMeetConditions.Subscribe(onMeetConditions).AddTo(Provider.Disposable);
    }

    protected void SetupConditionalState(IBattleConditionalState? master)
    {
        if (master != null) new BattleConditionalStateModel(this, master).AddTo(Provider.Disposable);
    }

    protected void SetupBuffTriggerSkill(IBattleCharacterMaster master)
    {
        foreach (var buff in _buffList) SetupExtraTriggerSkill(buff.GetTriggerSkill(master));
    }

    protected void SetupBuffConditionalState(IBattleCharacterMaster master)
    {
        foreach (var buff in _buffList) SetupConditionalState(buff.GetConditionalState(master));
    }

    public void Dispose()
    {
        _cancellationTokenSource?.Dispose();
        _cancellationTokenSource = null;
    }
}
