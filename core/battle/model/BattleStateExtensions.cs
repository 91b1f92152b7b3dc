/*
 * Small lookups on battle states: a test of the flag that keeps a state over a change of wave, the
 * choice of an effect name by the kind of update, and the reading of a state's tendency. They are
 * extension methods that store nothing, so they need no order of calls.
 */
namespace Kelm.Scene.Battle
{
    [Flags]
    public enum BattleStateFlag { None = 0, KeepOnWaveChange = 1 }

    public static class BattleStateFlagHelper
    {
        public static bool IsKeepOnWaveChange(this BattleStateFlag flag) => (flag & BattleStateFlag.KeepOnWaveChange) != 0;
    }

    public static class BattleStateCategoryMasterExtensions
    {
        /// <summary>The effect to be played on a character for a change of a state; empty for none.</summary>
        public static string GetEffectResourceName(this BattleEffectViewMaster? effectView, UpdateStateType updateType) => updateType switch
        {
            UpdateStateType.Start or UpdateStateType.TimeReset => effectView?.StartEffect,
            UpdateStateType.Consume => effectView?.ConsumeEffect,
            UpdateStateType.End => effectView?.EndEffect,
            _ => null,
        } ?? "";
    }
}

namespace Kelm.Scene.Battle.Model
{
    public static class BattleCharacterStateTendencyHelper
    {
        /// <summary>
        /// A plain cast: a number that the enum doesn't define passes through, and then
        /// IsAdvantageous and IsAgainst are both false.
        /// </summary>
        public static BattleCharacterStateTendency ToTendency(this BattleStateMaster stateMaster) =>
            (BattleCharacterStateTendency)stateMaster.ViewMaster.Tendency;

        public static bool IsAdvantageous(this BattleCharacterStateTendency tendency) => tendency == BattleCharacterStateTendency.Advantageous;
        public static bool IsAgainst(this BattleCharacterStateTendency tendency) => tendency == BattleCharacterStateTendency.Against;
    }
}
