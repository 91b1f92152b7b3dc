#nullable disable
namespace Kelm.MasterData.Extensions;

/// <summary>One row of a skill's action list.</summary>
public interface IBattleCharacterAction
{
    int Hierarchy { get; }
    int TargetFilterId { get; }
    uint TargetNum { get; }
    int EffectId { get; }
    uint[] CondFlags { get; }
    uint[] SetFlags { get; }
    uint ActionCount { get; }
}

/// <summary>Whatever a character can use in battle: the skills of Kings and enemies, triggers, union roles, equipment.</summary>
public interface IBattleCharacterSkill
{
    string SkillName { get; }
    string Description { get; }
    BattleActionType ActionType { get; }
    IEnumerable<IBattleCharacterAction> GetActions();
    int SourceValue1 => 0;
    int SourceValue2 => 0;
    int SourceValue3 => 0;
    string DebugInfo => $"{GetType().Name}:{ActionType}:{SkillName}:{Description}";
}

/// <summary>A skill with a picture, as the skill screens show it.</summary>
public interface ISkillMaster
{
    string SkillName { get; }
    string Description { get; }
    string GetSkillIconPath();
}
