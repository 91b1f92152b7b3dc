/*
 * Connects a character's view model with what is seen of him: RegisterAnimations gives it a
 * function for each kind of action, and these run when the action is to be shown. Most lead to
 * DoActionAsync, which plays a tree through PlayTreeAsync and then resolves the results still
 * open. Active, ultimate and chaos skills put cut-ins, spotlight, focus or a hidden footer around
 * that call. Damage and state changes show their effects without a tree from the character's own
 * actions.
 */
using Kelm.Scene.Battle.Timeline;

namespace Kelm.Scene.Battle.Animation;

/// <summary>
/// Stages what a character does as his action trees say. Whatever a tree leaves out, spoils or is kept from showing is shown
/// at its end: no result is lost, and the battle goes on.
/// </summary>
public sealed class BattleActionTreeAnimator : BattleCharacterAnimator
{
    readonly BattleAnimationTableBase _animationTable = null!;
    readonly BattleCharaActions _charaActions = null!;
    /// <summary>
    /// Their objects are off except while PlayTimelineAsync plays one.
    /// </summary>
    readonly Dictionary<BattleActionTimelineType, TimelinePlayer> _timelineActions = [];

    /// <summary>The moments of the figure's animations.</summary>
    public Observable<BattleAnimationEventData> OnEvent => _animationTable.OnEvent;

    /// <summary>
    /// Drops the length; whoever has to wait for the end calls PlayAnimation, as AppearAsync does.
    /// </summary>
    public override void StartAnimation(BattleAnimationType type) => PlayAnimation(type, BattleAnimationPlayFlag.None);

    /// <returns>Seconds that it lasts; 0 when it has no end or the figure can't do it.</returns>
    public float PlayAnimation(BattleAnimationType type, BattleAnimationPlayFlag flag) => _animationTable.GetAnimation(type)?.PlayStart(flag) ?? 0;

    public override void RegisterAnimations(BattleCharacterView view, BattleCharacterViewModelBase viewModel)
    {
        base.RegisterAnimations(view, viewModel);
        _animationTable.Initialize(view, viewModel);
        // An entry may be empty or gone, so each is tested before it is turned off.
        foreach (var director in _timelineActions.Values)
            if (director) director.Object.IsOn = false;

        Register(BattleCharacterAnimationType.PassiveSkill, a => a.PassiveSkill);
        Register(BattleCharacterAnimationType.NormalAttack, a => a.NormalAttack);
        Register(BattleCharacterAnimationType.AutoSkill1, a => a.AutoSkill1);
        Register(BattleCharacterAnimationType.AutoSkill2, a => a.AutoSkill2);
        Register(BattleCharacterAnimationType.AutoSkill3, a => a.AutoSkill3);
        Register(BattleCharacterAnimationType.AutoSkill4, a => a.AutoSkill4);
        // Active skills, and the ultimate and chaos skills below, have methods of their own
        // because they need staging before and after the tree; those methods call DoActionAsync
        // themselves.
        viewModel.RegisterAnimationFunc(BattleCharacterAnimationType.ActiveSkill1, (data, ct) => ActiveSkill(_charaActions.ActiveSkill1, data, ct));
        viewModel.RegisterAnimationFunc(BattleCharacterAnimationType.ActiveSkill2, (data, ct) => ActiveSkill(_charaActions.ActiveSkill2, data, ct));
        viewModel.RegisterAnimationFunc(BattleCharacterAnimationType.ActiveSkill3, (data, ct) => ActiveSkill(_charaActions.ActiveSkill3, data, ct));
        viewModel.RegisterAnimationFunc(BattleCharacterAnimationType.UltimateVelorin, (data, ct) => UltimateSkill(_charaActions.UltSkillVelorin, data, ct));
        viewModel.RegisterAnimationFunc(BattleCharacterAnimationType.UltimateSacred, (data, ct) => UltimateSkill(_charaActions.UltSkillSacred, data, ct));
        viewModel.RegisterAnimationFunc(BattleCharacterAnimationType.UltimateTyrant, (data, ct) => UltimateSkill(_charaActions.UltSkillTyrant, data, ct));
        viewModel.RegisterAnimationFunc(BattleCharacterAnimationType.ChaosSkill, ChaosSkill);
        Register(BattleCharacterAnimationType.ChaosEnd, a => a.ChaosEnd);
        Register(BattleCharacterAnimationType.ExtraMotion1, a => a.ExtraMotion1);
        Register(BattleCharacterAnimationType.ExtraMotion2, a => a.ExtraMotion2);
        Register(BattleCharacterAnimationType.ExtraMotion3, a => a.ExtraMotion3);
        viewModel.RegisterAnimationFunc(BattleCharacterAnimationType.ExtraImmediate, ExtraImmediate);
        viewModel.RegisterAnimationFunc(BattleCharacterAnimationType.Damaged, OnDamagedAsync);
        viewModel.RegisterAnimationFunc(BattleCharacterAnimationType.Dead, OnDeadAsync);
        viewModel.RegisterAnimationFunc(BattleCharacterAnimationType.Recovered, OnRecoveredAsync);
        viewModel.RegisterAnimationFunc(BattleCharacterAnimationType.EmitEffect, OnEmitEffectAsync);
        viewModel.RegisterAnimationFunc(BattleCharacterAnimationType.Appear, AppearAsync);

        // State effects come from the model's updates and not from an action, and the subscription
        // ends when this animator is destroyed.
        viewModel.Model.Status.OnUpdateState.Subscribe(update => ShowStateEffect(update.State.StateMaster.ViewMaster, update.Type)).RegisterTo(DestroyToken);

        // The tree is picked when the action plays, not at registration. A missing one goes on as
        // null, and DoActionAsync then only resolves the results.
        void Register(BattleCharacterAnimationType.Define<BattleCharacterSkillResult> type, Func<BattleCharaActions, BattleActionTree?> tree) =>
            viewModel.RegisterAnimationFunc(type, (data, ct) => DoActionAsync(tree(_charaActions), data, ct));
    }

