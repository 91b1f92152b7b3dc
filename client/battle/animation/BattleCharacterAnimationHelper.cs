/*
 * Turns the results of an action into animations on the character who was hit, and starts his
 * death once his last wound has been shown. The public DoEffect overloads unpack what they get and
 * end in the private one, which starts the animations without waiting and hands their combined
 * task to the ProgressManager. Death runs from there through StartDeadAnimation to DoDeadAsync,
 * with IsDeadAnimationDisplayed on the target as the guard against a second start.
 */
using Kelm.Core.Utility;
using Kelm.Scene.Battle.Animation.EffectTree;

namespace Kelm.Scene.Battle.Animation;

/// <summary>Something that an action does to somebody.</summary>
public readonly record struct BattleActionIndividualData(IBattleCharacterViewModel Target, BattleActionResultDataEvaluator Evaluator);

/// <summary>Shows what an action has done to somebody, in the moment in which it is to be seen.</summary>
public static class BattleCharacterAnimationHelper
{
    /// <summary>
    /// Shared buffer of the overload for a single result. It can be cleared right after the call
    /// because the private DoEffect walks the list before it returns and none of its tasks keep it.
    /// </summary>
    static readonly List<BattleActionResultDataBase> resultList = [];

    public static void DoEffect(BattleActionViewModel viewModel, IReadOnlyList<BattleActionIndividualData> dataList)
    {
        foreach (var data in dataList) DoEffect(data.Target, data.Evaluator.GetResults());
        if (viewModel.Actor.IsGhostKing() && HasDamage(dataList)) StartWholeBarrier.Invoke(viewModel);
    }

    public static void DoEffect(BattleEffectOptions options, IReadOnlyList<BattleActionIndividualData> dataList)
    {
        foreach (var data in dataList) DoEffect(data.Target, data.Evaluator.GetResults());
        if (options.Action.Actor.IsGhostKing() && HasDamage(dataList)) StartWholeBarrier.Invoke(options);
    }

    public static bool HasDamage(IReadOnlyList<BattleActionIndividualData> dataList)
    {
        foreach (var data in dataList)
            foreach (var result in data.Evaluator.GetResults())
                if (result is BattleDamageData) return true;
        return false;
    }

    /// <summary>
    /// The target must be set when there is data. With an empty DataList nothing happens, not even
    /// the check for death.
    /// </summary>
    public static void DoEffect(BattleActionResultPerTarget result)
    {
        foreach (var evaluator in result.DataList) DoEffect(result.HitTarget!, evaluator.GetResults());
    }

    public static void DoEffect(IBattleCharacterViewModel target, BattleActionResultDataBase resultDataBase)
    {
        resultList.Add(resultDataBase);
        try { DoEffect(target, resultList); }
        finally { resultList.Clear(); }
    }

    /// <summary>Everything that a skill still holds.</summary>
    public static void ResolveRestEffects(BattleCharacterSkillResult skillResult)
    {
        foreach (var action in skillResult.ActionResults)
            foreach (var result in action.ResultList) DoEffect(result);
        // BattleActionViewModel works on this same list, so an action that is still running finds
        // no results left after this.
        skillResult.ActionResults.Clear();
    }

    static void DoEffect(IBattleCharacterViewModel target, IReadOnlyList<BattleActionResultDataBase> resultDataBaseList)
    {
        if (resultDataBaseList.Count == 0)
        {
            // An evaluator without results can still be the last thing a dead target was waiting
            // for, so death is checked here too.
            if (IsEnableStartDeadAnimation(target)) StartDeadAnimation(target);
            return;
        }
        var progress = BattleProviderFactory.Instance?.ProgressManager;
        var ct = progress?.CancellationToken ?? default;
        using var _ = PooledList.Rent<Task>(out var tasks);
        // All animations start in this one pass and run side by side. A new kind of result needs
        // its own arm, or the switch throws.
        foreach (var resultData in resultDataBaseList)
            tasks.Add(resultData switch
            {
                BattleDamageData damage => Play(BattleCharacterAnimationType.Damaged, damage),
                BattleRecoverData recover => Play(BattleCharacterAnimationType.Recovered, recover),
                BattleEmitEffectData effect => Play(BattleCharacterAnimationType.EmitEffect, effect),
                _ => throw new ArgumentOutOfRangeException(nameof(resultData)),
            });
        // Copied, because the rented list goes back when this method returns, while the tasks may
        // still be running.
        var all = Wait.All(tasks.ToArray());
        if (IsEnableStartDeadAnimation(target)) all = ThenDieAsync(all, target);
        if (progress != null) progress.AddExtraTask(all);
        else all.Forget();

        // After cancellation nothing new is played, but the finished task still lets a death
        // follow.
        Task Play<T>(BattleCharacterAnimationType.Define<T> type, T data) =>
            ct.IsCancellationRequested ? Task.CompletedTask : target.AnimationAsync(type, data, ct);
    }

    static async Task ThenDieAsync(Task shown, IBattleCharacterViewModel target)
    {
        await shown;
        // Of several last wounds that are seen together, the first that has been seen is enough.
        if (!((BattleCharacterViewModelBase)target).IsDeadAnimationDisplayed) StartDeadAnimation(target);
    }

    /// <summary>Nobody dies before his last wound is seen.</summary>
    static bool IsEnableStartDeadAnimation(IBattleCharacterViewModel target) => target.Model.Status.IsDead && !target.Model.IsEvaluating();

    static void StartDeadAnimation(IBattleCharacterViewModel target)
    {
        var viewModel = (BattleCharacterViewModelBase)target;
        if (viewModel.IsDeadAnimationDisplayed)
        {
            Debug.LogError("死亡処理を２回通りました:" + target.Model.DebugInfo);
            return;
        }
        // Set before the death is played, so that another result arriving meanwhile sees it as
        // already started.
        viewModel.IsDeadAnimationDisplayed = true;
        if (BattleProviderFactory.Instance?.ProgressManager is { } progress) progress.AddExtraTask(DoDeadAsync(viewModel, progress.CancellationToken));
    }

    static async Task DoDeadAsync(BattleCharacterViewModelBase target, CancellationToken ct)
    {
        if (target.Model.Interrupt.OnDeadAsync is not { } onDead)
        {
            await target.AnimationAsync(BattleCharacterAnimationType.Dead, Unit.Default, ct);
            return;
        }
        if (await onDead() is not { } recovery) return;
        // He lives again, so the flag is taken back before the recovery plays and a later death
        // can be shown. When onDead gives null, the flag stays on and no animation is played here.
        target.IsDeadAnimationDisplayed = false;
        await target.AnimationAsync(BattleCharacterAnimationType.Recovered, recovery, ct);
    }
}
