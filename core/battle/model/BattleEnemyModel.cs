/*
 * Runs an enemy's side of the battle, from its entrance to each action it takes. Automatic turns
 * come through DoAutoActionAsync, fired triggers through DoTriggerSkillAsync, and a ghost King's
 * ultimate through CheckAddActionPlanForUltSkill. All of them end in the private DoActionAsync,
 * which checks the skill, has the result calculated and plays it. The current pattern supplies
 * both the next action and the skill level, so a change of pattern alters the strength of the
 * skills too.
 */
namespace Kelm.Scene.Battle.Model;

/// <summary>An enemy. One with a King's card, a ghost King, fights with the skills of that card and fills gauges.</summary>
public sealed class BattleEnemyModel : BattleCharacterModelBase
{
    /// <summary>
    /// Replaced whenever ActionPatternRefLevel changes. While it is null SkillLevel gives 0, but
    /// the pattern branch of DoAutoActionAsync needs it set.
    /// </summary>
    EnemyActionPatternMaster? _actionPattern;
    /// <summary>
    /// Counts pattern turns only: an active skill from a full gauge returns before the increment
    /// and so uses up no step.
    /// </summary>
    int _actionCount;

    /// <summary>
    /// Only this way in applies the debug HP multiplier, through GetParameter; the other
    /// constructor takes its parameter as given.
    /// </summary>
    public BattleEnemyModel(BattleEnemyData data, BattleEnemyContinueStatusModel? continueStatusModel)
        : this(EnemyMaster.Get(data.EnemyId), data.Level, GetParameter(data), continueStatusModel) { }

    public BattleEnemyModel(EnemyMaster master, uint level, IBattleParameter parameter, BattleEnemyContinueStatusModel? continueStatusModel)
        : base(level, parameter, master.Attribute, BattleTeam.Antagonist, Tension.Normal, buffList: null)
    {
        EnemyMaster = master;
        // A new pattern goes on at the same count.
        Status.ActionPatternRefLevel.Subscribe(patternLevel => _actionPattern = master.GetActionPattern(patternLevel)).AddTo(Provider.Disposable);
        foreach (var trigger in master.GetTriggerSkillList(level)) SetupTriggerSkill(trigger, DoTriggerSkillAsync);
        if (continueStatusModel != null)
        {
            Status.SetHp(continueStatusModel.Hp);
            // Comes after the trigger setup, because the counts go into the trigger models made
            // there. A type without a model is passed over.
            foreach (var (type, count) in continueStatusModel.TriggerCount)
                if (count != 0) GetTriggerModel(type)?.SetInitializeValue(count);
        }
        if (IsGhostKing) Status.Tension.IsEnable = true;
    }

    public static BattleParameter GetParameter(BattleEnemyData data)
    {
        // Below 2 the parameter is handed on untouched. With 3, a MaxHp of 1000 becomes 3000.
        if (BattleDebug.EnemyHpMultiplier < 2) return data.BattleParameter;
        var parameter = BattleParameter.Create(data.BattleParameter);
        parameter.MaxHp *= BattleDebug.EnemyHpMultiplier;
        return parameter;
    }

    public EnemyMaster EnemyMaster { get; }
    public bool IsGhostKing => EnemyMaster.GhostKingCardMaster != null;
    public BattleTriggerModel? TriggerSpecialSkill => GetTriggerModel(TriggerSkillType.BossSpecialSkill);
    public BattleTriggerModel? TriggerWeakness => GetTriggerModel(TriggerSkillType.BossWeakness);
    public override BattleCalcType CalcType => EnemyMaster.CalcType;
    public override BattleCharacterType CharacterType => BattleCharacterType.Enemy;
    public override string DebugInfo => $"[{BattleCharaId}]Enemy:[{EnemyMaster.EnemyId}]{EnemyMaster.EnemyGroup.Name}";

    uint SkillLevel => _actionPattern?.SkillLevel ?? 0;

    public override BattleAttributeRelation GetAttributeRelation(BattleAttribute attackAttribute) => attackAttribute.GetRelation(Attribute);

    /// <summary>A ghost King's passive skills take the place of the entrance.</summary>
    public Task DoAppearAsync(CancellationToken token)
    {
        if (GetPassiveSkill() is { } passive) return DoActionAsync(passive, BattleConstants.PassiveSkillLevel, null, token);
        return AnimationAsync(BattleCharacterAnimationType.Appear, Unit.Default, token);
    }