    /// <summary>Ends when the timeline does. The figure, the camera and the light are then as before.</summary>
    public async Task PlayTimelineAsync(BattleActionTimelineType type, CancellationToken ct)
    {
        // A figure without a timeline of this type returns at once, so the step that asked for it
        // simply goes on.
        if (_timelineActions.GetValueOrDefault(type).OrNull() is not { } director || BattleSceneView.Manager is not { } manager) return;
        var parameter = BattleTimelineParameter.Current;
        // Bound before the director is turned on, so that it plays with the current target and the
        // right side from its first frame.
        manager.TimelineBindings.Bind(director, parameter.GetCurrentTargetView(), type, parameter.IsFlipMode);
        if (parameter.IsFlipMode) BattleTimelineFlipper.HideFlipModeAttachments(parameter.ActionViewModel);
        try
        {
            View.OnTimelineStart(type);
            // Only the acting figure is lit, and only for the cut-in; the timeline itself starts
            // without this spotlight.
            manager.SceneEffect.SetSpotlight(SpotlightViewOption.None, [View]);
            await manager.SceneEffect.UltimateSkillCutInAsync(ViewModel, type, ct);
            manager.SceneEffect.ClearSpotlight();
            director.Object.IsOn = true;
            director.Play();
            // Testing the director first ends the wait also when it is destroyed in the middle of
            // playing.
            await Wait.While(() => director && director.IsPlaying, ct);
        }
        finally
        {
            // Reached after cancellation and errors too, when parts of the scene may already be
            // gone; hence a test before each step.
            if (director) director.Object.IsOn = false;
            if (View) View.OnTimelineEnd(type);
            if (manager.FieldCamera) manager.FieldCamera.ResetCameraPosition();
        }
    }

    /// <summary>Stages one action, and sees to it that each of its results is seen once.</summary>
    async Task DoActionAsync(BattleActionTree? actionTree, BattleCharacterSkillResult? skillResult, CancellationToken ct)
    {
        // Without a result there is nothing to resolve either, so this is logged and the action
        // ends.
        if (skillResult == null)
        {
            Debug.LogError("SkillResult is Null.");
            return;
        }
        // An action cancelled before it begins, or one without a view, is not staged, but its
        // results must still be resolved.
        if (ct.IsCancellationRequested || !View)
        {
            BattleCharacterAnimationHelper.ResolveRestEffects(skillResult);
            return;
        }
        // Steps may shift the figure. The offset from before is put back below, whether the tree
        // ended, failed or was cancelled.
        var positionOffset = View.Position.PositionOffset;
        try
        {
            if (actionTree) await PlayTreeAsync(actionTree, skillResult, ct);
            // Whatever the tree has not shown by now is resolved here; if it showed two of three
            // hits, the third follows.
            if (skillResult.ActionResults.Count > 0) BattleCharacterAnimationHelper.ResolveRestEffects(skillResult);
            // A tree may return normally although it was cancelled. The throw lands in the catch
            // below, so the caller still sees an ordinary end.
            if (ct.IsCancellationRequested)
            {
                Debug.LogError("演出のキャンセル処理漏れがあります");
                ct.ThrowIfCancellationRequested();
            }
        }
        catch (OperationCanceledException)
        {
            // With no battle provider left there is no battle to show results in, and the figure
            // is left as it is.
            if (BattleProviderFactory.Instance == null) return;
            BattleCharacterAnimationHelper.ResolveRestEffects(skillResult);
        }
        catch (Exception e)
        {
            // Errors of the tree itself stop in PlayTreeAsync. What arrives here comes from the
            // steps around it, such as resolving, which is then tried once more.
            Debug.LogError("Skill Error");
            Debug.LogException(e);
            BattleCharacterAnimationHelper.ResolveRestEffects(skillResult);
        }
        // The view may have been destroyed while the tree was awaited.
        if (!View) return;
        View.Position.PositionOffset = positionOffset;
        StartAnimation(BattleAnimationType.Idle);
    }

