namespace Kelm.Scene.Battle.Model;

/// <summary>A character of the battle as the rules and the screen see it.</summary>
public interface IBattleCharacterModel
{
    /// <summary>Counts from 1 in the order in which the characters were made.</summary>
    int BattleCharaId { get; }
    uint Level { get; }
    BattleAttribute Attribute { get; }
    BattleCalcType CalcType { get; }
    BattleCharacterType CharacterType { get; }
    BattleTeam Team { get; }
    /// <summary>Null until the screen has injected one.</summary>
    IBattleCharacterViewModel? ViewModel { get; }
    BattleCharacterStatusModel Status { get; }
    BattleInterruptActionModel Interrupt { get; }

    BattleAttributeRelation GetAttributeRelation(BattleAttribute attackAttribute);

    /// <summary>Queues an action. An interrupt goes before everything queued; <paramref name="cancelPreAction"/> lets it cut the running action.</summary>
    void AddActionPlan(ActionDelegate actionFunc, bool interrupt, bool cancelPreAction);

    /// <summary>Called once, when the next action starts.</summary>
    void AddOnNextAction(Action action);

    bool IsActionPlaying();

    /// <summary>A prepared result still waits to be applied to this character.</summary>
    bool IsEvaluating();

    string DebugInfo { get; }

    delegate Task ActionDelegate(CancellationToken token);
}

public enum BattleCharacterType { Guardian = 0, King = 1, Enemy = 2 }

public enum BattleTeam { Undefined = -1, Player = 0, Antagonist = 1 }

public enum BattleCharacterStateTendency { None = 0, Advantageous = 1, Against = 2 }
