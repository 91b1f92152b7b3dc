/*
 * Merges several skills into one: the actions are gathered once, in member order, while name and
 * description are joined at each read.
 */
#nullable disable

/// <summary>Several skills used as one. Members may be missing.</summary>
public sealed class CompositeSkill(BattleActionType actionType, params IBattleCharacterSkill[] skills) : IBattleCharacterSkill
{
    readonly List<IBattleCharacterAction> _actions = [.. skills.Where(s => s != null).SelectMany(s => s.GetActions())];

    public string SkillName => Join(s => s.SkillName);
    public string Description => Join(s => s.Description);
    public BattleActionType ActionType => actionType;
    public IEnumerable<IBattleCharacterAction> GetActions() => _actions;
    /// <summary>
    /// Lengthens only this object's own list, not those of the members; whoever shares this
    /// instance sees the added action too.
    /// </summary>
    public void AddAction(IBattleCharacterAction action) => _actions.Add(action);

    string Join(Func<IBattleCharacterSkill, string> text) => string.Join("\n", skills.Where(s => s != null).Select(text));
}