    /// <summary>
    /// Logs and swallows every error but cancellation, so that DoActionAsync goes on to resolve the
    /// open results. Cancellation passes through, because DoActionAsync treats it differently once
    /// the battle is gone.
    /// </summary>
    async Task PlayTreeAsync(BattleActionTree actionTree, BattleCharacterSkillResult skillResult, CancellationToken ct)
    {
        try
        {
            using var viewModel = new BattleActionViewModel(actionTree.Name, skillResult, this, View.Position.Position);
            await actionTree.PlayAsync(viewModel, ct);
            // A step may end while what it started plays on. That is awaited here, before the view
            // model is disposed.
            await viewModel.WaitAllSequenceTasksAsync(recursive: true);
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Debug.LogError($"Error on ActionTree:{actionTree.Name}, SourceView:{View.Object.Name}, SkillName:{skillResult.Skill?.SkillName}");
            Debug.LogException(e);
        }
    }

    /// <summary>
    /// Runs in three stages: cut-in with the performers lit, then the light widened to all
    /// concerned, then the tree.
    /// </summary>
    async Task ActiveSkill(BattleActionTree? actionTree, BattleCharacterSkillResult data, CancellationToken ct)
    {
        if (ct.IsCancellationRequested || BattleSceneView.Manager is not { } manager) return;
        var effect = manager.SceneEffect;
        try
        {
            if (data.UnionSkill is { } unionSkill)
            {
                // Members without a view on the field are dropped by OfType.
                effect.SetSpotlight(SpotlightViewOption.Particle,
                    [.. unionSkill.GetMember().Select(king => manager.GetCharacterView(king.ViewModel)).OfType<BattleCharacterView>()]);
                await effect.UnionSkillCutInAsync(unionSkill, ct);
                // Comes after the cut-in, so a union skill whose cut-in is cancelled is not
                // started.
                unionSkill.Start();
            }
            else
            {
                effect.SetSpotlight(SpotlightViewOption.Particle, [View]);
                await effect.ActiveSkillCutInAsync(ViewModel, data.Skill!, ct);
            }
            effect.SetSpotlight(SpotlightViewOption.Particle, GetSpotlightTargets(data));
            await DoActionAsync(actionTree, data, ct);
        }
        finally
        {
            // A cancelled cut-in has left them all.
            if (BattleProviderFactory.Instance != null) BattleCharacterAnimationHelper.ResolveRestEffects(data);
            // Done on every way out, or focus and spotlight would outlast the skill.
            manager.SetFocus(null, null);
            effect.ClearSpotlight();
        }
    }

    /// <summary>
    /// Has no cut-in of its own, since PlayTimelineAsync shows it before the timeline.
    /// </summary>
    async Task UltimateSkill(BattleActionTree? actionTree, BattleCharacterSkillResult data, CancellationToken ct)
    {
        if (ct.IsCancellationRequested || BattleSceneView.Manager is not { } manager) return;
        manager.SetFocus(null, null);
        // The focus must have finished letting go before the skill starts and its tree plays.
        await manager.WaitFocusFinished();
        BattleUltSkillHelper.OnStart((BattleCharacterModelBase)ViewModel.Model);
        // The footer comes back when the method is left, also by an exception.
        using var _ = manager.HideUIWithUsing(BattleUIGroup.Footer);
        await DoActionAsync(actionTree, data, ct);
    }

    async Task ChaosSkill(BattleCharacterSkillResult data, CancellationToken ct)
    {
        if (ct.IsCancellationRequested || BattleSceneView.Manager is not { } manager) return;
        try
        {
            manager.SceneEffect.SetSpotlight(SpotlightViewOption.None, GetSpotlightTargets(data));
            // While this is set, ShowStateEffect shows nothing, so states that change during the
            // skill do so without effects. The finally block clears it again.
            ViewModel.Flags.IsHideStateEffect = true;
            // Started before the cut-in and awaited after it: both run side by side, and the
            // method goes on when the longer one has ended.
            var action = DoActionAsync(_charaActions.ChaosSkill, data, ct);
            await manager.SceneEffect.TyrantSkillCutInAsync(View, ct);
            await action;
        }
        finally
        {
            ViewModel.Flags.IsHideStateEffect = false;
            manager.SceneEffect.ClearSpotlight();
            manager.SetFocus(null, null);
        }
    }

