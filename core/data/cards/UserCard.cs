#nullable disable

namespace Model.Card;

public partial class UserCard : ICardSkillLevels;
