namespace Kelm.Scene.Battle.Animation;

/// <summary>What an effect wants to know of the action that it belongs to.</summary>
public interface IEffectViewParameters
{
    BattleSkillContext? SkillContext { get; }
    BattleAttribute Attribute { get; }
    bool IsLeftward { get; }
}
