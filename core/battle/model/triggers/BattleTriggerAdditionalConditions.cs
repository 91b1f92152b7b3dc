/*
 * Builds the test that a trigger condition runs on an event besides its own checks.
 * Classifications are looked up once, when the test is created; HP, states and tension are read
 * anew at each call, so the answer follows the battle.
 */
namespace Kelm.Scene.Battle.Model;

/// <summary>What must be true besides for an event to count.</summary>
static class BattleTriggerAdditionalConditions
{
    /// <summary>Null when there is no condition.</summary>
    public static Func<bool>? CreatePredicate(BattleCharacterModelBase owner, TriggerSkillAdditionalCondition type, uint value)
    {
        var provider = Internal.Provider; // its characters are registered later
        switch (type)
        {
            case TriggerSkillAdditionalCondition.Random:
                // A value of 30 lets the rolls from 0 to 29 pass; a value of 0 lets none pass.
                return () => Dice.Next(0, 100) < value;
            case TriggerSkillAdditionalCondition.GuardianHP:
                // One guardian at or below the value is enough. Without guardians the answer is
                // false.
                return () => provider.CharaManager.Guardians.Exists(guardian => guardian.Status.HpRate <= value);
            case TriggerSkillAdditionalCondition.GuardianState:
                var ofGuardian = BattleStateClassificationMaster.Get(value);
                // Looks at the first guardian only. The list pattern doesn't match an empty list,
                // so the answer is then false instead of an exception.
                return () => provider.CharaManager.Guardians is [var guardian, ..] && guardian.Status.GetActiveStateCount(ofGuardian) > 0;
            case TriggerSkillAdditionalCondition.SacredField:
                // One living king with the field is enough.
                return () => provider.CharaManager.Kings.Exists(static king => !king.Status.IsDead && king.Status.SacredField.Value);
            case TriggerSkillAdditionalCondition.OwnerHP:
                return () => owner.Status.HpRate <= value;
            case TriggerSkillAdditionalCondition.OwnerState:
                var ofOwner = BattleStateClassificationMaster.Get(value);
                return () => owner.Status.GetActiveStateCount(ofOwner) > 0;
            case TriggerSkillAdditionalCondition.OwnerTensionEq:
                return () => owner.Status.Tension.Value.Value == value;
            case TriggerSkillAdditionalCondition.OwnerTensionGe:
                return () => owner.Status.Tension.Value.Value >= value;
            case TriggerSkillAdditionalCondition.OwnerTensionLe:
                return () => owner.Status.Tension.Value.Value <= value;
            default:
                // Types without a case count as no condition, and the caller lets the event
                // through.
                return null;
        }
    }
}
