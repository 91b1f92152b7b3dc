/*
 * Rates characters as targets by the gambit that was chosen. CreateSearchStrategy picks the basic
 * rule from the gambit's master data, then wraps it to turn the order round and, outermost, to put
 * weak targets first. The wrappers work on plain numbers, so they rely on the inner priority
 * staying at or below ReverseStrategy.Value. A new rule must keep to that range.
 */
namespace Kelm.Scene.Battle.Model;

/// <summary>A rule by which a King chooses among several targets.</summary>
public interface ISearchTargetStrategy
{
    /// <summary>The highest is chosen first.</summary>
    uint GetPriority(BattleCharacterModelBase chara);
}

public static class BattleGambitTypeExtension
{
    /// <summary>The rule of a gambit for one character; null when it is none.</summary>
    public static ISearchTargetStrategy? CreateSearchStrategy(BattleCharacterModelBase chara, uint gambitId)
    {
        var gambit = GambitMaster.GetOrDefault(gambitId);
        if (gambit == null || gambit.Type == GambitType.None) return null;
        ISearchTargetStrategy strategy = gambit.Type switch
        {
            GambitType.Param => new SearchParamStrategy(gambit.TargetParamType),
            GambitType.Status => new SearchStatusStrategy(BattleStateClassificationMaster.GetOrDefault(gambit.TargetStateClassification)),
            GambitType.TensionUnderNormal => new SearchTensionUnderNormalStrategy(),
            GambitType.TensionUp => new SearchTensionUpStrategy(),
            GambitType.TensionDown => new SearchTensionDownStrategy(),
            _ => throw new ArgumentOutOfRangeException("Type", gambit.Type, null),
        };
        // The reversal has to stay inside the weakness rule. The other way round, the bonus for
        // weak targets would be subtracted too and push the result below zero, where a uint wraps.
        if (gambit.IsReverse) strategy = new ReverseStrategy(strategy);
        // This attribute is the one of the character who attacks, read once when the rule is
        // built. The characters rated later are the possible targets.
        return gambit.IsPriorWeakAttribute ? new SearchWeakAttributeStrategy(chara.Attribute, strategy) : strategy;
    }
}

sealed class SearchParamStrategy(GambitTargetParamType type) : ISearchTargetStrategy
{
    /// <summary>
    /// The getter is chosen when the rule is built, so an unsupported type throws there and not in
    /// the middle of a search. For the HP rate, the cast to float prevents an integer division, and
    /// the share is stretched over 2147483648: half HP gives 1073741824, while full HP is cut to
    /// ReverseStrategy.Value so that it can still be reversed.
    /// </summary>
    readonly Func<BattleCharacterStatusModel, uint> _priorityGetter = type switch
    {
        GambitTargetParamType.PhysicAttack => static status => status.FinalParameter.PhysicAttack,
        GambitTargetParamType.PhysicDefense => static status => status.FinalParameter.PhysicDefense,
        GambitTargetParamType.MagicAttack => static status => status.FinalParameter.MagicAttack,
        GambitTargetParamType.MagicDefense => static status => status.FinalParameter.MagicDefense,
        GambitTargetParamType.Speed => static status => status.FinalParameter.Speed,
        GambitTargetParamType.MaxHp => static status => status.FinalParameter.MaxHp,
        GambitTargetParamType.CurrentHp => static status => (uint)status.Hp,
        GambitTargetParamType.CurrentHpRate => static status =>
            Math.Min((uint)((float)status.Hp / status.FinalParameter.MaxHp * 2147483648f), ReverseStrategy.Value),
        _ => throw new ArgumentOutOfRangeException("TargetParamType", type, null),
    };

    public uint GetPriority(BattleCharacterModelBase chara) => _priorityGetter(chara.Status);
}

sealed class SearchStatusStrategy(BattleStateClassificationMaster? targetState) : ISearchTargetStrategy
{
    /// <summary>
    /// The number of states makes no difference, only whether there is one. Reversed, characters
    /// without the state come first.
    /// </summary>
    public uint GetPriority(BattleCharacterModelBase chara) => chara.Status.GetActiveStateCount(targetState) > 0 ? 1u : 0;
}

sealed class SearchTensionUnderNormalStrategy : ISearchTargetStrategy
{
    /// <summary>
    /// Normal itself counts as well. A character whose tension is not enabled gets 0, and so comes
    /// first when the rule is reversed.
    /// </summary>
    public uint GetPriority(BattleCharacterModelBase chara) =>
        chara.Status.Tension is { IsEnable: true } tension && tension.Value.Value <= (int)Tension.Normal ? 1u : 0;
}

/// <summary>Whose tension rose last.</summary>
sealed class SearchTensionUpStrategy : ISearchTargetStrategy
{
    public uint GetPriority(BattleCharacterModelBase chara) => chara.Status.Tension.LastUpFrameCount;
}

/// <summary>Whose tension fell last.</summary>
sealed class SearchTensionDownStrategy : ISearchTargetStrategy
{
    public uint GetPriority(BattleCharacterModelBase chara) => chara.Status.Tension.LastDownFrameCount;
}

sealed class ReverseStrategy(ISearchTargetStrategy baseStrategy) : ISearchTargetStrategy
{
    /// <summary>
    /// The upper limit for priorities, 2147483646. It is one less than the bonus for weak targets,
    /// so even the best other target stays behind the worst weak one.
    /// </summary>
    public const uint Value = int.MaxValue - 1;

    public uint GetPriority(BattleCharacterModelBase chara) => Value - baseStrategy.GetPriority(chara);
}

/// <summary>Whoever is weak against the attack comes before everybody else.</summary>
sealed class SearchWeakAttributeStrategy(BattleAttribute attackAttribute, ISearchTargetStrategy baseStrategy) : ISearchTargetStrategy
{
    /// <summary>
    /// A weak target with priority 0 gets 2147483647 and beats any other, which reaches 2147483646
    /// at most. The highest sum, 4294967293, still fits into a uint.
    /// </summary>
    public uint GetPriority(BattleCharacterModelBase chara) =>
        baseStrategy.GetPriority(chara) + (chara.GetAttributeRelation(attackAttribute) == BattleAttributeRelation.Weak ? int.MaxValue : 0u);
}
