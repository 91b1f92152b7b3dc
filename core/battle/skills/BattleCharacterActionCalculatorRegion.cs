/*
 * Evaluates one use of a skill: it lists the living characters, runs the steps in order, and
 * gathers prepared effects per target into groups. A step at level 0 opens a group, and steps
 * above it add to that group and choose among earlier targets. Lists, flags and caches are fields
 * reused from use to use, so an instance can handle only one evaluation at a time.
 * CreateActionResult wraps the calculation, turns a failure into null and empties the workspace
 * either way.
 */
namespace Kelm.Scene.Battle.Model;

/// <summary>The workspace of one evaluation. A character's place in the target table stands for it.</summary>
public sealed partial class BattleCharacterActionCalculatorRegion(IBattleCharacterListGetter battleDataGetter)
{
    const int MaxCharacterNum = 30;
    /// <summary>
    /// Since a step at level h writes list h + 1, steps may use levels 0 to 3.
    /// </summary>
    const int MaxHierarchy = 5;
    /// <summary>
    /// Flag ids index the array directly, so they must lie between 0 and 4.
    /// </summary>
    const int MaxFlagId = 5;

    readonly BattleCharacterModelBase?[] _targetTable = new BattleCharacterModelBase?[MaxCharacterNum];
    /// <summary>
    /// What the open group does to each character, by table index; null for those it has not
    /// affected.
    /// </summary>
    readonly BattleActionResultPerTarget?[] _actionResultCache = new BattleActionResultPerTarget?[MaxCharacterNum];
    /// <summary>List 0 holds everybody alive, list h + 1 the targets of the latest step at level h.</summary>
    readonly List<int>[] _refTable = MakeLevels(static () => new List<int>(MaxCharacterNum));
    /// <summary>
    /// Who was targeted at each level during the current run of steps at that level.
    /// </summary>
    readonly bool[][] _hierarchyUsed = MakeLevels(static () => new bool[MaxCharacterNum]);
    /// <summary>
    /// Who was targeted by any step of this use so far.
    /// </summary>
    readonly bool[] _alreadyTargets = new bool[MaxCharacterNum];
    readonly bool[] _flags = new bool[MaxFlagId];
    /// <summary>
    /// All evaluators of this use, kept across groups so that a failure can discard them together.
    /// </summary>
    readonly List<BattleActionResultDataEvaluator> _evaluators = [];

    BattleCharacterModelBase _currentOwner = null!;
    BattleActionResult? _currentActionResult;
    Dictionary<BattleFilterTargetTeam, ISearchTargetStrategy?>? _searchTargetStrategy;
    int _targetTableSize;
    /// <summary>
    /// -1 while no barrier has drawn an action for several targets.
    /// </summary>
    int _wholeBarrierOwnerIndex;

    public BattleCharacterSkillResult? CreateActionResult(BattleCharacterModelBase owner, IBattleCharacterSkill skill, uint skillLevel,
        Dictionary<BattleFilterTargetTeam, ISearchTargetStrategy?>? searchTargetStrategy)
    {
        try
        {
            var result = Calculate(owner, skill, skillLevel, searchTargetStrategy, out var isAttack);
            // Also sent when the result is null, with isAttack false. It is inside the try, so an
            // exception from an observer discards the evaluators too.
            Internal.EventManager.CharacterAction.Observer?.OnNext((owner, isAttack));
            return result;
        }
        catch (Exception e)
        {
            // Nobody will ever read them, and their targets must not wait for it.
            foreach (var evaluator in _evaluators) evaluator.Discard();
            Log.Exception(e);
            BattleDebug.ShowSkillMasterErrorAsync(owner, skill).Forget();
            return null;
        }
        finally
        {
            ClearData();
        }
    }

