/*
 * Carries out what a King does: automatic turns, the player's active and ultimate skills, triggers
 * and parts in union skills. Each path settles a skill and a level and passes them to the private
 * DoActionAsync, which checks, calculates, counts, voices and animates. Automatic turns fill the
 * gauges that DoActiveSkillAsync later spends. Player skills and triggers hold a pause and a
 * release from freeze until they end.
 */
using Kelm.Extensions;

namespace Kelm.Scene.Battle.Model;

public sealed partial class BattleKingModel
{
    protected override async Task DoAutoActionAsync(CancellationToken token)
    {
        Provider.SceneModel.AddUltGauge(Team, BattleCalculator.UltGaugeAddOnAction(this));
        Status.SkillGauge.AddValue(BattleCalculator.SkillGaugeAddOnAction(this));

        // The count moves on even when the chosen action fails, so the next turn doesn't try the
        // same step again.
        var action = (KingActionIndex)GetPatternAction(_actionPattern.ActionIds, _actionPattern.LoopStartIndex, _actionCount++);
        // The normal attack steps in only when the skill was refused. A null result counts as done
        // and brings no second try.
        if (!await DoActionAsync(action, token)) await DoActionAsync(KingActionIndex.NormalAttack, token);
    }

    /// <summary>False when the King couldn't act.</summary>
    public async Task<bool> DoActionAsync(KingActionIndex actionIndex, CancellationToken token)
    {
        var (skill, level) = BattleDebug.FixedSkills.TryGetValue(this, out var fixedSkill)
            ? fixedSkill
            : (MainCardMaster.GetSkill(actionIndex) ?? BattleExtraSkillMaster.NormalAttack, GetSkillLevel(actionIndex));
        // Sent before the skill is checked, so listeners also hear of actions that are then
        // refused.
        Provider.EventManager.KingActionReady.Observer?.OnNext((this, actionIndex));
        // Looked up by the requested index, even if a debug skill or the normal attack took its
        // place. Null when the player set no gambit for it.
        return await DoActionAsync(skill, level, _searchTargetStrategies.GetValueOrDefault(actionIndex), null, token);
    }

    /// <summary>Serves the request at the head of the input queue. A script needs none: without one it is an active skill.</summary>
    public async Task DoActiveSkillAsync(bool isScripted, CancellationToken token)
    {
        using var awake = Status.Freeze.TempRelease();
        using var pause = Provider.PauseWithUsing();
        // TryInvoke runs for a script as well, so a waiting request is taken and decides which
        // skill the script starts.
        if (!Provider.UserInputState.TryInvoke(this, out var input) && !isScripted)
        {
            Log.Error("スキルの発動に失敗しました");
            return;
        }

        if (input == BattleUserInputStateModel.SkillInputType.ActiveSkill)
        {
            if (!Status.SkillGauge.IsMax) return;
            // Gauge and states are spent before the skill runs, and stay spent if it is refused.
            Status.SkillGauge.SetValue(0);
            Status.TriggeredConsume(BattleStateConsumeTriggerType.OnActiveSkill, 1);
            await DoActionAsync(KingActionIndex.ActiveSkill, token);
        }
        else if (Provider.SceneModel.UseUltGauge(Team))
        {
            // The gauge is already empty while the player chooses. The end is announced even if
            // the skill was refused, but not if an exception breaks it off.
            await DoActionAsync(await Provider.ViewModel.SelectUltimateSkillAsync(this), token);
            NotifyUltSkillEnd();
        }
    }

    /// <param name="callback">Called when the skill is really used.</param>
    public async Task DoTriggerSkillAsync(ITriggerSkillRefMaster refMaster, Action? callback, CancellationToken token)
    {
        using var awake = Status.Freeze.TempRelease();
        using var pause = Provider.PauseWithUsing();
        // 0 means no override. The fallback is the default King level, not one from SkillLevels.
        var level = refMaster.OverrideSkillLevel != 0 ? refMaster.OverrideSkillLevel : BattleConstants.DefaultKingSkillLevel;
        await DoActionAsync(refMaster.Skill, level, null, callback, token);
    }

    /// <summary>Drops what he is doing and plays his part in another King's union skill.</summary>
    /// <param name="isEnable">Whether the part takes effect, or is only shown.</param>
    public void StartUnionSkillRole(UnionSkillRoleMaster skill, bool isEnable)
    {
        AddActionPlan(token => DoUnionSkillRoleAsync(skill, isEnable, token), interrupt: true, cancelPreAction: true);
        StartNextAction();
    }

