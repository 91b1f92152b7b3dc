namespace Kelm.Scene.BattleResult.ViewModel;

/// <summary>One star of the stage.</summary>
public sealed class BattleResultStarViewModel(StarConditionMaster master, bool isCleared, bool isFirstClear)
{
    public StarConditionMaster Master => master;
    public bool IsCleared => isCleared;

    /// <summary>This battle has won it.</summary>
    public bool IsFirstClear => isFirstClear;
}
