/*
 * Provides the keys by which a character's view is told what to play, and finds the key that
 * belongs to a skill result. A key carries no data; its type argument makes the compiler check
 * that the right kind of data is handed over with it. Get goes by the action type of the result's
 * skill, and callers must be ready for null.
 */
namespace Kelm.Scene.Battle.Animation;

/// <summary>What a character can be asked to play. Each key says what the animation is given.</summary>
public static class BattleCharacterAnimationType
{
    /// <summary>
    /// Has no equality of its own, so two keys are equal only when they are the same object. Use
    /// the fields below; a newly made key would match none of them.
    /// </summary>
    public sealed class Define<T>;

    /// <summary>
    /// A new skill animation needs a field here and a case in Get. Without the case Get returns
    /// null, and BattleCoreDebugHelper.UseSkillAsync, for one, then plays nothing.
    /// </summary>
    public static readonly Define<BattleCharacterSkillResult>
        PassiveSkill = new(), NormalAttack = new(),
        AutoSkill1 = new(), AutoSkill2 = new(), AutoSkill3 = new(), AutoSkill4 = new(),
        ActiveSkill1 = new(), ActiveSkill2 = new(), ActiveSkill3 = new(),
        UltimateVelorin = new(), UltimateSacred = new(), UltimateTyrant = new(),
        ChaosSkill = new(), ChaosEnd = new(),
        ExtraMotion1 = new(), ExtraMotion2 = new(), ExtraMotion3 = new(),
        ExtraImmediate = new();

    public static readonly Define<BattleDamageData> Damaged = new();
    public static readonly Define<BattleRecoverData> Recovered = new();
    public static readonly Define<BattleEmitEffectData> EmitEffect = new();
    /// <summary>
    /// These have nothing to hand over, hence Unit.
    /// </summary>
    public static readonly Define<Unit> Dead = new(), Appear = new();

    /// <summary>The animation of a skill; null when there is nothing to play.</summary>
    public static Define<BattleCharacterSkillResult>? Get(BattleCharacterSkillResult result) => result.Skill?.ActionType switch
    {
        BattleActionType.NormalAttack => NormalAttack,
        BattleActionType.AutoSkill1 => AutoSkill1,
        BattleActionType.AutoSkill2 => AutoSkill2,
        BattleActionType.AutoSkill3 => AutoSkill3,
        BattleActionType.AutoSkill4 => AutoSkill4,
        BattleActionType.ActiveSkill1 => ActiveSkill1,
        BattleActionType.ActiveSkill2 => ActiveSkill2,
        BattleActionType.ActiveSkill3 => ActiveSkill3,
        BattleActionType.UltimateVelorin => UltimateVelorin,
        BattleActionType.UltimateSacred => UltimateSacred,
        BattleActionType.UltimateTyrant => UltimateTyrant,
        BattleActionType.ChaosSkill => ChaosSkill,
        BattleActionType.ChaosEnd => ChaosEnd,
        BattleActionType.Passive => PassiveSkill,
        BattleActionType.ExtraMotion1 => ExtraMotion1,
        BattleActionType.ExtraMotion2 => ExtraMotion2,
        BattleActionType.ExtraMotion3 => ExtraMotion3,
        BattleActionType.ExtraImmediate => ExtraImmediate,
        _ => null,
    };
}