    BattleCharacterSkillResult? Calculate(BattleCharacterModelBase owner, IBattleCharacterSkill skill, uint skillLevel,
        Dictionary<BattleFilterTargetTeam, ISearchTargetStrategy?>? searchTargetStrategy, out bool isAttack)
    {
        isAttack = false;
        // Replacement comes first, so the active skill check and everything after it see the skill
        // really used.
        skill = owner.Status.ReplaceSkill.GetSkill(skill.ActionType) ?? skill;
        if (skill.ActionType.IsActiveSkill()) owner.Status.TriggeredConsume(BattleStateConsumeTriggerType.OnActiveSkill, 1);

        var data = new BattleCharacterSkillData(owner, skill, skillLevel);
        _currentOwner = owner;
        _searchTargetStrategy = owner.Status.IgnoreGambit.Value ? null : searchTargetStrategy;
        // These three are reset here because ClearData leaves them alone.
        _wholeBarrierOwnerIndex = -1;
        Array.Clear(_flags);
        Array.Clear(_alreadyTargets);
        foreach (var chara in battleDataGetter.GetCharacterModelList())
        {
            if (chara.Status.IsDead) continue;
            _targetTable[_targetTableSize] = chara;
            _refTable[0].Add(_targetTableSize++);
        }

        var result = new BattleCharacterSkillResult(data);
        var hierarchy = -1;
        foreach (var action in data.Actions)
        {
            // Levels 0, 1, 1, 0 clear at the first, second and fourth step. The third still knows
            // whom the second took, which a step for the rest relies on.
            if (action.Hierarchy != hierarchy) Array.Clear(_hierarchyUsed[action.Hierarchy]);
            hierarchy = action.Hierarchy;
            // Runs before the conditions are checked, so even a blocked step at level 0 closes the
            // previous group.
            if (hierarchy == 0) ToNextAction(result, action);
            if (!IsExecutable(action))
            {
                // Without this, steps one level up would choose among the targets of an earlier
                // step.
                _refTable[hierarchy + 1].Clear();
                continue;
            }

            var targets = GetActionTargets(action);
            if (targets.Count == 0) continue;
            // Flags and marks are set only once a step has found targets, but even if it has no
            // effects.
            foreach (var flag in action.SetFlags) _flags[flag] = true;
            foreach (var target in targets) _hierarchyUsed[hierarchy][target] = _alreadyTargets[target] = true;
            CalculateAction(data.Context, action, targets);
            isAttack |= action.IsAttack;
        }
        // No further step will close the last group, so it is filed here.
        ToNextAction(result, null);
        if (_wholeBarrierOwnerIndex >= 0) result.SpecialActionWholeBarrierOwner = _targetTable[_wholeBarrierOwnerIndex];

        // A skill without steps still gives an empty result; null means that it had steps but none
        // produced an effect.
        if (data.Actions.Count == 0 || result.ActionResults.Count > 0) return result;
        isAttack = false;
        return null;
    }

    bool IsExecutable(BattleCharacterSkillData.ActionData action)
    {
        foreach (var flag in action.CondFlags)
            if (!_flags[flag]) return false;
        return true;
    }

    /// <summary>Files what the open group of actions did, and opens the next.</summary>
    void ToNextAction(BattleCharacterSkillResult result, BattleCharacterSkillData.ActionData? action)
    {
        if (_currentActionResult != null)
        {
            // Results follow the order of the target table, not the order in which the targets
            // were chosen.
            foreach (var perTarget in _actionResultCache)
                if (perTarget != null) _currentActionResult.ResultList.Add(perTarget);
            if (_currentActionResult.ResultList.Count > 0) result.ActionResults.Add(_currentActionResult);
        }
        _currentActionResult = action == null ? null : new(action);
        Array.Clear(_actionResultCache);
    }

    void CalculateAction(BattleSkillContext context, BattleCharacterSkillData.ActionData action, List<int> targets)
    {
        if (action.Effects is not { } effects) return;
        // Counted before any effect is prepared, once per step and target.
        if (effects.IsAttack) AddCounterAttackEffectValue(action, effects, targets);
        foreach (var index in targets)
            for (var i = 0u; i < action.ActionCount; i++)
            {
                var target = _targetTable[index]!;
                // A target gets an entry only with its first evaluator, so one for whom nothing
                // was prepared stays out of the group.
                if (BattleActionResultCalculator.PreparateAction(context, effects, target) is not { } evaluator) continue;
                _evaluators.Add(evaluator);
                (_actionResultCache[index] ??= new(target)).DataList.Add(evaluator);
            }
    }

    void AddCounterAttackEffectValue(BattleCharacterSkillData.ActionData action, BattleCharacterSkillData.IActionEffects effects, List<int> targets)
    {
        using var counter = BattleCountingCalculator.AttackEffectValue.Ready(_currentOwner);
        if (counter == null) return;
        var sum = 0;
        // No target is passed, so values that refer to one count as 0 and the sum is the same for
        // everybody. Effects of 30 and 20 with an ActionCount of 2 give 100.
        foreach (var effect in effects.MakeEffectParams(null)) sum += effect.EffectValue * (int)action.ActionCount;
        foreach (var index in targets) counter.Count(_targetTable[index]!, sum);
    }

    void ClearData()
    {
        Array.Clear(_targetTable);
        Array.Clear(_actionResultCache);
        foreach (var list in _refTable) list.Clear();
        _evaluators.Clear();
        _targetTableSize = 0;
        _currentOwner = null!;
        _currentActionResult = null;
        _searchTargetStrategy = null;
    }

    /// <summary>
    /// Calls make once per level, so that no two levels share a list or an array.
    /// </summary>
    static T[] MakeLevels<T>(Func<T> make)
    {
        var levels = new T[MaxHierarchy];
        for (var i = 0; i < levels.Length; i++) levels[i] = make();
        return levels;
    }
}
