namespace Model.Card;

/// <summary>How far a card's skills have grown.</summary>
public interface ICardSkillLevels
{
    uint UltimateVelorinSkillLevel { get; }
    uint UltimateSacredSkillLevel { get; }
    uint UltimateTyrantSkillLevel { get; }
    uint ActiveSkillLevel { get; }
    uint AutoSkill1Level { get; }
    uint AutoSkill2Level { get; }
}
