/*
 * Plays a list of steps in order for the loops derived from it, which decide how often.
 * ThreadEffect uses the same list player without being a loop.
 */
namespace Kelm.Scene.Battle.Animation.EffectTree;

/// <summary>Steps that are played again and again.</summary>
public abstract class LoopBase : IBattleViewEffect
{
    /// <summary>So many passes are a slip of whoever wrote the tree.</summary>
    protected const int MostPasses = 100;

    public abstract Task PlayAsync(BattleEffectOptions options, CancellationToken ct);

    /// <summary>One pass.</summary>
    public static async Task PlayEffectsAsync(BattleEffectOptions options, IBattleViewEffect?[] effects, CancellationToken ct)
    {
        // An empty list is logged on each pass, which then ends without waiting for anything.
        if (effects.Length == 0) Debug.LogError("繰り返しの内容が設定されていません:" + options.DebugInfo);
        await PlayEachAsync(options, effects, ct);
    }

    internal static async Task PlayEachAsync(BattleEffectOptions options, IBattleViewEffect?[] effects, CancellationToken ct)
    {
        foreach (var effect in effects)
        {
            // An empty slot is logged and skipped, and the steps after it still play.
            if (effect == null)
            {
                Debug.LogError("設定が外れています:" + options.DebugInfo);
                continue;
            }
            await effect.PlayAsync(options, ct);
            // Steps that complete at once don't look at the token, so it is checked before the
            // next one starts.
            ct.ThrowIfCancellationRequested();
        }
    }

    /// <summary>
    /// Takes the passes already played: 99 still allows the hundredth, 100 logs and stops the loop.
    /// </summary>
    protected static bool IsTooMany(int passes, BattleEffectOptions options)
    {
        if (passes < MostPasses) return false;
        Debug.LogError("繰り返しの回数が多すぎます:" + options.DebugInfo);
        return true;
    }
}
