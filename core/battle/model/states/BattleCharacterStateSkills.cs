/*
 * Answers which skills special states replace or add, and switches triggers off while a state
 * lasts. The first two classes search the list kept by their base whenever they are asked, reading
 * an action type and then a master key from TargetIds, which therefore needs two entries. The
 * third keeps no list and passes each start and end straight on to the trigger models.
 */
namespace Kelm.Scene.Battle.Model;

/// <summary>Puts another skill in the place of the skills of one action type.</summary>
public sealed class BattleCharacterStateReplaceSkill : BattleCharacterStateBase
{
    public BattleExtraSkillMaster? GetSkill(BattleActionType actionType)
    {
        // The list runs from the oldest state, so the oldest match wins.
        foreach (var state in States)
            if (state.Master.TargetIds[0] == (uint)actionType) return BattleExtraSkillMaster.Get(state.Master.TargetIds[1]);
        return null;
    }
}

/// <summary>Adds actions to the character's skills.</summary>
public sealed class BattleCharacterStateAdditionalAction : BattleCharacterStateBase
{
    public IReadOnlyList<IBattleCharacterAction> GetActions(BattleActionType actionType)
    {
        if (States.Count == 0) return [];
        List<IBattleCharacterAction> actions = [];
        foreach (var state in States)
        {
            var (type, skillId) = (state.Master.TargetIds[0], state.Master.TargetIds[1]);
            // A type of 0 fits every action type.
            if (type != 0 && type != (uint)actionType) continue;
            var rows = BattleAdditionalActionMaster.Table.FindBySkillId(skillId);
            if (rows.Count == 0) throw new KeyNotFoundException($"BattleAdditionalActionMaster key:{skillId}");
            actions.AddRange(rows);
        }
        return actions;
    }
}

/// <summary>Keeps triggers of the character from counting.</summary>
public sealed class BattleCharacterStateInvalidateTrigger : IBattleCharacterState
{
    public void OnUpdate(BattleCharacterStatusModel.SpecialState stateData, UpdateStateType updateStateType)
    {
        if (updateStateType is not (UpdateStateType.Start or UpdateStateType.End)) return;
        // Counting lets states overlap: when one of two on the same trigger ends, the other still
        // counts. Types without a trigger model are skipped.
        foreach (var type in stateData.Master.TargetIds)
            stateData.Parent.Owner.GetTriggerModel((TriggerSkillType)type)?.AddInvalidateCount(updateStateType == UpdateStateType.Start ? 1 : -1);
    }
}