    /// <summary>
    /// Stages nothing: the results are resolved within the call, and the task returned is already
    /// complete.
    /// </summary>
    static Task ExtraImmediate(BattleCharacterSkillResult skillResult, CancellationToken ct)
    {
        BattleCharacterAnimationHelper.ResolveRestEffects(skillResult);
        return Task.CompletedTask;
    }

    /// <summary>
    /// Without a tree, the start animation plays and its length is waited for; that is 0 when the
    /// figure has no such animation, so nobody waits for it.
    /// </summary>
    Task AppearAsync(Unit _, CancellationToken ct) => _charaActions.AppearMotion is { } tree
        ? DoActionAsync(tree, BattleCharacterSkillResult.Empty, ct)
        : Wait.Seconds(PlayAnimation(BattleAnimationType.BattleStart, BattleAnimationPlayFlag.None), ct);

    /// <summary>All who have to do with a skill.</summary>
    BattleCharacterView[] GetSpotlightTargets(BattleCharacterSkillResult data)
    {
        // Both callers return early when there is no manager.
        var manager = BattleSceneView.Manager!;
        // The actor is added to those he hits, so he is lit even when his action has no results.
        var targets = data.ActionResults.SelectMany(static action => action.ResultList).Select(static result => result.HitTarget).Append(ViewModel);
        if (data.UnionSkill is { } unionSkill)
            targets = targets.Concat(unionSkill.GetMember().Select(static king => king.ViewModel)) // and whoever they are going to hit
                .Concat(manager.GetCharacterViewList(ViewModel.Model.Team.Reverse()).Select(static view => view.ViewModel));
        // A barrier that covers a whole side brings in everyone on its owner's team.
        if (data.SpecialActionWholeBarrierOwner is { } owner)
            targets = targets.Concat(manager.GetCharacterViewList(owner.Team).Select(static view => view.ViewModel));
        // One who is hit three times, or who acts and is hit, counts once; whoever has no view is
        // left out.
        return [.. targets.Distinct().Select(manager.GetCharacterView).OfType<BattleCharacterView>()];
    }

    Task OnDamagedAsync(BattleDamageData damage, CancellationToken ct)
    {
        // Shown even for a miss or an invalidated hit, which then end here without flinching or
        // shaking.
        ShowDamageValueView(damage);
        if (damage.IsMiss() || damage.IsInvalidate()) return Task.CompletedTask;
        ViewModel.OnDamage(damage);
        StartDamagedAnimation();
        if (!ViewModel.Model.IsGhostKing()) return View.ViewBody.ShakeAsync(0.5f, ct);
        // Only a ghost king gets this effect, at his feet, and his body shakes along the X axis.
        PooledEffect?.OneShot(BattleOneShotEffectType.GhostKingDamaged, View, View.Position.Ground, View.Position);
        return View.ViewBody.ShakeAsync(0.5f, ct, Vector3.UnitX);
    }

    protected override void OnBuffEffect(BattleEffectViewMaster effectView)
    {
        // Only effects that work against the character make him flinch; the start effect is shown
        // for the others as well.
        if (effectView.Tendency == (uint)BattleCharacterStateTendency.Against) StartDamagedAnimation();
        ShowActionTreeEffect(effectView.StartEffect);
    }

    /// <summary>Whoever acts is not interrupted.</summary>
    void StartDamagedAnimation()
    {
        if (!ViewModel.Model.IsActionPlaying()) StartAnimation(BattleAnimationType.Damaged);
    }

    void ShowStateEffect(BattleEffectViewMaster? effectView, UpdateStateType type)
    {
        // A state without a view has nothing to show, and a chaos skill keeps these effects hidden
        // while it runs.
        if (ViewModel.Flags.IsHideStateEffect || effectView == null) return;
        // A state whose time is reset shows its start effect again; kinds of update not named here
        // show nothing.
        ShowActionTreeEffect(type switch
        {
            UpdateStateType.Start or UpdateStateType.TimeReset => effectView.StartEffect,
            UpdateStateType.Consume => effectView.ConsumeEffect,
            UpdateStateType.End => effectView.EndEffect,
            _ => null,
        });
    }

    void ShowActionTreeEffect(string? name)
    {
        // An empty name in the master data means no effect.
        if (!string.IsNullOrEmpty(name)) PooledEffect?.ShowActionTreeEffect(this, name);
    }
}
