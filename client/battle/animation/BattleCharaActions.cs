/*
 * Holds the action trees of one character, one for each kind of action, and gives them out
 * read-only. Each property passes its field on unchanged, null included, so whoever asks has to be
 * ready for an action without a tree.
 */
namespace Kelm.Scene.Battle.Animation;

/// <summary>How a character stages each of his actions. An empty one is shown without any staging.</summary>
public sealed class BattleCharaActions : Component
{
    readonly BattleActionTree? _passiveSkill, _normalAttack, _autoSkill1, _autoSkill2, _autoSkill3, _autoSkill4, _activeSkill, _activeSkill2, _activeSkill3;
    readonly BattleActionTree? _ultSkill, _ultSkillSacred, _ultSkillTyrant, _tyrantSkill, _tyrantEnd, _extraMotion1, _extraMotion2, _extraMotion3,
        _appearMotion;

    public BattleActionTree? PassiveSkill => _passiveSkill;
    public BattleActionTree? NormalAttack => _normalAttack;
    public BattleActionTree? AutoSkill1 => _autoSkill1;
    public BattleActionTree? AutoSkill2 => _autoSkill2;
    public BattleActionTree? AutoSkill3 => _autoSkill3;
    public BattleActionTree? AutoSkill4 => _autoSkill4;
    /// <summary>
    /// The first active skill has no number in its field, while the second and third do.
    /// </summary>
    public BattleActionTree? ActiveSkill1 => _activeSkill;
    public BattleActionTree? ActiveSkill2 => _activeSkill2;
    public BattleActionTree? ActiveSkill3 => _activeSkill3;
    /// <summary>
    /// _ultSkill, the field without a suffix, is the Velorin one of the three ultimates.
    /// </summary>
    public BattleActionTree? UltSkillVelorin => _ultSkill;
    public BattleActionTree? UltSkillSacred => _ultSkillSacred;
    public BattleActionTree? UltSkillTyrant => _ultSkillTyrant;
    /// <summary>
    /// Chaos outside is tyrant inside: this and ChaosEnd read the _tyrant fields, which are
    /// separate from _ultSkillTyrant.
    /// </summary>
    public BattleActionTree? ChaosSkill => _tyrantSkill;
    public BattleActionTree? ChaosEnd => _tyrantEnd;
    public BattleActionTree? ExtraMotion1 => _extraMotion1;
    public BattleActionTree? ExtraMotion2 => _extraMotion2;
    public BattleActionTree? ExtraMotion3 => _extraMotion3;
    public BattleActionTree? AppearMotion => _appearMotion;
}