    public IBattleCharacterSkill? GetPassiveSkill() => EnemyMaster.GhostKingCardMaster?.MakeCompositePassiveSkill();

    public Task DoActionAsync(EnemyActionIndex actionIndex, CancellationToken token)
    {
        // A fixed debug skill brings its own level. Otherwise an index without a skill becomes a
        // normal attack at the pattern's level.
        var (skill, level) = BattleDebug.FixedSkills.TryGetValue(this, out var fixedSkill)
            ? fixedSkill
            : (EnemyMaster.GetSkill(actionIndex) ?? BattleExtraSkillMaster.NormalAttack, SkillLevel);
        return DoActionAsync(skill, level, null, token);
    }

    /// <summary>Lets a ghost King take the full ultimate gauge of his team. True when he did.</summary>
    public bool CheckAddActionPlanForUltSkill()
    {
        if (Status.IsDead || ViewModel == null || EnemyMaster.GhostKingCardMaster is not { } card) return false;
        var slot = KingActionIndex.UltimateVelorin + (int)EnemyMaster.GhostKingCardImageMode;
        // UseUltGauge has to stay last, since it empties the gauge: when an earlier check fails,
        // the team keeps it.
        if (!slot.IsUltimateSkill() || card.GetSkill(slot) is not { } skill || !Provider.SceneModel.UseUltGauge(Team)) return false;
        // The skill is settled now, but SkillLevel is read when the plan runs, so a pattern change
        // in between counts.
        AddActionPlan(async token =>
        {
            await DoActionAsync(skill, SkillLevel, null, token);
            BattleKingModel.NotifyUltSkillEnd();
        }, interrupt: false, cancelPreAction: false);
        return true;
    }

    protected override Task DoAutoActionAsync(CancellationToken token)
    {
        if (EnemyMaster.GhostKingCardMaster is { } card)
        {
            var context = Provider.Context;
            var ult = context.GhostKingUltGaugeMultiplier * BattleCalculator.UltGaugeAddOnAction(this);
            Provider.SceneModel.AddUltGauge(Team, ult * BattleDebug.EnemyGaugeMultiplier);
            // Both gauges grow before the choice below, so the very turn that fills the skill
            // gauge already becomes the active skill.
            var skill = context.GhostKingSkillGaugeMultiplier * BattleCalculator.SkillGaugeAddOnAction(this);
            Status.SkillGauge.AddValue(skill * BattleDebug.EnemyGaugeMultiplier);
            if (Status.SkillGauge.IsMax)
            {
                // Emptied before the skill starts; nothing gives it back if the skill then can't
                // be used.
                Status.SkillGauge.SetValue(0);
                return DoActionAsync(card.GetActiveSkill(), SkillLevel, null, token);
            }
        }
        return DoActionAsync((EnemyActionIndex)GetPatternAction(_actionPattern!.ActionIds, _actionPattern.LoopStartIndex, _actionCount++), token);
    }

    Task DoTriggerSkillAsync(ITriggerSkillRefMaster refMaster, Action? callback, CancellationToken token) =>
        DoActionAsync(refMaster.Skill, refMaster.OverrideSkillLevel != 0 ? refMaster.OverrideSkillLevel : SkillLevel, callback, token);

    async Task DoActionAsync(IBattleCharacterSkill? skill, uint skillLevel, Action? onReady, CancellationToken token)
    {
        // It plays alone: nobody starts anything new, and it waits for whoever is still busy.
        var isSpecial = skill?.ActionType.IsEnemySpecialAction() == true;
        // The pause must precede the wait, or new actions could begin during it. Other skills hold
        // null here, which using accepts. Release goes in reverse order, on early returns and
        // exceptions too.
        using var pause = isSpecial ? Provider.PauseWithUsing() : null;
        if (isSpecial) await Provider.WaitAnotherCharaActionsAsync(this, token);
        using var awake = isSpecial ? Status.Freeze.TempRelease() : null;

        // Checked after the wait, because the enemy's state may have changed meanwhile.
        if (!IsEnableUseSkill(skill)) return;
        using var result = Provider.ActionCalculator.CreateActionResult(this, skill, skillLevel, null);
        // Without a result the trigger callback isn't called and LastActionType keeps its old
        // value.
        if (result == null) return;
        onReady?.Invoke();
        LastActionType = skill.ActionType;
        await AnimationAsync(result, token);
        if (result.SpecialActionWholeBarrierOwner != null) BattleStaticEventHandler.OnWholeBarrier();
    }
}
