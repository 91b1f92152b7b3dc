namespace Kelm.Scene.Battle.Animation;

/// <summary>
/// One action while it is shown. It hands out the results that are not seen yet, keeps what still plays beside the tree, and
/// undoes at the end what its steps have changed.
/// </summary>
public sealed class BattleActionViewModel : IEffectViewParameters, IDisposable
{
    static readonly BattleActionTarget?[] SingleNullTarget = [null];
    static readonly BattleActionTarget?[] EmptyTarget = [];

    readonly string _treeName;
    readonly bool _isFlipMode;
    readonly List<Task> _sequenceTasks = [];

    /// <summary>The skill's own list: what is taken out here is taken out there.</summary>
    readonly List<BattleActionResult> _resultPacks;
    CompositeDisposable? _additionalDisposable;

    public BattleAnimationEffectFlagData Flag;

    public BattleActionViewModel(string treeName, BattleCharacterSkillResult skillResult, BattleActionTreeAnimator animator, Vector3 originPosition)
    {
        (_treeName, Animator, OriginPosition) = (treeName, animator, originPosition);
        _isFlipMode = animator.ViewModel.IsFlipMode;
        _resultPacks = skillResult.ActionResults;
        WholeBarrierOwner = skillResult.SpecialActionWholeBarrierOwner;
        SkillContext = skillResult.Context;
        Attribute = skillResult.Attribute;
        IsLeftward = animator.View.IsLeftward;
    }

    public BattleActionTreeAnimator Animator { get; }
    public Vector3 OriginPosition { get; }
    public IBattleCharacterModel? WholeBarrierOwner { get; }
    public BattleSkillContext? SkillContext { get; }
    public BattleAttribute Attribute { get; }
    public bool IsLeftward { get; }

    /// <summary>Where the last event of the figure's animation happened.</summary>
    public Vector3 EventRootPosition { get; set; }

    public IBattleCharacterModel Actor => Animator.ViewModel.Model;

    /// <summary>What still plays beside the next action no longer moves the figure.</summary>
    public bool IsOver { get; private set; }
    public string DebugInfo => $"{Animator.Object.Name}[{_treeName}]";

    /// <summary>Those who are hit next. When nobody is left: one that is nobody, or none if each is asked for by himself.</summary>
    public IReadOnlyList<BattleActionTarget?> GetCurrentTargets(bool isSeparated) =>
        _resultPacks.Count > 0 ? BattleActionTarget.Create(_resultPacks[0], isSeparated) : isSeparated ? EmptyTarget : SingleNullTarget;

    public BattleActionTarget? GetCurrentTarget() => GetCurrentTargets(false).FirstOrDefault();

    public bool HasRestActionResult(BattleActionTarget? filterTarget) =>
        _resultPacks.Count > 0 && (filterTarget == null || _resultPacks[0].ResultList.Exists(r => filterTarget.ContainsTarget(r.HitTarget)));

    /// <summary>Something of this action is still to be seen on him.</summary>
    public bool IsRestTarget(IBattleCharacterModel target) =>
        WholeBarrierOwner?.Team == target.Team || _resultPacks.Exists(pack => pack.ResultList.Exists(r => r.TargetModel == target));

    /// <summary>Takes results that are to be shown now, from the first steps that are left.</summary>
    /// <param name="isMultiTarget">Of all who are hit, not only of the first.</param>
    /// <param name="isConsumeSingle">One of each, not all.</param>
    /// <param name="filterTarget">Only of these.</param>
    /// <param name="dstList">Where they go.</param>
    public void DequeueResultData(bool isMultiTarget, bool isConsumeSingle, BattleActionTarget? filterTarget, List<BattleActionIndividualData> dstList)
    {
        if (_resultPacks.Count == 0) return;
        var results = _resultPacks[0].ResultList;
        for (var i = 0; i < results.Count; i++)
        {
            var result = results[i];
            if (filterTarget?.ContainsTarget(result.HitTarget) == false) continue;
            var count = isConsumeSingle ? Math.Min(1, result.DataList.Count) : result.DataList.Count;
            for (var taken = 0; taken < count; taken++) dstList.Add(new(result.HitTarget!, result.DataList[taken]));
            result.DataList.RemoveRange(0, count);
            if (!isMultiTarget) break;
        }
        if (results.RemoveAll(static r => r.IsEmpty()) > 0 && results.Count == 0) _resultPacks.RemoveAt(0);
    }

    /// <summary>The action waits for it.</summary>
    public void AddSequenceTask(Task task) => _sequenceTasks.Add(task);

    /// <param name="recursive">Also for those that come meanwhile.</param>
    public async Task WaitAllSequenceTasksAsync(bool recursive)
    {
        while (_sequenceTasks.Count > 0)
        {
            var tasks = _sequenceTasks.ToArray();
            _sequenceTasks.Clear();
            await Wait.All(tasks);
            if (!recursive) return;
        }
    }

    /// <summary>Disposed when the action ends.</summary>
    public void AddDisposable(IDisposable disposable) => (_additionalDisposable ??= []).Add(disposable);

    public void Dispose()
    {
        IsOver = true;
        _additionalDisposable?.Dispose();
        WaitAllSequenceTasksAsync(recursive: true).Forget();
    }

    /// <summary>What was staged for the other side.</summary>
    public Vector3 WithFlip(Vector3 v) => _isFlipMode ? v with { X = -v.X } : v;
    public float WithFlip(float v) => _isFlipMode ? -v : v;
}
