namespace Kelm.Scene.Battle.Model;

/// <summary>What all special states of one type that a character holds add up to.</summary>
public interface IBattleCharacterState
{
    /// <summary>Called once, when the character's status is complete.</summary>
    void Initialize(BattleCharacterStatusModel statusModel, BattleProvider provider) { }

    void OnUpdate(BattleCharacterStatusModel.SpecialState stateData, UpdateStateType updateStateType);
}

/// <summary>Keeps the states that are in force, the oldest first.</summary>
public abstract class BattleCharacterStateBase : IBattleCharacterState
{
    protected readonly List<BattleCharacterStatusModel.SpecialState> States = [];

    public void OnUpdate(BattleCharacterStatusModel.SpecialState stateData, UpdateStateType updateStateType)
    {
        if (updateStateType == UpdateStateType.Start) States.Add(stateData);
        else if (updateStateType != UpdateStateType.End || !States.Remove(stateData)) return;
        OnChanged(stateData);
    }

    protected virtual void OnChanged(BattleCharacterStatusModel.SpecialState stateData) { }
}
