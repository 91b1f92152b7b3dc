namespace Model.Card;

public interface ICardSkillLevels
{
    uint UltimateVelorinSkillLevel { get; }
    uint UltimateSacredSkillLevel { get; }
    uint UltimateTyrantSkillLevel { get; }
    uint ActiveSkillLevel { get; }
    uint AutoSkill1Level { get; }
    uint AutoSkill2Level { get; }
}

public partial class UserCard : ICardSkillLevels;
