/*
 * Gives each kind of battle its own answers about the guardian, the entrance and standing still.
 * Create picks the rule for a type, and Initialize must then tie it to the battle before its
 * answers count. Only the default rule does something there: it hooks into the guardian's death
 * and sets the result to GameOver.
 */
namespace Kelm.Scene.Battle.Core.BattleRule;

/// <summary>
/// A new type also needs an arm in Create, which throws for values it doesn't know.
/// </summary>
public enum BattleRuleType { Normal = 0, WithoutGuardian = 1, Tutorial = 99 }

/// <summary>What sets one kind of battle apart from the others.</summary>
public interface IBattleRule
{
    bool IsExcludeGuardian { get; }
    /// <summary>The battle stands still.</summary>
    bool IsPending { get; }
    /// <summary>Guardian and Kings make no entrance.</summary>
    bool IsSkipBattleStart { get; }
}

public abstract class BattleRuleBase : IBattleRule
{
    public abstract bool IsExcludeGuardian { get; }
    public abstract bool IsPending { get; }
    public virtual bool IsSkipBattleStart => false;
    public abstract void Initialize(BattleProvider provider);
}

/// <summary>The battle is lost when the guardian falls.</summary>
public sealed class BattleRuleDefault : BattleRuleBase
{
    BattleProvider? _provider;
    BattleGuardianModel? _guardian;

    public override bool IsExcludeGuardian => false;
    /// <summary>
    /// Without a guardian, or before Initialize, the comparison with null gives false and the
    /// battle isn't held.
    /// </summary>
    public override bool IsPending => _guardian?.Status.IsDead == true;

    public override void Initialize(BattleProvider provider)
    {
        _provider = provider;
        _guardian = provider.UnitModel.Guardian;
        // An assignment, so it takes the place of a handler set earlier. A unit without a guardian
        // can't lose this way.
        if (_guardian != null) _guardian.Interrupt.OnDeadAsync = OnDefeatGuardianAsync;
    }

    public Task<BattleRecoverData?> OnDefeatGuardianAsync()
    {
        // Initialize stores the provider before it hands out this handler, so a death always finds
        // it set.
        _provider!.SetResult(BattleResultType.GameOver);
        // Null hands back no recovery for the fallen guardian.
        return Task.FromResult<BattleRecoverData?>(null);
    }
}

public sealed class BattleRuleWithoutGuardian : BattleRuleBase
{
    public override bool IsExcludeGuardian => true;
    public override bool IsPending => false;
    public override bool IsSkipBattleStart => true;
    public override void Initialize(BattleProvider provider) { }
}

/// <summary>A guardian who falls changes nothing.</summary>
public sealed class BattleRuleTutorial : BattleRuleBase
{
    public override bool IsExcludeGuardian => false;
    public override bool IsPending => false;
    public override void Initialize(BattleProvider provider) { }
}

public static class BattleRuleTypeExtensions
{
    public static BattleRuleBase Create(this BattleRuleType type) => type switch
    {
        BattleRuleType.Normal => new BattleRuleDefault(),
        BattleRuleType.WithoutGuardian => new BattleRuleWithoutGuardian(),
        BattleRuleType.Tutorial => new BattleRuleTutorial(),
        _ => throw new NotSupportedException($"BattleRule not supported.{type}"),
    };
}
