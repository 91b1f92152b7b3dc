/*
 * Turns battle events into chances for a King's tension to rise or fall. Each handler draws
 * against a probability from the battle context, and Apply runs the matching master effect through
 * the normal action path. Being hit or killing moves that King's own tension; a barrier or a new
 * wave picks somebody at random.
 */
using Kelm.Extensions;

namespace Kelm.Scene.Battle.Model;

/// <summary>When the tension of the Kings moves by chance.</summary>
public static class BattleStaticEventHandler
{
    static BattleProvider Provider => Internal.Provider;

    /// <summary>A King was hit.</summary>
    public static void OnDamaged(BattleCharacterModelBase target)
    {
        if (!IsEnableChangeTension(target)) return;
        var probability = Provider.Context.TensionDownProbability * (target.Status.FixTensionDownProbability.Value + 1);
        // In percent: 20 with a fix of 0.5 gives 30, so draws below 30 lower the tension. From 100
        // on it is certain and no draw is made.
        if (probability < 100 && probability <= Dice.Next(0f, 100f)) return;
        Apply(target, BattleConstants.BattleActionEffectMasterIdTensionDown);
    }

    /// <summary>A King defeated somebody.</summary>
    public static void OnKillEnemy(BattleCharacterModelBase target)
    {
        if (IsEnableChangeTension(target) && IsDrawn(Provider.Context.TensionUpPossibilityOnKillEnemy))
            Apply(target, BattleConstants.BattleActionEffectMasterIdTensionUp);
    }

    /// <summary>A whole barrier caught an enemy's action.</summary>
    public static void OnWholeBarrier()
    {
        Provider.CharaManager.Kings.Random()?.PlayVoice(SystemVoiceTiming.BattleWholeBarrier);
        if (IsDrawn(Provider.Context.TensionUpPossibilityOnWholeBarrier)) RaiseAnybody();
    }

    /// <summary>The healthier the guardian, the likelier a new wave cheers somebody up.</summary>
    public static void OnWaveChange()
    {
        var lastActed = Provider.CharaManager.GetLastActionKingModel();
        if (lastActed?.LastActionTimeMs > 0) lastActed.PlayVoice(SystemVoiceTiming.BattleWaveChange);
        // Without a guardian there is no chance at all, but the voice above has already played.
        if (BattleDataGetterHelper.GetGuardian(Provider) is not { Status: var guardian }) return;
        // A possibility of 0.4 with the guardian at half HP leaves 0.2. The cast keeps the ratio
        // from becoming an integer division.
        if (IsDrawn(Provider.Context.TensionUpPossibilityOnWaveChange * ((float)guardian.Hp / guardian.MaxHp))) RaiseAnybody();
    }

    static bool IsEnableChangeTension(BattleCharacterModelBase model) =>
        model is BattleKingModel { Status.Tension: { IsEnable: true, IsFixed: false } };

    /// <summary>
    /// Takes a fraction from 0 to 1, unlike the percentage in OnDamaged.
    /// </summary>
    static bool IsDrawn(float possibility) => possibility >= Dice.Next(0f, 1f);

    static void RaiseAnybody()
    {
        // The filter comes before the pick, so the chance isn't wasted on somebody whose tension
        // can't move.
        if (Provider.GetCharacterModelList().Where(IsEnableChangeTension).Random() is { } lucky)
            Apply(lucky, BattleConstants.BattleActionEffectMasterIdTensionUp);
    }

    /// <summary>
    /// The King is both user and target of the effect.
    /// </summary>
    static void Apply(BattleCharacterModelBase target, uint effectId) =>
        BattleActionResultCalculator.ExecuteAction(Provider, target, target, BattleActionEffectMaster.Get(effectId));
}
