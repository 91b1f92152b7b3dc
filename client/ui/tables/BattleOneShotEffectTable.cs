/*
 * Supplies the dictionary behind the lookup by effect type; the base class loads the table and
 * answers with the default for a missing type.
 */
namespace Kelm.SpriteTables;

/// <summary>Effects that the battle itself asks for.</summary>
public sealed class BattleOneShotEffectTable : ResourceTableBase<BattleOneShotEffectTable, BattleOneShotEffectType, BattleOneShotEffectDefine>
{
    readonly Dictionary<BattleOneShotEffectType, BattleOneShotEffectDefine> _values = [];

    public override IReadOnlyDictionary<BattleOneShotEffectType, BattleOneShotEffectDefine> GetValues() => _values;
}
