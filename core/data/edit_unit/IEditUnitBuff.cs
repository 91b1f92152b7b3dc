namespace Kelm.DataModel.EditUnit;

/// <summary>Something that strengthens the whole unit. What a buff doesn't do is null.</summary>
public interface IEditUnitBuff
{
    /// <summary>What it adds to a character with these battle values.</summary>
    IBattleParameter? GetBuffParameter(IBattleParameter baseParameter);

    ITriggerSkillMaster? GetTriggerSkill(IBattleCharacterMaster charaMaster);

    IBattleConditionalState? GetConditionalState(IBattleCharacterMaster charaMaster);
}

public static class EditUnitBuffHelper
{
    /// <summary>What all buffs add. Each sees the same battle values, so that they don't build on one another. Null without buffs.</summary>
    public static IBattleParameter? CalcBuffParameter(this IEditUnitBuff[]? list, IBattleParameter baseParameter)
    {
        if (list is not { Length: > 0 }) return null;
        var sum = new CompositeBattleParameter();
        foreach (var buff in list) sum += buff.GetBuffParameter(baseParameter);
        return sum;
    }

    public static IBattleParameter WithBuffParameter(this IEditUnitBuff[]? list, IBattleParameter baseParameter) =>
        list.CalcBuffParameter(baseParameter) is { } bonus ? CompositeBattleParameter.Sum(baseParameter, bonus) : baseParameter;
}