    async Task DoUnionSkillRoleAsync(UnionSkillRoleMaster role, bool isEnable, CancellationToken token)
    {
        using var awake = Status.Freeze.TempRelease();
        // Set before the frame's wait, so he already counts as a follower during it. The finally
        // clears it on cancellation too.
        IsUnionSkillFollower = true;
        try
        {
            await Wait.NextFrame(token);
            // When the part has no effect, a bare CompositeSkill keeps only the action type, which
            // is enough to show it.
            await DoActionAsync(isEnable ? role : new CompositeSkill(role.ActionType), BattleConstants.DefaultKingSkillLevel, null, null, token);
        }
        finally
        {
            IsUnionSkillFollower = false;
        }
    }

    async Task<bool> DoActionAsync(IBattleCharacterSkill? skill, uint skillLevel,
        Dictionary<BattleFilterTargetTeam, ISearchTargetStrategy?>? searchTargetStrategy, Action? onReady, CancellationToken token)
    {
        if (!IsEnableUseSkill(skill)) return false;
        using var result = Provider.ActionCalculator.CreateActionResult(this, skill, skillLevel, searchTargetStrategy);
        if (result == null) return true;

        onReady?.Invoke();
        Report.AddSkillCount(skill);
        _actionTypeCounts[skill.ActionType] = _actionTypeCounts.GetValueOrDefault(skill.ActionType) + 1;
        // Asked only once a result exists, so a refused skill doesn't use up
        // ForceSelectUnionSkill.
        if (skill.ActionType.IsActiveSkill()) result.UnionSkill = CheckReadyUnionSkill();
        var isUnionSkill = result.UnionSkill != null;
        PlayVoice(GetActionVoice(skill.ActionType, isUnionSkill));
        _onActionStart.OnNext(skill.ActionType);
        LastActionType = skill.ActionType;
        IsUnionSkillStarter = isUnionSkill;
        try
        {
            await AnimationAsync(result, token);
        }
        finally
        {
            // An action without a union skill leaves the flag alone, so its late end can't clear
            // one set by a newer action.
            if (isUnionSkill) IsUnionSkillStarter = false;
        }
        // Reached only when the animation ran through; the counts above also include skills that
        // were cut off.
        Provider.EventManager.KingSkill.Observer?.OnNext((this, skill));
        return true;
    }

    BattleUnionSkillModel.Executor? CheckReadyUnionSkill()
    {
        var isForced = ForceSelectUnionSkill;
        // Cleared whatever comes of it, so the request holds for one active skill. A forced choice
        // skips CheckExecutable; with no union skill at all the active skill stays a plain one.
        ForceSelectUnionSkill = false;
        var unionSkill = isForced ? _enableUnionSkills.FirstOrDefault() : _enableUnionSkills.FindAll(static skill => skill.CheckExecutable()).Random();
        return unionSkill?.Ready(this);
    }

    /// <summary>
    /// The default covers three cases: no SkillLevels, no level for that skill, and an index not
    /// listed, such as NormalAttack.
    /// </summary>
    uint GetSkillLevel(KingActionIndex actionIndex) => actionIndex switch
    {
        KingActionIndex.AutoSkill1 => SkillLevels?.AutoSkill1Level,
        KingActionIndex.AutoSkill2 => SkillLevels?.AutoSkill2Level,
        KingActionIndex.ActiveSkill => SkillLevels?.ActiveSkillLevel,
        KingActionIndex.UltimateVelorin => SkillLevels?.UltimateVelorinSkillLevel,
        KingActionIndex.UltimateSacred => SkillLevels?.UltimateSacredSkillLevel,
        KingActionIndex.UltimateTyrant => SkillLevels?.UltimateTyrantSkillLevel,
        _ => null,
    } ?? BattleConstants.DefaultKingSkillLevel;

    /// <summary>
    /// The union arm must come first: a union skill starts from an active skill type and would
    /// otherwise get the active skill's voice.
    /// </summary>
    static SystemVoiceTiming GetActionVoice(BattleActionType type, bool isUnionSkill) => type switch
    {
        _ when isUnionSkill => SystemVoiceTiming.BattleUnionSkill,
        BattleActionType.NormalAttack => SystemVoiceTiming.BattleNormalAttack,
        BattleActionType.ChaosSkill => SystemVoiceTiming.BattleTensionChaos,
        _ when type.IsAutoSkill() => SystemVoiceTiming.BattleAutoSkill,
        _ when type.IsActiveSkill() => SystemVoiceTiming.BattleActiveSkill,
        _ => SystemVoiceTiming.Undefined,
    };
}
